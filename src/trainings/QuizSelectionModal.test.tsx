/*
 * Tests which texts a quiz answer leads to, and when such an answer may open the quiz. The table
 * checks the texts alone; the second test runs three starts on one mounted sheet: one closed
 * before its answer, one refused with 401, one that succeeds. Their order matters, since the last
 * one also shows that closing the sheet ended the block left by the failure.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { storeToken } from '../core/storage/records';
import { draw } from '../testing/draw';
import { useServices } from '../testing/services';
import { QuizSelectionModal, refusalOf } from './QuizSelectionModal';

const services = useServices();
const TAKE = '/training/api/staff-quiz/take-quiz/';
const quiz = { examTitle: 'Lifting', status: 0, trainingId: 40, examVersionId: 1, staffId: 12, trainingExamId: 2077 };

// The first row has both materials left to read and the status LOCKED, so it also fixes which of
// the two reasons wins.
test.each([
  [{ anyCompulsoryMaterialRemaining: true, status: 'LOCKED', id: 7 }, /^Read the required materials first/],
  [{ status: 'PENDING' }, /pending for grading/],
  [{ status: 'ELSEWHERE' }, /^$/],
  [null, /^$/],
])('the answer %j is told as %s', (answer, text) => expect(refusalOf(answer)).toMatch(text));

test('a quiz opens only while its sheet is open, and a failure keeps it closed', async () => {
  await storeToken('Bearer T-staff');
  const onSuccess = jest.fn();
  const { close } = draw(
    <QuizSelectionModal showModal listFTOfItem={[quiz]} onClose={() => {}} onSuccess={onSuccess} />,
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  // Held back until release(), so that Close is pressed while the request is still on its way.
  await services.next({ path: TAKE, body: { id: 77 }, held: true });
  press('Start Lifting');
  await services.asked(TAKE);
  press('Close');
  await act(() => services.release());
  await services.answered(TAKE);
  expect(onSuccess).not.toHaveBeenCalled();

  await services.next({ path: TAKE, status: 401 });
  press('Start Lifting');
  expect(await screen.findByText('Something went wrong, Try again')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Start Lifting' })).toBeDisabled();
  // The warning has a Close of its own beside the sheet's, and getByRole throws on two matches.
  // The last one puts the warning away; the press after it closes the sheet.
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
  press('Close');

  await services.next({ path: TAKE, body: { id: 77 } });
  press('Start Lifting');
  // Three starts have been sent to this path by now, the dropped and the refused one included.
  await services.answered(TAKE, 3);
  expect(onSuccess).toHaveBeenCalledWith(quiz, 77);
  close();
});
