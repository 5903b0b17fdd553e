/** Following up a report: nothing that was saved is wiped, nothing typed is lost, and nothing lost reads as "none". */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { onLateSave } from '../../../core/navigation/lateSaves';
import { alertDialog, confirm } from '../../../core/ui/over/dialogs';
import { type Opened, openScreen } from '../../../testing/probe';
import { useServices } from '../../../testing/services';
import { followUpRoutes } from './routes';

// The dialogs are mocks here: the tests read what was asked from their calls, and set the answer
// of confirm for one call at a time.
jest.mock('../../../core/ui/over/dialogs');

const services = useServices();
/**
 * The rights that open() gives unless a test brings its own, such as { 1918: 'r' } for somebody
 * who only reads.
 */
const ALL = Object.fromEntries(
  [1918, 1919, 1920, 1921, 1923, 1930, 1931, 1932, 1934].map((module) => [module, 'rwex']),
);
const TRY_AGAIN = ['Warning', 'Something went wrong, Try again'];
/**
 * The first star stands for the family, so that one path covers the reports of both ICF and HCBS.
 */
const DETAIL = '/main/api/ir/*/detail/*';
/** New reports, one of each family, and one of each whose every section is saved. */
const newIcf = { irId: 3001, report: { documentId: 7001 } };
const savedIcf = { irId: 3002, report: { documentId: 7002 } };
const newHcbs = { irId: 4001, report: { documentId: 8001 } };
const savedHcbs = { irId: 4002, report: { documentId: 8002 } };

// This clears the recorded calls, but not answers that were queued with a "Once" and not used up:
// those would reach the next test.
beforeEach(() => {
  jest.clearAllMocks();
});

/**
 * The screen's operations are called by name and without checked arguments, as the tests reach for
 * many different ones.
 */
type Screen = Opened & Record<string, (...given: unknown[]) => void>;
/**
 * Opens a route with the given rights. The permissions are queued before the screen opens and
 * waited for afterwards, so that a test begins with them answered. With false neither happens.
 * Requests made before the opening are forgotten, so what a test counts starts with its own
 * screen.
 */
async function open(route: string, params: object, rights: object | false = ALL) {
  if (rights) await services.next({ path: '/auth/api/permissions', body: rights });
  const Class = (followUpRoutes as Record<string, unknown>)[route] as new () => Screen;
  await services.forget();
  const opened = await openScreen(Class, {}, params as Record<string, unknown>, route);
  if (rights) await services.answered('/auth/api/permissions');
  return opened;
}
const button = (name: string) => seen.findByRole('button', { name });
/**
 * Waits until the button is there, but not for what the press sets off; a test has to wait for
 * that itself.
 */
const press = async (name: string) => fireEvent.press(await button(name));
/**
 * Looks at once and throws if the form isn't drawn yet, which is why several tests wait for "Save"
 * first. "Yes" and "No" occur once per question, and "at" counts the questions from 0.
 */
const choose = (name: string, at = 0) => fireEvent.press(seen.getAllByRole('radio', { name })[at]);
/**
 * Replaces the whole text of the field rather than adding to it.
 */
const type = (placeholder: string, text: string) => fireEvent.changeText(seen.getByPlaceholderText(placeholder), text);

const SUPERVISOR = '/main/api/ir/icf/submit-supervisor-action/3001';

