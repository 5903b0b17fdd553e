/*
 * Lets a person join one of the classes of a training. Pressing a class opens its sheet and loads
 * its days; Register closes the sheet and, after a pause, sends the registration. A success
 * reloads the caller's list and leaves the screen. A failure is not taken as final: the classes
 * are loaded again to see whether one of those asked for was joined after all. isRegistering
 * covers this whole path, and asked gathers the classes sent for while the screen lives.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { dateText } from '../core/datetime';
import { alertDialog, colors, layout, PagedList, ScreenHeader, showMessage, spacing, Text, type } from '../core/ui';
import type { Id } from '../core/userInfo';
import { API } from './API';
import { cardId } from './cardRules';
import { SessionDays, SessionSheet } from './SessionSheet';
import type { ClassSession, StaffTrainingRecord } from './types';

interface Params {
  trainingId?: Id;
  training: StaffTrainingRecord;
  /**
   * Called once the person is in a class, just before this screen is left.
   */
  returnData: () => void;
}

interface State {
  /** The class whose sheet is open. */
  session?: ClassSession;
  /** After a failure: the person may be in the class all the same. */
  isChecking: boolean;
}

const FULL =
  'No Space available in the class to register, please co-ordinate with your supervisor for further assistance';
/** The sheet is gone by then; an iPhone shows nothing new before. */
const SHEET_CLOSES = 500;
/** How long a button waits for the classes. */
const PATIENCE = 15_000;

/** The classes of one training, to join one of them. */
export default class RegisterClass extends API<ScreenProps<Params>, State> {
  /** A second press must not send a second registration. */
  private isRegistering = false;
  /** Any of them may have been joined, though no answer said so. */
  private readonly asked: ClassSession[] = [];

  /**
   * Starts as loading because the classes are asked for only after mounting; otherwise the first
   * drawing would have neither classes nor a loader.
   */
  override startState() {
    return { showLoaderOverallClasses: true, isChecking: false };
  }

  override componentDidMount() {
    this.loadClasses();
  }

  loadClasses(): void {
    void this.registerClassInfoApi(this.params.trainingId ?? 0);
  }

  openSession(session: ClassSession): void {
    // The sheet opens at once with what the list already knows of the class; its dates follow
    // under their own loader.
    this.setState({ session });
    void this.registerDatesInfoApi(session.sessionId);
  }
  retryParts(): void {
    // Asks for the class still on the sheet. Once the sheet is closed there is none, and nothing
    // is sent.
    if (this.state.session) void this.registerDatesInfoApi(this.state.session.sessionId);
  }
  closeBottomSheet(): void {
    this.setState({ session: undefined });
  }

  /**
   * The class is handed in and kept through the pause, since closing the sheet clears it from the
   * state.
   */
  saveRegisterClass(session: ClassSession): void {
    if (this.isRegistering) return;
    // Set before the pause and not in register(), so a second press during those 500 ms is turned
    // away too.
    this.isRegistering = true;
    this.closeBottomSheet();
    this.after(SHEET_CLOSES, () => {
      // With no place left nothing is sent, and the flag is given back so that another class can
      // be tried.
      if (session.availableLength > 0) return void this.register(session);
      this.isRegistering = false;
      alertDialog('Warning', FULL);
    });
  }
  private async register(session: ClassSession) {
    // Noted before the request goes out, so the class is among those checked even when no answer
    // comes.
    this.asked.push(session);
    const { training } = this.params;
    // After a truthy result the flag stays set: closeLoader() gives it back once its check is
    // over, and after a success the screen is left anyway.
    const ended = await this.trainingRegisterClassApi({
      trainingId: training.trainingId,
      newSessionId: session.sessionId,
      day: dateText(session.sessionDate),
      parentTrainingId: cardId(training),
      trainingTitle: training.trainingTitle,
      userTrainingId: training.userTrainingId ?? 0,
    });
    // No window is left to be closed when the person would rather not send it again.
    if (!ended) this.isRegistering = false;
  }

  /** Of a failure. Where only the answer got lost, a second registration would lead into two classes. */
  async closeLoader(): Promise<void> {
    this.closeSaving();
    // Reaches the sheet as isWaiting, which shows Register as loading while the check runs.
    this.setState({ isChecking: true });
    // After failed tries for the classes 5 and 8 this is [5, 8], so a join of either one is found,
    // not just of the last.
    const asked = this.asked.map(({ sessionId }) => sessionId);
    const classes = this.registerClassInfoApi(this.params.trainingId ?? 0, { staysOn: true, asked });
    const joined = await this.atMost(PATIENCE, classes);
    this.isRegistering = false;
    this.setState({ isChecking: false });
    // When the check yields no id of a class asked for, nothing matches here and the screen stays
    // open for another try.
    const session = this.asked.find(({ sessionId }) => sessionId === joined);
    if (!session) return;
    showMessage({ message: `You are in the class on ${dateText(session.sessionDate)}.`, type: 'success' });
    this.closeLoaderSuccess();
  }
  /**
   * Serves the window of a success as well as closeLoader(), when its check finds the person in a
   * class.
   */
  override closeLoaderSuccess(): void {
    this.closeSaving();
    this.params.returnData();
    this.prevScreen();
  }

  renderSession(session: ClassSession) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Class on ${dateText(session.sessionDate)}`}
        onPress={() => this.openSession(session)}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      >
        <Text style={type.heading}>{dateText(session.sessionDate)}</Text>
        <SessionDays session={session} />
      </Pressable>
    );
  }

  override render() {
    // An undefined list counts as not loaded and offers a retry, while an empty one says that the
    // training has no class.
    const { registerClassInfo: classes, showLoaderOverallClasses } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader title="Register Class" left="back" onLeft={this.prevScreen} />
        <PagedList
          rows={classes}
          keyOf={({ sessionId }) => String(sessionId)}
          renderRow={this.renderSession}
          drawnFrom={this.state}
          loading={showLoaderOverallClasses}
          header={
            <Text style={styles.hint}>
              Please pick any class below to join, you can only be part of a class if it is not filled yet
            </Text>
          }
          empty={{
            text: 'No class found for this training',
            isKnown: classes !== undefined,
            onRetry: this.loadClasses,
            lost: 'The classes could not be loaded.',
          }}
        />
        <SessionSheet
          session={this.state.session}
          parts={this.state.registerClassDates}
          isLoading={this.state.showLoaderOverallDates}
          isWaiting={this.state.isChecking}
          onRetry={this.retryParts}
          onClose={this.closeBottomSheet}
          onRegister={this.saveRegisterClass}
        />
        {this.saveWindow({ working: 'Register Class', onDone: this.closeLoaderSuccess, onClose: this.closeLoader })}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  hint: { ...type.body, padding: spacing.lg, paddingBottom: spacing.xs, color: colors.textSoft },
  card: { ...layout.card, gap: spacing.xs, marginHorizontal: spacing.lg, marginTop: spacing.md },
  pressed: { backgroundColor: colors.accentSoft },
});
