/** What reaches the board of a message, and what becomes of it on a bad connection. */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { onLateSave } from '../../core/navigation/lateSaves';
import { awsService } from '../../core/files/awsService';
import { pickDocument, pickPhoto } from '../../core/files/picking';
import { openScreen, type Opened } from '../../testing/probe';
import { useServices } from '../../testing/services';
import type { ThreadDetail } from '../types';
import BccConversation from './BccConversation';
import ComposeMessage from './ComposeMessage';
import ForwardConversation from './ForwardConversation';
import ReplyAll from './ReplyAll';
import ReplyChatMessage from './ReplyChatMessage';
import Thread from './Thread';

// Jest moves this call above the imports, so the screens get the mocks too. A test that needs a
// file sets what the pickers give.
jest.mock('../../core/files/picking', () => ({ pickDocument: jest.fn(), pickPhoto: jest.fn() }));

const services = useServices();
/**
 * Only the upload itself is replaced. Naming the files and sorting out the failed ones runs as in
 * the app.
 */
const upload = jest.spyOn(awsService.prototype, 'uploadFile');
beforeEach(async () => {
  // Clears the recorded calls but keeps implementations. The upload that one test makes fail is
  // therefore set back to success in the next line.
  jest.clearAllMocks();
  upload.mockResolvedValue(true);
  await services.clock('2024-03-06T12:00:00');
});

const BOARD = '/board/live/';
const PUSH = 'invoke2/messagereceived';
/**
 * Priya and Colin are in conversation 2002 from the start. Hanna and Tobias are not, so they can
 * be added.
 */
const priya = { id: 15, text: 'Priya Raman', role: 11 };
const colin = { id: 16, text: 'Colin Marsh', role: 3 };
const hanna = { id: 18, text: 'Hanna Lindqvist', role: 11 };
const tobias = { id: 13, text: 'Tobias Kern', role: 3 };
/**
 * The message has a character that must be escaped and a line feed that must become a line break.
 */
const written = { staffSelectedTO: [priya], staffSelectedCC: [colin], subject: 'Walter', message: 'BP < 90\nCall me' };

const press = (name: string) => fireEvent.press(seen.getByRole('button', { name }));
/**
 * Waits for any outcome, be it success, failure or refusal. The window or dialog is still open
 * afterwards, and the test has to close it.
 */
async function send(outcome = 'Message Sent') {
  press('Send');
  await waitFor(() => expect(seen.getByText(outcome)).toBeOnTheScreen());
}
/** As the thread's screen hands it on. */
async function conversation(ThreadId = 2002): Promise<ThreadDetail> {
  const answer = await fetch(`${services.address}${BOARD}thread`, {
    method: 'POST',
    headers: { Authorization: 'Bearer T-staff', 'Content-Type': 'application/json' },
    body: JSON.stringify({ ThreadId }),
  });
  return answer.json() as Promise<ThreadDetail>;
}

test('a new message goes out as written, and its readers are told', async () => {
  const returnData = jest.fn();
  const { navigation } = await openScreen(ComposeMessage, written, { returnData });
  await send();
  const [{ body }] = await services.requests(`${BOARD}thread`, 'PUT');
  // Compared as a string, so the order of the keys counts, and so does the absence of Attachments
  // when no file was chosen.
  expect(JSON.stringify(body)).toBe(
    '{"Details":"<p>BP &lt; 90<br>Call me</p>","Subject":"Walter","Subscribers":[{"id":"tlv_al244_15"}],' +
      '"CCSubscribers":[{"id":"tlv_al244_16"}],"BCCSubscribers":[],"AddOrRemoveOthers":false,"RecepientsContext":' +
      '{"selectedStaffToBeNotified":{"15":{"id":15,"text":"Priya Raman","role":11}},' +
      '"selectedCCStaffToBeNotified":{"16":{"id":16,"text":"Colin Marsh","role":3}},"selectedBCCStaffToBeNotified":{}}}',
  );
  // deliver() does not wait for the push, so seeing Message Sent does not mean that the push has
  // arrived.
  await services.answered(PUSH);
  expect(await services.requests(PUSH)).toEqual([
    expect.objectContaining({
      status: 200,
      body: expect.objectContaining({
        SenderId: 12,
        SenderName: 'Nora Whitfield',
        ReceiverIds: '15,16',
        IsReplyMessage: false,
        MessageDetailURL: expect.stringMatching(/^messagethread\/\d+$/),
      }),
    }),
  ]);
  press('Done');
  // Expected right after the press, while going back may take a moment and is waited for.
  expect(returnData).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
});

