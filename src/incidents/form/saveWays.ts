/** How somebody may file the report, by their rights. */
interface Rights {
  /** Signs reports: the signature screen then offers the ways to save. */
  signs: boolean;
  mayBePrivate: boolean;
  /** The public way is taken from them; an owner keeps it whatever the rights say. */
  onlyPrivate: boolean;
  isOwner: boolean;
}

export const mayFilePublicly = ({ onlyPrivate, isOwner }: Pick<Rights, 'onlyPrivate' | 'isOwner'>): boolean =>
  !onlyPrivate || isOwner;

/** Without it there is no way at all, but for general reports: those may always be filed as private ones. */
export const mayFile = (rights: Pick<Rights, 'onlyPrivate' | 'isOwner' | 'mayBePrivate'>): boolean =>
  mayFilePublicly(rights) || rights.mayBePrivate;

export function saveWays(rights: Rights): { title: string; way: 'sign' | 'public' | 'private'; alsoPrivate: boolean } {
  if (rights.signs) return { title: 'Signature', way: 'sign', alsoPrivate: false };
  return mayFilePublicly(rights)
    ? { title: 'Save', way: 'public', alsoPrivate: rights.mayBePrivate }
    : { title: 'Save As Private', way: 'private', alsoPrivate: false };
}
