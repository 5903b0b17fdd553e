/** Staff prove who they are: by password, by a code after it, or by an id token from Google or Microsoft. */
import { checkInternetConnectivity, deviceFields } from '../../core/device';
import { isEmpty } from '../../core/helpers';
import { RequestFailure, statusOf } from '../../core/http/requestFailure';
import { formEncoded, formHeaders, sessionToken, tokenAddress } from '../../core/http/tokenEndpoint';
import { getClientId, getCompanyId } from '../../core/storage/records';
import type { TokenResponse } from '../../core/types/session';
import { showMessage } from '../../core/ui';
import { API } from './requests';

export interface SignInResult {
  /** False: refused, with a message unless a banner has told why. */
  status: boolean;
  data?: TokenResponse;
  usertoken?: string;
  /** How the session was opened. It is kept together with the session. */
  loginType?: string;
  message?: string;
}

export type IdentityGrant = 'Web_Google' | 'Web_Azure';

const refused = (message?: string): SignInResult => ({ status: false, message });

const showRefusal = (description: unknown) =>
  showMessage({
    message: 'Error Message',
    description: typeof description === 'string' ? description : undefined,
    type: 'danger',
  });

const messageOf = (failure: RequestFailure) => (failure.response?.data as { message?: unknown } | null)?.message;

/** The failure holds the status and the server's own words, never what was sent. */
const logFailure = (error: unknown) =>
  console.log('Sign-in failed:', error instanceof RequestFailure ? error.message : String(error));

const opened = (data: TokenResponse, loginType: string): SignInResult => ({
  status: true,
  data,
  usertoken: sessionToken(data),
  loginType,
});

/** Password and code share the address, the encoding and what each refusal means. */
async function postForm(companyCode: string, fields: object): Promise<SignInResult> {
  await checkInternetConnectivity().catch((error) => {
    showMessage({ message: 'Error Message', description: 'You are not connected to the Internet', type: 'warning' });
    throw error;
  });
  try {
    const { status, data } = await API.userLogin(formEncoded(fields), tokenAddress(companyCode), formHeaders);
    if (isEmpty(data)) throw new Error('The answer holds no session');
    return status === 200 ? opened(data, 'pasword') : { status: true, data };
  } catch (error) {
    const status = statusOf(error);
    if (status === 400 || status === 406) return refused('Wrong Username/Password');
    if (status === 403) {
      showRefusal(messageOf(error as RequestFailure));
      return refused();
    }
    logFailure(error);
    throw error;
  }
}

export async function login(username: string, password: string): Promise<SignInResult> {
  const companyCode = await getCompanyId();
  const clientId = await getClientId();
  if (!companyCode || !clientId) return refused('You are not allowed to login');
  if (username === '') return refused('Please enter your username');
  if (password === '') return refused('Password can not be blank');
  return postForm(companyCode, {
    client_Id: clientId,
    grant_type: 'password',
    username,
    password,
    ...(await deviceFields()),
    required_mfa_auth: 'yes',
  });
}

/** `Authorization` is the text by which the first answer asked for the code. */
export async function MFALogin(code: string, Authorization: string): Promise<SignInResult> {
  const companyCode = await getCompanyId();
  return postForm(companyCode || '', {
    client_Id: (await getClientId()) || '',
    grant_type: 'Web_MfaAuth',
    ...(await deviceFields()),
    Authorization,
    code,
  });
}

const identityRefusals: Record<number, string> = {
  400: 'Email not found: Please contact your system administrator for assistance.',
  406: 'Something Went wrong in Socail Login',
  500: 'Something Went wrong in Socail Login',
};

/** Nothing when the exchange failed in a way that the caller has to tell. */
export async function socailloginFunction(
  idToken: string,
  companyCode: string,
  grant: IdentityGrant,
): Promise<SignInResult | undefined> {
  try {
    const fields = {
      client_Id: (await getClientId()) || '',
      grant_type: grant,
      Authorization: idToken,
      ...(await deviceFields()),
    };
    const { status, data } = await API.SSOLogin(fields, companyCode, { Accept: 'application/json' });
    return status === 200 && !isEmpty(data) ? opened(data, grant) : undefined;
  } catch (error) {
    const status = statusOf(error) ?? 0;
    if (status === 403) {
      showRefusal(messageOf(error as RequestFailure));
      return { status: true };
    }
    if (identityRefusals[status]) {
      showRefusal(identityRefusals[status]);
      return refused();
    }
    logFailure(error);
    return undefined;
  }
}
