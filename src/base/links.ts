/** The class every screen derives from: the routes, the shared chain below them, and signing out. */
import { registerSignOut } from '../core/session';
import { finishSignIn } from '../core/storage/pendingSignIn';
import { getClientId, getClientLogo, getCompanyId, getloggedInUserToken } from '../core/storage/records';
import { Routes } from './routes';
import type { ScreenProps } from './screenBase';

export class Links<P = object, S = object> extends Routes<P, S> {
  /**
   * Ends the session on the phone, whatever the server says. The remembered organisation stays, so that its
   * sign-in screen opens next.
   */
  async logout(): Promise<void> {
    console.log('logout');
    const token = await getloggedInUserToken();
    void this.signOut(token);
    try {
      await this.removeToken();
    } catch (error) {
      this.handleException(error);
    }
    await finishSignIn();
    void this.leaveIdentityProvider();
    const accessCode = await getCompanyId();
    const clientId = accessCode && (await getClientId());
    const clientLogo = clientId && (await getClientLogo());
    if (accessCode && clientId && clientLogo) {
      this.goToLoginWithToken(accessCode, clientId, clientLogo, 'Login Information');
    } else {
      this.UpdateRegistrationKeys();
    }
  }

  private async leaveIdentityProvider() {
    if ((await this.getLoginType()) === 'Web_Google') void this.signOutGmail();
    await this.removeLoginType();
  }
}

/** A service without a screen signs out through an instance of its own. */
registerSignOut(() => new Links({} as ScreenProps).logout());
