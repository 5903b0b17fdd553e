/*
 * Shows a resident's programs as cards, and a tap on a card leads on to the contacts of that
 * program. The list fetched by read() is kept in a field, and that field alone decides what
 * content() draws: undefined means the answer is not known, an empty list means there is nothing
 * to show.
 */
import { StyleSheet, View } from 'react-native';
import { joinedName } from '../../core/names';
import type { ProgramOfResident } from '../../core/types/facesheet';
import type { Id } from '../../core/userInfo';
import { CardButton, colors, Icon, type IconName, NoInformation, spacing, Text, type, Unknown } from '../../core/ui';
import { FacesheetTab } from '../facesheet/FacesheetTab';
import { getAssignedProgramByResidentId } from './requests';

/** The programs in which staff can stand by a resident. */
export default class ServicesContacts extends FacesheetTab {
  title = 'Services Contacts';
  override icon: IconName = 'contacts';
  /**
   * Undefined before loading, after a failure and after an answer without data; an empty array
   * counts as loaded.
   */
  private programs?: ProgramOfResident[];

  read(residentId: Id) {
    return this.getAssignedProgram(residentId);
  }
  isComplete() {
    return Boolean(this.programs);
  }

  async getAssignedProgram(residentId: Id) {
    try {
      this.programs = (await getAssignedProgramByResidentId(`/api/profile/programlist/${residentId}`)).data;
    } catch {
      // Drops an earlier list too, so a failed reload shows Unknown instead of old programs.
      this.programs = undefined;
    }
  }

  content() {
    // Must come before the length check, which needs a list.
    if (!this.programs) return <Unknown />;
    return this.programs.length ? this.contactsListing() : <NoInformation />;
  }
  contactsListing() {
    // The name travels with the tap, taken from this tab's state, not from the program record.
    const person = joinedName([this.state.fName, this.state.lName]);
    return this.programs?.map(({ ohId, residentId, parentTitle, title }) => (
      <CardButton key={ohId} onPress={() => this.goToContactsServices(ohId, residentId, person)}>
        <Text style={type.heading}>{parentTitle}</Text>
        <View style={styles.place}>
          <Icon name="location-pin" size={20} color={colors.accent} />
          <Text style={styles.title}>{title}</Text>
        </View>
      </CardButton>
    ));
  }
}

const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  title: { ...type.body, flexShrink: 1, color: colors.textSoft },
});
