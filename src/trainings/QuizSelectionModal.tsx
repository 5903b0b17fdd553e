/*
 * Lists the quizzes of a training in a sheet and asks the server to start the one pressed. The
 * answer leads to a warning, to onSuccess with the id of the started quiz, or to nothing. The
 * count in opening ties a request to the opening of the sheet it was sent from: closing, hiding or
 * unmounting raises it, and an answer that finds another number is dropped. The Start buttons
 * share one disabled flag, so a request for one quiz blocks the others too.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Badge, Button, colors, layout, Modal, Sheet, spacing, Text, tones, type } from '../core/ui';
import { takeQuiz } from './quizRequests';
import { QuizStatusEnum, quizStatusText } from './trainingStatus';
import type { QuizEntry, TakeQuizAnswer } from './types';

const FAILED = 'Something went wrong, Try again';
const refusals: Record<string, string | undefined> = {
  LOCKED: 'Quiz Locked, Please wait for unlock.',
  PENDING: 'Quiz is pending for grading.',
  PASSED: 'Quiz is already passed.',
};

/** Why the quiz can't be taken now; "" when nothing needs to be said. */
export function refusalOf(answer: TakeQuizAnswer | null): string {
  // Asked before the status, so a LOCKED quiz with materials left to read tells of the materials.
  if (answer?.anyCompulsoryMaterialRemaining) return 'Read the required materials first before taking the Quiz.';
  return refusals[answer?.status ?? ''] ?? '';
}

interface Props {
  showModal: boolean;
  listFTOfItem?: QuizEntry[] | null;
  /** Sent along when above 0. */
  docId?: number | null;
  onClose: () => void;
  onSuccess: (quiz: QuizEntry, quizId: number) => void;
}

/** The quizzes of a training, each to be started. */
export function QuizSelectionModal({ showModal, listFTOfItem, docId, onClose, onSuccess }: Props) {
  const [disabled, setDisabled] = useState(false);
  // The warning window is open while this holds a text, so setting it to "" closes the window.
  const [warning, setWarning] = useState('');
  /** An answer that comes after the sheet was closed must not open a quiz over something else. */
  const opening = useRef(0);
  useEffect(() => {
    // Covers a parent that hides the sheet without going through close(). When both happen the
    // count rises twice, which is harmless: it is only compared for being the same.
    if (!showModal) opening.current += 1;
  }, [showModal]);
  useEffect(
    () => () => {
      opening.current += 1;
    },
    [],
  );

  const start = async (quiz: QuizEntry) => {
    // Remembered before the request. Sent at count 3 and closed meanwhile, the answer finds 4 and
    // returns at the check below, touching neither the warning nor the buttons, which close() has
    // already enabled.
    const own = opening.current;
    setDisabled(true);
    const { trainingId, examVersionId, staffId, trainingExamId } = quiz;
    // Number(null) is 0 and Number(undefined) is NaN; neither is above 0, so the key is left out
    // of the request altogether.
    const document = Number(docId) > 0 ? { docId: Number(docId) } : {};
    const answer = await takeQuiz({ trainingId, examVersionId, staffId, trainingExamId, ...document });
    if (own !== opening.current) return;
    // After a failure the buttons wait until the sheet has been closed once.
    if (!answer.success) return setWarning(FAILED);
    setDisabled(false);
    const refusal = refusalOf(answer.data);
    // Missing data gives NaN, which fails the test for above 0 below.
    const quizId = Number(answer.data?.id);
    // A quiz opens only without a refusal, without any status and with an id above 0. { id: 77 }
    // calls onSuccess(quiz, 77); { status: 'ELSEWHERE', id: 77 } has a status but no text for it,
    // so neither a warning nor a quiz follows.
    if (refusal) setWarning(refusal);
    else if (!answer.data?.status && quizId > 0) onSuccess(quiz, quizId);
  };
  const close = () => {
    // Raised here and not left to the effect alone, which has to wait until the parent changes
    // showModal.
    opening.current += 1;
    setDisabled(false);
    onClose();
  };

  // Null, a missing list or anything else that is no array is drawn as an empty one.
  const quizzes = Array.isArray(listFTOfItem) ? listFTOfItem : [];
  return (
    <Sheet open={showModal} title="Quiz" height="half" stays onClose={close}>
      <ScrollView contentContainerStyle={styles.list}>
        {quizzes.length === 0 && <Text style={styles.none}>No Quiz Found</Text>}
        {quizzes.map((quiz, index) => (
          <View key={index} style={styles.row}>
            <View style={styles.words}>
              <Text style={type.bodyStrong}>{quiz.examTitle}</Text>
              {quizStatusText(quiz.status) !== '' && (
                <Badge label={quizStatusText(quiz.status)} {...(badges[quiz.status] ?? waiting)} />
              )}
            </View>
            <Button
              title="Start"
              accessibilityLabel={`Start ${quiz.examTitle}`}
              disabled={disabled}
              onPress={() => start(quiz)}
            />
          </View>
        ))}
      </ScrollView>
      {/* Inside the sheet: an iPhone shows no second layer beside an open one. */}
      <Modal
        isVisible={warning !== ''}
        title="Warning"
        description={warning}
        cancelButtonTitle="Close"
        cancelButtonPress={() => setWarning('')}
      />
    </Sheet>
  );
}

const waiting = { color: colors.textSoft, backgroundColor: colors.border };
/**
 * A status without an entry here is drawn with the colours of waiting.
 */
const badges: Record<number, { color: string; backgroundColor: string } | undefined> = {
  [QuizStatusEnum.IN_PROGRESS.id]: tones.amber,
  [QuizStatusEnum.IN_PROGRESS1.id]: tones.amber,
  [QuizStatusEnum.PENDING.id]: tones.blue,
  [QuizStatusEnum.PASSED.id]: tones.green,
  [QuizStatusEnum.FAILED.id]: tones.red,
};

const styles = StyleSheet.create({
  list: layout.column,
  none: { ...type.body, padding: spacing.xl, textAlign: 'center', color: colors.textSoft },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  words: { flex: 1, gap: spacing.xs },
});
