/** Signatures under a record, addressed by the signature form and the record's id. */
import type { SignatureRecord, StaffSignature } from '../core/types/signatures';
import type { Id } from '../core/userInfo';
import { DashboardCounts } from './dashboardCounts';

export abstract class Signatures<P = object, S = object> extends DashboardCounts<P, S> {
  getSignatureList(formId: Id, recordId: Id) {
    return this.request<SignatureRecord[]>({ host: 'baseUrl', path: `/api/signature/${formId}/${recordId}` });
  }
  deleteSignatureById(signatureId: Id) {
    const path = `/api/signature/delete-by-id/${signatureId}`;
    return this.request<unknown>({ host: 'baseUrl', path, method: 'DELETE' });
  }
  /** The signature that a staff member has on file. */
  getStaffSignatureById(staffId: Id) {
    return this.request<StaffSignature>({ host: 'baseUrl', path: `/api/staff/signature-json/${staffId}` });
  }
  /** Takes the form's id, the record's id and the signature. Report forms have an operation of their own here. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- screens replace it by one with other arguments
  saveSignature(...args: any[]): unknown {
    const [formId, recordId, body] = args as [Id, Id, SignatureRecord];
    const path = `/api/signature/save/${formId}/${recordId}`;
    return this.request<unknown>({ host: 'baseUrl', path, method: 'POST', body });
  }
}
