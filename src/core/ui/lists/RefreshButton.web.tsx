import { StyleSheet } from 'react-native';
import { Button } from '../basics/Button';
import { Icon } from '../theme/icons';
import type { RefreshProps } from './refreshProps';
import { colors } from '../theme/tokens';

/** A browser's page can't be drawn down. */
export const RefreshButton = ({ refreshing, onRefresh }: RefreshProps) => (
  <Button
    type="clear"
    title="Refresh"
    icon={<Icon name="refresh" size={18} color={colors.accent} />}
    loading={refreshing}
    onPress={onRefresh}
    containerStyle={styles.place}
  />
);

const styles = StyleSheet.create({ place: { alignSelf: 'flex-end' } });
