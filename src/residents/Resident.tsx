/*
 * Draws a menu for one resident and opens the chosen part with that resident's id. Mounting asks
 * for the profile and the permissions without waiting for either. The header takes the name from
 * state and the photo from the route's parameters, while permissions and the user's agency type
 * decide on several of the rows.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import { APP, hideForCaseManagement, TYPE } from '../core/constants';
import { initialForm, setOnCallLogFilters } from '../core/onCallLog/filters';
import { joinedName } from '../core/names';
import type { Id, UserInfo } from '../core/userInfo';
import { layout, MenuRow, PersonTitle, ScreenHeader, spacing } from '../core/ui';
import { photoOf } from './people';

interface Params {
  id?: Id;
  img?: string | null;
}

/** The hub of one resident: from here each part of the facesheet opens. */
export default class Resident extends Links<ScreenProps<Params>> {
  override componentDidMount() {
    void this.residentProfileApi(this.residentId);
    void this.getPermissions();
  }

  /**
   * Only a missing id falls back to the placeholder; an id of 0 would be kept.
   */
  private get residentId(): Id {
    return this.params.id ?? 'NO-ID';
  }
  private get name(): string {
    return joinedName([this.state.fName, this.state.lName]);
  }

  /** The log reads its filter when it opens, so that is stored first. */
  async openOnCallLog() {
    // The same id goes under both `residentId` and `id`, as this one object serves the stored
    // filter and the navigation.
    const resident = { residentName: this.name, residentId: this.residentId, id: this.residentId };
    // Starting from the initial form drops whatever was chosen in the log before, so that only
    // this resident narrows it.
    await setOnCallLogFilters({ ...initialForm, individuals: [resident] });
    this.goToOnCallLogWithResident(resident);
  }

  /**
   * Current Medications, Bio and Special Instructions have no condition. The visit row depends on
   * agency type 2, as a number or as the text "2". The call log needs its permission and a truthy
   * answer from `hideForCaseManagement`, which here lets the row show.
   */
  override render() {
    const profile = this.state.LoginUserInfo as UserInfo;
    const sees = (module: number) => this.checkPermission(module, TYPE.VIEW);
    // One permission covers both Allergy and Diagnosis.
    const seesMedical = sees(APP.RESIDENTMEDICALINFO);
    // The id is read at the press, not when the row is drawn. The operation is called without an
    // object before it, so it depends on being bound to the screen.
    const open = (operation: (id: Id) => void) => () => operation(this.residentId);
    return (
      <View style={styles.screen}>
        <ScreenHeader
          align="left"
          title={<PersonTitle name={this.name} imagePath={photoOf(this.params.img)} />}
          closeLabel="Close Profile"
          onClose={this.prevScreen}
        />
        <ScrollView contentContainerStyle={styles.menu}>
          {sees(APP.RESIDENTBASICINFO) && (
            <MenuRow icon="assignment-ind" title="Basic Information" onPress={open(this.goToBasicInfo)} />
          )}
          {Number(profile.alfTypeInt) === 2 && (
            <MenuRow
              icon="assignment-ind"
              title="Electronic Visit Information"
              onPress={open(this.goToElectronicVisitInfo)}
            />
          )}
          {seesMedical && <MenuRow icon="accessibility" title="Allergy" onPress={open(this.goToAlergies)} />}
          {seesMedical && <MenuRow icon="assessment" title="Diagnosis" onPress={open(this.gotoDiagnosis)} />}
          <MenuRow icon="assistant" title="Current Medications" onPress={open(this.gotoListOfCurrentMedication)} />
          <MenuRow icon="bubble-chart" title="Bio" onPress={open(this.gotoBioInformationFacesheet)} />
          {sees(APP.RESIDENTCONTACTS) && <MenuRow icon="contacts" title="Contacts" onPress={open(this.goToContacts)} />}
          {sees(APP.RESIDENT_SERVICE_CONTACT) && (
            <MenuRow icon="contacts" title="Service Contacts" onPress={open(this.gotoServiceContacts)} />
          )}
          <MenuRow icon="assignment-ind" title="Special Instructions" onPress={open(this.goToSpecialInstruction)} />
          {sees(APP.ASSESSMENT_STAFFING_RATIO) && (
            <MenuRow icon="assignment-ind" title="Staffing Ratio" onPress={open(this.goToStaffingRatio)} />
          )}
          {sees(APP.OCL) && hideForCaseManagement(profile) && (
            <MenuRow
              icon="phone"
              title={this.getCustomLabel('OnCallLogLabel', 'On Call Log')}
              onPress={this.openOnCallLog}
            />
          )}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  menu: { ...layout.column, paddingBottom: spacing.xl },
});
