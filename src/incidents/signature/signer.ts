import type { UserInfo } from '../../core/userInfo';

/** What stands under the signature of the person signed in. */
export const signerOf = ({ lastName, firstName, designation }: UserInfo) => ({
  name: [lastName, firstName].filter(Boolean).join(' '),
  title: String(designation ?? ''),
});