// Goes the whole round: form, check, save, details, "Edit", and save again. What the first screen
// hands to the navigation opens the next one, so the parameters between the screens are tested
// too.
test('the supervisor’s account is saved once, shown as entered, and the same again after "Edit"', async () => {
  const { screen, navigation, close } = await open('icfSupervisorAction', newIcf);
  await button('Save');
  choose('Unknown');
  await press('Save');
  expect(alertDialog).toHaveBeenLastCalledWith('Warning', 'Please provide a Administrative Notification Date.');
  // The native pickers are passed over; the test calls the operation they are bound to, with the
  // text a picker would give.
  act(() => screen.updateNotification('notificationDate', '05/05/2024'));
  act(() => screen.updateNotification('notificationTime', '9:05 AM'));
  await press('Save');
  // A second press while the first save is still under way. Below, "more" has to be empty: one
  // request went out, not two.
  await press('Save');
  await waitFor(() => expect(navigation.replace).toHaveBeenCalled());
  const [first, ...more] = await services.bodies(SUPERVISOR);
  expect(more).toEqual([]);
  // The date goes out as midnight, and the time in 24 hours with a day before it: "9:05 AM"
  // becomes "05/05/2024 09:05". The details then have to read it back as "09:05 AM".
  const entry = { notificationDate: '2024-05-05T00:00:00Z', notificationTime: '05/05/2024 09:05' };
  expect(first).toMatchObject({ incidentNature: 2, notifications: [{ staffId: null, typeId: 11, ...entry }] });
  expect(navigation.replace).toHaveBeenCalledTimes(1);
  const [details, given] = navigation.replace.mock.lastCall!;
  close();

  const opened = await open(details, given);
  for (const text of ['Unknown', '05/05/2024', '09:05 AM']) await seen.findByText(text);
  await press('Edit');
  await waitFor(() => expect(opened.navigation.replace).toHaveBeenCalled());
  const [form, again] = opened.navigation.replace.mock.lastCall!;
  opened.close();
  await open(form, again);
  await press('Save');
  // Opening the form again has forgotten the first request, so this is the second save alone. It
  // must equal the first in full: nothing may shift or drop out by being read and written once
  // more.
  await waitFor(async () => expect(await services.bodies(SUPERVISOR)).toEqual([first]));
});

test('without the list of staff a stored section is whole, and goes back with whom it names', async () => {
  // The report is fetched by the test and handed over as the details screen would do it, so that
  // only the list of staff is missing.
  const detail = (await (
    await fetch(`${services.address}/main/api/ir/icf/detail/3002/7002`, {
      headers: { Authorization: 'Bearer T-staff' },
    })
  ).json()) as object;
  await services.next({ path: '/main/api/user/list/short', status: 500 });
  await open('icfSupervisorAction', { ...savedIcf, repordDetail: detail, isEditable: true });
  await seen.findByText('The staff could not be loaded.');
  expect(seen.getByDisplayValue('A mat has been laid.')).toBeOnTheScreen();
  await press('Save');
  await services.asked('/submit-supervisor-action/3002');
  // No name can be shown for the stored id, yet it has to go back. A null here would wipe who was
  // told.
  expect(await services.bodies('/submit-supervisor-action/3002')).toMatchObject([{ notifications: [{ staffId: 90 }] }]);
});

// "Known" hides the choice of staff and "Unknown" brings it back. The first changes come before
// the list has arrived, the later ones after it, and neither may ask for it again.
test('the staff are asked for once, however often the nature changes', async () => {
  await open('icfSupervisorAction', newIcf);
  for (const nature of ['Unknown', 'Known', 'Unknown']) choose(nature);
  await waitFor(async () => expect(await button('Select Administrative, Select Administrative')).toBeEnabled());
  choose('Known');
  choose('Unknown');
  await waitFor(async () => expect(await button('Select Administrative, Select Administrative')).toBeEnabled());
  expect(await services.requests('/user/list/short')).toHaveLength(1);
});

test('what is typed after the window of a late save was closed stays', async () => {
  const { screen, navigation } = await open('HCBSSupervisorAction', newHcbs);
  type('Action steps taken', 'Laid a mat');
  // The answer is held back until release(), which leaves time to act while the save is under way.
  await services.next({ path: '/main/api/ir/hcbs/submit-supervisor-action/', held: true });
  await press('Save');
  await services.asked('/submit-supervisor-action/');
  // Closes the window that covers the form during a save. The save itself goes on, and the person
  // can type again.
  act(() => screen.closeSaving());
  type('Action steps taken', 'Laid a mat, called the plumber');
  await services.release();
  await services.answered('/submit-supervisor-action/');
  // The late answer belongs to the older text. Leaving the form now would lose what was typed
  // since, so it stays open until the next save.
  expect(navigation.replace).not.toHaveBeenCalled();
  await press('Save');
  await waitFor(() => expect(navigation.replace).toHaveBeenCalledTimes(1));
});

