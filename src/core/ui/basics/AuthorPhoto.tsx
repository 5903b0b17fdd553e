import { initialsOf } from '../../names';
import { Avatar } from './Avatar';

interface Props {
  /** Servers also write "null" for none. */
  uri: string | null | undefined;
  name: string | null | undefined;
  size?: number;
}

/** Beside what somebody has written. */
export const AuthorPhoto = ({ uri, name, size = 50 }: Props) => (
  <Avatar size={size} source={uri && uri !== 'null' ? { uri } : undefined} letters={initialsOf(name)} />
);
