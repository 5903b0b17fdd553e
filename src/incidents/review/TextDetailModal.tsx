/*
 * Shows a title and its text in a panel that slides up from the bottom, with a close button above
 * a scrolling area. The parent owns the visibility: closing only calls onClose, and the panel
 * stays open until visible becomes false.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, FontSize, fonts, Icon, IconButton, isTabFun, ModalLayer, spacing, Text } from '../../core/ui';

interface Props {
  visible: boolean;
  /**
   * If both are missing or empty no text is drawn at all, which keeps a lone colon off the panel.
   */
  data: { title?: string; description?: string };
  /**
   * Called with an empty object by the layer and with nothing by the close button, so a handler
   * must cope with both.
   */
  onClose: (empty?: object) => void;
}

/** A long text in full, over the screen it belongs to. */
export function TextDetailModal({ visible, data, onClose }: Props) {
  // Follows the window when it turns or is resized. A tablet window of 1000 by 800 gives a panel
  // of 850 by 480.
  const { width, height } = useWindowDimensions();
  // Added below the text, so its last line can be scrolled clear of the system bar.
  const { bottom } = useSafeAreaInsets();
  const isTablet = isTabFun();
  return (
    <ModalLayer open={visible} place="bottom" animation="slide" onClose={() => onClose({})}>
      <View
        role="dialog"
        aria-label={data.title}
        style={[styles.panel, { width: isTablet ? width * 0.85 : width, height: height * 0.6 }]}
      >
        <View style={styles.top}>
          <IconButton label="Close" onPress={() => onClose()}>
            <Icon name="close" size={24} color={colors.text} />
          </IconButton>
        </View>
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.page, { paddingBottom: bottom + spacing.xxl }]}
        >
          {Boolean(data.title || data.description) && (
            <Text style={[styles.text, isTablet && styles.large]}>
              <Text style={styles.title}>{data.title}</Text>: {data.description}
            </Text>
          )}
        </ScrollView>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.surface,
  },
  top: { alignItems: 'flex-end' },
  page: { paddingHorizontal: spacing.lg },
  text: { fontFamily: fonts.medium, fontSize: FontSize(12), lineHeight: 22 },
  large: { fontSize: FontSize(14), lineHeight: 32 },
  title: { fontFamily: fonts.bold, fontSize: FontSize(14) },
});
