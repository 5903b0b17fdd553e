/*
 * Draws the form for a new maintenance request and sends it. The whole form sits in state as one
 * object: inputs write to it through `fill`, and drawing reads it back. Choosing a program clears
 * the requester and asks for that program's address and staff; choosing a person brings their
 * number. Those steps share one load, "requester", so a later choice voids a number still on its
 * way. Saving runs `missingIn`, then checks the requester, and only then hands the result of
 * `requestBody` to the API.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { APP, TYPE } from '../../core/constants';
import { ProgramField } from '../../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../../core/programs/tree';
import type { StaffName } from '../../core/types/people';
import {
  alertDialog,
  BottomBar,
  DatePickerComponentWithPlaceHolder,
  Field,
  fieldStyles,
  FormPage,
  type FormPageHandle,
  layout,
  PickerField,
  ScreenHeader,
  TextInput,
  TextInputMultiline,
} from '../../core/ui';
import { API } from '../API';
import { ChoiceField, MomentField } from '../fields';
import { pickerList } from '../pickerList';
import { NORMAL, URGENT } from '../status';
import { missingIn, newForm, NO_REQUESTER, type RequestForm, requestBody } from './newRequest';
import { getMobileNumberFormat, profileNumber } from './phone';
import { RequesterFields } from './RequesterFields';
import { sortLocationsAlphabetically } from './sortedPrograms';

interface State {
  /**
   * Replaced as a whole by `fill`, never changed in place.
   */
  form: RequestForm;
  /**
   * Turns true at the first save with something missing and stays so; from then on each mark goes
   * away as its own field is filled.
   */
  showRequiredError: boolean;
}

/**
 * The keys go into `form.priority` as they are, and from there into the request that is sent.
 */
const priorities = [
  { key: NORMAL, label: 'Normal' },
  { key: URGENT, label: 'Urgent' },
];

/** Only programs without others below them are places where something breaks. */
const isPlace = ({ data, children }: ProgramTreeNode) => data.currentId !== 0 && !children?.length;

/** Reports what is broken in a home. */
export default class AddRequests extends API<ScreenProps<{ returnData?: () => void }>, State> {
  /**
   * Lets `saveRequest` bring a field into view. The names it passes must match the `name` of a
   * Field: "description", "type", "program" or "phone".
   */
  private page = createRef<FormPageHandle>();

  /**
   * "Me" is on from the start, yet the number is still empty: it is filled in when a program is
   * chosen, which is also when its field first appears.
   */
  override startState() {
    return { form: newForm(), showRequiredError: false };
  }
  /**
   * Three loads that don't wait for one another. The form is drawn at once, and the lists show up
   * in it as they come.
   */
  override componentDidMount() {
    void this.getRequestedTypeList();
    void this.getPermissions();
    void this.locationsApi(this.loginUserInfo.loginId);
  }

  /**
   * Merges into the newest form, not into the one last drawn. This matters when one tap fills
   * twice: a time picked without a day calls `onDate` and then `onTime`, and the second call must
   * not undo the first.
   */
  private fill(fields: Partial<RequestForm>) {
    this.setState(({ form }) => ({ form: { ...form, ...fields } }));
  }
  /**
   * A profile with "1-603-555-0112" gives "(603)555-0112". For somebody else the number starts
   * empty, which `missingIn` accepts.
   */
  private ownNumber(isMe: boolean): string {
    return isMe ? profileNumber(this.loginUserInfo.cellPhone) : '';
  }

