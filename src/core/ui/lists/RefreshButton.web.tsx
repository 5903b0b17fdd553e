/*
 * Draws the refresh button for browsers, passing `refreshing` on as the button's loading state.
 * The small form has no title, so the label for screen readers is given separately.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../basics/Button';
import { Icon } from '../theme/icons';
import type { RefreshButtonProps } from './refreshProps';
import { colors, touchTarget } from '../theme/tokens';

/** A browser's page can't be drawn down. */
export const RefreshButton = ({ refreshing, onRefresh, isSmall }: RefreshButtonProps) => (
  <Button
    type="clear"
    title={isSmall ? undefined : 'Refresh'}
    accessibilityLabel="Refresh"
    icon={<Icon name="refresh" size={isSmall ? 22 : 18} color={colors.accent} />}
    loading={refreshing}
    onPress={onRefresh}
    containerStyle={!isSmall && styles.place}
    buttonStyle={isSmall && styles.small}
  />
);

/**
 * The full button stands at the end of its line; the small one drops its side padding to fit the
 * icon.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'flex-end' },
  small: { width: touchTarget, paddingHorizontal: 0 },
});
