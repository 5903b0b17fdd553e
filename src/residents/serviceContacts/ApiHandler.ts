import { endpoints } from '../../core/config/endpoints';
import { jsonHeaders, type Method, send } from '../../core/http/send';

interface Options {
  method: Method;
  headers?: Record<string, string>;
  body?: unknown;
}

/** The calling style of the service contacts: nobody is signed out here, whatever the answer. */
export class ApiHandler {
  /**
   * Ends in exactly one of the callbacks. The answer is the body of a 200, the status of a 401 or 403, and nothing
   * after any other status.
   */
  async Fetchrequests(
    path: string,
    body: unknown,
    options: Options | undefined,
    onAnswer: (outcome: unknown) => void,
    onFailure: (error: Error) => void,
  ): Promise<void> {
    const request = options ?? { method: 'POST', body };
    const answer = await send({ headers: jsonHeaders, ...request, url: endpoints.baseUrl + path });
    if (answer.failed) onFailure(answer.failed);
    else if (answer.status === 401 || answer.status === 403) onAnswer(answer.status);
    else if (answer.status !== 200) onAnswer(undefined);
    else if (answer.json === undefined) onFailure(new Error('The answer is not JSON'));
    else onAnswer(answer.json);
  }
}
