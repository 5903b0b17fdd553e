/*
 * Lists the staff assigned to a resident and lets permitted users add, unassign or mark them as
 * primary. Loading goes through reload, which runs on mount, is registered for a return to the
 * screen and for late saves, and serves the retry buttons. Unassigning and marking first ask for
 * confirmation; after success the former removes the row locally, while the latter loads the list
 * again. isLoading is shared by loads and changes alike and swaps the whole list for a
 * placeholder.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import { indexById, withoutId } from '../../base/rows';
import type { ScreenProps } from '../../base/screenBase';
import { APP, TYPE } from '../../core/constants';
import { onReturn } from '../../core/navigation/onReturn';
import { joinedName } from '../../core/names';
import type { ServiceContact } from '../../core/types/facesheet';
import type { Id } from '../../core/userInfo';
import {
  alertDialog,
  colors,
  layout,
  LongWait,
  NotAllLoaded,
  ScreenHeader,
  Sheet,
  ShimmerLoading,
  ShimmerMedicine,
  spacing,
  Text,
  ThemedButton,
  type,
} from '../../core/ui';
import { PhoneLine } from '../PhoneLine';
import { ContactListItem } from './ContactListItem';
import { getServiceContactsAPI, markIsPrimaryAPIFunc, unAssignedAPI } from './requests';
import { SwipeList } from './SwipeList';

interface Params {
  programId?: Id;
  id?: Id;
  /** The resident's name. */
  person?: string;
}
interface State {
  contacts: ServiceContact[];
  /**
   * Kept apart from an empty contacts list, so that "No Service Contacts" can be told from a list
   * that could not be loaded.
   */
  hasFailed: boolean;
  /**
   * The contact shown in the sheet; undefined means the sheet is closed.
   */
  opened?: ServiceContact;
}

const COMPLETE = 'complete';
const REOPEN = 'reopen';
type Action = typeof COMPLETE | typeof REOPEN;

/**
 * Each pair is spread into askFirst as its title and text, so the order within a pair matters.
 */
const questions: Record<Action, [title: string, text: string]> = {
  [COMPLETE]: ['Mark as Primary', 'Do you want to Mark Primary this record?'],
  [REOPEN]: ['Mark Undo Primary', 'Do you want to Undo this record?'],
};

/** The staff who stand by a resident in one program. */
export default class ServiceContactsListing extends Links<ScreenProps<Params>, State> {
  override startState() {
    return { contacts: [], hasFailed: false };
  }

  /**
   * Permissions and contacts are requested side by side, neither waiting for the other. Since
   * render asks checkPermission each time, the buttons follow whatever is known at that moment.
   */
  override componentDidMount() {
    void this.getPermissions();
    this.reload();
    this.atClose(onReturn(this.props.navigation, this.reload));
    this.onLateSave(['AddContact'], this.reload);
  }

  /**
   * Both getters put the text 'NO-ID' in place of a missing parameter, so paths and the parameters
   * for AddContact are built from the same values.
   */
  private get programId(): Id {
    return this.params.programId ?? 'NO-ID';
  }
  private get residentId(): Id {
    return this.params.id ?? 'NO-ID';
  }

  reload() {
    void this.getServiceContacts(this.residentId, this.programId);
  }
  /** Without an answer the list stays as it was. */
  async getServiceContacts(residentId: Id, programId: Id) {
    const isWanted = this.startLoad('service contacts');
    this.setState({ isLoading: true });
    const path = `/api/onetoone?programId=${programId}&residentId=${residentId}&skip=0&take=20`;
    const result = await getServiceContactsAPI(path).catch(() => undefined);
    // An answer that is no longer wanted leaves without touching isLoading or the contacts.
    if (!isWanted()) return;
    // With three contacts on screen, a rejected request keeps all three and sets hasFailed, so
    // render adds NotAllLoaded above them. An answer without data does empty the list.
    if (result) this.setState({ contacts: result.data ?? [] });
    this.setState({ isLoading: false, hasFailed: !result?.status });
  }

  private nameOf(id: Id): string {
    // An unknown id gives index -1, and contacts[-1] is undefined; the {} fallback keeps the
    // destructuring from throwing.
    const { firstName, lastName } = this.state.contacts[this.searchThreadItemById(id)] ?? {};
    return joinedName([firstName, lastName]).trim();
  }
  /**
   * The two ids change places on the way to deleteAssignFormFunc. Both are of type Id, so the type
   * checker would not notice a mix-up.
   */
  onDeleteAction(id: Id, residentId: Id) {
    const unassign = () => void this.deleteAssignFormFunc(residentId, id);
    this.askFirst('Un Assign Staff', 'Are you sure you want to UnAssign this staff?', unassign, {
      about: this.nameOf(id),
    });
  }
  async deleteAssignFormFunc(residentId: Id, id: Id) {
    this.setState({ isLoading: true });
    const result = await unAssignedAPI(`/api/onetoone/${id}/${residentId}`).catch(() => undefined);
    // Runs for every outcome, before the result is looked at, so no early return below can leave
    // the placeholder standing.
    this.setState({ isLoading: false });
    if (!result) return this.showFailure();
    if (!result.status) return alertDialog('Error Message', 'Something went wrong');
    // The row may have gone during the request, for instance through a reload; then there is
    // nothing to remove and no message appears.
    if (this.searchThreadItemById(id) < 0) return;
    // Works on the contacts current at the time of the update, not on those from before the
    // request.
    this.setState(({ contacts }) => ({ contacts: withoutId(contacts, id) }));
    alertDialog('Success Message', 'Staff UnAssigned successfully');
  }
  searchThreadItemById(id: Id): number {
    return indexById(this.state.contacts, id);
  }

