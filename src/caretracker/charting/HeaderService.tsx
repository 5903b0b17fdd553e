/*
 * Draws the bar above the form, with a back button on the left and up to two controls on the
 * right. The parent supplies the actions and says when work is going on.
 */
import { ActivityIndicator, View } from 'react-native';
import type { ServiceDetail } from '../../core/types/careTracker';
import { alertDialog, Button, colors, ScreenHeader } from '../../core/ui';

interface HeaderServiceProps {
  serviceDetail?: ServiceDetail;
  goBack: () => void;
  /**
   * Leave it out for a header without a Save button.
   */
  saveServiceLog?: () => void;
  showLoading?: boolean;
}

export function HeaderService({ serviceDetail, goBack, saveServiceLog, showLoading = false }: HeaderServiceProps) {
  // Boolean() below keeps an empty protocol from being drawn as a bare string outside Text.
  const protocol = serviceDetail?.protocol;
  // While work is going on the spinner takes the place of Save, so a second press is not possible;
  // Protocol stays available.
  return (
    <ScreenHeader
      left="back"
      onLeft={goBack}
      align="left"
      title="Provide Service"
      right={
        <>
          {Boolean(protocol) && (
            <Button type="clear" title="Protocol" onPress={() => alertDialog('Protocol', protocol)} />
          )}
          {showLoading ? (
            <View style={{ width: 64 }}>
              <ActivityIndicator accessibilityLabel="Working" color={colors.accent} />
            </View>
          ) : (
            saveServiceLog && <Button title="Save" onPress={saveServiceLog} />
          )}
        </>
      }
    />
  );
}
