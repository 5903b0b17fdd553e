/*
 * Gives `Avatar` no source when `uri` is empty or "null"; the initials go along either way.
 */
import { initialsOf } from '../core/names';
import { Avatar } from '../core/ui';

interface Props {
  /** Servers also write "null" for none. */
  uri: string | null | undefined;
  name: string;
}

export const AuthorPhoto = ({ uri, name }: Props) => (
  <Avatar size={50} source={uri && uri !== 'null' ? { uri } : undefined} letters={initialsOf(name)} />
);
