/*
 * Puts the header, the report button and the notice about missing rights above whatever lists it
 * is given as children. It holds no state: the caller decides through onReport and isRightsLost
 * which parts appear, and every press goes back to it. The children are drawn even when the rights
 * are lost.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, colors, layout, NotAllLoaded, NotificationsButton, ScreenHeader, spacing } from '../../core/ui';

interface Props {
  title: string;
  onMenu: () => void;
  onNotifications: () => void;
  /** Only for whoever may report. */
  onReport?: () => void;
  /** Without the rights, buttons and private reports may be missing. */
  isRightsLost: boolean;
  /**
   * Reached only through the notice, so it can be called only while isRightsLost is true.
   */
  onRetryRights: () => void;
  children: ReactNode;
}

/** What stands round the reports of every family. */
export const ReportsFrame = ({ title, isRightsLost, children, ...on }: Props) => (
  <>
    <ScreenHeader
      title={title}
      left="drawer"
      onLeft={on.onMenu}
      right={<NotificationsButton onPress={on.onNotifications} />}
    />
    {on.onReport && (
      <Button
        title="Report An Incident"
        onPress={on.onReport}
        containerStyle={styles.report}
        buttonStyle={styles.reportButton}
      />
    )}
    {isRightsLost && (
      <View style={styles.lost}>
        <NotAllLoaded onRetry={on.onRetryRights} />
      </View>
    )}
    {children}
  </>
);

const styles = StyleSheet.create({
  report: { ...layout.column, width: '90%', paddingVertical: spacing.md },
  reportButton: { backgroundColor: colors.danger },
  lost: { ...layout.column, padding: spacing.lg },
});