  /** Whoever was chosen belongs to the last program. */
  updateSelectedLocation(selectedLocation: ProgramTreeNode) {
    // "Me" survives a change of program, so one's own number is put back, even if another was
    // typed over it.
    const requestorMobile = this.ownNumber(this.state.form.isRequestedByme);
    // Voids a profile still being read. Without this, a person of the former program could land in
    // the form after it was cleared.
    this.startLoad('requester');
    this.fill({ selectedLocation, requestorMobile, selectedRequestedBy: NO_REQUESTER });
    void this.getAddressLocation(selectedLocation);
    void this.getRequestByProgramList(selectedLocation);
  }
  /**
   * Both ways clear the person and replace the number. Going from "Me" to somebody else empties
   * it, so one's own number isn't sent under another name.
   */
  toggleMe() {
    const isRequestedByme = !this.state.form.isRequestedByme;
    this.startLoad('requester');
    const requestorMobile = this.ownNumber(isRequestedByme);
    this.fill({ isRequestedByme, requestorMobile, selectedRequestedBy: NO_REQUESTER });
  }
  /** The number comes with the person. Only the last tap counts; the others never end. */
  async handleRequestedBy(person: StaffName): Promise<void> {
    // Taken before the wait, so that a later tap, a closed sheet, "Me" or another program can make
    // this one count no more.
    const isWanted = this.startLoad('requester');
    // Without the right to see profiles nothing is read: the person is chosen all the same, with
    // an empty number to be typed in.
    const seesProfile = this.checkPermission(APP.STAFFPROFILE, TYPE.VIEW);
    const profile = seesProfile ? await this.getStaffProfileById(person.id) : undefined;
    // The promise stays open on purpose. `RequesterFields` closes its sheet when it ends, so an
    // outdated tap would otherwise close the sheet while the newer one is still loading.
    if (!isWanted()) return new Promise(() => {});
    const { cellPhone } = (profile || {}) as { cellPhone?: string };
    // Person and number go in together, so the form never holds one person with the number of
    // another. No profile, or none with a number, gives an empty text.
    this.fill({ selectedRequestedBy: person, requestorMobile: profileNumber(cellPhone) });
  }
  /**
   * Only voids the load. The form keeps the person and number it had before the sheet was opened.
   */
  private forgetRequester() {
    this.startLoad('requester');
  }
  /**
   * Formats anew at each key from the digits alone: "6035" becomes "(603)5", and an eleventh digit
   * is dropped.
   */
  handlePhoneChange(text: string) {
    this.fill({ requestorMobile: getMobileNumberFormat(text) });
  }

  saveRequest() {
    // `missingIn` lists from top to bottom, so the first entry is the topmost field to show.
    const [missing] = missingIn(this.state.form);
    if (missing) {
      this.setState({ showRequiredError: true });
      this.page.current?.showField(missing);
      return alertDialog('Warning', 'Please fill all mandatory fields');
    }
    // `missingIn` doesn't look at the requester, so this case has its own message and no mark at a
    // field. It is reached only when nothing else is missing.
    if (!this.state.form.isRequestedByme && !this.state.form.selectedRequestedBy.id) {
      return alertDialog('Warning', 'Please Select Requested By Staff to Add New Request');
    }
    // One's own id is used only while "Me" is on; otherwise the body carries the id of the chosen
    // person.
    void this.addMaintenanceRequestsApi(requestBody(this.state.form, this.loginUserInfo.loginId));
  }