test.each(['staffSelectedTO', 'subject', 'message'])('without %s nothing is sent', async (field) => {
  // The list of recipients is emptied with an array and the other two fields with an empty string,
  // as the form itself would hold them.
  await openScreen(ComposeMessage, { ...written, [field]: field === 'staffSelectedTO' ? [] : '' });
  await send('Incomplete data!');
  press('OK');
  expect(await services.requests(BOARD)).toEqual([]);
});

test('a failed message stays as it was, and one without an answer is not sent twice unasked', async () => {
  const { screen } = await openScreen(ComposeMessage, written);
  // A 500 is an answer: the message was surely not taken, so the next press sends without a
  // question.
  await services.next({ path: `${BOARD}thread`, status: 500 });
  await send('Something went Wrong.');
  press('Close');
  expect(screen.state).toMatchObject(written);
  // Here the connection drops without an answer, so the message may have arrived. From now on a
  // press of Send asks first.
  await services.next({ path: `${BOARD}thread`, drop: true });
  await send('There was no answer. It may already be there: look at the list.');
  press('Close');
  await send('Send it again?');
  press('Cancel');
  // The 500 and the dropped request. The cancelled question added none.
  expect(await services.requests(`${BOARD}thread`)).toHaveLength(2);
  await send('Send it again?');
  press('Yes');
  await waitFor(() => expect(seen.getByText('Message Sent')).toBeOnTheScreen());
  // Of the three requests only the last was taken, and only a message that was taken is followed
  // by a push.
  expect(await services.requests(PUSH)).toHaveLength(1);
});

test('a message that was sent after its window was closed is not sent again', async () => {
  const { screen } = await openScreen(ComposeMessage, written);
  // The board gets the request, but its answer waits for release(). This leaves time to close the
  // window in between.
  await services.next({ path: `${BOARD}thread`, held: true });
  press('Send');
  await services.asked(`${BOARD}thread`);
  // Closing the window does not stop the request; its success is told later by a banner.
  act(() => screen.closeSaving());
  await services.release();
  // The banner.
  fireEvent.press(await seen.findByText('Message Sent'));
  // The form is unchanged, so this press reports the earlier success and makes no second request.
  await send();
  expect(await services.requests(`${BOARD}thread`)).toHaveLength(1);
});

test('a picture that could not be stored is missed by name, not silently', async () => {
  const file = { type: '', size: 9 };
  jest.mocked(pickPhoto).mockResolvedValue({ ...file, uri: 'file:///IMG_0002.JPG', name: 'IMG_0002.JPG' });
  jest.mocked(pickDocument).mockResolvedValue({ ...file, uri: 'file:///scan', name: 'scan.v2.pdf' });
  // Only the document can be stored; for the picture the upload gives false.
  upload.mockImplementation(async (_path, address) => address === 'file:///scan');
  await openScreen(ComposeMessage, written);
  await act(async () => press('Choose File'));
  await act(async () => press('Picture'));
  await send();
  expect(seen.getByText('Sent without: IMG_0002.JPG')).toBeOnTheScreen();
  press('OK');
  const [{ Attachments }] = await services.bodies<{ Attachments: string[] }>(`${BOARD}thread`, 'PUT');
  // A stored name has three parts: the name, the key and the ending. Of scan.v2.pdf only the last
  // dot begins the ending, so scan.v2 stays whole.
  const [, key] = Attachments[0].split('|');
  expect(Attachments).toEqual([`scan.v2|${key}|.pdf`]);
  // The document was chosen first but is uploaded second, because chosenFiles puts pictures before
  // files.
  expect(upload.mock.calls.map(([path]) => path)).toEqual([expect.any(String), `244/Messages//${key}`]);
});

test('a document picker that was closed says so, and keeps what was written', async () => {
  // The picker gives undefined when it is closed without a choice.
  jest.mocked(pickDocument).mockResolvedValue(undefined);
  const { screen } = await openScreen(ComposeMessage, written);
  await act(async () => press('Choose File'));
  expect(seen.getByText('Something went Wrong, Try again.')).toBeOnTheScreen();
  press('Close');
  expect(screen.state).toMatchObject({ ...written, saving: false });
});

