/*
 * Shows the filter fields for the list of reports it was opened from, and keeps the choice in the
 * phone's storage. The stored record passes through restoredFilter, so fields missing from it get
 * their blank values. FilterLookUps supplies the switches and the lists to choose from, while the
 * choices themselves go through choose of the base screen.
 */
import { FilterScreen } from '../../base/FilterScreen';
import { ProgramField } from '../../core/programs/ProgramTree';
import { getIrFilters } from '../../core/storage/records';
import { ClassificationField, DateRangeFields, IncidentTypeField } from './fields';
import { FilterLookUps } from './FilterLookUps';
import { noFilter, type ReportFilter, restoredFilter } from './reportFilter';

/** Narrows both lists of reports. A field that doesn't show keeps what was chosen in it. */
export default class ResidentSearchFilter extends FilterScreen<ReportFilter> {
  title() {
    return 'Incident Report Filters';
  }
  blank() {
    return noFilter;
  }
  async restore() {
    return restoredFilter((await getIrFilters()) as Partial<ReportFilter> | false | undefined);
  }
  keep(filter: ReportFilter) {
    return this.storeIrFilters(filter);
  }
  /**
   * Hands back which list the filter was opened for: true for the classified one, false for the
   * other.
   */
  override tell() {
    this.handBack(this.isForClassified());
  }
  private isForClassified() {
    // The comparison is exact, so a missing or different parameter means the unclassified list.
    return (this.params as { selectClasses?: string }).selectClasses === 'classified';
  }

  /**
   * Each field needs its own switch, and classification also needs the classified list. Hiding a
   * field changes nothing in the filter: a classification chosen earlier is still in it when the
   * screen opens for the other list.
   */
  fields(filter: ReportFilter) {
    const own = { filter, onChoose: this.choose };
    return (
      <FilterLookUps navigation={this.props.navigation} route={this.props.route as never}>
        {(found) => (
          <>
            {this.isForClassified() && found.classificationFilter && (
              <ClassificationField {...own} isIndiana={found.isIndiana} />
            )}
            {found.incidentTypeFilter && (
              <IncidentTypeField
                {...own}
                groups={found.types}
                loading={found.typesLoading}
                onRetry={found.retryTypes}
              />
            )}
            {found.incidentDateRangeFilter && <DateRangeFields {...own} />}
            {found.programSiteFilter && (
              <ProgramField
                title="Select Program/Site"
                tree={found.programs}
                loading={found.programsLoading}
                onRetry={found.retryPrograms}
                chosen={filter.selectedLocation}
                onPick={(selectedLocation) => this.choose({ selectedLocation })}
              />
            )}
          </>
        )}
      </FilterLookUps>
    );
  }
}
