/** The tabs of a resident's facesheet. */
import type { Method } from '../core/http/send';
import type {
  AddressInfo,
  AllergyAssessment,
  DiagnosisAssessment,
  FacesheetContact,
  Medication,
  PersonalInfo,
} from '../core/types/facesheet';
import type { Id } from '../core/userInfo';
import { contactRoles, hasAssessments, hasV2Configuration } from './facesheetRules';
import { Residents } from './residents';
import { indexById } from './rows';
import type { Row, ScreenState } from './screenState';

/**
 * Each is absent until a server has answered well, so that a failure never reads as "none". An empty list is an
 * answer without a record.
 */
interface Facts {
  personalInfo?: PersonalInfo | never[];
  homeWorkAdress?: AddressInfo | never[];
  bioInformationFacesheet?: { detail: string } | never[];
  allergiesInfo?: AllergyAssessment | { description: string }[];
  daignosisInfo?: DiagnosisAssessment | string[];
  listOfCurrentMedication?: Medication[];
  contactsInformationFacesheet?: FacesheetContact[];
}

declare module './screenState' {
  // Merging Facts into the state lets loadFacts use one name both as its argument and as the key
  // it updates.
  interface LoadedState extends Facts {
    /**
     * Kept apart from the list, because an absent list alone cannot tell whether the contacts are
     * still on their way or have failed to come.
     */
    contactsInformationFacesheetisLoading?: boolean;
  }
}

/**
 * The program is fixed at 0. For type ALLERGY and resident 7 the query reads
 * type=ALLERGY&residentId=7&programId=0.
 */
const assessment = (type: string, residentId: Id) =>
  `/api/assessment?type=${type}&residentId=${residentId}&programId=0`;

export abstract class Facesheet<P = object, S = object> extends Residents<P, S> {
  /** Staff act on these, so a failure is told. */
  private async loadFacts(field: keyof Facts, path: string, method: Method = 'GET'): Promise<void> {
    await this.load<object | '' | null>(
      { host: 'baseUrl', path, method },
      (answer) => {
        // After false or 403 the field is left alone: it stays absent, or keeps what an earlier
        // answer brought. A good but empty answer, such as null or an empty text, is stored as an
        // empty list, which marks it as answered.
        if (answer === false || answer === 403) this.showFailure();
        else this.update({ [field]: answer || [] } as Partial<ScreenState>);
      },
      this.showFailure,
    );
  }

  personalInformationApi(residentId: Id) {
    return this.loadFacts('personalInfo', `/api/pcp/res-emergencymedical-data/${residentId}`);
  }
  homeWorkAdressApi(residentId: Id) {
    // One request brings four kinds of data, so homeWorkAdress is not limited to addresses. The
    // names are joined by commas within the path.
    const parts = 'WORK_ADDRESS,HOME_ADDRESS,BEHAVIOUR_SUPPORT,PROGRAM_NAMES';
    const path = `/api/assessment-reports/data-by-types/${residentId}/0/${parts}/false`;
    return this.loadFacts('homeWorkAdress', path);
  }
  bioInformationFacesheet(residentId: Id) {
    return this.loadFacts('bioInformationFacesheet', `/api/profile/bio/${residentId}`);
  }

  /**
   * Fills the same field as oldAlergiesFound, though in another shape, so whichever answer arrives
   * last stands. Code that reads allergiesInfo has to cope with both shapes.
   */
  newAlergiesFound(residentId: Id) {
    return this.loadFacts('allergiesInfo', assessment('ALLERGY', residentId));
  }
  oldAlergiesFound(residentId: Id) {
    const path = `/api/medication/allergies/${residentId}`;
    return this.loadFacts('allergiesInfo', path);
  }
  /**
   * Shares daignosisInfo with oldDiagnosisFound in the same way: an assessment from here, a list
   * from there.
   */
  newDiagnosisFound(residentId: Id) {
    return this.loadFacts('daignosisInfo', assessment('DIAGNOSIS', residentId));
  }
  oldDiagnosisFound(residentId: Id) {
    const path = `/api/medication/diagnosis/${residentId}`;
    return this.loadFacts('daignosisInfo', path);
  }
  listOfCurrentMedication(residentId: Id) {
    const path = `/api/medication/assessment-meds-list/${residentId}`;
    // This path is asked by POST although it reads a list; the other facts use the default, GET.
    return this.loadFacts('listOfCurrentMedication', path, 'POST');
  }
  async contactsFacesheet(residentId: Id): Promise<void> {
    // The flag rises before the request and falls once loadFacts has ended, also when that told a
    // failure. The flag being down therefore does not prove that there is a list.
    this.update({ contactsInformationFacesheetisLoading: true });
    await this.loadFacts('contactsInformationFacesheet', `/api/contacts/list/${residentId}`);
    this.update({ contactsInformationFacesheetisLoading: false });
  }

  haveV2configurationyes(agency?: Id | null): boolean {
    return hasV2Configuration(agency);
  }
  isAllowedForAlfs(agency?: Id | null): boolean {
    // Narrower than haveV2configurationyes: agencies 243 and 37 have the newer facesheet but get
    // false here.
    return hasAssessments(agency);
  }
  getContactType(contact: FacesheetContact): string | undefined {
    // Callers meet three kinds of empty result: "--" without a type, undefined for a type without
    // roles, and an empty text when no role is set.
    return contactRoles(contact);
  }
  searchLivingSituationById(situations: Row[], id: Id): number {
    return indexById(situations, id);
  }
  /** The agency's word for so many of the people served. */
  showSingleOrMulti(count: number): string {
    // The argument of resLabel is a switch and not the count: 0 and 1 people both pass 1, while 2
    // or more pass 0.
    return this.resLabel(count <= 1 ? 1 : 0);
  }
}
