/** The tabs of a resident's facesheet. */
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
import type { Call } from './screenBase';
import type { Row, ScreenState } from './screenState';

/** An empty list is an answer without a record; 403 says that the person may not see it. */
interface Particulars {
  personalInfo?: PersonalInfo | 403 | never[];
  homeWorkAdress?: AddressInfo | 403 | never[];
  bioInformationFacesheet?: { detail: string } | 403 | never[];
}
/** Absent until there is an answer, so that a failure never reads as "none". */
interface MedicalFacts {
  allergiesInfo?: AllergyAssessment | { description: string }[];
  daignosisInfo?: DiagnosisAssessment | string[];
  listOfCurrentMedication?: Medication[];
  contactsInformationFacesheet?: FacesheetContact[];
}

declare module './screenState' {
  interface LoadedState extends Particulars, MedicalFacts {
    /** A medical tab waits for its answer. */
    isFacesheetLoading?: boolean;
    contactsInformationFacesheetisLoading?: boolean;
  }
}

const assessment = (type: string, residentId: Id): Call => ({
  host: 'baseUrl',
  path: `/api/assessment?type=${type}&residentId=${residentId}&programId=0`,
});

export abstract class Facesheet<P = object, S = object> extends Residents<P, S> {
  private async loadParticulars(field: keyof Particulars, path: string): Promise<void> {
    await this.load<object | ''>({ host: 'baseUrl', path }, (answer) =>
      this.update({ [field]: answer || [] } as Partial<ScreenState>),
    );
  }
  /** Staff act on these: a failure leaves the field as it was and is told. */
  private async loadMedicalFacts(field: keyof MedicalFacts, call: Call): Promise<void> {
    const loading = (isLoading: boolean) => ({
      isFacesheetLoading: isLoading,
      contactsInformationFacesheetisLoading: isLoading,
    });
    const failed = () => {
      this.update(loading(false));
      this.showFailure();
    };
    this.update(loading(true));
    await this.load<object | null>(
      call,
      (answer) => {
        if (answer === false || answer === 403) return failed();
        this.update({ ...loading(false), [field]: answer || [] } as Partial<ScreenState>);
      },
      failed,
    );
  }

  personalInformationApi(residentId: Id) {
    return this.loadParticulars('personalInfo', `/api/pcp/res-emergencymedical-data/${residentId}`);
  }
  homeWorkAdressApi(residentId: Id) {
    const parts = 'WORK_ADDRESS,HOME_ADDRESS,BEHAVIOUR_SUPPORT,PROGRAM_NAMES';
    const path = `/api/assessment-reports/data-by-types/${residentId}/0/${parts}/false`;
    return this.loadParticulars('homeWorkAdress', path);
  }
  bioInformationFacesheet(residentId: Id) {
    return this.loadParticulars('bioInformationFacesheet', `/api/profile/bio/${residentId}`);
  }

  newAlergiesFound(residentId: Id) {
    return this.loadMedicalFacts('allergiesInfo', assessment('ALLERGY', residentId));
  }
  oldAlergiesFound(residentId: Id) {
    const path = `/api/medication/allergies/${residentId}`;
    return this.loadMedicalFacts('allergiesInfo', { host: 'baseUrl', path });
  }
  newDiagnosisFound(residentId: Id) {
    return this.loadMedicalFacts('daignosisInfo', assessment('DIAGNOSIS', residentId));
  }
  oldDiagnosisFound(residentId: Id) {
    const path = `/api/medication/diagnosis/${residentId}`;
    return this.loadMedicalFacts('daignosisInfo', { host: 'baseUrl', path });
  }
  listOfCurrentMedication(residentId: Id) {
    const path = `/api/medication/assessment-meds-list/${residentId}`;
    return this.loadMedicalFacts('listOfCurrentMedication', { host: 'baseUrl', path, method: 'POST' });
  }
  contactsFacesheet(residentId: Id) {
    const path = `/api/contacts/list/${residentId}`;
    return this.loadMedicalFacts('contactsInformationFacesheet', { host: 'baseUrl', path });
  }

  haveV2configurationyes(agency?: Id | null): boolean {
    return hasV2Configuration(agency);
  }
  isAllowedForAlfs(agency?: Id | null): boolean {
    return hasAssessments(agency);
  }
  getContactType(contact: FacesheetContact): string | undefined {
    return contactRoles(contact);
  }
  searchLivingSituationById(situations: Row[], id: Id): number {
    return indexById(situations, id);
  }
  /** The agency's word for so many of the people served. */
  showSingleOrMulti(count: number): string {
    return this.resLabel(count <= 1 ? 1 : 0);
  }
}