test('older answers never arrive after newer ones', async () => {
  const { screen, navigation } = await open('HCBSSupervisorAction', newHcbs);
  const saves = '/submit-supervisor-action/';
  type('Action steps taken', 'Laid a mat');
  await services.next({ path: `/main/api/ir/hcbs${saves}`, held: true });
  await press('Save');
  await services.asked(saves);
  act(() => screen.closeSaving());
  type('Action steps taken', 'Called the plumber');
  await press('Save');
  // Gives a second request the time to show up if one were sent too early. The count below has to
  // stay at one while the first answer is held.
  await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(await services.requests(saves)).toHaveLength(1);
  await services.release();
  await waitFor(() => expect(navigation.replace).toHaveBeenCalledTimes(1));
  const steps = (await services.bodies<{ actionStepsTaken: string }>(saves)).map((body) => body.actionStepsTaken);
  // The server keeps what comes last, so the second save may go out only after the first has been
  // answered.
  expect(steps).toEqual(['Laid a mat', 'Called the plumber']);
});

// Goes from an untouched form to a complete one: first the classification is missing, then a
// single field, then nothing. Until the end no request may go out.
test('a major ICF incident names what is missing, and sends nothing', async () => {
  const { screen } = await open('icfPCQIDPFollowUp', newIcf);
  await press('Save');
  const unclassified = 'Select the classification of this Incident is required';
  expect(alertDialog).toHaveBeenLastCalledWith('Warning', unclassified);
  choose('Major');
  type('Program Coordinator/Qualified Intellectual Disability Professional', 'Seen');
  type('Director Comment', 'Read');
  type('Notified', 'Elm Care');
  for (const name of ['ChiefOfficer', 'UpdateExecutiveOfficer']) {
    // The two date operations are named in different ways, the second ending in "Data", so the
    // name can't be put together from the loop's value as the one for the time is.
    const date = name === 'ChiefOfficer' ? 'updateDateChiefOfficerDate' : 'updateDateUpdateExecutiveOfficerData';
    act(() => screen[date]('06/12/2024'));
    act(() => screen[`updateDate${name}Time`]('9:05 AM'));
  }
  for (const name of ['DepartmentInspectionsAppeal', 'ManagedCareOriganization']) {
    act(() => screen[`update${name}Date`]('06/12/2024'));
    act(() => screen[`update${name}Time`]('9:05 AM'));
  }
  await press('Save');
  // The report number is the one thing still missing. Its mark has to go as soon as something is
  // typed, without another press of "Save".
  expect(seen.getAllByText('Required')).toHaveLength(1);
  expect(await services.requests('/submit-administrative-notifications/')).toEqual([]);
  type('Report Number', 'DIA-1');
  expect(seen.queryByText('Required')).toBeNull();
  await press('Save');
  await services.asked('/submit-administrative-notifications/3001');
  const [{ notifications }] = await services.bodies<{ notifications: object[] }>(
    '/submit-administrative-notifications/',
  );
  // The entries go out in the order of their types, which begin with 3, so type 5 is at index 2.
  // Its extra answer travels as JSON in a text, not as an object.
  expect(notifications[2]).toMatchObject({ typeId: 5, additionalinfo: '{"reportNumber":"DIA-1"}' });
});

// The same classification asks for less here than in an ICF report: no comments and no dates.
test('a major HCBS incident needs its prevention type only', async () => {
  await open('HCBSPCQIDPFollowUp', newHcbs);
  await button('Save');
  choose('Major');
  await press('Save');
  const missing = 'Select the Prevention Type of this Incident is required';
  expect(alertDialog).toHaveBeenLastCalledWith('Warning', missing);
  await press('Prevention Type, Select Prevention Type');
  await press('Unpreventable');
  await press('Save');
  await services.asked('/submit-administrative-notifications/4001');
  const [body] = await services.bodies<{ notifications: object[] }>('/submit-administrative-notifications/');
  expect(body).toMatchObject({ classification: 'Major', preventionType: 2 });
  // All seven kinds of notification are sent, although none was filled in.
  expect(body.notifications).toHaveLength(7);
});

