/*
 * Shows a bar with the overall progress and the filter button, and below it the list of training
 * cards. Trainings, progress and filter all come from the caller, and a press on Filters or on
 * retry goes back to it, so nothing is loaded or filtered here. The props in card are the same for
 * each row; only the record differs.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, Icon, layout, PagedList, ProgressBar, spacing, Text, type } from '../core/ui';
import { CardTrainings, type CardTrainingsProps } from './CardTrainings';
import { isFilterOn } from './trainingList';
import type { StaffTrainingRecord, TrainingFilterRecord } from './types';

interface Props {
  /** Missing when they could not be loaded. */
  trainings?: StaffTrainingRecord[];
  isLoading?: boolean;
  /** In percent; not set until it is known. */
  share?: number;
  filter?: TrainingFilterRecord | false;
  /**
   * Rows are drawn from this as well as from their record, which is why the list also gets it as
   * drawnFrom.
   */
  card: Omit<CardTrainingsProps, 'info'>;
  onFilters: () => void;
  onRetry: () => void;
}

/** The signed-in person's own trainings, and how far they have come. */
export function GeneralTrainings({ trainings, isLoading, share, filter, card, onFilters, onRetry }: Props) {
  // The progress is compared with undefined, so a known 0 is still shown; 40 fills 0.4 of the bar
  // and reads "40 %". In the list, isKnown tells a failed load (undefined) from a loaded but empty
  // list. The index in the key keeps two rows with the same ids apart.
  return (
    <>
      <View style={styles.bar}>
        <View style={styles.top}>
          <View style={styles.progress}>
            {share !== undefined && (
              <>
                <ProgressBar value={share / 100} height={12} color={colors.success} label="Trainings done" />
                <Text style={type.label}>{`${share} %`}</Text>
              </>
            )}
          </View>
          {/* The choice outlives the sign-out: nobody should take a part of their trainings for all. */}
          <Button
            type={isFilterOn(filter) ? 'solid' : 'outline'}
            title="Filters"
            accessibilityLabel={isFilterOn(filter) ? 'Filters, on' : 'Filters'}
            icon={<Icon name="filter-list" size={20} color={isFilterOn(filter) ? colors.onAccent : colors.accent} />}
            onPress={onFilters}
          />
        </View>
      </View>
      <PagedList
        rows={trainings}
        keyOf={({ trainingId, userTrainingId }, index) => `${trainingId} ${userTrainingId} ${index}`}
        renderRow={(info) => <CardTrainings info={info} {...card} />}
        drawnFrom={card}
        loading={isLoading}
        firstRows={4}
        empty={{
          icon: 'warning',
          text: 'No Training Found',
          isKnown: trainings !== undefined,
          onRetry,
          lost: 'The trainings could not be loaded.',
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.surface },
  top: {
    ...layout.column,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  progress: { flex: 1, flexDirection: 'column', gap: spacing.xs },
});
