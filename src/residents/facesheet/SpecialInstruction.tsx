/*
 * Shows one instruction text with its markup taken out.
 */
import type { Id } from '../../core/userInfo';
import { Card, NoInformation, Text, type, Unknown } from '../../core/ui';
import { FacesheetTab } from './FacesheetTab';
import { withoutMarkup } from './texts';

export default class SpecialInstruction extends FacesheetTab {
  title = 'Special Instruction';

  read(residentId: Id) {
    return this.specialInstructionApi(residentId);
  }
  isComplete() {
    // Only undefined means not read. An empty text is an answer and brings no retry notice.
    return this.state.specialInstruction !== undefined;
  }

  content() {
    const { specialInstruction } = this.state;
    // Has to come before the next check, which would also catch undefined and report a failed read
    // as no information.
    if (specialInstruction === undefined) return <Unknown />;
    if (!specialInstruction) return <NoInformation />;
    return (
      <Card>
        <Text style={type.body}>{withoutMarkup(specialInstruction)}</Text>
      </Card>
    );
  }
}
