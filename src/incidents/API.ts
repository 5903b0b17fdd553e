/** The request class of the incident reports: filing a report, and classifying it. */
import { endpoints } from '../core/config/endpoints';
import { type Ended, SAVE_WINDOW } from '../base/saving';
import { getloggedInUserInfo, getloggedInUserToken } from '../core/storage/records';
import { alertDialog } from '../core/ui/over/dialogs';
import type { Id } from '../core/userInfo';
import { wait } from '../core/wait';
import { type Classification, classificationBody, followUpStatus } from './classification';
import { NEW_REPORT, RESUBMIT } from './filing';
import type { SaveRecord } from './form/record';
import { newReportBody } from './newReport';
import { Records } from './records';
import { REPORT_WINDOW } from './telling';
import type { NewReportSignature, ReportForm, SavedReport } from './types';

export const { baseUrl } = endpoints;

type ReportLogs = NonNullable<SavedReport['incidentReportLogs']>;

const NOT_SIGNED = 'The report is saved, but its signature could not be stored.';

export abstract class API<P = object, S = object> extends Records<P, S> {
  /** Tells whether it was filed. */
  async saveIRAPI(form: SaveRecord, signature?: NewReportSignature | null): Promise<boolean> {
    return this.tellSave(
      REPORT_WINDOW,
      RESUBMIT,
      async () => {
        const answer = await this.file<SavedReport>('/api/ir/save-ir/0/', () => newReportBody(form));
        if (!answer || 'failure' in answer) return answer;
        // It is on the server: whatever happens from here on, nobody may be asked to send it again.
        if (signature?.saveSignature) void this.signReport(signature, answer.saved.incidentReportLogs);
        await this.storeSignatureData({});
        await wait(1000);
        return { success: 'Incident Report Saved Successfully.' };
      },
      { form, written: form.descriptionOfIncident, ...NEW_REPORT },
    );
  }
  private async signReport(signature: NewReportSignature, logs?: ReportLogs) {
    const signer = await signedInPerson();
    if (Array.isArray(logs) && logs.length > 0) await this.signLogs(signature, logs, signer);
    else alertDialog('Warning', NOT_SIGNED, [{ text: 'Close', style: 'cancel' }]);
  }
  /** Each person's part gets the same image. What fails can be tried again, also after the form has closed. */
  private async signLogs(signature: NewReportSignature, logs: ReportLogs, signer: Id | false) {
    const { result, alfId, moduleValue, name, title, isPullSignature, userId } = signature;
    const encoded = result.slice(result.indexOf(',') + 1);
    const isSigner = (await signedInPerson()) === signer;
    const stored = await Promise.all(
      logs.map(
        ({ id, residentId }) =>
          isSigner &&
          this.ssaveSigntureToS3(
            { encoded },
            alfId,
            id,
            residentId,
            null,
            moduleValue,
            name,
            title,
            true,
            isPullSignature,
            userId,
          ),
      ),
    );
    const unsigned = logs.filter((_log, at) => !stored[at]);
    if (unsigned.length === 0) return;
    const again = { text: 'Try again', onPress: () => void this.signLogs(signature, unsigned, signer) };
    const canSign = (await signedInPerson()) === signer;
    alertDialog('Warning', NOT_SIGNED, [{ text: 'Close', style: 'cancel' }, ...(canSign ? [again] : [])]);
  }

  /** Takes the report's id, the report, the supervisor's comment, the classification and who gives it. */
  async updateIRAPI(
    irId: Id,
    report: ReportForm,
    comment: string | null | undefined,
    classification: string | null | undefined,
    updatedBy: Id | undefined,
  ): Promise<void | false> {
    if (!classification) {
      alertDialog('Select classification of incident');
      return false;
    }
    await this.tellSave(SAVE_WINDOW, RESUBMIT, async () => {
      const isThisSession = await this.thisSession();
      const given = await this.withColleagues({ irId, report, comment, classification, updatedBy });
      if (!given || !(await isThisSession())) return undefined;
      const answer = await this.send(`/api/ir/save-ir/${irId}`, () => classificationBody(given, 2));
      return answer && 'saved' in answer ? this.saveFollowUp(given) : answer;
    });
  }
  /** With what others have changed since the report was opened. Nothing when the person wants to look again. */
  protected withColleagues(given: Classification): Promise<Classification | undefined> {
    return Promise.resolve(given);
  }
  /** The second half: it closes what needs no further steps. */
  private async saveFollowUp(given: Classification): Promise<Ended> {
    const { report, classification } = given;
    const path = `/api/IR/set-followup?residentid=${report.residentId}&stage=Classification`;
    const answer = await this.send(path, () =>
      classificationBody(given, followUpStatus(classification), report.residentObj.id),
    );
    return answer && 'saved' in answer ? { success: 'Supervisor Action Saved Successfully.' } : answer;
  }
}

/** Whose session it is; false without one. */
async function signedInPerson(): Promise<Id | false> {
  const profile = await getloggedInUserInfo();
  return ((await getloggedInUserToken()) && profile && profile.loginId) || false;
}
