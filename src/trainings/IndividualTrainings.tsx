/*
 * Lists the trainings tied to one resident, whose id, name and photo come with the navigation. The
 * requests, the sheets for materials and quizzes and most of the state belong to TrainingSheets;
 * this class adds the signed-in profile and decides when to load. Cards call readMaterials or
 * chooseQuiz, which open the inherited sheets drawn at the end of render.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { onReturn } from '../core/navigation/onReturn';
import { getloggedInUserInfo } from '../core/storage/records';
import { colors, Icon, IconButton, layout, PagedList, PersonTitle, ScreenHeader } from '../core/ui';
import type { Id, UserInfo } from '../core/userInfo';
import { photoOf } from './CardIndividual';
import { CardTrainings } from './CardTrainings';
import { type SheetState, TrainingSheets } from './TrainingSheets';
import type { StaffTrainingRecord } from './types';

interface Params {
  residentId?: Id;
  imagePath?: string | null;
  resName?: string;
}

interface State extends SheetState {
  userInfo: UserInfo;
}

/** What the signed-in person has to learn for one of the people served. */
export default class IndividualTrainings extends TrainingSheets<ScreenProps<Params>, State> {
  /**
   * The loader is on from the first drawing, before any request has been made. The empty profile
   * lets cards be drawn until the stored one has been read.
   */
  override startState() {
    return { userInfo: {}, showLoaderOverallTrainings: true };
  }

  /**
   * Profile and trainings are loaded side by side, so either may arrive first. The list is loaded
   * again when the person returns to this screen and after a late save reported for quizScreen.
   * What onReturn gives back goes to atClose, so that listening ends with the screen.
   */
  override componentDidMount() {
    void getloggedInUserInfo().then((profile) => this.setState({ userInfo: profile || {} }));
    this.reload();
    this.atClose(onReturn(this.props.navigation, this.reload));
    this.onLateSave(['quizScreen'], this.reload);
  }

  reload(): void {
    void this.trainingForAResidentByIdApi(this.params.residentId ?? 0);
  }
  openRecord(): void {
    this.resident(this.params.residentId ?? 0, photoOf(this.params.imagePath));
  }
  /**
   * With a parent both ids go out as one text: parent 12 and training 34 give "12,34". Without one
   * the training's id goes out unchanged.
   */
  readMaterials({ trainingParentId, trainingId }: StaffTrainingRecord): void {
    this.openMaterials(trainingParentId ? `${trainingParentId},${trainingId}` : trainingId);
  }
  chooseQuiz(info: StaffTrainingRecord): void {
    this.openQuizzes(info, info.documentId);
  }

  /**
   * No register is passed, so these cards have no Register button.
   */
  renderTraining(info: StaffTrainingRecord) {
    return (
      <CardTrainings
        info={info}
        person={this.resLabel(1)}
        profile={this.state.userInfo}
        onMaterial={this.readMaterials}
        onQuiz={this.chooseQuiz}
      />
    );
  }

  /**
   * isKnown looks at the list before filtering. A person whose rows are all filtered out is
   * therefore told that there are no trainings, not that loading failed.
   */
  override render() {
    const { residentTrainings, showLoaderOverallTrainings } = this.state;
    const { resName = '', imagePath } = this.params;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          align="left"
          left="back"
          onLeft={this.prevScreen}
          title={<PersonTitle name={resName} imagePath={photoOf(imagePath)} />}
          right={
            <IconButton label={`About ${resName}`} onPress={this.openRecord}>
              <Icon name="info-outline" size={28} color={colors.accent} />
            </IconButton>
          }
        />
        <PagedList
          // Without an assignment a training does not concern this person.
          rows={residentTrainings?.filter(({ userTrainingId }) => userTrainingId)}
          keyOf={({ trainingId }, index) => `${trainingId} ${index}`}
          renderRow={this.renderTraining}
          drawnFrom={this.state}
          loading={showLoaderOverallTrainings}
          firstRows={4}
          empty={{
            icon: 'warning',
            text: 'No Training Found',
            isKnown: residentTrainings !== undefined,
            onRetry: this.reload,
            lost: 'The trainings could not be loaded.',
          }}
        />
        {this.sheets()}
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: layout.screen });
