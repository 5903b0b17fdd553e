/*
 * Lets the user choose the people involved from those assigned to them, and hands the choice back
 * to the form that opened the screen. The people and the agency's settings load side by side, and
 * rows are withheld until the settings are there, because they may allow one person only. Taps and
 * removals change only the selection, which starts from what the form passed in.
 */
import type { ScreenProps } from '../../base/screenBase';
import { alertDialog, SelectList } from '../../core/ui';
import { sameId } from '../../core/helpers';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { ChosenPerson } from '../form/record';
import type { AssignedResident } from '../types';

interface Params {
  selectedIndividuals?: ChosenPerson[];
  returnData: (key: 'individualsInvolved', people: ChosenPerson[]) => void;
}

/** Who was involved, out of the people assigned to whoever reports it. */
export default class SelectIndividualsInvolved extends API<
  ScreenProps<Params>,
  { individualsSelected: ChosenPerson[] }
> {
  override startState() {
    return { individualsSelected: this.params.selectedIndividuals ?? [], showLoaderOverall: true };
  }
  override componentDidMount() {
    void this.getAssignedResidents();
    void this.getFacilitySettings();
  }

  /** What the people are called here. */
  protected people(): string {
    return this.resLabel(0);
  }

  /**
   * Acts as a switch: a person already chosen is removed before the limit is looked at, so the
   * limit never blocks taking someone back.
   */
  tap({ residentId, residentName }: AssignedResident): void {
    const { individualsSelected: chosen, facilitySettings } = this.state;
    if (chosen.some((one) => sameId(one.residentId, residentId))) return this.remove(residentId);
    // `Number` makes 1 and '1' count alike. A missing setting becomes NaN, which equals nothing,
    // so several people are allowed.
    if (Number(facilitySettings?.irSelectMultiResidents) === 1 && chosen.length > 0) {
      return alertDialog(`One ${this.resLabel(1)} is allowed.`);
    }
    this.setState({ individualsSelected: [...chosen, { residentId, checked: true, name: residentName }] });
  }
  remove(id: Id): void {
    this.setState(({ individualsSelected }) => ({
      individualsSelected: individualsSelected.filter(({ residentId }) => !sameId(residentId, id)),
    }));
  }
  done(): void {
    this.handBack('individualsInvolved', this.state.individualsSelected);
    this.prevScreen();
  }

  override render() {
    const { individualsDataBasic, individualsSelected, facilitySettings, showLoaderOverall, notLoaded } = this.state;
    // Until the settings tell how many may be chosen, nobody can be.
    const isReady = facilitySettings !== undefined;
    // The chosen people come from the selection and not from the rows, so those passed in are
    // handed over while the list is still loading. An empty list counts as known only if the
    // residents did not fail to load.
    return (
      <SelectList
        title={`Select ${this.people()}`}
        rows={isReady ? individualsDataBasic : []}
        idField="residentId"
        textField="residentName"
        chosen={individualsSelected.map(({ residentId, name }) => ({ id: residentId, name }))}
        loading={showLoaderOverall || !isReady}
        searchPlaceholder={`Search ${this.people()} ...`}
        empty={{
          text: `No ${this.people()} Found`,
          isKnown: !notLoaded?.residents,
          onRetry: this.getAssignedResidents,
        }}
        onTap={this.tap}
        onRemove={this.remove}
        onDone={this.done}
        onBack={this.prevScreen}
      />
    );
  }
}
