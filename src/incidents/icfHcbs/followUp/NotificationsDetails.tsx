/*
 * Shows the saved classification of an incident and, in a second card, the offices with something
 * recorded about them. The answers are unpacked from the report by `notificationsOf`, while the
 * table of `notificationTypes` decides which offices are considered and in which order. The
 * variant decides which facts appear even when empty.
 */
import { Fragment, type ReactNode } from 'react';
import { isEmpty } from '../../../core/helpers';
import { Card, Fact, Text, type } from '../../../core/ui';
import type { IowaReportDetail } from '../detail';
import { dayText, timeText } from './answers';
import { MAJOR } from './constants';
import { DayAndTime, LongFact } from './facts';
import { notificationsOf, notificationTypes, preventionTitle } from './notifications';
import { SectionDetails } from './SectionDetails';

/** A time alone is no longer than a date. */
const isDated = (time: string | null | undefined) => (time?.length ?? 0) > 10;

/** How an incident was classified, and who was told of it. */
export default class NotificationsDetails extends SectionDetails {
  protected get section() {
    return this.followUp.notifications;
  }

  protected content(detail: IowaReportDetail): ReactNode {
    const { isIcf } = this.variant;
    const form = notificationsOf(detail);
    const { classification, preventionType, programDisabilityProfessional, directorComment } = form;
    // An office with no date, time or extra text gives an empty array, which `flatMap` drops. If
    // that holds for all of them, `told` is empty and the second card is not drawn.
    const told = notificationTypes(isIcf).flatMap(({ record, label, extra }) => {
      // A `time` is passed on for display only with more than 10 characters: "2024-05-01T14:30"
      // has 16 and is kept, "14:30" has 5 and becomes null.
      const { notificationDate: date, notificationTime: time, additionalinfo } = form[record];
      const value = extra && additionalinfo?.[extra.key];
      if (!dayText(date) && !timeText(time) && isEmpty(value)) return [];
      return (
        <Fragment key={record}>
          <Fact title={label}>
            <DayAndTime date={date} time={isDated(time) ? time : null} />
          </Fact>
          {extra && !isEmpty(value) && <Fact title={extra.label}>{String(value)}</Fact>}
        </Fragment>
      );
    });
    return (
      <>
        <Card>
          <Fact title="Select the classification of this Incident">
            <Text style={type.bodyStrong}>{classification ?? ''}</Text>
          </Fact>
          {!isIcf && classification === MAJOR && <Fact title="Prevention Type">{preventionTitle(preventionType)}</Fact>}
          <LongFact title={this.followUp.professionalLabel}>{programDisabilityProfessional}</LongFact>
          {(!isIcf || !isEmpty(directorComment)) && <LongFact title="Director Comment">{directorComment}</LongFact>}
        </Card>
        {told.length > 0 && <Card>{told}</Card>}
      </>
    );
  }
}