test('"No", and at once "Yes" again, begins anew and loses nothing of what is typed then', async () => {
  const { navigation } = await open('icfNursingSection', newIcf);
  // The third question with a "Yes", counted from 0.
  const guardian = 2;
  choose('Yes', guardian);
  type('Name', 'Ann');
  // "No" clears what "Yes" had opened, and "Yes" follows without a pause. The clearing must not
  // come late and wipe the name that is typed next, so both the empty field and the saved name are
  // checked.
  choose('No', guardian);
  choose('Yes', guardian);
  expect(seen.getByPlaceholderText('Name').props.value).toBe('');
  type('Name', 'Bo');
  await press('Save');
  await waitFor(() => expect(navigation.replace).toHaveBeenCalledWith('icfNursingSectionDetails', expect.anything()));
  expect(await services.bodies('/submit-nursing-section/3001')).toMatchObject([{ responses: { guardianName: 'Bo' } }]);
});

// Both screens have an operation of this name, but it writes to C911CallTime in the nursing
// section and to when911Called in the supervisor action. The number says which "Yes" opens the
// field.
test.each([
  ['icfNursingSection', newIcf, 1, 'updateStaffREsponseDetailC911CallTime'],
  ['HCBSSupervisorAction', newHcbs, 2, 'updateStaffREsponseDetailC911CallTime'],
])('a time picked in %s shows at once', async (route, report, question, pick) => {
  const { screen } = await open(route, report);
  choose('Yes', question);
  act(() => screen[pick]('3:05 AM'));
  // The nought in front may be there or not; what counts is that the time is seen without a save.
  expect(seen.getByText(/^0?3:05 AM$/)).toBeOnTheScreen();
});

// Each row names a text that appears only once the saved section has been loaded, and so proves
// that the second attempt worked.
test.each([
  ['ICFSupervisorDetails', savedIcf, 'A mat has been laid.'],
  ['ICFPCQIDPFollowUpDetails', savedIcf, 'DIA-204'],
  ['icfNursingSectionDetails', savedIcf, 'Ruth Ferraro'],
  ['HCBSSupervisorActionDetails', savedHcbs, 'Ruth Ferraro'],
  ['HCBSPCQIDPFollowUpDetails', savedHcbs, 'Unpreventable'],
])('%s offers no "Edit" before it has loaded what was saved', async (route, report, saved) => {
  // Fails once. "Edit" on a section that isn't loaded would open an empty form, and saving that
  // would wipe what is stored.
  await services.next({ path: DETAIL, status: 500 });
  await open(route, { ...report, isFromEditScreen: true });
  await seen.findByText('The report could not be loaded.');
  expect(seen.queryByText('Edit')).toBeNull();
  fireEvent.press(seen.getByText('Try again'));
  await seen.findByText(saved);
  await button('Edit');
});

test.each([
  ['a submitted report', 'icfNursingSectionDetails', { irId: 3003, report: { documentId: 7003 } }, ALL],
  ['somebody who only reads', 'ICFSupervisorDetails', savedIcf, { 1918: 'r' }],
])('%s can’t be edited', async (_who, route, report, rights) => {
  await open(route, report, rights);
  // Without this wait the check below would pass merely because nothing had been loaded yet.
  await services.answered('/detail/');
  expect(seen.queryByText('Edit')).toBeNull();
});

// Compared with the full rights the "w" is missing here. The notice has to come on opening, before
// somebody types a text that they can't send.
test('who may fill in a section, but not save it, is told so at once', async () => {
  await open('HCBSSupervisorAction', newHcbs, { 1930: 're' });
  await seen.findByText('You may fill in this section, but not save it.');
  expect(seen.queryByRole('button', { name: 'Save' })).toBeNull();
});

test('a section that could not be saved keeps what was typed, and asks before a swipe discards it', async () => {
  const { navigation } = await open('HCBSSupervisorAction', newHcbs);
  type('Action steps taken', 'Laid a mat');
  await services.next({ path: '/main/api/ir/hcbs/submit-supervisor-action/', status: 401 });
  await press('Save');
  await waitFor(() => expect(alertDialog).toHaveBeenCalledWith(...TRY_AGAIN));
  expect(seen.getByDisplayValue('Laid a mat')).toBeOnTheScreen();
  // The screen registers its listener with a mocked navigation, so the test takes it from the
  // recorded calls and plays the swipe itself.
  const [, leaves] = navigation.addListener.mock.calls.find(([event]) => event === 'beforeRemove')!;
  const event = { preventDefault: jest.fn(), data: { action: { type: 'POP' } } };
  jest.mocked(confirm).mockResolvedValueOnce(true);
  await act(async () => leaves(event));
  // The question takes time, so the leaving is stopped first in any case. After the "yes" the same
  // action is sent again, which makes the swipe take effect.
  expect(event.preventDefault).toHaveBeenCalled();
  expect(navigation.dispatch).toHaveBeenCalledWith(event.data.action);
});

