/*
 * Lets the user narrow the list of ICF or HCBS reports. The filter is restored from the phone,
 * changed field by field through `choose`, stored again by `keep`, and the list is told through
 * `tell`. `FilterLookUps` supplies the programs and incident types along with the flags for the
 * fields that the agency may hide. People are picked on another screen, which hands its choice
 * back to `updateIncidentReportValues`.
 */
import { FilterScreen } from '../../../base/FilterScreen';
import { getCurrentDate } from '../../../core/datetime';
import { ProgramField } from '../../../core/programs/ProgramTree';
import { getIrFilters } from '../../../core/storage/records';
import { Field, FieldRow, PickerField } from '../../../core/ui';
import { DateRangeFields, IncidentTypeField } from '../../filter/fields';
import { FilterLookUps } from '../../filter/FilterLookUps';
import type { Classification } from '../../filter/reportFilter';
import type { ChosenPerson } from '../../form/record';
import { stageChoices } from '../list/stages';
import { variantOf } from '../variant';
import { type Choice, CLASSIFICATIONS, type IowaFilter, NATURES, noIowaFilter, restoredIowaFilter } from './iowaFilter';

interface ChoiceProps {
  title: string;
  sheetTitle: string;
  items: readonly Choice[];
  /**
   * Missing when the stored record came from the general lists. The field then shows an empty
   * text, not the prompt, because only an id of '' marks a prompt.
   */
  chosen?: Choice;
  onPick: (choice: Choice) => void;
}

/**
 * Choices are compared by their text, not their id, since the classifications have no id:
 * comparing ids would find undefined equal to undefined and mark both 'Major' and 'Minor' as
 * selected.
 */
const ChoiceField = ({ title, sheetTitle, items, chosen, onPick }: ChoiceProps) => (
  <Field title={title}>
    <PickerField
      title={sheetTitle}
      label={title}
      text={chosen?.text ?? ''}
      // Another family's choice counts, too, though it can't be chosen here.
      isPrompt={chosen?.id === ''}
      items={items}
      labelOf={({ text }) => text}
      isSelected={({ text }) => text === chosen?.text}
      onPick={onPick}
    />
  </Field>
);

/** Narrows the ICF or HCBS list. The agency's settings hide only place, dates and type. */
export default class IcfHcbsReportFilters extends FilterScreen<IowaFilter> {
  private get variant() {
    return variantOf(this.props.route.name);
  }
  title() {
    return `Incident Reports ${this.variant.name}`;
  }
  /**
   * The same shared object is handed out each time, so a change has to go into a new object and
   * never into this one.
   */
  blank() {
    return noIowaFilter;
  }
  async restore() {
    // Storage may give false or undefined when nothing was kept; `restoredIowaFilter` turns both
    // into the blank filter.
    return restoredIowaFilter((await getIrFilters()) as Partial<IowaFilter> | false | undefined);
  }
  keep(filter: IowaFilter) {
    return this.storeIrFilters(filter);
  }
  override tell() {
    // Without the parameter the screen counts as opened from the classified list and hands back
    // true; any other value hands back false.
    const { selectClasses = 'classified' } = this.params as { selectClasses?: string };
    this.handBack(selectClasses === 'classified');
  }

  /** The picker of people hands its choice to this; only the first one counts. */
  updateIncidentReportValues(_key: string, [person]: ChosenPerson[]): void {
    // An empty choice gives an undefined `person`, which has to become an empty list and not a
    // list holding undefined. Of two people handed over, the second is dropped.
    this.choose({ individualsInvolved: person ? [person] : [] });
  }
  /**
   * Passes an empty list even if the filter already holds somebody. That is harmless to the
   * filter, which changes only when a choice comes back.
   */
  private openPeople() {
    if (this.variant.isIcf) this.gotoICFSelectIndividualsInvolved([]);
    else this.gotoHCBSSelectIndividualsInvolved([]);
  }

  fields(filter: IowaFilter) {
    // The agency's own word for one person served, used for the field's title and its prompt.
    const person = this.resLabel(1);
    // The list is undefined after restoring a record without people, hence the fallback. No names
    // join to '', which is what makes the row below show its prompt.
    const chosen = (filter.individualsInvolved ?? []).map(({ name }) => name).join('\n');
    const { navigation, route } = this.props;
    return (
      <FilterLookUps navigation={navigation} route={route as never} filterSettings={this.variant.filterSettings}>
        {(found) => (
          <>
            {found.programSiteFilter && (
              <ProgramField
                title="Place of Incident"
                label="Place of Incident"
                sheetTitle="Place of Incident"
                tree={found.programs}
                loading={found.programsLoading}
                onRetry={found.retryPrograms}
                chosen={filter.selectedLocation}
                onPick={(selectedLocation) => this.choose({ selectedLocation })}
              />
            )}
            <ChoiceField
              title="Stage"
              sheetTitle="Select Stage"
              items={stageChoices}
              chosen={filter.selectedStage}
              onPick={(selectedStage) => this.choose({ selectedStage })}
            />
            <ChoiceField
              title="Classification"
              sheetTitle="Select Classification"
              items={CLASSIFICATIONS}
              chosen={filter.selectedClassification}
              onPick={(choice) => this.choose({ selectedClassification: choice as Classification })}
            />
            <Field title={person}>
              <FieldRow
                label={person}
                text={chosen || `Select ${person}`}
                isPrompt={!chosen}
                onPress={this.openPeople}
              />
            </Field>
            {found.incidentDateRangeFilter && (
              <DateRangeFields filter={filter} onChoose={this.choose} latest={getCurrentDate} />
            )}
            <ChoiceField
              title="Incident Nature"
              sheetTitle="Select Incident Nature"
              items={NATURES}
              chosen={filter.selectedNature}
              onPick={(selectedNature) => this.choose({ selectedNature })}
            />
            {found.incidentTypeFilter && (
              <IncidentTypeField
                filter={filter}
                onChoose={this.choose}
                groups={found.types}
                loading={found.typesLoading}
                onRetry={found.retryTypes}
              />
            )}
          </>
        )}
      </FilterLookUps>
    );
  }
}