  override render() {
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Add Maintenance Request" align="left" left="back" onLeft={this.prevScreen} />
        <FormPage ref={this.page} footer={<BottomBar main={{ title: 'Save', onPress: this.saveRequest }} />}>
          {this.what()}
          {this.when()}
          {this.where()}
        </FormPage>
        {this.saveWindow({ working: 'Saving Request', saysWhy: true, onDone: this.closeLoaderSuccess })}
      </View>
    );
  }

  /**
   * False before the first failed save. Afterwards it is worked out from the form at each drawing,
   * so no list of errors has to be kept up to date.
   */
  private errorOf(name: string) {
    return this.state.showRequiredError && missingIn(this.state.form).some((missing) => missing === name) && 'Required';
  }

  /**
   * Whoever may not add a lock box code doesn't see its field; the code is then sent as the empty
   * text of the new form.
   */
  private what() {
    const { form, lists } = this.state;
    return (
      <>
        <Field title="Description" name="description" required error={this.errorOf('description')}>
          <TextInputMultiline
            placeholder="Description"
            value={form.description}
            onChangeText={(description) => this.fill({ description })}
          />
        </Field>
        <Field title="Area">
          <TextInput placeholder="Area" value={form.area} onChangeText={(area) => this.fill({ area })} />
        </Field>
        <ChoiceField
          title="Priority"
          options={priorities}
          chosen={form.priority}
          onPick={(priority) => this.fill({ priority })}
        />
        <Field title="Request Type" name="type" required error={this.errorOf('type')}>
          <PickerField
            {...pickerList(lists?.requestedTypeData)}
            text={form.selectedType.title}
            title="Type"
            label="Request Type"
            labelOf={({ title }) => title}
            isSelected={({ id }) => id === form.selectedType.id}
            isPrompt={!form.selectedType.id}
            onPick={(selectedType) => this.fill({ selectedType })}
          />
        </Field>
        {this.checkPermission(APP.MAINTENANCE_REQUEST_LOCKBOXCODE, TYPE.ADD) && (
          <Field title="Lock Box Code">
            <TextInput
              placeholder="Lock Box Code"
              value={form.lockboxcode}
              onChangeText={(lockboxcode) => this.fill({ lockboxcode })}
            />
          </Field>
        )}
      </>
    );
  }

  /**
   * Day and time are kept apart here and joined only in `requestBody`. The time is a Date until
   * one is picked, then the text from the picker.
   */
  private when() {
    const { form } = this.state;
    return (
      <>
        <MomentField
          title="Request Date/Time"
          date={form.dateOfRequestOcc}
          time={form.timeOfRequestOcc}
          onDate={(dateOfRequestOcc) => this.fill({ dateOfRequestOcc })}
          onTime={(timeOfRequestOcc) => this.fill({ timeOfRequestOcc })}
        />
        <Field title="Needed By">
          <DatePickerComponentWithPlaceHolder
            title="Needed By"
            dateValue={form.dateOfneededBy}
            onDateChange={(dateOfneededBy) => this.fill({ dateOfneededBy })}
          />
        </Field>
        <Field title="Request Number">
          <TextInput
            placeholder="Request Number"
            keyboardType="numeric"
            value={form.requestNumber}
            onChangeText={(requestNumber) => this.fill({ requestNumber })}
          />
        </Field>
      </>
    );
  }

  private where() {
    const { form, lists, locationAddress, locationPhone } = this.state;
    // The tree is taken out because it is sorted before it is handed on; the rest goes to the
    // field unchanged.
    const { tree, ...programs } = this.programChoices();
    // The same test as for "program" in `missingIn`. Address, phone and the requester's number are
    // shown only once it holds.
    const hasProgram = form.selectedLocation.data.currentId > 0;
    // The programs have come, and there are none.
    const worksNowhere = tree?.length === 0 && !programs.loading && !programs.onRetry;
    return (
      <>
        {!worksNowhere && (
          <ProgramField
            {...programs}
            title="Program/Site"
            label="Program/Site"
            name="program"
            required
            error={this.errorOf('program')}
            prompt="Select Program/Site"
            sheetTitle="Select Program/Site"
            tree={sortLocationsAlphabetically(tree)}
            chosen={form.selectedLocation}
            canPick={isPlace}
            search={{ order: sortLocationsAlphabetically, stays: true }}
            onPick={this.updateSelectedLocation}
          />
        )}
        {hasProgram &&
          [
            ['Address', locationAddress],
            ['Phone', locationPhone],
          ].map(
            ([title, text]) =>
              (locationAddress?.trim() || locationPhone?.trim()) && (
                <Field key={title} title={`Program/Site ${title}`}>
                  <TextInput placeholder={title} value={text} editable={false} style={fieldStyles.disabled} />
                </Field>
              ),
          )}
        <RequesterFields
          hasProgram={hasProgram}
          staff={lists?.requestedByUsers}
          isMe={form.isRequestedByme}
          chosen={form.selectedRequestedBy}
          phone={form.requestorMobile}
          phoneError={this.errorOf('phone') && 'Please enter a valid 10-digit mobile number.'}
          onMe={this.toggleMe}
          onPick={this.handleRequestedBy}
          onClose={this.forgetRequester}
          onPhone={this.handlePhoneChange}
        />
      </>
    );
  }
}