test('an answer to one message quotes it, and one below it does not', async () => {
  const { thread, comments } = await conversation();
  const message = { ...comments![0], Name: 'Priya Raman' };
  const params = { singleMessage: thread, comments: message };
  // What both answers have in common. The ampersand is escaped, and the line feed stays a line
  // feed.
  const kept = { ReplyMessageId: 340, RecepientsContext: thread.RecepientsContext, Details: '<p>A &amp; B\nC</p>' };
  for (const Screen of [ReplyChatMessage, Thread]) {
    const { close } = await openScreen<Opened>(Screen, { message: 'A & B\nC' }, params);
    await send();
    close();
  }
  const [quoting, below] = await services.bodies<object>(`${BOARD}comment`);
  expect(quoting).toMatchObject({ ...kept, IsPrivate: true, OriginalMessage: message });
  expect(below).toMatchObject({ ...kept, IsThread: true });
  // toMatchObject() ignores additional keys, so the absence of the quote is checked by itself.
  expect(Object.keys(below)).not.toContain('OriginalMessage');
  // The last comment of the thread is the quoting answer, although the other one was sent after
  // it: a comment below a message is not in this list.
  expect((await conversation()).comments?.at(-1)?.OriginalMessage).toMatchObject({ Name: 'Priya Raman' });
  // Each of the two answers causes a push, and both must have arrived before their bodies are
  // read.
  await services.answered(PUSH, 2);
  expect((await services.bodies(PUSH))[0]).toMatchObject({ ReceiverIds: '15,16,22', IsReplyMessage: true });
});

/** A colleague takes Colin out and Hanna in, after the conversation was opened. */
const changePeople = () =>
  fetch(`${services.address}${BOARD}update-subscribers`, {
    method: 'POST',
    headers: { Authorization: 'Bearer T-staff', 'Content-Type': 'application/json' },
    body: JSON.stringify({
      ThreadId: 2002,
      Added: [],
      Removed: [],
      MessageId: '',
      RecepientsContext: { selectedStaffToBeNotified: { 15: priya, 18: hanna } },
    }),
  });

test('an answer goes to those who are in the conversation by now, with what was changed while writing', async () => {
  // Fetched before the people change, so both screens open with Colin still in the conversation.
  const { thread, comments } = await conversation();
  expect((await changePeople()).status).toBe(200);
  const params = { singleMessage: thread, comments: comments![0] };
  for (const Screen of [ReplyAll, ReplyChatMessage]) {
    // Holds back the lookup of the people, so that Send is pressed before the board has said who
    // is in.
    await services.next({ path: `${BOARD}thread`, held: true });
    const { screen, close } = await openScreen<Opened>(Screen, { message: 'Yes' }, params);
    // Somebody chose while the lookup was under way: compared with the line before, Priya is taken
    // out and Tobias added.
    if (screen instanceof ReplyAll) act(() => screen.updateStaffTO([colin, tobias], [priya, colin]));
    press('Send');
    await act(() => services.release());
    await waitFor(() => expect(seen.getByText('Message Sent')).toBeOnTheScreen());
    close();
  }
  const [toAll, quoting] = await services.bodies<{ RecepientsContext: object }>(`${BOARD}comment`);
  // Hanna comes from the colleague's change and Tobias from the user's own, so both changes have
  // to be in the result.
  expect(toAll.RecepientsContext).toMatchObject({ selectedStaffToBeNotified: { 13: tobias, 18: hanna } });
  expect(quoting.RecepientsContext).toMatchObject({ selectedStaffToBeNotified: { 15: priya, 18: hanna } });
  // toMatchObject() would let additional people pass, so it has to be checked separately that
  // Colin is gone.
  expect(JSON.stringify([toAll, quoting])).not.toContain('Colin');
});

test('people who can’t be had keep no answer back', async () => {
  const { thread } = await conversation();
  await services.next({ path: `${BOARD}thread`, held: true });
  await openScreen(ReplyAll, { message: 'Yes' }, { singleMessage: thread });
  press('Send');
  // The send waits until the lookup gives up, which may take longer than the second that waitFor()
  // allows by default.
  await waitFor(() => expect(seen.getByText('Message Sent')).toBeOnTheScreen(), { timeout: 4000 });
  // Only after the message has gone out, so the lookup was without an answer all the while.
  await services.release();
});

test('a message without text can be answered all the same', async () => {
  const { thread, comments } = await conversation();
  // Details is null here, so both screens must draw a message without text.
  const params = { singleMessage: thread, comments: { ...comments![0], Name: 'Priya Raman', Details: null } };
  for (const Screen of [ReplyChatMessage, Thread]) {
    const { close } = await openScreen<Opened>(Screen, {}, params);
    expect(seen.getByText('Priya Raman')).toBeOnTheScreen();
    // Nothing was typed, so the answer is refused; the missing text of the message that is
    // answered is not the reason.
    await send('Please add comment');
    press('OK');
    close();
  }
});

