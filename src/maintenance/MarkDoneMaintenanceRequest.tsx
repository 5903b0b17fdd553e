import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { formatDateToString, formatTimeToString, getCurrentDate } from '../core/datetime';
import {
  BottomBar,
  DatePickerComponentWithPlaceHolder,
  Field,
  FormPage,
  layout,
  ScreenHeader,
  spacing,
  TextInputMultiline,
  TimePickerComponentWithPlaceHolder,
} from '../core/ui';
import { API } from './API';
import type { MrDetails } from './types';

interface Params {
  mrDetails: MrDetails;
  returnData?: () => void;
}
interface State {
  commentText: string;
  dateOfRequestComplete: string;
  timeOfRequestComplete: string;
}

/** Says that the work on a request is done. */
export default class MarkDoneMaintenanceRequest extends API<ScreenProps<Params>, State> {
  startState() {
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
    void this.completeMaintenanceRequestsApi(commentText, date, `${date} ${time}`, this.params.mrDetails);
  }

  render() {
    const { commentText, dateOfRequestComplete, timeOfRequestComplete } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Mark Complete Request" align="left" left="back" onLeft={this.prevScreen} />
        <FormPage footer={<BottomBar main={{ title: 'Mark Complete', onPress: this.saveComplete }} />}>
          <Field title="Comment">
            <TextInputMultiline placeholder="Comment" value={commentText} onChangeText={this.write} />
          </Field>
          <Field title="Complete Date/Time">
            <View style={styles.moment}>
              <DatePickerComponentWithPlaceHolder
                title="Complete Date"
                dateValue={dateOfRequestComplete}
                onDateChange={this.updateDateOfMrComplete}
                containerStyle={styles.half}
              />
              <TimePickerComponentWithPlaceHolder
                title="Complete Time"
                dateValue={timeOfRequestComplete}
                onDateChange={this.updateTimeOfMrComplete}
                containerStyle={styles.half}
              />
            </View>
          </Field>
        </FormPage>
        {this.saveWindow({ working: 'Completing Request', saysWhy: true, onDone: this.closeLoaderSuccess })}
      </View>
    );
  }
}

const styles = StyleSheet.create({ moment: { flexDirection: 'row', gap: spacing.md }, half: { flex: 1 } });
