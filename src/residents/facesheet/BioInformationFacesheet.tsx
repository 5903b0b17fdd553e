/*
 * Shows a single free text about a resident on one card. The read started by the base class fills
 * the state, and content() turns that into unknown, empty or text.
 */
import type { Id } from '../../core/userInfo';
import { Card, NoInformation, Text, type, Unknown } from '../../core/ui';
import { FacesheetTab } from './FacesheetTab';

export default class BioInformationFacesheet extends FacesheetTab {
  title = 'Bio';
  override startsAfter = 800;

  read(residentId: Id) {
    return this.bioInformationFacesheet(residentId);
  }
  isComplete() {
    return Boolean(this.state.bioInformationFacesheet);
  }

  content() {
    const { bioInformationFacesheet: bio } = this.state;
    if (!bio) return <Unknown />;
    // An array in place of a record has no detail, so it reads as no information.
    const text = Array.isArray(bio) ? '' : this.trimExtraSpaces(bio.detail);
    if (!text) return <NoInformation />;
    return (
      <Card>
        <Text style={type.body}>{text}</Text>
      </Card>
    );
  }
}