describe('with a colleague in the same section', () => {
  const SAVE = '/main/api/ir/hcbs/submit-administrative-notifications/';
  // One entry for each of the types 3 to 9, the same seven that the form sends. Types 5, 6 and 7
  // are those with an extra answer, here an empty one.
  const told = Array.from({ length: 7 }, (_, at) => ({
    typeId: at + 3,
    ...([5, 6, 7].includes(at + 3) && { additionalinfo: '{}' }),
  }));
  // Saves as a colleague, past the app and with another person's token. Each call replaces the
  // section, so whatever is not passed goes back to "Minor" and the seven bare entries. These
  // requests count among those at SAVE.
  const saves = (changes: object) =>
    fetch(`${services.address}${SAVE}4001`, {
      method: 'PUT',
      headers: { Authorization: 'Bearer T-supervisor', 'Content-Type': 'application/json' },
      body: JSON.stringify({ classification: 'Minor', notifications: told, ...changes }),
    });

  test('what they wrote comes into the form, and is checked with the rest', async () => {
    const { navigation } = await open('HCBSPCQIDPFollowUp', newHcbs);
    await button('Save');
    choose('Minor');
    type('Director Comment', 'Read');
    expect((await saves({ classification: 'Major', programDisabilityProfessional: 'Seen' })).status).toBe(200);
    // The person declines to replace the colleague's "Major", so nothing may be sent.
    jest.mocked(confirm).mockResolvedValueOnce(false);
    await press('Save');
    await waitFor(() => expect(confirm).toHaveBeenCalledTimes(1));
    // The third argument of confirm tells what the question is about. The classification is a
    // choice, so it is named without its value.
    const [, question, { about } = {}] = jest.mocked(confirm).mock.lastCall!;
    expect([question, about]).toEqual([
      expect.stringMatching(/^\S+ \S+ has changed this meanwhile. Replace it\?$/),
      'Classification',
    ]);
    // This one request is the colleague's own.
    expect(await services.requests(SAVE)).toHaveLength(1);

    // The colleague's classification is "Minor" again, as this person's is. Nothing is in dispute
    // any more, so the next save asks nothing and joins both comments.
    await saves({ programDisabilityProfessional: 'Seen' });
    await press('Save');
    await waitFor(() => expect(navigation.replace).toHaveBeenCalledTimes(1));
    expect(confirm).toHaveBeenCalledTimes(1);
    const both = { classification: 'Minor', programDisabilityProfessional: 'Seen', directorComment: 'Read' };
    expect((await services.bodies(SAVE)).at(-1)).toMatchObject(both);
  });

  test('what they add while this person is being asked is kept, and the question shows what it would wipe', async () => {
    const { navigation } = await open('HCBSPCQIDPFollowUp', newHcbs);
    await button('Save');
    choose('Minor');
    type('Director Comment', 'Read');
    await saves({ directorComment: 'Call the family' });
    // The colleague saves once more while the question is open. The app has to look at the report
    // again after the answer, or "Seen" would be overwritten unnoticed.
    jest.mocked(confirm).mockImplementationOnce(async () => {
      await saves({ directorComment: 'Call the family', programDisabilityProfessional: 'Seen' });
      return true;
    });
    await press('Save');
    await waitFor(() => expect(navigation.replace).toHaveBeenCalledTimes(1));
    expect(confirm).toHaveBeenCalledTimes(1);
    // A typed text is quoted, so the person sees the words that a "yes" would replace.
    expect(jest.mocked(confirm).mock.lastCall![2]).toMatchObject({ about: 'Director Comment: “Call the family”' });
    const both = { directorComment: 'Read', programDisabilityProfessional: 'Seen' };
    expect((await services.bodies(SAVE)).at(-1)).toMatchObject(both);
  });

  test('a report that can’t be had is looked for twice; then the section goes out, and a notice says so', async () => {
    const { navigation } = await open('HCBSPCQIDPFollowUp', newHcbs);
    await button('Save');
    choose('Minor');
    // Both looks fail. The person's own text matters more than the comparison: it is saved, and
    // the notice tells that nothing was compared.
    await services.next({ path: DETAIL, status: 500, times: 2 });
    await press('Save');
    await waitFor(() => expect(navigation.replace).toHaveBeenCalledTimes(1));
    expect(await services.requests('/detail/')).toHaveLength(2);
    await seen.findByText('What others have written meanwhile could not be checked.');
  });

  test('a change of theirs that leaves something missing keeps the form open', async () => {
    // The form starts from a stored "Minor", and the person changes nothing. The colleague's
    // "Major" is therefore taken over without a question, but it now needs a prevention type, so
    // the check has to run again after the merge.
    await open('HCBSPCQIDPFollowUp', { ...newHcbs, isEditable: true, repordDetail: { classification: 'Minor' } });
    await button('Save');
    await saves({ classification: 'Major' });
    await press('Save');
    const missing = 'Select the Prevention Type of this Incident is required';
    await waitFor(() => expect(alertDialog).toHaveBeenLastCalledWith('Warning', missing));
    expect(await services.requests(SAVE)).toHaveLength(1);
  });

  test('one’s own save whose answer got lost is no colleague’s', async () => {
    const { navigation } = await open('HCBSPCQIDPFollowUp', newHcbs);
    await button('Save');
    choose('Minor');
    type('Director Comment', 'Read');
    // The request arrives, but its answer doesn't, so the app can't tell whether the text was
    // stored.
    await services.next({ path: SAVE, drop: true });
    await press('Save');
    await waitFor(() => expect(alertDialog).toHaveBeenCalledWith(...TRY_AGAIN));
    // Puts on the server just what the lost request had carried. The app has to recognise its own
    // "Read" there and must not ask whether to replace it.
    await saves({ directorComment: 'Read' });
    type('Director Comment', 'Read twice');
    await press('Save');
    await waitFor(() => expect(navigation.replace).toHaveBeenCalledTimes(1));
    expect(confirm).not.toHaveBeenCalled();
    expect((await services.bodies(SAVE)).at(-1)).toMatchObject({ directorComment: 'Read twice' });
  });
});

