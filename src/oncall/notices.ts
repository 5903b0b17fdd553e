/** What others are told about a call. The servers send it on as it is, so typed text is escaped in the subject. */
import { escaped } from '../core/markup';
import { tidyText } from '../core/names';
import type { Id } from '../core/userInfo';
import type { OnCallLogRecord } from './types';

/** Whoever was mentioned in the description or the action. The subject says "Description" for both. */
export const mentionInCall = (call: OnCallLogRecord, name: string, text: string, ids: readonly Id[]) => ({
  subject: [
    'You were mentioned in a ',
    `    <a href="#/app/onCallLogs/${call.id}&fnc" style="text-decoration: none;">`,
    `      ${escaped(name)} (<i> Description </i>)`,
    '    </a>',
    `    <b>${call.perSupportedNames ? `for ${escaped(call.perSupportedNames)}` : ''}</b>`,
    `    by ${escaped(tidyText(call.userName))}`,
    `    <div class="myWorkCommentsContainer">${escaped(text)}</div>`,
  ].join('\n'),
  body: text,
  notify: ids.join(),
});

export const mentionInComment = (callId: Id, name: string, author: string, text: string, ids: readonly Id[]) => ({
  subject:
    `You were mentioned in a <a href='#/app/onCallLogs/${callId}&fncTocmts' style='text-decoration: none;'>` +
    `${escaped(name)} (<i> in Comment Sections </i>)</a><b></b>  by ${escaped(author)}` +
    `<div class='myWorkCommentsContainer'>${escaped(text)}</div>`,
  body: text,
  notify: ids.join(),
});

export const personalSupport = (call: OnCallLogRecord) => ({
  id: call.id,
  typeId: call.typeId,
  type: call.type,
  subTypeId: call.subTypeId,
  subType: call.subType,
  description: call.des,
  action: call.action,
  perSupportedIds: call.perSupportedIds,
  logDateTime: call.logDateTime,
  CreatedById: call.updatedBy,
  CreatedByName: call.userName,
  createdOn: call.updatedOn,
});
