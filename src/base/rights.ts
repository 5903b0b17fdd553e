/** What the signed-in person may do. Each screen that asks loads the rights for itself. */
import type { RightKind } from '../core/constants';
import type { RightsAnswer } from '../core/types/session';
import type { UserInfo } from '../core/userInfo';
import { DateHelpers } from './dateHelpers';
import { moduleOfForm, rightKind, rightsTable, type RightsTable } from './rightsRules';

declare module './screenState' {
  interface LoadedState {
    permArrInfo?: RightsTable;
    /** The rights are known; until then every check says no. */
    permissionsPassed?: boolean;
  }
}

export abstract class Rights<P = object, S = object> extends DateHelpers<P, S> {
  /** Done once the request is under way; screens draw themselves anew when the rights arrive. */
  async getPermissions(): Promise<void> {
    void this.load<RightsAnswer>({ host: 'authUrl', path: '/api/permissions' }, this.performPermission);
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
