/** What the trips' fields choose from, each with its request. */
import { rowsOf } from '../base/rows';
import { isEmpty } from '../core/helpers';
import type { FetchResult } from '../core/http/useFetch';
import type { WantedLists } from '../core/loadedLists';
import { alertDialog, isAlertOpen } from '../core/ui';
import * as requests from './requests';
import type {
  AgencyVehicleRecord,
  Code,
  FundingOption,
  Individual,
  InspectionTemplate,
  MileageSettings,
  ProgramOption,
  StaffEntry,
} from './types';

export interface Rows {
  /** One record; none when the agency has none. */
  settings: MileageSettings;
  glCodes: Code;
  customCodes: Code;
  vehicles: AgencyVehicleRecord;
  templates: InspectionTemplate;
  individuals: Individual;
  staff: StaffEntry;
  /** Of the person chosen. */
  programs: ProgramOption;
  /** Of the person in the program chosen. */
  fundingStreams: FundingOption;
}

export const warn = () => alertDialog('Warning', 'Something went wrong, Try again');
/** Lists get lost together: one warning stands for all of them. */
export const warnOfLoss = () => {
  if (!isAlertOpen()) warn();
};

type Ask<Row> = () => Promise<FetchResult<Row[]>>;

const quietly =
  <Row extends object>(ask: Ask<Row>) =>
  async () => {
    const answer = await ask();
    return answer.success ? rowsOf<Row>(answer.data) : undefined;
  };
const aloud =
  <Row extends object>(ask: Ask<Row>, isUsable = (_rows: Row[]) => true) =>
  async () => {
    const rows = await quietly(ask)();
    if (rows && isUsable(rows)) return rows;
    warnOfLoss();
    return undefined;
  };

async function settings(): Promise<MileageSettings[] | undefined> {
  const answer = await requests.getMileageLogSetting();
  if (!answer.success) return undefined;
  return isEmpty(answer.data) ? [] : [answer.data as MileageSettings];
}

const ALWAYS = 'agency';

export const LISTS = {
  settings: [ALWAYS, settings],
  glCodes: [ALWAYS, aloud(requests.getGlCode)],
  customCodes: [ALWAYS, quietly(requests.getCustomCodeList)],
  // No agency that logs trips is without vehicles.
  vehicles: [ALWAYS, aloud(requests.getAgencyVehicleList, (rows) => rows.length > 0)],
  templates: [ALWAYS, quietly(requests.getInspectionTemplateList)],
  individuals: [ALWAYS, aloud(requests.getIndividualList)],
  staff: [ALWAYS, aloud(requests.getAssignedStaffList)],
} satisfies WantedLists<Rows>;
