/** The fields in which a record is chosen for a trip. Their forms load the lists. */
import type { LoadedList } from '../../core/loadedLists';
import { tidyText } from '../../core/names';
import { ListField, type ListKind } from '../../core/ui';
import type { ChosenVehicle } from '../agency/tripForm';
import type { Code, FundingOption, ProgramOption, StaffEntry } from '../types';

/**
 * The kinds from here on are constants outside the components, so each render hands ListField the
 * same object. They tell it how to identify a row and what to show for it.
 */
const glCode: ListKind<Code> = {
  prompt: 'Select Gl Code',
  searchPlaceholder: 'Search Gl Code',
  idOf: ({ id }) => id,
  textsOf: ({ title }) => [title],
  saysNoOther: true,
};
const vehicle: ListKind<ChosenVehicle> = {
  prompt: 'Select Vehicle',
  searchPlaceholder: 'Search Vehicle',
  // Identity and text differ here: id is compared, while vehicleId is what people read.
  idOf: ({ id }) => id,
  textsOf: ({ vehicleId }) => [vehicleId],
  isSilent: true,
};
const program: ListKind<ProgramOption> = {
  prompt: 'Select Program',
  searchPlaceholder: 'Search Program',
  // Programs are told apart by ohId, which the ride form also uses to load the funding streams.
  idOf: ({ ohId }) => ohId,
  textsOf: ({ title }) => [title],
  hasBookmarks: true,
};
const fundingStream: ListKind<FundingOption> = {
  prompt: 'Select Funding Stream',
  title: 'Funding Stream',
  searchPlaceholder: 'Search Funding',
  idOf: ({ id }) => id,
  // Only the shown name is tidied; the row that is picked keeps its name as it came.
  textsOf: ({ name }) => [tidyText(name)],
};
const staffMember: ListKind<StaffEntry> = {
  prompt: 'All Staff',
  title: 'Select Staff',
  searchPlaceholder: 'Search Staff',
  // ALL_STAFF has the id 0 here, which real() takes for no choice; StaffDropDown makes up for
  // that.
  idOf: ({ staffId }) => staffId,
  textsOf: ({ staffName }) => [staffName],
  saysNoOther: true,
};

/** What is chosen counts only with an id above 0. */
const real = <Row,>({ idOf }: ListKind<Row>, row?: Row) => (row && Number(idOf(row)) > 0 ? row : undefined);

interface Shared<Row> {
  /**
   * Undefined until the form has a list to give. FundingStream then counts it as nothing to choose
   * from, and StaffDropDown passes it on without adding its own row.
   */
  list?: LoadedList<Row>;
  /**
   * Becomes the field's isMissing; the ride's form raises it only together with showRequiredMsg.
   */
  isRequired?: boolean;
}

export const GlCode = ({
  selectedGlCode,
  handleGlCode,
  isRequired,
  list,
}: Shared<Code> & { selectedGlCode?: Code; handleGlCode: (code: Code) => void }) => (
  <ListField
    kind={glCode}
    list={list}
    chosen={real(glCode, selectedGlCode)}
    isMissing={isRequired}
    onPick={handleGlCode}
  />
);

/**
 * Generic so that a caller with a fuller vehicle type gets that type back. The cast relies on the
 * picked row coming from the caller's own list.
 */
export const AgencyVehicleDropDown = <Vehicle extends ChosenVehicle>({
  vehicle: chosen,
  updateVehicle,
  isDisable,
  isRequired,
  list,
}: Shared<Vehicle> & { vehicle?: ChosenVehicle; updateVehicle: (vehicle: Vehicle) => void; isDisable?: boolean }) => (
  <ListField
    kind={vehicle}
    list={list}
    chosen={real(vehicle, chosen)}
    isMissing={isRequired}
    disabled={isDisable}
    onPick={(picked) => updateVehicle(picked as Vehicle)}
  />
);

/**
 * Being disabled is the caller's decision: the ride's form does so until a person is chosen, and
 * when the ride already has its program.
 */
export const ProgramByResident = ({
  selectedProgram,
  handleProgram,
  isRequired,
  disabled,
  list,
}: Shared<ProgramOption> & {
  selectedProgram?: ProgramOption;
  handleProgram: (program: ProgramOption) => void;
  disabled: boolean;
}) => (
  <ListField
    kind={program}
    list={list}
    chosen={real(program, selectedProgram)}
    isMissing={isRequired}
    disabled={disabled}
    onPick={handleProgram}
  />
);

/** Required only where there is something to choose. */
export const FundingStream = ({
  selectedFundingStream,
  handleFundingStream,
  isRequired,
  disabled,
  list,
}: Shared<FundingOption> & {
  selectedFundingStream?: FundingOption;
  handleFundingStream: (stream: FundingOption) => void;
  /**
   * Independent of isRequired: a field can be locked because no program is chosen yet, or because
   * the payer is settled.
   */
  disabled: boolean;
}) => (
  <ListField
    kind={fundingStream}
    list={list}
    chosen={real(fundingStream, selectedFundingStream)}
    isMissing={isRequired && Boolean(list?.rows.length)}
    disabled={disabled}
    onPick={handleFundingStream}
  />
);

/**
 * Both the first row of the list and the fallback for the choice. With staffId 0, real() gives
 * undefined and the fallback brings this entry back; with staffId 5 the chosen person stays.
 */
export const ALL_STAFF: StaffEntry = { staffId: 0, staffName: 'All Staff' };

/** "All Staff" can be chosen also while the others load or can't be had. */
export const StaffDropDown = ({
  staff,
  selectedStaffUpdate,
  list,
}: Shared<StaffEntry> & { staff?: StaffEntry; selectedStaffUpdate: (staff: StaffEntry) => void }) => (
  <ListField
    kind={staffMember}
    list={list && { ...list, rows: [ALL_STAFF, ...list.rows] }}
    chosen={real(staffMember, staff) ?? ALL_STAFF}
    onPick={selectedStaffUpdate}
  />
);
