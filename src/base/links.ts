/** The class every screen derives from: the routes, the shared chain below them, and signing out. */
import { signOut } from '../core/session';
import { OfficeRoutes } from './officeRoutes';

export class Links<P = object, S = object> extends OfficeRoutes<P, S> {
  logout(): Promise<void> {
    return signOut();
  }
}