describe('reviews', () => {
  const LIST = '/main/api/ir/iowa/supervisor-review/list/';
  const SAVE = '/main/api/ir/iowa/supervisor-review/save';

  // A failed request must not look like an empty list: that would invite a second review next to
  // one that exists.
  test('reviews that could not be loaded are not "none", and nobody is offered a second one', async () => {
    await services.next({ path: LIST, status: 500 });
    await open('icfSupervisorReview', newIcf);
    fireEvent.press(await seen.findByText('Try again'));
    await seen.findByText('No Review Added');
    await button('Add');
  });

  test('a review whose answer got lost is found again, and changed instead of written twice', async () => {
    const { navigation } = await open('icfAddSpervisorReview', newIcf);
    type('Staff Interviews', 'Both were there');
    // The list fails as well, so the second press can't find out whether the review was stored. It
    // has to warn again instead of sending a second one, which is why the count at SAVE stays at
    // one.
    await services.next({ path: LIST, status: 500, times: 2 });
    // The server does its work, but the app never hears of it.
    await services.next({ path: SAVE, drop: true });
    await press('Save');
    await waitFor(() => expect(alertDialog).toHaveBeenCalledWith(...TRY_AGAIN));
    await press('Save');
    await waitFor(() => expect(alertDialog).toHaveBeenCalledTimes(2));
    expect(await services.requests(SAVE)).toHaveLength(1);

    const review = {
      staffId: 12,
      incidentPersonInfoId: 3001,
      staffInterviews: 'Both were there',
      residentInterviews: '',
    };
    // Stores the review as the lost request would have left it. The next press finds it in the
    // list.
    await fetch(services.address + SAVE, {
      method: 'POST',
      headers: { Authorization: 'Bearer T-staff', 'Content-Type': 'application/json' },
      body: JSON.stringify(review),
    });
    type('Resident Interviews', 'Remembers nothing');
    await press('Save');
    await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
    // The id makes it a change of the stored review; without one the server would be asked for a
    // new one.
    const changed = { ...review, id: expect.any(Number), residentInterviews: 'Remembers nothing' };
    expect((await services.bodies(SAVE)).at(-1)).toMatchObject(changed);
  });

  test('a review from another device is changed only when the person says so; a deleted one is told of', async () => {
    const mine = { id: 5, staffId: 12, staffInterviews: 'Both were there', residentInterviews: '' };
    const { close } = await open('icfAddSpervisorReview', newIcf);
    type('Resident Interviews', 'Remembers nothing');
    // Queued twice, as each of the two presses looks at the list before it sends.
    await services.next({ path: LIST, body: [mine], times: 2 });
    await services.next({ path: SAVE, body: true });
    // First "no", which sends nothing, then "yes".
    jest.mocked(confirm).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
    await press('Save');
    await waitFor(() => expect(confirm).toHaveBeenCalledTimes(1));
    expect(await services.requests(SAVE)).toEqual([]);
    await press('Save');
    await services.answered(SAVE);
    // The person had left the staff interviews empty, so the stored ones stay and only the typed
    // field is added.
    expect(await services.bodies(SAVE)).toEqual([{ ...mine, residentInterviews: 'Remembers nothing' }]);
    close();

    // The list now no longer holds the review that is being edited. Its text stays in the form, as
    // nothing else has it any more.
    await open('icfAddSpervisorReview', { ...newIcf, isEdit: true, supervisorReview: mine });
    await press('Save');
    await waitFor(() => expect(alertDialog).toHaveBeenCalledWith('Warning', expect.stringMatching(/has been deleted/)));
    expect(seen.getByDisplayValue('Both were there')).toBeOnTheScreen();
    expect(await services.requests(SAVE)).toEqual([]);
  });

  test('a stored review keeps what another supervisor has written in it meanwhile', async () => {
    const began = { id: 5, staffId: 12, staffInterviews: 'Both were there', residentInterviews: '' };
    await open('icfAddSpervisorReview', { ...newIcf, isEdit: true, supervisorReview: began });
    type('Staff Interviews', 'Only one was there');
    // The other supervisor has filled in the field that this person left alone, so both texts go
    // out and nobody is asked.
    const now = { ...began, residentInterviews: 'Remembers nothing' };
    await services.next({ path: LIST, body: [now] });
    await services.next({ path: SAVE, body: true });
    await press('Save');
    await services.answered(SAVE);
    expect(await services.bodies(SAVE)).toEqual([{ ...now, staffInterviews: 'Only one was there' }]);
  });

  test('a new review refused after its form was left is sent again, onto one that is there by then', async () => {
    const { close } = await open('icfAddSpervisorReview', newIcf);
    type('Staff Interviews', 'Both were there');
    await services.next({ path: SAVE, held: true, status: 500 });
    await press('Save');
    await services.asked(SAVE);
    // The form is gone before the refusal arrives, so the message has to carry the typed text
    // itself.
    close();
    await services.release();
    await waitFor(() => expect(alertDialog).toHaveBeenCalledTimes(1));
    const [title, text, buttons] = jest.mocked(alertDialog).mock.lastCall!;
    expect([title, text]).toEqual([
      expect.stringMatching(/^"Supervisor Reviews.*" has not been saved$/),
      'Both were there',
    ]);
    // Meanwhile a review of the same person has appeared. Sending again has to look at the list
    // once more and, after the "yes", change number 5 instead of adding another.
    await services.next({ path: LIST, body: [{ id: 5, staffId: 12, residentInterviews: 'Remembers nothing' }] });
    await services.next({ path: SAVE, body: true });
    jest.mocked(confirm).mockResolvedValueOnce(true);
    // The last button of the message sends the review again. The refusal was the first answer at
    // SAVE, so the test waits for the second.
    buttons!.at(-1)!.onPress!();
    await services.answered(SAVE, 2);
    const both = { id: 5, staffInterviews: 'Both were there', residentInterviews: 'Remembers nothing' };
    expect((await services.bodies(SAVE)).at(-1)).toMatchObject(both);
  });

  test('the list hears of a review that was stored after its form was left', async () => {
    const look = jest.fn();
    // Stands in for the list's screen: its navigation says that it is in view.
    const stop = onLateSave({ isFocused: () => true, addListener: () => () => {} }, ['icfAddSpervisorReview'], look);
    const { close } = await open('icfAddSpervisorReview', newIcf);
    await services.next({ path: SAVE, held: true, body: true });
    await press('Save');
    await services.asked(SAVE);
    close();
    // Drops calls made up to now, so that the one counted below comes from the late save.
    look.mockClear();
    await services.release();
    await waitFor(() => expect(look).toHaveBeenCalledTimes(1));
    // Ends the listening, or later tests would still call it.
    stop();
  });

  test('a deleted review is gone, also when the others can’t be loaded then', async () => {
    const reviews = [
      { id: 1, staffId: 12, staffInterviews: 'Mine' },
      { id: 2, staffId: 17, staffInterviews: 'Theirs' },
    ];
    await services.next({ path: LIST, body: reviews });
    // The first look at the list succeeds and the one after the deletion fails.
    await services.next({ path: LIST, status: 500 });
    await services.next({ path: '/main/api/ir/iowa/supervisor-review/delete/', body: true });
    const { screen } = await open('icfSupervisorReview', newIcf);
    await seen.findByText('Mine');
    await act(async () => screen.deleteSupervisorReviewsFunc(1));
    await seen.findByText(/^Not everything/);
    // The deleted review must go although no new list came. "Add" stays away too, because an
    // incomplete list can't show whether there is a review of one's own.
    expect([seen.queryByText('Mine'), seen.queryByText('Add')]).toEqual([null, null]);
    seen.getByText('Theirs');
  });

  test('who sees only others’ reviews gets no second one of their own', async () => {
    await services.next({
      path: LIST,
      body: [
        { id: 1, staffId: 12, staffInterviews: 'Mine' },
        { id: 2, staffId: '17', staffInterviews: 'Theirs' },
      ],
    });
    // With these rights the person's own review, that of staff 12, is not shown. It exists all the
    // same, so "Add" must not be offered. One id comes as a text, as stored ids may be either.
    await open('HCBSSupervisorReview', newHcbs, { 1931: 'w', 1934: 'r' });
    await seen.findByText('Theirs');
    expect(seen.queryByText('Mine')).toBeNull();
    expect(seen.queryByText('Add')).toBeNull();
  });
});

