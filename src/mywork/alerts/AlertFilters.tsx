/*
 * Supplies the alert-specific parts of a filter screen: its title, its blank and restored values,
 * its storing and its fields. The fields hand partial changes to choose, and keep passes the
 * finished filter to notificationListFilters, which the alert list also uses for its own days.
 */
import { storedAlertFilters } from '../../base/alertLists';
import { FilterScreen } from '../../base/FilterScreen';
import { ProgramField } from '../../core/programs/ProgramTree';
import { SelectSingleItemModal, Field } from '../../core/ui';
import { FilterDates, today } from '../FilterDates';
import { type AlertChoices, alertTypes, choicesOf } from './alertFilter';

type AlertFilter = AlertChoices & ReturnType<typeof today>;

/** Narrows both lists of alerts to days, a kind, a program or a person. */
export default class AlertFilters extends FilterScreen<AlertFilter> {
  title() {
    return 'Alert Filter';
  }
  /** The days are no choice to take back. */
  blank(): AlertFilter {
    // Clearing keeps the days now on screen, or takes today if no filter is loaded yet. The other
    // choices are built from nothing stored.
    const { fromDate, toDate } = this.state.filter ?? today();
    return { fromDate, toDate, ...choicesOf(undefined, this.resLabel(1)) };
  }
  async restore() {
    const stored = (await storedAlertFilters()) || {};
    const { fromDate, toDate } = today();
    // Each end falls back separately: with a stored fromDate but an empty toDate, the first is
    // kept and the second becomes today.
    return {
      fromDate: stored.fromDate || fromDate,
      toDate: stored.toDate || toDate,
      ...choicesOf(stored, this.resLabel(1)),
    };
  }
  /**
   * The result is returned so that a caller can wait until the filter is stored.
   */
  keep(filter: AlertFilter) {
    return this.notificationListFilters(filter);
  }
  override componentDidMount() {
    super.componentDidMount();
    void this.locationsApi(this.loginUserInfo.loginId);
    void this.alertFilterPersonApi();
  }

  fields(filter: AlertFilter) {
    // While the people are not loaded, or if there are none, the person field is left out, and the
    // filter keeps the person it already holds.
    const people = this.state.alertPersonsFilterDataSource ?? [];
    return (
      <>
        <FilterDates days={filter} onChange={this.choose} />
        <Field title="Select Alert Type">
          <SelectSingleItemModal
            placeholderText={filter.selectedAlertType || 'Select Alert Type'}
            listOfItem={alertTypes}
            modalHeaderText="Select Type"
            onPressAction={(selectedAlertType) => this.choose({ selectedAlertType })}
          />
        </Field>
        <ProgramField
          title="Pick Location"
          {...this.programChoices()}
          chosen={filter.selectedLocation}
          onPick={(selectedLocation) => this.choose({ selectedLocation })}
        />
        {people.length > 0 && (
          <Field title={`Select ${this.resLabel(1)}`}>
            <SelectSingleItemModal
              placeholderText={filter.selectedIndividual.residentName}
              listOfItem={people}
              labelKey="residentName"
              modalHeaderText={this.resLabel(0)}
              onPressAction={(selectedIndividual) => this.choose({ selectedIndividual })}
            />
          </Field>
        )}
      </>
    );
  }
}
