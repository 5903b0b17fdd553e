/** Filing and classifying a report, and its signatures, against the local services. */
import { act, waitFor } from '@testing-library/react-native';
import { showMessage } from '../core/ui/over/banner';
import { alertDialog } from '../core/ui/over/dialogs';
import { store } from '../core/storage/store';
import { finish, openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import { API } from './API';
import { blankRecord, saveRecord } from './form/record';

// Mocked, the banner and the dialogs only record their calls, which is where the tests read what
// the person was told outside the form.
jest.mock('../core/ui/over/banner');
jest.mock('../core/ui/over/dialogs');

/**
 * The smallest screen that can hold `API`: it draws nothing, so the tests call the methods and
 * read `state`.
 */
class Form extends API {
  /** Report forms have an operation of this name for their own use. */
  override saveSignature = jest.fn();
  override render() {
    return null;
  }
}

const services = useServices();
// Each test starts with a signature in the store, so that what happens to it can be seen: `{}`
// after a report was filed, the kept name after a failure.
beforeEach(async () => {
  jest.clearAllMocks();
  await store.write('signature:key', '{"name":"kept"}');
});

const dialogs = jest.mocked(alertDialog);
/**
 * Presses a button of the latest dialog by its text. When there is no such button nothing happens,
 * and it is left to the checks that follow to notice.
 */
const press = (text: string) =>
  act(async () => dialogs.mock.lastCall?.[2]?.find((button) => button.text === text)?.onPress?.());

/**
 * Id 0 is in the path of a new report; the classifications below save to `save-ir/41` instead.
 */
const FILED = 'save-ir/0/';
const SIGNED = '/api/signature/save/1013/';
const NOT_SIGNED = 'The report is saved, but its signature could not be stored.';

const person = (residentId: number) => ({ residentId, name: 'Somebody', checked: true as const });
/**
 * Three people and two types of incident: enough to tell what is sent for each person from what is
 * sent once.
 */
const form = () =>
  saveRecord(
    {
      ...blankRecord(),
      dateOfIncidentDiscovery: '06/03/2024',
      timeOfIncidentDiscovery: '9:05 PM',
      dateOfIncidentReported: '06/04/2024',
      timeOfIncidentReported: '8:00 AM',
      individualsInvolved: [12, 15, 16].map(person),
      typeOfIncidents: [3, 8].map((value) => ({ value, text: 'Fall', selected: true as const })),
    },
    true,
  );
/**
 * `moduleValue` ends the signature's path: a log id followed by 100.
 */
const drawn = {
  result: 'image/png;base64,iVBORw0=',
  alfId: 244,
  moduleValue: '100',
  name: 'Whitfield Nora',
  title: 'Direct Support Professional',
  saveSignature: true,
  isPullSignature: false,
  userId: 12,
};

describe('a new report', () => {
  test('is sent once, signed for each person, and found in the list and the detail', async () => {
    const { screen } = await openScreen(Form, { saving: true });
    // Both calls start together, as with a double press. The list of bodies below must match in
    // length too, so a second report would fail the test.
    await act(() => Promise.all([screen.saveIRAPI(form(), drawn), screen.saveIRAPI(form(), drawn)]));
    expect(screen.state).toMatchObject({ successMsg: 'Incident Report Saved Successfully.', errorMsg: false });
    // Date and time go out as one text, and each person carries only the first of the two types:
    // 3, not 8.
    expect(await services.bodies(FILED)).toMatchObject([
      {
        OccuredDate: '',
        IncidentDate: '06/03/2024 9:05 PM',
        ReportedDate: '06/04/2024 8:00 AM',
        Residents: [12, 15, 16].map((ResidentId) => ({ ResidentId, isPrivate: true, incidentTypeId: '3' })),
      },
    ]);
    await services.answered(SIGNED, 3);
    const signatures = await services.requests(SIGNED);
    // Three different paths mean that each person has a log id of their own and none was signed
    // twice.
    expect(new Set(signatures.map(({ path }) => path)).size).toBe(3);
    for (const { path, body } of signatures) {
      expect(path).toMatch(/\/1013\/\d+100$/);
      expect(body).toMatchObject({ userId: 0, class: '', name: 'Whitfield Nora' });
    }
    // After success the kept signature is emptied, nobody is warned, and the form's own
    // `saveSignature` was never called.
    expect([await store.read('signature:key'), dialogs.mock.calls, screen.saveSignature.mock.calls]).toEqual([
      '{}',
      [],
      [],
    ]);

    await finish(() => screen.unClassifiedIncedentReportsApi(false));
    expect(screen.state.unClassifiedIncidentReportsListDataSource?.[0].count).toBe(26);
  });

  test('stays saved when a signature fails; trying again sends only what is missing', async () => {
    const { screen, close } = await openScreen(Form);
    // Just one of the three signatures gets the 500, whichever comes first.
    await services.next({ path: `/main${SIGNED}*`, status: 500 });
    await finish(() => screen.saveIRAPI(form(), drawn));
    expect(screen.state).toMatchObject({ successMsg: 'Incident Report Saved Successfully.', errorMsg: false });
    // The form is closed before the dialog is looked for, so the warning must not depend on the
    // screen.
    close();
    await waitFor(() => expect(dialogs).toHaveBeenCalledWith(expect.anything(), NOT_SIGNED, expect.anything()));
    await press('Try again');
    await services.answered(SIGNED, 4);
    const asked = await services.requests(SIGNED);
    // The order among the first three isn't fixed, so the failed path is found by its status; the
    // fourth request must repeat it.
    expect(asked[3].path).toBe(asked.find(({ status }) => status === 500)?.path);
    expect([await services.requests(FILED), dialogs.mock.calls]).toMatchObject([{ length: 1 }, { length: 1 }]);
  });

  test('that another person’s shift overtakes is signed by nobody', async () => {
    const { screen } = await openScreen(Form);
    // All three uploads are held at their first step, which leaves time to change the session
    // before any signature is stored.
    await services.next({ path: '/main/api/s3files/upload-url', held: true, times: 3 });
    await finish(() => screen.saveIRAPI(form(), drawn));
    await services.asked('upload-url', 3);
    // Token and user both change in the store, as when another person signs in on the same device.
    await store.write('usertoken', 'Bearer T-supervisor');
    await store.write('userInfo', JSON.stringify({ loginId: 22 }));
    await services.release();
    await waitFor(() => expect(dialogs).toHaveBeenCalled());
    // Without 'Try again', the next person can't sign in the name of the one before.
    expect(dialogs.mock.lastCall?.[2]?.map(({ text }) => text)).toEqual(['Close']);
    expect(await services.requests(SIGNED)).toEqual([]);
  });

  test('that the server took without naming its parts is not sent again', async () => {
    const { screen } = await openScreen(Form);
    // The answer has no parts to take log ids from, so there is nothing to sign, but the report
    // counts as saved.
    await services.next({ path: '/main/api/ir/save-ir/0/', body: { id: 5 } });
    await finish(() => screen.saveIRAPI(form(), drawn));
    expect(screen.state.successMsg).toBe('Incident Report Saved Successfully.');
    expect(dialogs.mock.lastCall?.[2]?.map(({ text }) => text)).toEqual(['Close']);
  });

  // The text sits in a different field in each case: `errorMsg` after a clear refusal,
  // `successMsg` when the report may have arrived. The other field is then `true`.
  const REFUSED = { successMsg: true, errorMsg: expect.stringContaining('resubmit') };
  const UNSURE = { successMsg: expect.stringContaining('It may already be there'), errorMsg: true };
  // A 403 or 500 is an answer and invites another try; a lost connection or a body without content
  // leaves it open whether the report was saved.
  test.each([
    [{ status: 403 }, REFUSED],
    [{ status: 500 }, REFUSED],
    [{ drop: true }, UNSURE],
    [{ body: null }, UNSURE],
    [{ body: 0 }, UNSURE],
  ])('answered %j fails, and keeps the signature', async (answer, told) => {
    const { screen } = await openScreen(Form);
    await services.next({ path: '/main/api/ir/save-ir/0/', ...answer });
    await finish(() => screen.saveIRAPI(form(), drawn));
    expect(screen.state).toMatchObject(told);
    // The report isn't known to be filed, so nothing is signed and the drawing stays for the next
    // try.
    expect([await services.requests(SIGNED), await store.read('signature:key')]).toEqual([[], '{"name":"kept"}']);
  });

  test('whose window was closed while it was under way tells how it ended, and is not sent twice meanwhile', async () => {
    const { screen } = await openScreen(Form);
    await services.next({ path: '/main/api/ir/save-ir/0/', held: true });
    act(() => void screen.saveIRAPI(form()));
    await services.asked(FILED);
    act(() => screen.closeSaving());
    await services.release();
    // With the window closed the result goes to the banner, and `successMsg` is left at false.
    await waitFor(() => expect(showMessage).toHaveBeenCalledWith(expect.objectContaining({ type: 'success' })));
    expect(screen.state).toMatchObject({ saving: false, successMsg: false });
  });
});

describe('a classification', () => {
  // Loads the report's detail first because `updateIRAPI` takes the whole report. `save` is
  // returned unsent so that a test can arrange answers before calling it.
  const classify = async (classification: string, irId = 41, residentId = 12) => {
    const { screen, logout } = await openScreen(Form);
    await finish(() => screen.incedentReportDetailApi(irId, residentId));
    const report = screen.state.irDetail!.formObj;
    return { screen, logout, report, save: () => screen.updateIRAPI(irId, report, 'Seen', classification, 12) };
  };

  // `updateIRAPI` saves the report with status 2, then sets the follow-up: 3 for the first two
  // choices, 6 for the last two.
  test.each([
    ['Reportable', 3],
    ['Internal Investigation', 3],
    ['Not Applicable', 6],
    ['Internally Reviewed', 6],
  ])('"%s" is followed up with status %i', async (classification, status) => {
    const { screen, report, save } = await classify(classification);
    await finish(save);
    // Classifying uses `errormsg`, all in small letters, while filing a report uses `errorMsg`.
    expect(screen.state).toMatchObject({ successMsg: 'Supervisor Action Saved Successfully.', errormsg: false });
    const [first, second] = await services.requests('/api/', 'POST');
    expect([first, second]).toMatchObject([
      { path: '/main/api/ir/save-ir/41', status: 200, body: { reportStatus: 2, Reportable: classification } },
      {
        path: '/main/api/IR/set-followup',
        query: { residentid: '12', stage: 'Classification' },
        status: 200,
        body: { reportStatus: status, reportLogId: report.residentObj.id, Residents: [{ reportStatus: status }] },
      },
    ]);
    await finish(() => screen.classifiedIncedentReportsApi(false));
    expect(screen.state.classifiedIncidentReportsListDataSource?.[0]).toMatchObject({ irId: 41, reportStatus: status });
  });

  test('works for a report with nobody of the staff present', async () => {
    const { screen, report, save } = await classify('Reportable', 44, 14);
    expect(report.staffPresent).toBeNull();
    await finish(save);
    expect(screen.state.errormsg).toBe(false);
    expect(await services.bodies('/api/', 'POST')).toMatchObject([{ StaffPresent: '' }, { StaffPresent: '' }]);
  });

  test('that was changed while the first was under way stands at the end', async () => {
    const { screen, report } = await classify('Reportable');
    await services.next({ path: '/main/api/ir/save-ir/41', held: true });
    act(() => void screen.updateIRAPI(41, report, '', 'Reportable', 12));
    await services.asked('save-ir/41');
    act(() => screen.closeSaving());
    const saving = finish(() => screen.updateIRAPI(41, report, '', 'Not Applicable', 12));
    // The wait gives the second change time to go out too early, if it did not queue behind the
    // first.
    await new Promise((done) => setTimeout(done, 50));
    await services.release();
    await saving;
    const sent = await services.bodies<{ Reportable: string }>('/api/', 'POST');
    // Each change sends two requests, the save and its follow-up. The first pair must be complete
    // before the second begins, or the older choice could end up last.
    expect(sent.map(({ Reportable }) => Reportable)).toEqual([
      ...['Reportable', 'Reportable'],
      ...['Not Applicable', 'Not Applicable'],
    ]);
  });

  test('that fails has no follow-up; an incomplete report and a missing choice send nothing', async () => {
    const { screen, report, save } = await classify('Reportable');
    await services.next({ path: '/main/api/ir/save-ir/41', status: 403 });
    await finish(save);
    expect(screen.state).toMatchObject({ successMsg: true, errormsg: expect.stringContaining('resubmit') });
    await finish(() => screen.updateIRAPI(41, { ...report, reportedDate: '' }, '', 'Reportable', 12));
    expect(screen.state.errormsg).toEqual(expect.stringContaining('resubmit'));
    expect(await finish(() => screen.updateIRAPI(41, report, '', '', 12))).toBe(false);
    // Only the refused save was sent: no follow-up after the 403, and nothing for the incomplete
    // report or the missing choice.
    expect(await services.requests('/api/', 'POST')).toHaveLength(1);
  });
});

test('nothing can be saved without a session, and a session that ended leads to the sign-in', async () => {
  const { screen, logout } = await openScreen(Form);
  // A 401 means that the session has ended: one logout, and the saving window is closed.
  await services.next({ path: '/main/api/ir/save-ir/0/', status: 401 });
  await finish(() => screen.saveIRAPI(form()));
  expect([logout.mock.calls.length, screen.state.saving]).toEqual([1, false]);
  // Without a token the save fails before any request, so the count stays at the one from above.
  await store.remove('usertoken');
  await finish(() => screen.saveIRAPI(form()));
  expect(screen.state).toMatchObject({ successMsg: true, errorMsg: 'Something went Wrong' });
  expect(await services.requests(FILED)).toHaveLength(1);
});

describe('signatures', () => {
  const opened = () => openScreen(Form, { irLogId: 901, residentId: 12 });

  test('one drawn for the supervisor is stored with its image, listed and deleted', async () => {
    const { screen } = await opened();
    await finish(() => screen.signsListApi(901, '200'));
    expect(screen.state).toMatchObject({ SignsListApiResponse: [], hassign: false });
    const stored = await finish(() =>
      screen.ssaveSigntureToS3({ encoded: 'iVBORw0=' }, 244, 901, 12, null, '200', 'Nora', 'DSP'),
    );
    expect([stored, screen.state.successMsg]).toEqual([true, 'Signature Saved Successfully.']);
    // The new row can arrive after the save has returned, so it is waited for.
    await waitFor(() => expect(screen.state.SignsListApiResponse).toHaveLength(1));
    const [{ id, signaturePath }] = screen.state.SignsListApiResponse || [];
    expect(signaturePath).toMatch(/^http/);
    expect(await services.bodies('upload-url')).toMatchObject([
      { path: expect.stringMatching(/^244\/Resident\/12\/IR3 - Incident Communication\/901200\/.+Signature_0\.png$/) },
    ]);

    await services.next({ path: '/main/api/signature/delete-by-id/*', status: 403 });
    await finish(() => screen.deleteSignature(id!));
    expect(showMessage).toHaveBeenCalledTimes(1);
    expect(screen.state.SignsListApiResponse).toHaveLength(1);
    await finish(() => screen.deleteSignature(id!));
    expect(screen.state.SignsListApiResponse).toEqual([]);
  });

  test('one whose answer got lost is looked for, not given a second time', async () => {
    const { screen } = await opened();
    const real = globalThis.fetch;
    // Sends the request for real and then throws, so the server has the signature while the screen
    // sees a lost connection. Only paths with `SIGNED` are hit; reading the list still works.
    const losing = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, sent) => {
      const answer = await real(address, sent);
      if (String(address).includes(SIGNED)) throw new TypeError('Network request failed');
      return answer;
    });
    const sign = () => screen.ssaveSigntureToS3({ encoded: 'iVBORw0=' }, 244, 901, 12, null, '200', 'Nora', 'DSP');
    // True although the save threw: the signature is looked for and found.
    expect(await finish(sign)).toBe(true);
    losing.mockRestore();
    expect(screen.state.successMsg).toBe('Signature Saved Successfully.');
  });

  test('one that is pressed again before its answer came is given once', async () => {
    const { screen } = await openScreen(Form);
    const sign = () => screen.ssaveSigntureToS3({ encoded: 'iVBORw0=' }, 244, 901, 12, null, '200', 'Nora', 'DSP');
    await services.next({ path: `/main${SIGNED}901200`, held: true, body: { id: 1 } });
    act(() => void sign());
    await services.asked(SIGNED);
    act(() => screen.closeSaving());
    // The second press shares the first one's request, so there is one POST and this press still
    // returns true.
    const saving = finish(sign);
    await services.release();
    expect(await saving).toBe(true);
    expect(await services.requests(SIGNED)).toHaveLength(1);
  });

  test('the own one on file counts as having signed', async () => {
    const { screen } = await opened();
    // Staff member 12 has a signature on file; 13 has none and gets the dialog. The result goes to
    // the `Pull` fields, apart from those of a drawn signature.
    await finish(() => screen.getStaffRoleAndJob(12, 244, 901, 12, 'Nora Whitfield'));
    expect(screen.state).toMatchObject({ successMsgPull: 'Signature Saved Successfully.', errormsgPull: false });
    await waitFor(() => expect(screen.state.hassign).toBe(true));
    await finish(() => screen.getStaffRoleAndJob(13, 244, 901, 12, 'Tobias Kern'));
    expect(dialogs).toHaveBeenLastCalledWith('Warning', 'No Signature Found');
  });

  test('a list that failed to load is told from an empty one, and never signs out', async () => {
    const { screen, logout } = await opened();
    await services.next({ path: '/main/api/signature/1013/*', status: 401 });
    await finish(() => screen.signsListApi(901, '200'));
    // `false` stands for a list that didn't load, `[]` for one without rows. Unlike filing, a 401
    // here doesn't sign out.
    expect([screen.state.SignsListApiResponse, logout.mock.calls.length]).toEqual([false, 0]);
  });

  test.each([{ status: 403 }, { status: 500 }, { drop: true }])(
    'a staff record answered %j calls back',
    async (answer) => {
      const { screen } = await opened();
      await services.next({ path: '/main/api/staff/get-role-n-job/12', ...answer });
      const callback = jest.fn();
      await finish(() => screen.getStaffRoleAndJobWithCallBackFunc(12, callback));
      expect(callback.mock.calls).toEqual([[false]]);
    },
  );

  test('a failed upload stores no row', async () => {
    const { screen } = await opened();
    // The image goes up before the row is stored, so a failed upload must end the save there.
    await services.next({ path: '/main/api/s3files/upload-url', status: 500 });
    const stored = await finish(() => screen.ssaveSigntureToS3({ encoded: 'iVBORw0=' }, 244, 901, 12, 0, '200', 'N'));
    expect([stored, await services.requests(SIGNED)]).toEqual([false, []]);
    expect(screen.state).toMatchObject({ successMsg: true, errormsg: 'Something went Wrong, Try again.' });
  });
});

