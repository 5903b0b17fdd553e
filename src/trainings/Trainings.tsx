/*
 * Draws the training screen with a general and an individuals tab and loads what they show. The
 * stored profile is read first; half a second later begin() opens the tabs and sends the requests,
 * whose results land in the state that pages() draws from. Presses on the cards come back to this
 * class, which passes the training on to a sheet of TrainingSheets or to another screen.
 */
import { StyleSheet, View } from 'react-native';
import { APP, TYPE } from '../core/constants';
import { onReturn } from '../core/navigation/onReturn';
import type { ProgramTreeNode } from '../core/programs/tree';
import { getloggedInUserInfo } from '../core/storage/records';
import {
  Cardforerror,
  DrawingGuard,
  layout,
  Loader,
  MenuButton,
  NotificationsButton,
  ScreenHeader,
  Tabs,
} from '../core/ui';
import type { Id, UserInfo } from '../core/userInfo';
import { cardId } from './cardRules';
import { GeneralTrainings } from './GeneralTrainings';
import { EVERY_PROGRAM, IndividualsTab } from './IndividualsTab';
import { type SheetState, TrainingSheets } from './TrainingSheets';
import type { StaffTrainingRecord } from './types';

/**
 * Raises the first letter of each word and leaves the rest as it is: "young adults" becomes "Young
 * Adults". The match may include the white space before the letter, which toUpperCase doesn't
 * change.
 */
const capitals = (words: string) => words.replace(/(^|\s)\S/g, (first) => first.toUpperCase());

interface State extends SheetState {
  /**
   * False until begin() runs; a loader stands in place of the tabs till then.
   */
  tabs: boolean;
  /**
   * Stays empty when no profile is stored, so loginId may be undefined.
   */
  userInfo: UserInfo;
  /**
   * Kept so that retryResidents() can ask for the same program again.
   */
  selectedLocation: ProgramTreeNode;
}

/** What the signed-in person still has to learn, for the agency and for each person they serve. */
export default class Trainings extends TrainingSheets<object, State> {
  override startState() {
    // Both lists start as loading, since their requests are not sent before begin().
    return {
      tabs: false,
      userInfo: {},
      selectedLocation: EVERY_PROGRAM,
      showLoaderOverallStaff: true,
      showLoaderOverallResident: true,
    };
  }

  override componentDidMount() {
    void this.getPermissions();
    // begin() reads loginId from the state, so it is scheduled only after the profile has been put
    // there.
    void getloggedInUserInfo().then((profile) => {
      this.setState({ userInfo: profile || {} });
      this.after(500, this.begin);
    });
  }

  /**
   * Meant to run once per mount, as it also signs reload() up for returns and late saves; a second
   * run would sign it up twice. No request is awaited, so a slow one doesn't hold back the others.
   */
  private begin() {
    this.setState({ tabs: true });
    void this.staffTrainingsApi();
    // The empty string asks for all programs and goes together with EVERY_PROGRAM as the
    // selection.
    this.reloadTrainingResidentsApi('', EVERY_PROGRAM);
    void this.trainingSettingsApi();
    void this.staffTrainedProgressbarApi();
    void this.locationsApi(this.state.userInfo.loginId);
    this.atClose(onReturn(this.props.navigation, this.reload));
    this.onLateSave(['registerClassTrainings', 'quizScreen'], this.reload);
  }

  /**
   * Loads the general list alone; the individuals tab has its own way through
   * reloadTrainingResidentsApi().
   */
  reload(): void {
    void this.staffTrainingsApi();
  }

  /** Joining a class changes the general list, not one person's. */
  override goToRegisterClass(trainingId: unknown, training: unknown): void {
    this.go('registerClassTrainings', { trainingId, training, returnData: this.callback('staffTrainingsApi') });
  }
  reloadTrainingResidentsApi(programIds: Id, selectedLocation: ProgramTreeNode): void {
    // Set together with the request, so the chosen program already shows while its residents are
    // loading.
    this.setState({ selectedLocation });
    void this.trainingResidentsApi(programIds);
  }
  retryResidents(): void {
    const { selectedLocation } = this.state;
    // A selection without an id turns into the same empty string that begin() sends.
    this.reloadTrainingResidentsApi(selectedLocation.id || '', selectedLocation);
  }

  register(info: StaffTrainingRecord): void {
    // The id is that of the card, while the record goes along whole, because RegisterClass takes
    // trainingId, userTrainingId and the title from it.
    this.goToRegisterClass(cardId(info), info);
  }
  readMaterials(info: StaffTrainingRecord): void {
    this.openMaterials(cardId(info));
  }
  chooseQuiz(info: StaffTrainingRecord): void {
    // No document is passed, so a quiz chosen here is started without a docId.
    this.openQuizzes(info);
  }
  openFilters(): void {
    // Hands over the filter in use, so the filter screen can start from it.
    this.goToTrainingFilters(this.state.trainingFilter);
  }

  override render() {
    return (
      <View style={styles.screen}>
        <ScreenHeader
          title="Training Management"
          left={<MenuButton onPress={this.DrawerOpen} />}
          right={<NotificationsButton onPress={this.goToNotificationList} />}
        />
        {this.state.tabs ? (
          <DrawingGuard draw={() => this.pages()} fallback={<Cardforerror msg="Something went wrong" />} />
        ) : (
          <Loader />
        )}
        {this.sheets()}
      </View>
    );
  }

  /**
   * Called through DrawingGuard, so an error thrown while building the tabs gives the error card,
   * and the header and the sheets stay.
   */
  private pages() {
    const { state } = this;
    // Asked at each drawing and not kept, since getPermissions() is not awaited and may end after
    // the first one.
    const rights = {
      own: this.checkPermission(APP.TRAINING_SESSION_REGISTER_SELF, TYPE.VIEW),
      others: this.checkPermission(APP.TRAINING_SESSION_REGISTER, TYPE.VIEW),
    };
    // The pages are passed as functions, so Tabs decides when to draw them; both read the state as
    // it was when pages() ran.
    const general = () => (
      <GeneralTrainings
        trainings={state.staffTrainings}
        isLoading={state.showLoaderOverallStaff}
        share={state.trainedShare}
        filter={state.trainingFilter}
        card={{
          person: this.resLabel(1),
          profile: state.userInfo,
          register: { rights, settings: state.trainingSettings, onPress: this.register },
          onMaterial: this.readMaterials,
          onQuiz: this.chooseQuiz,
        }}
        onFilters={this.openFilters}
        onRetry={this.staffTrainingsApi}
      />
    );
    const individuals = () => (
      <IndividualsTab
        programs={this.programChoices()}
        selectedLocation={state.selectedLocation}
        trainingResidents={state.trainingResidents}
        trainingResidentsSource={state.trainingResidentsSource}
        showLoaderOverallResident={state.showLoaderOverallResident}
        staffId={state.userInfo.loginId}
        reloadTrainingResidentsApi={this.reloadTrainingResidentsApi}
        goToIndividualTrainings={this.goToIndividualTrainings}
        onRetry={this.retryResidents}
      />
    );
    return (
      <Tabs
        navigation={this.props.navigation}
        pages={[
          { key: 'general', title: 'General', draw: general },
          { key: 'individuals', title: capitals(this.resLabel(0)), draw: individuals },
        ]}
      />
    );
  }
}

const styles = StyleSheet.create({ screen: layout.screen });
