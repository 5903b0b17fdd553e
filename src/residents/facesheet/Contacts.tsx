/*
 * Reads a resident's contacts after the base class's delay and hands them to ContactCards, which
 * does the drawing.
 */
import { NoInformation, Unknown } from '../../core/ui';
import type { IconName } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { ContactCards } from './ContactCards';
import { FacesheetTab } from './FacesheetTab';

/** The people on record for a resident, and how to reach them. */
export default class Contacts extends FacesheetTab {
  title = 'Contacts';
  override icon: IconName = 'contacts';
  override startsAfter = 800;

  read(residentId: Id) {
    return this.contactsFacesheet(residentId);
  }
  isComplete() {
    // An empty list is truthy, so a resident without contacts still counts as fully read.
    return Boolean(this.state.contactsInformationFacesheet);
  }

  content() {
    const { contactsInformationFacesheet: contacts } = this.state;
    // No list means that nothing was read; an empty one is an answer.
    if (!contacts) return <Unknown />;
    if (!contacts.length) return <NoInformation />;
    return <ContactCards contacts={contacts} agency={this.profile.alfId} rolesOf={this.getContactType} />;
  }
}
