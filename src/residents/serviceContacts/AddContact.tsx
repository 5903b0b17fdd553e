/*
 * Lets a user pick a role, then a staff member of that role, and assign that person to a resident,
 * with a date, a time and a one-to-one mark. Roles load on mount; choosing one loads the staff
 * list, and a list that arrives clears the earlier choice. Pressing Assign checks the form, builds
 * the request body and hands a send function to saveBy. Handlers are passed as bare methods, so
 * they must already be bound to the instance.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import { indexById } from '../../base/rows';
import { type Ended, OLDER, savedBefore } from '../../base/saving';
import type { ScreenProps } from '../../base/screenBase';
import { isAnswerLost } from '../../core/http/send';
import type { AssignableStaff } from '../../core/types/facesheet';
import type { RoleRecord } from '../../core/types/people';
import type { Id } from '../../core/userInfo';
import {
  alertDialog,
  colors,
  DateAndTime,
  DatePickerComponentWithPlaceHolder,
  FormPage,
  layout,
  Loader,
  LoadFailed,
  SelectStaffFeild,
  ScreenHeader,
  Text,
  ThemedButton,
  TimePickerComponentWithPlaceHolder,
  type,
} from '../../core/ui';
import { assignmentBody, assignmentProblem } from './assignment';
import { CheckBox } from './CheckBox';
import { getServiceContactsAPI, getStaffListAPI, markIsPrimaryAPIFunc } from './requests';

interface Params {
  id?: Id;
  /** The resident's name. */
  person?: string;
  programId?: Id;
  /** The staff who stand by the resident already. */
  serviceContactIds?: Id[];
}
type StaffRow = AssignableStaff & { text: string };

interface State {
  roles: RoleRecord[];
  rolesLoading: boolean;
  selectedRole?: RoleRecord;
  stafList: StaffRow[];
  staffLoading: boolean;
  selectedStaff?: StaffRow;
  untilDate: string | null;
  untilTime: string | null;
  oneToOne: boolean;
}

/**
 * Both the page size asked for and the limit below which isAssigned takes a page for the complete
 * list, so the two uses must share one number.
 */
const PAGE = 20;

/** Assigns a staff member to a resident in one program. */
export default class AddContact extends Links<ScreenProps<Params>, State> {
  /**
   * rolesLoading starts as true so that the first render shows the loader and not the failure
   * message, since roles is still empty then.
   */
  override startState() {
    return {
      roles: [],
      rolesLoading: true,
      stafList: [],
      staffLoading: false,
      untilDate: null,
      untilTime: null,
      oneToOne: false,
    };
  }

  override componentDidMount() {
    void this.getRoles();
  }

  async getRoles() {
    this.setState({ rolesLoading: true });
    const result = await getServiceContactsAPI<RoleRecord>('/api/user/roles').catch(() => undefined);
    this.setState({ roles: result?.data ?? [], rolesLoading: false });
  }

  /**
   * An empty list from the field leaves selectedRole undefined, which clears the role and starts
   * no staff request.
   */
  getStaffMember([selectedRole]: RoleRecord[]) {
    this.setState({ selectedRole });
    if (selectedRole) void this.getStaffListByRole(selectedRole.id);
  }
  async getStaffListByRole(roleId: Id) {
    const isWanted = this.startLoad('staff');
    this.setState({ staffLoading: true });
    const { programId = 'NO-ID', id = 'NO-ID' } = this.params;
    const result = await getStaffListAPI(`/api/staff/assigned-list-short/${programId}/${id}`).catch(() => undefined);
    // Checked after the wait and before any change: an answer that isWanted turns down touches
    // neither the rows nor staffLoading.
    if (!isWanted()) return;
    if (result?.data) {
      // The request does not name the role, so the rows are narrowed here. The added text later
      // names the person in saveBy.
      const stafList = result.data
        .filter((row) => row.roleId === roleId)
        .map((row) => ({ ...row, text: row.fullName }));
      // Rows, choice and staffLoading change in one step, so the staff field comes back with the
      // new rows and nobody from the previous role stays chosen.
      this.setState({ stafList, selectedStaff: undefined, staffLoading: false });
      return;
    }
    alertDialog('Error Message', 'Something went wrong');
    this.setState({ staffLoading: false });
  }

  setStaffMember([selectedStaff]: StaffRow[]) {
    this.setState({ selectedStaff });
  }
  onDateChange(untilDate: string) {
    this.setState({ untilDate });
  }
  onTimeChange(untilTime: string) {
    this.setState({ untilTime });
  }
  toggleOneToOne() {
    this.setState(({ oneToOne }) => ({ oneToOne: !oneToOne }));
  }

