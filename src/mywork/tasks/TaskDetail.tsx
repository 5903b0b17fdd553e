/*
 * Shows one occurrence of a task with its latest status, and lets the user mark it done, mark it
 * in progress or undo a mark. The occurrence is copied from the parameters into the state at the
 * start, and status and buttons are worked out from that copy on each render. A change that comes
 * back from a request goes through one method, which updates the state and the list behind this
 * screen together.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { IN_PROGRESS, NONE } from '../../core/careTexts';
import { sameId } from '../../core/helpers';
import type { Id } from '../../core/userInfo';
import {
  Button,
  Card,
  colors,
  Errormessagescomponent,
  Fact,
  FloatingButton,
  layout,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../../core/ui';
import { API } from '../API';
import type { TaskLog, TaskRecord, TaskSchedule } from '../types';
import { DONE, shownLog, statusText } from './taskRows';
import { workActions } from './workStatus';

interface Params {
  task: TaskRecord;
  /** When it is due, as the list says it. */
  statusIdTask?: string;
  schedule: TaskSchedule;
  /** Puts the changed occurrence into the list. */
  returnApiTasks: (taskId: Id, scheduleId: Id, schedule: TaskSchedule) => void;
}

interface State {
  /**
   * Replaced after each change. The occurrence in the parameters stays as it was on opening, so
   * later code has to read this one.
   */
  schedule: TaskSchedule;
}

/** One occurrence of a task: what to do, and what was done about it. */
export default class TaskDetail extends API<ScreenProps<Params>, State> {
  override startState() {
    return { schedule: this.params.schedule };
  }

  /**
   * An occurrence in the answer is shown here and the screen stays open. Without one the screen
   * closes, but only while it has the focus: the user may have moved on before the answer came,
   * and going back then would close the wrong screen.
   */
  markAsDoneAPI(status: number) {
    void this.markAsDoneAPICal(this.params.task, this.state.schedule, status, (schedule) => {
      if (schedule) this.takeChange(schedule);
      // The list has it.
      else if (this.props.navigation.isFocused()) this.prevScreen();
    });
  }
  markDone() {
    this.markAsDoneAPI(DONE);
  }
  markInProgress() {
    this.markAsDoneAPI(IN_PROGRESS);
  }
  /**
   * Both updates belong together: without the first the buttons here would still offer the old
   * actions, without the second the list would show the old status after going back.
   */
  private takeChange(schedule: TaskSchedule) {
    this.setState({ schedule });
    this.params.returnApiTasks(this.params.task.id, schedule.schedule_Id, schedule);
  }

  undoLog() {
    const log = this.shownLog();
    if (!log) return;
    // Only a task with markDoneOption asks before taking back a colleague's mark. On other tasks
    // the undo runs at once, whoever made the log.
    const isOthers = this.params.task.markDoneOption && !sameId(log.updatedBy, this.loginUserInfo.loginId);
    if (!isOthers) return this.takeBack(log);
    const name = log.updatedByUser || 'a colleague';
    this.askFirst('Undo', `This was confirmed by ${name}. Take it back?`, () => this.takeBack(log));
  }
  /**
   * Closes the screen whether or not an occurrence came back, unlike marking, which stays when it
   * has one to show.
   */
  private takeBack(log: TaskLog) {
    void this.undoTaskLog(this.state.schedule, log, (schedule) => {
      if (schedule) this.takeChange(schedule);
      if (this.props.navigation.isFocused()) this.prevScreen();
    });
  }
  /**
   * The call inside goes to the imported function of the same name, not to this method. It passes
   * the occurrence from the state, so after a mark the new log is found.
   */
  private shownLog(): TaskLog | undefined {
    return shownLog(this.params.task, this.state.schedule, this.loginUserInfo.loginId);
  }
  openComments() {
    this.goToTaskComments(this.params.task.id);
  }

  override render() {
    const { title, description, resDetail } = this.params.task;
    const due = this.params.statusIdTask;
    // Last name first: the screen shows "Whitfield, Nora", while the label joins the same two
    // parts with a space.
    const person = resDetail && [resDetail.lastName, resDetail.firstName];
    return (
      <View style={styles.screen}>
        <ScreenHeader title="Task Detail" align="left" onClose={this.prevScreen} style={styles.header} />
        <ScrollView contentContainerStyle={styles.page}>
          <Card>
            <Errormessagescomponent errormessageshow={this.state.errormessageshow} />
            <Fact title="Title" label={`Title is ${title}`}>
              {title}
            </Fact>
            <Fact title="Description" label={`Description is ${description || NONE}`}>
              {description || NONE}
            </Fact>
            <Fact title="Due On" label={`Due on ${due || NONE}`}>
              {due || NONE}
            </Fact>
            {person && (
              <Fact title="Resident Info" label={`Resident is ${person.join(' ')}`}>
                {person.join(', ')}
              </Fact>
            )}
          </Card>
          <Card>
            {this.status()}
            {this.buttons()}
          </Card>
        </ScrollView>
        <FloatingButton icon="chat" label="Go to comments" onPress={this.openComments} />
      </View>
    );
  }

  private status() {
    const log = this.shownLog();
    // No log, or a log without a status text, leaves the line out altogether.
    const status = log && statusText(this.params.task, this.state.schedule, log);
    if (!status) return null;
    const time = this.getDateObjectByTimeZone({ date: log.updatedOn, staffId: this.loginUserInfo.loginId });
    return (
      <Text style={type.body}>
        <Text style={styles.status}>{status}</Text>
        {` by ${log.updatedByUser ?? ''} at ${time || NONE}`}
      </Text>
    );
  }

  private buttons() {
    const { schedule, taskLogIsLoading, taskLogIsLoadinginProgress, undoTaskLoging } = this.state;
    const { task } = this.params;
    // The resulting status decides, together with the logs and the user's id, which buttons
    // workActions allows. Each button has its own loading flag, so just the one whose request is
    // running shows as busy.
    const status = this.canProcessService(task, schedule);
    const may = workActions(task, schedule, status, this.loginUserInfo.loginId);
    return (
      <View style={styles.buttons}>
        {may.markDone && (
          <WorkButton title="Mark Done" color={colors.success} busy={taskLogIsLoading} onPress={this.markDone} />
        )}
        {may.inProgress && (
          <WorkButton
            title="In Progress"
            color={colors.warning}
            busy={taskLogIsLoadinginProgress}
            onPress={this.markInProgress}
          />
        )}
        {may.undo && <WorkButton title="Undo" color={colors.danger} busy={undoTaskLoging} onPress={this.undoLog} />}
      </View>
    );
  }
}

/**
 * Declared below the class that uses it, which works because render runs after the whole module
 * has been evaluated. Its container takes an equal share of the row, so one button fills the width
 * and two split it.
 */
const WorkButton = ({
  title,
  color,
  busy,
  onPress,
}: {
  title: string;
  color: string;
  busy?: boolean;
  onPress: () => void;
}) => (
  <Button
    title={title}
    loading={busy}
    onPress={onPress}
    containerStyle={styles.button}
    buttonStyle={{ minHeight: 52, backgroundColor: color }}
  />
);

const styles = StyleSheet.create({
  screen: layout.screen,
  header: { paddingLeft: spacing.lg },
  page: { ...layout.column, gap: spacing.md, padding: spacing.lg, paddingBottom: 100 },
  status: { ...type.bodyStrong, color: colors.success },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