  onChangeAction(action: Action, id: Id) {
    this.askFirst(...questions[action], () => void this.changeStatusAPIFunc(action, id), { about: this.nameOf(id) });
  }
  /**
   * 'complete' sends isPrimary as true and 'reopen' as false; otoId is the id of the contact
   * entry, not of the staff member.
   */
  async changeStatusAPIFunc(action: Action, otoId: Id) {
    this.setState({ isLoading: true });
    const change = { otoId, isPrimary: action === COMPLETE };
    const result = await markIsPrimaryAPIFunc('/api/onetoone/set-primary', change).catch(() => undefined);
    // isLoading stays true on this path, because the reload sets it again and ends it itself. Only
    // a failure has to reset it here.
    if (result?.status) return this.reload();
    this.setState({ isLoading: false });
    this.showFailure();
  }

  checkDeletePermission() {
    return this.checkPermission(APP.RESIDENT_SERVICE_CONTACT, TYPE.DELETE);
  }
  checkMarkAsPrimary() {
    return this.checkPermission(APP.RESIDENT_SERVICE_CONTACT_SET_PRIMARY, TYPE.VIEW);
  }
  addFormPermission() {
    if (!this.checkPermission(APP.RESIDENT_SERVICE_CONTACT, TYPE.ADD)) return null;
    return (
      <ThemedButton
        color={colors.success}
        title="Add"
        size="small"
        onPress={this.createContact}
        buttonStyle={styles.add}
      />
    );
  }

  createContact() {
    // Collects staffId rather than each entry's own id, because AddContact compares these with the
    // id of the staff member chosen there.
    const serviceContactIds = this.state.contacts.map(({ staffId }) => staffId);
    const params = { programId: this.programId, id: this.residentId, person: this.params.person, serviceContactIds };
    this.props.navigation.navigate('AddContact', params);
  }
  openContactDetail(opened: ServiceContact) {
    this.setState({ opened });
  }
  closeModel() {
    this.setState({ opened: undefined });
  }

  /**
   * The badge can be pressed only with the permission to set a primary contact; opening the detail
   * needs none here.
   */
  renderContact(contact: ServiceContact) {
    return (
      <ContactListItem
        item={contact}
        programId={this.programId}
        allowComplete={this.checkMarkAsPrimary()}
        onAction={() => this.openContactDetail(contact)}
        onCompleted={() => this.onChangeAction(COMPLETE, contact.id)}
        onReopenAction={() => this.onChangeAction(REOPEN, contact.id)}
      />
    );
  }

  override render() {
    // hasFailed is used twice: with contacts on hand it adds a notice above them, and through
    // isKnown it tells SwipeList whether an empty list is a certain result.
    const { contacts, hasFailed, isLoading, opened } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          left="back"
          onLeft={this.props.navigation.goBack}
          title="Service Contacts"
          subtitle={this.params.person}
          right={this.addFormPermission()}
        />
        {isLoading ? (
          <>
            <LongWait onRetry={this.reload} />
            <ShimmerLoading Component={ShimmerMedicine} style={styles.waiting} />
          </>
        ) : (
          <>
            {hasFailed && contacts.length > 0 && <NotAllLoaded onRetry={this.reload} />}
            <SwipeList
              data={contacts}
              allowDeleteFunc={this.checkDeletePermission()}
              space={78}
              nameOf={this.nameOf}
              onDeleteAction={this.onDeleteAction}
              renderItem={this.renderContact}
              empty={{ text: 'No Service Contacts', isKnown: !hasFailed, onRetry: this.reload }}
            />
          </>
        )}
        <Sheet open={opened !== undefined} title=" Contact Detail " onClose={this.closeModel}>
          {opened && (
            <ScrollView contentContainerStyle={styles.detail}>
              <Text style={type.title}>{joinedName([opened.firstName, opened.lastName])}</Text>
              <Text numberOfLines={1} style={styles.job}>
                {opened.jobTitle}
              </Text>
              <PhoneLine icon="call" label="Cell phone" number={opened.cellPhone} />
              <PhoneLine icon="contact-phone" label="Phone" number={opened.phone} />
              <PhoneLine icon="business-center" label="Office phone" number={opened.officePhone} />
            </ScrollView>
          )}
        </Sheet>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  add: { height: 44, paddingHorizontal: spacing.lg },
  waiting: { flex: 1, paddingHorizontal: spacing.lg },
  detail: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  job: { ...type.body, color: colors.textSoft },
});
