/*
 * Signs a person in with a Google or Microsoft account. One shared hook gets an id token from the
 * provider, exchanges it through socailloginFunction and hands the result to useSignInEnd, which
 * picks the next screen. The two exported hooks differ only in the provider object they pass in.
 */
import { useState } from 'react';
import { errorText } from '../../core/errorText';
import { googleIdToken, leaveGoogle, microsoftIdToken } from '../../core/identity';
import { alertDialog, showMessage } from '../../core/ui';
import type { ShellNavigation } from '../navigation';
import { type IdentityGrant, socailloginFunction } from './grants';
import { useSignInEnd } from './useSignInEnd';

interface IdentityProvider {
  grant: IdentityGrant;
  /** Asks the person; undefined when they close the window. */
  getIdToken: () => Promise<string | undefined>;
  /** Lets the person choose another account the next time. */
  leave: () => Promise<void>;
  tellFailure: (text: string) => void;
}

const banner = (description: string) => showMessage({ message: 'Error Message', description, type: 'danger' });

const google: IdentityProvider = {
  grant: 'Web_Google',
  getIdToken: googleIdToken,
  leave: leaveGoogle,
  tellFailure: banner,
};

const microsoft: IdentityProvider = {
  grant: 'Web_Azure',
  getIdToken: microsoftIdToken,
  // Does nothing but still gives a promise, since the hook calls catch on the result.
  leave: async () => {},
  tellFailure: (text) => alertDialog('Error Message', text),
};

function useIdentitySignIn(navigation: ShellNavigation, provider: IdentityProvider) {
  const [busy, setBusy] = useState(false);
  const endSignIn = useSignInEnd(navigation);
  // A failed sign-out is logged and goes no further, so loginUser can start this without waiting
  // for it.
  const leave = () =>
    provider.leave().catch((error) => console.log('Sign-out of the identity provider:', String(error)));

  async function loginUser(idToken: string, companyCode: string) {
    try {
      const result = await socailloginFunction(idToken, companyCode, provider.grant);
      // Covers both a refusal and a missing result. A locked account comes back with status true
      // and therefore stays signed in at the provider.
      if (!result?.status) void leave();
      // Lands in the catch below, so the person is told there, as for a failure in endSignIn.
      if (!result) throw new Error('The sign-in got no usable answer');
      const refusal = await endSignIn(result, 'identity');
      if (refusal) banner(refusal);
    } catch {
      if (navigation.isFocused()) provider.tellFailure('Wrong Username/Password');
    }
  }

  async function signIn(companyCode: string) {
    setBusy(true);
    try {
      // A failed provider window ends like a closed one: no token, no message to the person, only
      // a line in the log.
      const idToken = await provider.getIdToken().catch((error) => {
        console.log(`Error during ${provider.grant} sign-in:`, errorText(error));
        return undefined;
      });
      // The provider's window may have stayed open while somebody else signed in.
      if (idToken && navigation.isFocused()) await loginUser(idToken, companyCode);
    } finally {
      // Runs for a closed window and a lost focus too; otherwise busy would stay true.
      setBusy(false);
    }
  }

  return { busy, signIn };
}

export const useGmailLogin = (navigation: ShellNavigation) => useIdentitySignIn(navigation, google);
export const useMicrosoftLogin = (navigation: ShellNavigation) => useIdentitySignIn(navigation, microsoft);
