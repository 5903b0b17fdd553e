/*
 * Lets a user pick a training type and, where the type calls for it, a period, and hands the
 * choice back to the caller. The stored record is brought into a fixed shape first, and the fields
 * are drawn from that shape. Each control passes just its own changed part to `choose`. A choice
 * is judged by `filterProblem`, written through `storeTrainingFilters` and told through the
 * `returnData` callback in the route's params.
 */
import { StyleSheet, View } from 'react-native';
import { FilterScreen } from '../base/FilterScreen';
import { getTrainingFilters } from '../core/storage/records';
import { Button, Field, SelectSingleItemModal, spacing, TextInput } from '../core/ui';
import { filterProblem, filterTypes, needsPeriod, noFilter } from './trainingList';
import type { TrainingFilterRecord } from './types';

/**
 * The ids are the values kept in `durationType`, so the second stays the singular 'month' although
 * the field's title says 'Months'.
 */
const units = [
  { id: 'days', text: 'Days' },
  { id: 'month', text: 'Month' },
] as const;

/** Narrows one's own trainings to a state, and where it has one to a period. */
export default class TraningFilters extends FilterScreen<TrainingFilterRecord> {
  protected override refusalTitle = 'Validation';

  title() {
    return 'Training Filters';
  }
  blank() {
    return noFilter;
  }
  keep(filter: TrainingFilterRecord) {
    return this.storeTrainingFilters(filter);
  }
  /**
   * A missing record or missing parts become empty strings, which the comparisons in `fields` rely
   * on. A stored number 30 becomes '30' for the text input, while 0 becomes ''.
   */
  async restore() {
    const stored = ((await getTrainingFilters()) || {}) as Partial<TrainingFilterRecord>;
    return {
      type: stored.type || '',
      durationType: stored.durationType || '',
      duration: String(stored.duration || ''),
    } as TrainingFilterRecord;
  }
  override refusal(filter: TrainingFilterRecord) {
    return filterProblem(filter);
  }
  protected override tell(filter: TrainingFilterRecord): void {
    (this.params as unknown as { returnData: (filter: TrainingFilterRecord) => void }).returnData(filter);
  }

  /**
   * Choosing another type leaves the period in the filter untouched; the period's inputs merely
   * disappear when `needsPeriod` says no.
   */
  fields(filter: TrainingFilterRecord) {
    const { type, durationType, duration } = filter;
    const unit = durationType === '' ? 'Days/Months' : durationType === 'days' ? 'Days' : 'Months';
    return (
      <>
        <Field title="Training Type">
          <SelectSingleItemModal
            listOfItem={filterTypes}
            labelKey="text"
            modalHeaderText="Select Type"
            placeholderText={type ? type.text : 'Select Type'}
            onPressAction={(chosen) => this.choose({ type: chosen })}
          />
        </Field>
        {needsPeriod(filter) && (
          <>
            <Field title="Duration Type">
              <View style={styles.units}>
                {units.map(({ id, text }) => (
                  <Button
                    key={id}
                    type={durationType === id ? 'solid' : 'outline'}
                    title={text}
                    aria-pressed={durationType === id}
                    onPress={() => this.choose({ durationType: id })}
                    containerStyle={styles.unit}
                  />
                ))}
              </View>
            </Field>
            <Field title={`Number Of ${unit}`}>
              <TextInput
                accessibilityLabel="Number"
                placeholder=""
                keyboardType="numeric"
                maxLength={10}
                value={duration}
                onChangeText={(text) => this.choose({ duration: text })}
              />
            </Field>
          </>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({ units: { flexDirection: 'row', gap: spacing.md }, unit: { flex: 1 } });