test('a document that the server keeps stays in the list', async () => {
  const { screen } = await openScreen(Form);
  await finish(() => screen.documentListApi(901, 12));
  expect(screen.state.documentListResponse).toMatchObject([{ id: 951, sectionId: 1 }]);
  await services.next({ path: '/main/api/IR/document-delete/951', status: 403 });
  await finish(() => screen.deleteDocument(951));
  expect(screen.state.documentListResponse).toHaveLength(1);
  await finish(() => screen.deleteDocument(951));
  expect(screen.state.documentListResponse).toEqual([]);
});

test('a deletion counts as done when its answer got lost and the list has the row no more', async () => {
  const { screen } = await openScreen(Form, { residentId: 12 });
  await finish(() => screen.documentListApi(901, 12));
  // A 500 leaves it open whether the row is gone, so the list decides: without row 951, the
  // deletion counts.
  await services.next({ path: '/main/api/IR/document-delete/951', status: 500 });
  await services.next({ path: '/main/api/IR/document-list/12/901', body: [] });
  await finish(() => screen.deleteDocument(951));
  expect(screen.state.documentListResponse).toEqual([]);

  const list = '/main/api/signature/1013/901200';
  await services.next({ path: list, body: [{ id: 5, name: 'Nora', esignature: 'a.png' }] });
  await finish(() => screen.signsListApi(901, '200'));
  await services.next({ path: '/main/api/signature/delete-by-id/5', status: 500 });
  // Now the list can't be read either, so nothing proves the deletion and the row stays.
  await services.next({ path: list, status: 403 });
  await finish(() => screen.deleteSignature(5));
  expect(screen.state.SignsListApiResponse).toHaveLength(1);
  await services.next({ path: '/main/api/signature/delete-by-id/5', status: 500 });
  await services.next({ path: list, body: [] });
  await finish(() => screen.deleteSignature(5));
  expect(screen.state.SignsListApiResponse).toEqual([]);
});
