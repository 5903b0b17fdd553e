import { getloggedInUserInfo } from '../../core/storage/records';
import type { Id } from '../../core/userInfo';
import { FacesheetTab } from './FacesheetTab';

/** Allergies and diagnoses: the agency decides whether they come as an assessment or as a plain list. */
export abstract class MedicalTab extends FacesheetTab {
  override startsAfter = 800;

  protected abstract readAssessment(residentId: Id): Promise<unknown>;
  protected abstract readList(residentId: Id): Promise<unknown>;

  protected get isAssessed(): boolean {
    return this.isAllowedForAlfs(this.profile.alfId);
  }

  /** However long the profile takes to come: the wrong source, or none, would read as "no allergies". */
  async read(residentId: Id) {
    const profile = await getloggedInUserInfo();
    if (!profile || !profile.alfId) return;
    this.update({ LoginUserInfo: profile });
    await (this.isAllowedForAlfs(profile.alfId) ? this.readAssessment(residentId) : this.readList(residentId));
  }
}
