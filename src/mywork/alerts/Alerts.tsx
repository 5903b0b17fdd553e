import { Text } from '../../core/ui';
import { AlertList } from './AlertList';

/** The alerts among what waits for the signed-in person. */
export class Alerts extends AlertList {
  countWord(count: number) {
    return count > 1 ? 'Alerts' : 'Alert';
  }
  title(subject: string, style: object) {
    return (
      <Text numberOfLines={1} style={style}>
        {subject}
      </Text>
    );
  }
}