// The report alone gives an id. The name has to appear once the staff are there, without loading
// the report again.
test('whoever was told is named also when the list of staff comes after the report', async () => {
  await open('ICFSupervisorDetails', { ...savedIcf, isFromEditScreen: true });
  await seen.findByText('Vance, Petra');
});

test('a nursing follow-up has no heading without what it was written for', async () => {
  // A follow-up is called for and has a date, but its text is missing, while the next day's is
  // there. Both texts and the date are to be shown, but neither heading.
  const additionalInfo = {
    requireNursingFollowUp: true,
    nursingFollowUpDate: '05/05/2024',
    nextDayNursingFollowUp: 'Walks as before.',
  };
  await services.next({ path: DETAIL, body: { reportStage: 1, additionalInfo } });
  await open('icfNursingSectionDetails', newIcf);
  await seen.findByText('Walks as before.');
  seen.getByText('05/05/2024');
  expect(seen.queryByText(/^(Nursing Follow-up|Next day nursing follow-up)$/)).toBeNull();
});

test('the report as filed shows all but names when the staff can’t be loaded', async () => {
  await services.next({ path: '/main/api/user/list/short', status: 500 });
  // Opened without queueing any permissions.
  await open('icfInidentCommunication', savedIcf, false);
  await seen.findByText(/^Not everything could be loaded/);
  await seen.findByText('Maple House');
  for (const text of ['Metformin', 'Total Marked Areas (1)', 'Missed dose']) await seen.findByText(text);
  // The second attempt gets the staff, so the name appears and the notice has to go.
  fireEvent.press(await seen.findByText('Try again'));
  await seen.findByText('Demir, Yusuf');
  expect(seen.queryByText(/^Not everything/)).toBeNull();
});