  async createAssignAPIFunc() {
    const { selectedStaff, untilDate, untilTime, oneToOne } = this.state;
    const { programId = 'NO-ID', id = 'NO-ID', serviceContactIds = [] } = this.params;
    const form = { staffId: selectedStaff?.id, date: untilDate, time: untilTime, oneToOne };
    // The check also gets the ids of the staff already assigned. A problem is spread into
    // alertDialog as its arguments, and nothing is sent.
    const problem = assignmentProblem(form, serviceContactIds);
    if (problem) return alertDialog(...problem);
    // Built once per press from the state read above, so edits made while the save is under way do
    // not alter what is sent.
    const body = assignmentBody(programId, id, form);
    const send = async (): Promise<Ended> => {
      // Reduces the call to a status: a truthy status in the answer gives 200, a falsy one 400,
      // and a rejected call 0. A rejection thus stays distinct from a refusal when isAnswerLost
      // judges the answer.
      const assign = () =>
        markIsPrimaryAPIFunc('/api/onetoone', body).then(
          ({ status }) => ({ status: status ? 200 : 400, body: status }),
          () => ({ status: 0 }),
        );
      const answer = await this.sendOnce(body, assign, ({ staffId }) => this.isAssigned(staffId));
      if (!answer) return undefined;
      if (answer.isOlder) return savedBefore({ older: OLDER });
      return answer.status === 200 ? { success: true } : { failure: true, isLost: isAnswerLost(answer) };
    };
    await this.saveBy(send, {
      leave: this.prevScreen,
      what: selectedStaff?.text,
      written: '',
      form: body,
      older: OLDER,
    });
  }

  /** Where only the answer got lost, nobody should be assigned twice. Nothing when it can't be told. */
  private async isAssigned(staffId?: Id) {
    const { programId, id } = this.params;
    const path = `/api/onetoone?programId=${programId}&residentId=${id}&skip=0&take=${PAGE}`;
    const result = await getServiceContactsAPI(path).catch(() => undefined);
    if (!result?.data) return undefined;
    // Behind a full page there may be more.
    return indexById(result.data, staffId, 'staffId') >= 0 || (result.data.length < PAGE ? false : undefined);
  }

  override render() {
    // Roles on hand win over the loading flag. A failed load and an answer without roles both
    // leave the list empty, and both end at LoadFailed with its retry.
    const { roles, rolesLoading } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          left="back"
          onLeft={this.props.navigation.goBack}
          title="Add Contacts"
          subtitle={this.params.person}
        />
        {roles.length > 0 ? (
          this.form()
        ) : rolesLoading ? (
          <Loader />
        ) : (
          <LoadFailed text="The roles could not be loaded." onRetry={this.getRoles} />
        )}
        {this.saveWindow()}
      </View>
    );
  }

  /**
   * The staff field is taken out while staff load and mounted anew afterwards, so nothing it held
   * for the previous role survives.
   */
  private form() {
    const { roles, selectedRole, stafList, staffLoading, selectedStaff } = this.state;
    const { untilDate, untilTime, oneToOne } = this.state;
    return (
      <FormPage>
        <SelectStaffFeild
          singleSelect
          activeOnly
          placeHolderText="Filter By Role"
          title="Filter By Role"
          data={roles}
          selctedData={selectedRole ? [selectedRole] : []}
          onClose={this.getStaffMember}
        />
        {staffLoading && <Text style={styles.waiting}>Loading staff …</Text>}
        {!staffLoading && (
          <SelectStaffFeild
            singleSelect
            editable={stafList.length > 0}
            placeHolderText="Select Staff for Assignment"
            title="Select Staff"
            data={stafList}
            selctedData={selectedStaff ? [selectedStaff] : []}
            onClose={this.setStaffMember}
          />
        )}
        <DateAndTime>
          <DatePickerComponentWithPlaceHolder dateValue={untilDate} onDateChange={this.onDateChange} />
          <TimePickerComponentWithPlaceHolder dateValue={untilTime} onDateChange={this.onTimeChange} />
        </DateAndTime>
        <CheckBox isChecked={oneToOne} onChangeValue={this.toggleOneToOne} />
        <ThemedButton
          color={colors.success}
          title="Assign"
          size="small"
          onPress={this.createAssignAPIFunc}
          containerStyle={styles.assign}
          buttonStyle={styles.assignHeight}
        />
      </FormPage>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  waiting: { ...type.body, color: colors.textSoft },
  assign: { width: '38%', alignSelf: 'flex-end' },
  assignHeight: { height: 48 },
});
