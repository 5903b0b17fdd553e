/** Sending reports of any family, without filing one twice. */
import { isAnswerLost } from '../core/http/send';
import { getloggedInUserToken } from '../core/storage/records';
import { ReportPages } from './reportPages';

/** A new report is filed once, and can't be changed by its writer. */
export const NEW_REPORT = {
  what: 'Incident Report',
  mayBe: 'the report may already be filed',
  older: 'The report was filed without your last changes. Tell your supervisor what is missing.',
};
export const RESUBMIT = 'Something went Wrong, please check form data and resubmit.';

type Sent<T> = { saved: T } | { failure: string; isLost?: boolean } | undefined;

export abstract class Filing<P = object, S = object> extends ReportPages<P, S> {
  protected isFiled = false;

  /** Only an answer with something in it says that it was saved. Nothing: the person is being signed out. */
  protected async send<T>(path: string, body: () => object): Promise<Sent<T>> {
    if (!(await getloggedInUserToken())) return { failure: 'Something went Wrong' };
    const answer = await this.outcome<T>({ host: 'baseUrl', path, method: 'POST', body: body() });
    if (!answer) return undefined;
    if (answer.status === 200 && answer.body) return { saved: answer.body };
    // A 200 that holds nothing leaves it open, too.
    const isUnclear = answer.status === 200 && answer.body !== false;
    return { failure: RESUBMIT, isLost: isUnclear || isAnswerLost(answer) };
  }
  /** The same for a new report. Once one is filed, the form makes no second one. */
  protected async file<T>(path: string, body: () => object): Promise<Sent<T>> {
    const answer = await this.send<T>(path, body);
    this.isFiled ||= answer !== undefined && 'saved' in answer;
    return answer;
  }
}
