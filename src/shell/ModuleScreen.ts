/** What the dashboard and the side menu share: which modules they offer, and how the person signs in. */
import { Links } from '../base/links';
import { TYPE } from '../core/constants';
import { type Module, opens } from './moduleAccess';

declare module '../base/screenState' {
  interface LoadedState {
    /** "Password" for those who can change theirs here. */
    loginMethod?: string;
  }
}

export abstract class ModuleScreen<P = object, S = object> extends Links<P, S> {
  protected async loadLoginMethod(): Promise<void> {
    const answer = await this.getUserLoginType();
    if (answer && answer !== 403) this.update({ loginMethod: answer.loginMethod });
  }

  protected may(module: Module): boolean {
    return opens[module]({
      canView: (id) => this.checkPermission(id, TYPE.VIEW),
      profile: this.loginUserInfo,
      incidents: this.state.IRDashboardApi,
      hasAgencyVehicles: this.checkAgencyVehicleModuleAllowed(this.loginUserInfo),
    });
  }
}
