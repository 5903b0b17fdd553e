/**
 * Signing out belongs to the screens' navigation class, but services without a screen must be able to start it
 * too. The class hands its operation over when it loads.
 */
type SignOut = () => Promise<void>;

let signOutOperation: SignOut | undefined;

export const registerSignOut = (operation: SignOut) => {
  signOutOperation = operation;
};

export const signOut = async () => {
  await signOutOperation?.();
};
