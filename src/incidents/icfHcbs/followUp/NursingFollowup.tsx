/*
 * Groups a date, a time and a long text under one title, holding no state of its own: values come
 * in and each change goes straight to the caller.
 */
import { Field } from '../../../core/ui';
import { AnswerField } from '../../form/AnswerField';
import type { Text } from './answers';
import { Told } from '../Told';

interface Props {
  title: string;
  /**
   * This and `timePlaceholder` carry the answers given so far, not hints for empty fields: `Told`
   * receives them as its date and time.
   */
  datePlaceHolder: Text;
  timePlaceholder: Text;
  followUpText: Text;
  onChaneDate: (date: Text) => void;
  onChangeTime: (time: Text) => void;
  onChangeFollowUp: (text: string) => void;
}

/** When the nurse looked after the person again, and what was found. */
export const NursingFollowup = (props: Props) => (
  <Field title={props.title}>
    <Told
      title={props.title}
      date={props.datePlaceHolder}
      time={props.timePlaceholder}
      onDate={props.onChaneDate}
      onTime={props.onChangeTime}
    />
    <AnswerField
      multiline
      showsLimit
      limit={4000}
      placeholder={props.title}
      value={props.followUpText ?? null}
      onChange={props.onChangeFollowUp}
    />
  </Field>
);
