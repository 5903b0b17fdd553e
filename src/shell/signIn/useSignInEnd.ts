import { useContext } from 'react';
import { EXPIRED_PASSWORD } from '../../core/constants';
import { resetAndGo } from '../../core/helpers';
import { storeUnfinishedSession } from '../../core/storage/pendingSignIn';
import { storeLoginType } from '../../core/storage/records';
import { UserInfoContext, type UserInfoRecord } from '../../core/userInfo';
import type { ShellNavigation } from '../navigation';
import { useAuth } from './AuthContext';
import type { SignInResult } from './grants';
import { nextStep, type SignInKind } from './nextStep';
import { check, getuserprofile, isRefusedSession, SessionChanged } from './profile';

/**
 * Loads who is signed in, then shows the signed-in screens in place of everything else, unless the person has gone
 * another way meanwhile.
 */
export async function enterSignedInScreens(
  navigation: ShellNavigation,
  context: UserInfoRecord,
  isWanted: () => boolean,
): Promise<void> {
  const profile = await getuserprofile();
  if (!isWanted()) return;
  context.setLoginUserInfo(profile || undefined);
  await check(profile, context);
  resetAndGo(navigation, 'UserRoutes');
}

/**
 * The way on after an accepted sign-in request, the same for every kind. Gives the server's words when it wants no
 * next step, and fails when the sign-in did. It ends with its screen: somebody else may be at work by the time a slow
 * answer comes.
 */
export function useSignInEnd(navigation: ShellNavigation) {
  const context = useContext(UserInfoContext);
  const { signOut } = useAuth();

  return async (result: SignInResult, kind: SignInKind): Promise<string | undefined> => {
    const { data, usertoken, loginType } = result;
    // Without data a banner has told the refusal already.
    if (!data || !navigation.isFocused()) return undefined;
    const step = nextStep(result, kind);
    if (step === 'refused' && kind === 'code') return data.message;
    if (usertoken) {
      await storeUnfinishedSession(usertoken);
      await storeLoginType(loginType);
    }
    switch (step) {
      case 'newPassword':
        resetAndGo(navigation, 'UpdatePassword', EXPIRED_PASSWORD);
        return undefined;
      case 'code':
        navigation.navigate('MFAScreen', { data: { userToken: data.TokenId } });
        return undefined;
      case 'refused':
        return data.message;
      case 'failed':
        throw new Error('The answer holds no session');
      case 'enter':
        try {
          await enterSignedInScreens(navigation, context, navigation.isFocused);
        } catch (error) {
          if (error instanceof SessionChanged) return undefined;
          if (!isRefusedSession(error)) throw error;
          await signOut(navigation);
        }
    }
  };
}
