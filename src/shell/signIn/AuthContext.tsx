/** The session as the screens before sign-in hold it. Signed-in screens sign out through their own class. */
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { resetAndGo } from '../../core/helpers';
import { finishSignIn } from '../../core/storage/pendingSignIn';
import { removeToken, storeToken } from '../../core/storage/records';
import { store } from '../../core/storage/store';

/**
 * Taken from resetAndGo itself, so that the two types can't drift apart.
 */
type Navigation = Parameters<typeof resetAndGo>[0];

interface Auth {
  authData?: string;
  /** Until the stored session has been read once. */
  loading: boolean;
  signIn: (token: string) => Promise<void>;
  /** Forgets the session and shows the sign-in screens. */
  signOut: (navigation: Navigation, done?: (ended: true) => void) => Promise<void>;
}

/**
 * The default is undefined so that useAuth can tell when no provider is above it.
 */
export const AuthContext = createContext<Auth | undefined>(undefined);

export function AuthProvider({ children }: { children: ReactNode }) {
  const [authData, setAuthData] = useState<string>();
  const [loading, setLoading] = useState(true);

  // Runs once, on mounting. A failed read is logged and leaves authData undefined, and `finally`
  // ends the loading after success and failure alike.
  useEffect(() => {
    store
      .read('usertoken')
      .then((token) => token && setAuthData(token))
      .catch((error) => console.log(error))
      .finally(() => setLoading(false));
  }, []);

  // Memoised so that users of the context redraw when the token or the loading changes, not each
  // time the provider is drawn.
  const auth = useMemo<Auth>(
    () => ({
      authData,
      loading,
      signIn: async (token) => {
        // The state comes before the write, so the screens needn't wait for the storage; a failed
        // write rejects to the caller.
        setAuthData(token);
        await storeToken(token);
      },
      signOut: async (navigation, done) => {
        setAuthData(undefined);
        try {
          await removeToken();
        } catch (error) {
          console.log('Error:', error);
          return;
        }
        // Reached only once the token is removed. The caller's `done` runs before the navigation
        // is reset to the sign-in routes.
        await finishSignIn();
        done?.(true);
        resetAndGo(navigation, 'AuthRoutes');
      },
    }),
    [authData, loading],
  );

  return <AuthContext.Provider value={auth}>{children}</AuthContext.Provider>;
}

export function useAuth(): Auth {
  const auth = useContext(AuthContext);
  // Failing here gives a clear message and spares callers a check for undefined.
  if (!auth) throw new Error('useAuth must be used within an AuthProvider');
  return auth;
}
