/*
 * Takes a name and a picked file, stores the file and then records it against a report. save
 * checks the input and passes a send function to tellSave, which reports how it went through the
 * save window. Inside send the order is fixed, because the record needs the path that storing the
 * file returns.
 */
import { View } from 'react-native';
import { type Ended, OLDER, SAVE_WINDOW } from '../../base/saving';
import type { ScreenProps } from '../../base/screenBase';
import { pickDocument, type PickedFile } from '../../core/files/picking';
import { storeFile } from '../../core/files/uploads';
import { isAnswerLost } from '../../core/http/send';
import type { Id } from '../../core/userInfo';
import {
  alertDialog,
  BottomBar,
  Button,
  Field,
  FormPage,
  layout,
  ScreenHeader,
  Text,
  TextInput,
  type,
} from '../../core/ui';
import { API } from '../API';

interface Params {
  irLogId?: Id;
  residentId?: Id;
  report?: { irId?: Id };
  /** 1 files it under the report itself, 2 under the supervisor's action. */
  sectionId?: 1 | 2;
  returnData?: () => void;
}
interface State {
  fileName: string;
  documentText?: PickedFile;
}

const FAILED = 'Something went Wrong, Try again.';

/** Puts a file under one person's part of a report. */
export default class UploadDocument extends API<ScreenProps<Params>, State> {
  override startState() {
    return { fileName: '' };
  }

  updateName(fileName: string): void {
    this.setState({ fileName });
  }
  /** A window closed without a choice leaves the earlier one. */
  async pick(): Promise<void> {
    // An error from the picker goes to handleException, so this method does not reject because of
    // it.
    const documentText = await pickDocument().catch(this.handleException);
    if (documentText) this.setState({ documentText });
  }

  async save(): Promise<void> {
    const { fileName, documentText: file } = this.state;
    // The name is checked first, so with both missing only this dialog appears.
    if (fileName === '') return alertDialog('Please enter file name');
    if (!file) return alertDialog('Please add file');
    // The name and file are those held at the tap on Save; typing or picking anew does not alter
    // what this send carries.
    const send = async (): Promise<Ended> => {
      // Without a section the document is filed under the supervisor's action.
      const { irLogId = 0, residentId = 0, report = {}, sectionId = 2 } = this.params;
      const folder = `${this.loginUserInfo.alfId}/Resident/${residentId}/ProfileDocument`;
      // For alfId 3 and resident 8 the place is 3/Resident/8/ProfileDocument/ followed by the key.
      const FilePath = await storeFile(file, { place: (key) => `${folder}/${key}`, ending: 'ash' });
      // Stopping here means no record is posted for a file that has no path.
      if (!FilePath) return { failure: FAILED };
      const body = {
        FilePath,
        fileTitle: fileName,
        id: 0,
        incidentDate: this.getDateTodayFull(),
        reportId: report.irId,
        reportLogId: irLogId,
        residentId,
        sectionId,
        subSectionId: 0,
      };
      const answer = await this.outcome({ host: 'baseUrl', path: '/api/IR/document-save', method: 'POST', body });
      // No answer at all is passed on as undefined, apart from the failures below, which carry a
      // text.
      if (!answer) return undefined;
      // Success takes both status 200 and a body that is not empty or false; a bare 200 counts as
      // a failure. isLost marks the case where the answer went missing and the document may have
      // been recorded all the same.
      return answer.status === 200 && answer.body
        ? { success: 'Document Uploaded Successfully.' }
        : { failure: FAILED, isLost: isAnswerLost(answer) };
    };
    // form carries the two things the user can change here, the name and the chosen file.
    const isSaved = await this.tellSave(SAVE_WINDOW, FAILED, send, {
      form: [fileName, file.uri],
      mayBe: 'the document may already be there',
      older: OLDER,
    });
    // Runs after the save has been told, whether it succeeded or not, and passes that result on.
    this.handBackLate(isSaved);
  }

  override render() {
    const { fileName, documentText } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Upload Document" left="back" onLeft={this.prevScreen} />
        <FormPage
          footer={
            <BottomBar
              other={{ title: 'Cancel', onPress: this.prevScreen }}
              main={{ title: 'Save', onPress: this.save }}
            />
          }
        >
          <Field title="File Name">
            <TextInput placeholder="File Name" value={fileName} onChangeText={this.updateName} />
          </Field>
          <Button type="outline" title="Choose a File to Upload" onPress={this.pick} />
          {documentText && (
            <Text style={type.body}>
              <Text style={type.bodyStrong}>Choosed File:</Text> {documentText.name}
            </Text>
          )}
        </FormPage>
        {this.saveWindow({ working: 'Uploading document', sendsFiles: true, onDone: this.closeLoaderSuccess })}
      </View>
    );
  }
}
