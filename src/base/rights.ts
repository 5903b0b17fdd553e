/** What the signed-in person may do. Each screen that asks loads the rights for itself. */
import type { RightKind } from '../core/constants';
import type { RightsAnswer } from '../core/types/session';
import type { UserInfo } from '../core/userInfo';
import { DateHelpers } from './dateHelpers';
import { moduleOfForm, rightKind, rightsTable, type RightsTable } from './rightsRules';
import type { Mapped } from './screenBase';

declare module './screenState' {
  interface LoadedState {
    permArrInfo?: RightsTable;
    /** The rights are known; until then every check says no. */
    permissionsPassed?: boolean;
    /** Whether the server told them, or refused or failed to; not set before the first request has ended. */
    rightsKnown?: boolean;
  }
}

export abstract class Rights<P = object, S = object> extends DateHelpers<P, S> {
  private rightsBuilt?: () => void;
  /** Ends once the state holds a table of rights. Screens that must know them wait for it. */
  readonly rightsLoaded = new Promise<void>((done) => (this.rightsBuilt = done));

  /**
   * Done once the request is under way; screens draw themselves anew when the rights arrive. A lost answer takes
   * nothing away from what is known, and is asked for again.
   */
  async getPermissions(): Promise<void> {
    const isLatest = this.startLoad('rights');
    const askAgain = () => this.askLater(() => void (isLatest() && this.getPermissions()));
    const take = (answer: Mapped<RightsAnswer>) => {
      if (!isLatest()) return;
      if (answer === false) askAgain();
      if (answer !== false || !this.state.permissionsPassed) {
        this.performPermission(answer);
        this.update({ rightsKnown: typeof answer === 'object' && answer !== null });
      }
      this.update({}, this.rightsBuilt);
    };
    const unanswered = () => {
      if (isLatest()) this.update(({ rightsKnown = false }) => ({ rightsKnown }));
      askAgain();
    };
    void this.load({ host: 'authUrl', path: '/api/permissions' }, take, unanswered);
  }
  performPermission(answer: RightsAnswer | 403 | false): void {
    this.update({ permArrInfo: rightsTable(answer), permissionsPassed: true });
  }
  checkPermission(moduleId: number, kind: RightKind): boolean {
    const { permissionsPassed, permArrInfo } = this.state;
    return permissionsPassed === true && permArrInfo?.[moduleId]?.[kind] === true;
  }
  checkAgencyVehicleModuleAllowed(profile?: UserInfo | null): boolean {
    return Number(profile?.alfTypeInt) === 2 || Number(profile?.alfId) === 149;
  }
  setActionType(letter: string): RightKind | undefined {
    return rightKind(letter);
  }
  SetManualPerm(form: number): number {
    return moduleOfForm(form);
  }
}
