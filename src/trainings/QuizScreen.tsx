/*
 * Loads a quiz, shows its questions one at a time, saves the answer on the screen with each step
 * forward and hands the quiz in after the last one. The stage in the state decides what is drawn.
 * A lock, held as isBusy and disabled, spans each save, slide and the final question, and has to
 * be released on each path that leaves the person on a question. After handing in, the quiz is
 * read from the server again, and the summary shows the answers found there. Because a reply can
 * get lost, a failed request leads to a check of the server's finish date.
 */
import { createRef } from 'react';
import { Animated, Dimensions, Easing, StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import { dateText } from '../core/datetime';
import {
  alertDialog,
  Button,
  Card,
  colors,
  FactRow,
  Field,
  FormPage,
  type FormPageHandle,
  Icon,
  layout,
  Loader,
  LoadFailed,
  Modal,
  ScreenHeader,
  showMessage,
  spacing,
  Text,
  type,
} from '../core/ui';
import { AnswerControls } from './AnswerControls';
import {
  type Answer,
  answerToSave,
  type GivenAnswer,
  givenAnswers,
  questionsOf,
  quizToFinish,
  ticked,
  typed,
  withAnswer,
} from './quizAnswers';
import { finishQuiz, getQuizDetail, saveQuizAnswer } from './quizRequests';
import { QuizSummary } from './QuizSummary';
import { timeTaken } from './timeTaken';
import { quizStatusText } from './trainingStatus';
import type { ExamDetails, ExamQuestion, QuizDetail, QuizEntry } from './types';

interface Params {
  quiz: QuizEntry;
  quizId: number;
}

interface State {
  /**
   * `handedIn`: it is on the server, only its answers could not be read again. `unsure`: nobody could say whether it is.
   */
  stage: 'loading' | 'lost' | 'questions' | 'unsure' | 'handedIn' | 'summary';
  /**
   * Stays set while the quiz is loaded again, so the header keeps its title and checkHandedIn has
   * the earlier finish date to compare with.
   */
  detail?: QuizDetail;
  questions: ExamQuestion[];
  /** A save, a slide or the last question to the person is under way. */
  disabled: boolean;
  index: number;
  /** As it is being given; kept in `answers` when the person moves on. */
  answer: Answer;
  answers: GivenAnswer[];
  /**
   * Whether the person is being asked to hand in. The lock stays on for as long as this is true.
   */
  isVisible: boolean;
}

/**
 * Milliseconds for one half of a slide, so a change of question takes twice as long.
 */
const SLIDE = 300;
/**
 * Names the field that slide scrolls to; the Field and showField have to use the same name.
 */
const QUESTION = 'question';

/** Takes one quiz of a training, question by question. */
export default class QuizScreen extends Links<ScreenProps<Params>, State> {
  private readonly page = createRef<FormPageHandle>();
  /**
   * The sideways shift of the question, 0 at rest. As an animated value it moves without a drawing
   * of the screen for each step.
   */
  private readonly offset = new Animated.Value(0);
  /** The state says so too, but only after the next drawing. */
  private isBusy = false;
  /**
   * Set just before the quiz is sent and not reset afterwards. From then on, a quiz that can't be
   * read may already have been handed in.
   */
  private isSent = false;

  override startState() {
    return {
      stage: 'loading' as const,
      questions: [],
      disabled: false,
      index: 0,
      answer: undefined,
      answers: [],
      isVisible: false,
    };
  }

  override componentDidMount() {
    void this.getQuizData('lost');
  }

  /**
   * Changes both halves of the lock together. The handlers check the field, which refuses a second
   * press before the next drawing; the state dims the buttons and disables the answers.
   */
  private setBusy(disabled: boolean) {
    this.isBusy = disabled;
    this.setState({ disabled });
  }
  private warn() {
    if (this.props.navigation.isFocused()) alertDialog('Warning', 'Something went wrong, Try again');
  }
  private get hasLeft() {
    return this.isClosed || !this.props.navigation.isFocused();
  }
  /** Whoever has gone on is told there, unless the session has ended. */
  private async tellLeft(session: string | false, description: string) {
    // The failure is shown only if the person has left and toldOfEnd did not already tell them
    // something.
    if (this.hasLeft && !(await this.toldOfEnd(session, true))) this.showFailure(description);
  }

  /**
   * The argument settles both outcomes. With 'lost' a success leads to the questions, with
   * 'handedIn' to the summary; on failure the argument itself becomes the stage.
   */
  private async getQuizData(otherwise: 'lost' | 'handedIn') {
    this.setState({ stage: 'loading' });
    const answer = await getQuizDetail(this.params.quizId);
    const detail = answer.success ? answer.data : undefined;
    const questions = questionsOf(detail);
    if (!detail?.examDetails || !questions) {
      this.setState({ stage: otherwise });
      return this.warn();
    }
    const stage = otherwise === 'handedIn' ? 'summary' : 'questions';
    // showQuestion reads the questions from the state, so it has to wait for the callback, when
    // they are in place.
    this.setState({ detail, questions, answers: givenAnswers(questions), stage }, () => this.showQuestion(0));
  }
  loadAgain() {
    void this.getQuizData('lost');
  }
  loadSummary() {
    void this.getQuizData('handedIn');
  }

  private showQuestion(index: number) {
    const question = this.state.questions[index];
    // The answer is looked up by the question's id among those kept, so a question visited before
    // shows what was kept for it and a new one starts as undefined. Releasing the lock here ends a
    // slide as well as the first load.
    this.setState(({ answers }) => ({ index, answer: answers.find(({ id }) => id === question?.id)?.answer }));
    this.setBusy(false);
  }
  /** The question leaves to one side and the next comes from the other. */
  private slide(step: 1 | -1) {
    // With a width of 400 and a step of 1 the question moves from 0 to -400, the shift jumps to
    // 400, the next question is drawn and moves in to 0. A step of -1 mirrors this. The index is
    // not checked here: handleNext slides on only before the last question, and Back is drawn only
    // after the first.
    const { width } = Dimensions.get('window');
    const to = (toValue: number) =>
      Animated.timing(this.offset, {
        toValue,
        duration: SLIDE,
        easing: Easing.out(Easing.ease),
        useNativeDriver: true,
      });
    to(-step * width).start(() => {
      // Question and shift change between the two halves, while the old question is out of sight.
      this.offset.setValue(step * width);
      this.showQuestion(this.state.index + step);
      // A long question is left at its end; the next one begins at its own beginning.
      this.page.current?.showField(QUESTION);
      to(0).start();
    });
  }

  tick(choiceId: number) {
    // The new answer is built from the latest state, not from the last drawing, so quick changes
    // in a row add up. The same holds for write.
    const question = this.state.questions[this.state.index];
    this.setState(({ answer }) => ({ answer: ticked(question, answer, choiceId) }));
  }
  write(id: number, text: string) {
    this.setState(({ answer }) => ({ answer: typed(answer, id, text) }));
  }

  /**
   * Neither sends nor keeps the answer on the screen; only handleNext does that.
   */
  handlePrevious() {
    if (this.isBusy) return;
    this.setBusy(true);
    this.slide(-1);
  }
  /** Saves what is on the screen, then goes on, or asks whether to hand in. */
  async handleNext() {
    // Taken once before anything is awaited, so what is sent is what was on the screen at the
    // press.
    const { detail, index, answer } = this.state;
    const question = this.state.questions[index];
    if (this.isBusy || !detail || !question) return;
    this.setBusy(true);
    const given = { id: question.id, questionType: question.questionType, answer };
    // Kept before the request, so the answer is also there for handing in and for coming back to
    // this question.
    this.setState(({ answers }) => ({ answers: withAnswer(answers, given) }));
    const isLast = index === this.state.questions.length - 1;
    // The session is noted before the request because tellLeft needs it afterwards, to find out
    // whether it has ended in the meantime.
    const session = await this.startSending();
    const saved = await saveQuizAnswer(answerToSave(detail.examDetails, question, answer));
    if (!saved.success) {
      await this.tellLeft(session, 'Your last answer to the quiz was not saved.');
      // A quiz that was handed in takes no answers.
      if (isLast) return this.checkHandedIn(detail);
      // The person stays on the same question and can press again.
      this.setBusy(false);
      return this.warn();
    }
    // The lock is not released here. After a slide showQuestion does it, and after the last
    // question cancelFinishQuiz or the outcome of handing in.
    if (isLast) this.setState({ isVisible: true });
    else this.slide(1);
  }

  /**
   * Releases the lock held since the last answer was saved; without that, no button on the
   * question would react.
   */
  cancelFinishQuiz() {
    this.setState({ isVisible: false });
    this.setBusy(false);
  }
  async handleFinishQuiz() {
    const { detail, answers, isVisible } = this.state;
    // Once the state says the question is closed, another press on Yes does nothing, so the quiz
    // isn't sent twice.
    if (!detail || !isVisible) return;
    this.setState({ isVisible: false });
    const session = await this.startSending();
    // Has to come before the request: when the reply gets lost, this is the only trace that the
    // quiz was sent.
    this.isSent = true;
    const finished = await finishQuiz(quizToFinish(detail.examDetails, this.state.questions, answers));
    if (!finished.success) await this.tellLeft(session, 'Your quiz may not have been handed in.');
    else if (this.hasLeft) showMessage({ message: 'Your quiz was handed in.', type: 'success' });
    // The list was loaded when the person came back to it, which was too early.
    if (this.isClosed) return this.tellList();
    // Success goes straight to loading the summary. A failure proves nothing yet, so the server is
    // asked first.
    await (finished.success ? this.getQuizData('handedIn') : this.checkHandedIn(detail));
  }
  /** The answer to handing in may have got lost: then the quiz has an end that it didn't have before. */
  private async checkHandedIn(detail: QuizDetail) {
    // Ends in one of three ways: unsure if the quiz was sent but can't be read, the summary if it
    // has a new finish date, otherwise back to the questions with a warning. It is also reached
    // when saving the last answer failed, before this screen has sent anything.
    if (this.isClosed) return;
    const answer = await getQuizDetail(this.params.quizId);
    const now = answer.success ? answer.data?.examDetails : undefined;
    if (!now && this.isSent) return this.setState({ stage: 'unsure' });
    // If finishedOn was empty at loading and holds a date now, the quiz was handed in. If it held
    // a date from the start and still holds the same one, that is no proof, and the person goes on
    // answering.
    if (now?.finishedOn && now.finishedOn !== detail.examDetails.finishedOn) return this.getQuizData('handedIn');
    // Needed after checkAgain, which has put the loader in place of the questions.
    this.setState({ stage: 'questions' });
    this.setBusy(false);
    this.warn();
  }
  checkAgain() {
    // The detail from the first load is passed on, because a new finish date can only be told by
    // comparing with it.
    const { detail } = this.state;
    this.setState({ stage: 'loading' });
    if (detail) void this.checkHandedIn(detail);
  }

  override render() {
    const { detail, stage, isVisible } = this.state;
    const { trainingTitle = '', quizAttemptNo, maxAttemptsAllowed } = detail?.examDetails ?? {};
    // A missing or unreadable number counts as 0 and a negative one is raised to 0, so "2" gives 2
    // and undefined gives 0.
    const attempts = Math.max(0, Number(quizAttemptNo) || 0);
    return (
      <View style={styles.screen}>
        <ScreenHeader
          align="left"
          left="back"
          onLeft={this.prevScreen}
          title={trainingTitle}
          right={
            detail && (
              <Text style={styles.attempts}>
                <Text style={type.label}>Attempts: </Text>
                {`${attempts}/${maxAttemptsAllowed ?? '-'}`}
              </Text>
            )
          }
        />
        {stage === 'loading' && <Loader />}
        {stage === 'lost' && <LoadFailed text="The quiz could not be loaded." onRetry={this.loadAgain} />}
        {stage === 'unsure' && (
          <LoadFailed text="It may have been handed in." retry="Check again" onRetry={this.checkAgain} />
        )}
        {stage === 'handedIn' && (
          <View style={styles.handedIn}>
            <Icon name="check-circle" size={56} color={colors.success} />
            <Text accessibilityRole="header" style={type.heading}>
              Your quiz was handed in.
            </Text>
            <Text style={styles.soft}>Only your answers could not be loaded to be shown here.</Text>
            <View style={styles.buttons}>
              <Button type="outline" title="Try again" onPress={this.loadSummary} />
              <Button title="Done" onPress={this.prevScreen} />
            </View>
          </View>
        )}
        {detail && (stage === 'questions' || stage === 'summary') && (
          <FormPage ref={this.page}>
            <About details={detail.examDetails} title={this.params.quiz?.examTitle ?? ''} />
            {stage === 'summary' ? (
              <QuizSummary questions={this.state.questions} answers={this.state.answers} onDone={this.prevScreen} />
            ) : (
              this.question()
            )}
          </FormPage>
        )}
        <Modal
          isVisible={isVisible}
          title="Are you sure you want to finish the quiz?"
          description="You won’t be able to answer more questions unless your manager unlocks it."
          cancelButtonTitle="Cancel"
          cancelButtonPress={this.cancelFinishQuiz}
          isSubmitVisible
          successButtonTitle="Yes"
          successButtonPress={this.handleFinishQuiz}
        />
      </View>
    );
  }

  /**
   * An empty list gets past loading, and index 0 then finds no question, hence the text. While the
   * lock is on, the buttons are only dimmed and still take presses, which handlePrevious and
   * handleNext turn away through isBusy.
   */
  private question() {
    const { questions, index, answer, disabled } = this.state;
    const question = questions[index];
    if (!question) return <Text style={styles.none}>No questions</Text>;
    const isLast = index === questions.length - 1;
    return (
      <>
        <View style={styles.notice}>
          <Icon name="info-outline" size={22} color={colors.accent} />
          <Text style={styles.noticeText}>
            Answer the following question and then click on finish button to submit your quiz
          </Text>
        </View>
        <Field name={QUESTION}>
          <Text accessibilityRole="header" style={type.heading}>
            {`Question ${index + 1} of ${questions.length}`}
          </Text>
          <Animated.View style={[styles.question, { transform: [{ translateX: this.offset }] }]}>
            <Text style={type.bodyStrong}>{question.title}</Text>
            <AnswerControls
              question={question}
              answer={answer}
              disabled={disabled}
              onTick={this.tick}
              onType={this.write}
            />
          </Animated.View>
        </Field>
        <View style={styles.buttons}>
          {index > 0 && (
            <Button
              type="outline"
              title="Back"
              accessibilityLabel="Previous question"
              onPress={this.handlePrevious}
              containerStyle={styles.button}
              buttonStyle={disabled && styles.waiting}
            />
          )}
          <Button
            title={isLast ? 'Submit' : 'Save & Next'}
            loading={isLast && disabled}
            onPress={this.handleNext}
            containerStyle={styles.button}
            buttonStyle={disabled && styles.waiting}
          />
        </View>
      </>
    );
  }
}

/**
 * The title comes from the quiz entry passed to the screen, the rest from the loaded details. A
 * dash stands in for a missing version or date.
 */
const About = ({ details, title }: { details: ExamDetails; title: string }) => (
  <Card>
    <FactRow title="Quiz:" strong>
      {`${title} (Version ${details.versionNo ?? '-'})`}
    </FactRow>
    <FactRow title="Time Taken:">{timeTaken(details.examTakenOn, details.finishedOn)}</FactRow>
    <FactRow title="Status:">{quizStatusText(details.status)}</FactRow>
    <FactRow title="Date:">{dateText(details.examTakenOn) || '-'}</FactRow>
    <FactRow title="Quiz taken By:">{details.staffName}</FactRow>
  </Card>
);

/**
 * overflow is hidden on the screen because a slide moves the question by a full window width, past
 * the edge.
 */
const styles = StyleSheet.create({
  screen: { ...layout.screen, overflow: 'hidden' },
  attempts: { ...type.small, paddingRight: spacing.sm },
  handedIn: { ...layout.column, alignItems: 'center', gap: spacing.md, padding: spacing.xl },
  soft: { ...type.body, textAlign: 'center', color: colors.textSoft },
  notice: { flexDirection: 'row', gap: spacing.sm, alignItems: 'center' },
  noticeText: { ...type.small, flex: 1, color: colors.textSoft },
  question: { ...layout.card, gap: spacing.md },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
  /** Not disabled: that would take the keyboard's place from whoever goes through the questions with it. */
  waiting: { opacity: 0.5 },
  none: { ...type.body, padding: spacing.xl, textAlign: 'center', color: colors.textSoft },
});
