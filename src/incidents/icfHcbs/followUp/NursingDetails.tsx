/*
 * Shows the saved nursing answers: first the questions that were answered, then whether a
 * follow-up was needed with its text, date and time, and last the follow-up of the next day.
 * `nursingSectionOf` turns the report into one flat set of answers, and `followUp` picks the three
 * that belong together by their names. Parts without content are left out.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isEmpty } from '../../../core/helpers';
import { Card, Fact, spacing } from '../../../core/ui';
import { LongText } from '../../review/LongText';
import type { IowaReportDetail } from '../detail';
import { dayText, smallTimeText, type Text, timeText, yesOrNo } from './answers';
import { AnsweredQuestions } from './AnsweredQuestions';
import { DayAndTime } from './facts';
import { nursingSectionOf } from './nursing';
import { ICF_QUESTIONS, NURSING_FOLLOW_UP } from './questionTexts';
import { SectionDetails } from './SectionDetails';
import { NURSING } from './variant';

/** The nursing section as it was saved. */
export default class NursingDetails extends SectionDetails {
  protected readonly section = NURSING;

  /** Always asked for anew: others write in it, too. */
  protected override openedWith() {
    return undefined;
  }

  protected content(detail: IowaReportDetail): ReactNode {
    const answers = nursingSectionOf(detail);
    // Has three outcomes: null leaves out the whole follow-up card, `false` shows "No" and still
    // any nursing follow-up that was written, and `true` also allows the card of the next day.
    const needsFollowUp = yesOrNo(answers.requireNursingFollowUp);
    /** Each has a heading only with what it was written for: the first with its text, the next day's with its date. */
    const followUp = (field: string, title: string, headed: 'text' | 'date') => {
      const text = answers[field] as Text;
      // The names are built from `field`: "nursingFollowUp" leads to "nursingFollowUpDate" and
      // "nursingFollowUpTime". Renaming one of the three breaks the link without a type error.
      const [date, time] = [answers[`${field}Date`] as Text, answers[`${field}Time`] as Text];
      if (isEmpty(text) && !dayText(date) && !timeText(time)) return null;
      const found = (
        <View style={{ gap: spacing.sm }}>
          <DayAndTime date={date} time={time} write={smallTimeText} />
          {!isEmpty(text) && <LongText title={title} text={String(text)} lines={4} />}
        </View>
      );
      return isEmpty(headed === 'text' ? text : dayText(date)) ? found : <Fact title={title}>{found}</Fact>;
    };
    // Stays null or `false` if there was no "Yes", and null if nothing was recorded; in each case
    // the card below is skipped.
    const nextDay = needsFollowUp && followUp('nextDayNursingFollowUp', 'Next day nursing follow-up', 'date');
    return (
      <>
        <AnsweredQuestions answeredOnly questions={ICF_QUESTIONS} answers={answers} residentWord={this.resLabel(1)} />
        {needsFollowUp !== null && (
          <Card>
            <Fact title={NURSING_FOLLOW_UP.text('')}>{needsFollowUp ? 'Yes' : 'No'}</Fact>
            {followUp('nursingFollowUp', 'Nursing Follow-up', 'text')}
          </Card>
        )}
        {nextDay && <Card>{nextDay}</Card>}
      </>
    );
  }
}