test.each([
  ['nobody in "To"', { staffSelectedTO: [] }, {}, 'Please select recipients.'],
  ['no subject', {}, { Subject: '' }, 'Please give subject your message.'],
])('a reply to all with %s is refused', async (_case, state, change, refusal) => {
  const { thread } = await conversation();
  // The empty line survives the lookup: compared with the people who are in the thread it counts
  // as the user's own removal, and a merge must not bring them back.
  await openScreen(ReplyAll, { message: 'Yes', ...state }, { singleMessage: { ...thread, ...change } });
  await send(refusal);
  expect(await services.requests(`${BOARD}comment`)).toEqual([]);
});

test.each([
  [true, 'Reply Message'],
  [false, 'Reply All Message'],
])('a reply with private %s goes to the people of the thread', async (isPrivate, title) => {
  const { thread } = await conversation();
  await openScreen(ReplyAll, { message: 'Yes' }, { singleMessage: thread, isPrivate });
  expect(seen.getByText(title)).toBeOnTheScreen();
  await send();
  const [{ body, status }] = await services.requests(`${BOARD}comment`);
  expect(status).toBe(200);
  // Private or not, the same people are in the context. The flag and the title of the screen are
  // what differ.
  expect(body).toMatchObject({
    IsPrivate: isPrivate,
    OriginalMessage: {},
    RecepientsContext: { ...thread.RecepientsContext, selectedBCCStaffToBeNotified: {} },
  });
});

test('a conversation is passed on as it was built, or as somebody changed it, with its files', async () => {
  const detail = await conversation();
  const params = { message: detail.thread, comments: detail };
  // The second entry has no edited text, so the blind copy goes out just as it was built.
  for (const [Screen, edited] of [[ForwardConversation, 'Please read.<br>'], [BccConversation]] as const) {
    // The cast gives the test the types of write() and state.message, which these screens share
    // with ComposeMessage.
    const { screen, navigation, close } = await openScreen<ComposeMessage>(
      Screen as unknown as typeof ComposeMessage,
      { staffSelectedTO: [priya] },
      params,
    );
    // Puts words above the built text, as somebody would who types at the top of the page.
    if (edited) await act(async () => screen.write(edited + screen.state.message));
    await send();
    press('Done');
    // Forwarding goes on to the inbox, and only after half a second, so the test has to wait.
    await waitFor(() => expect(navigation.navigate.mock.lastCall?.[0]).toBe('Message'));
    close();
  }
  const [forwarded, copied] = await services.bodies<Record<string, unknown>>(`${BOARD}thread`, 'PUT');
  // The first file belongs to the thread itself and the second to one of its comments.
  // carriedFiles() gathers them in this order.
  const Attachments = ['hall|2002.5|.jpg', 'checks|340.5|.txt'];
  expect(forwarded).toMatchObject({ Subject: 'FWD-Walter', Attachments });
  expect(forwarded.Details).toMatch(/^<p>Please read\.<br>\n\n-{10} Forwarded message -{9}<p>Walter fell/);
  // Its people stand in the To line, as this form shows no other, so BCCSubscribers is empty in
  // spite of the prefix.
  expect(copied).toMatchObject({ Subject: 'BCC-Walter', Attachments, BCCSubscribers: [] });
  expect(copied.Details).toMatch(/^<p>\n\n-{10} Forwarded/);
  // Carried files are already stored. They are passed on by name and not uploaded again.
  expect(upload).not.toHaveBeenCalled();
});

test('the board shows a message that was sent after its form was left', async () => {
  const look = jest.fn();
  // Stands in for a board that is in sight and wants to hear of messages from ComposeMessage.
  onLateSave({ isFocused: () => true, addListener: () => () => {} }, ['ComposeMessage'], look);
  const { close } = await openScreen(ComposeMessage, written, {}, 'ComposeMessage');
  await services.next({ path: `${BOARD}thread`, held: true });
  press('Send');
  await services.asked(`${BOARD}thread`);
  close();
  // The first look comes as the form is left, while the answer is still held back and the message
  // can't be counted on yet.
  expect(look).toHaveBeenCalledTimes(1);
  await services.release();
  // The second look follows the answer, and this is the one that finds the message.
  await waitFor(() => expect(look).toHaveBeenCalledTimes(2));
});
