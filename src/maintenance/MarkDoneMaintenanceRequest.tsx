/*
 * Lets a person record when the work on a maintenance request was completed, with a comment. The
 * form starts at the present date and time, and each field writes back into state. `saveComplete`
 * passes it all to the inherited completion call, and the save window shows progress and the
 * reason for a failure.
 */
import { View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { formatDateToString, formatTimeToString, getCurrentDate } from '../core/datetime';
import { BottomBar, Field, FormPage, layout, ScreenHeader, TextInputMultiline } from '../core/ui';
import { API } from './API';
import { MomentField } from './fields';
import type { MrDetails } from './types';

interface Params {
  mrDetails: MrDetails;
  returnData?: () => void;
}
interface State {
  commentText: string;
  /**
   * Date and time are kept apart as formatted text, since each has its own picker callback; they
   * are joined only on saving.
   */
  dateOfRequestComplete: string;
  timeOfRequestComplete: string;
}

/** Says that the work on a request is done. */
export default class MarkDoneMaintenanceRequest extends API<ScreenProps<Params>, State> {
  override startState() {
    // Read once for both fields. Two readings around midnight could pair the old day with the new
    // day's time.
    const now = getCurrentDate();
    return {
      commentText: '',
      dateOfRequestComplete: formatDateToString(now),
      timeOfRequestComplete: formatTimeToString(now),
    };
  }

  private write(commentText: string) {
    this.setState({ commentText });
  }
  updateDateOfMrComplete(dateOfRequestComplete: string) {
    this.setState({ dateOfRequestComplete });
  }
  updateTimeOfMrComplete(timeOfRequestComplete: string) {
    this.setState({ timeOfRequestComplete });
  }
  saveComplete() {
    const { commentText, dateOfRequestComplete: date, timeOfRequestComplete: time } = this.state;
    // The date goes along twice, alone and joined to the time by one space. The comment is passed
    // as it stands, even when empty.
    void this.completeMaintenanceRequestsApi(commentText, date, `${date} ${time}`, this.params.mrDetails);
  }

  override render() {
    const { commentText, dateOfRequestComplete, timeOfRequestComplete } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Mark Complete Request"
          subtitle={`MR# ${this.params.mrDetails.id}`}
          align="left"
          left="back"
          onLeft={this.prevScreen}
        />
        <FormPage footer={<BottomBar main={{ title: 'Mark Complete', onPress: this.saveComplete }} />}>
          <Field title="Comment">
            <TextInputMultiline placeholder="Comment" value={commentText} onChangeText={this.write} />
          </Field>
          <MomentField
            title="Complete Date/Time"
            date={dateOfRequestComplete}
            time={timeOfRequestComplete}
            onDate={this.updateDateOfMrComplete}
            onTime={this.updateTimeOfMrComplete}
          />
        </FormPage>
        {this.saveWindow({ working: 'Completing Request', saysWhy: true, onDone: this.closeLoaderSuccess })}
      </View>
    );
  }
}
