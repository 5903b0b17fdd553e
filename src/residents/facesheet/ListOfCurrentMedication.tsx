/*
 * Shows a card for each medication, in the order received.
 */
import { NONE } from '../../core/careTexts';
import { Card, FactRow, NoInformation, Unknown } from '../../core/ui';
import { writeKnownDate } from '../../core/datetime';
import type { Id } from '../../core/userInfo';
import { FacesheetTab } from './FacesheetTab';
import { dayText } from './texts';

/**
 * Replaces the default pattern of dayText, so 2024-06-07 reads 6/7/2024 here and not Jun 07 2024.
 */
const DAY = 'M/D/YYYY';

export default class ListOfCurrentMedication extends FacesheetTab {
  title = 'Current Medications';
  override startsAfter = 800;

  read(residentId: Id) {
    return this.listOfCurrentMedication(residentId);
  }
  isComplete() {
    // An empty list is truthy and so counts as read; content() then shows it as no information and
    // not as unknown.
    return Boolean(this.state.listOfCurrentMedication);
  }

  content() {
    const medications = this.state.listOfCurrentMedication;
    if (!medications) return <Unknown />;
    if (!medications.length) return <NoInformation />;
    // PRN reads "Yes" only for exactly true, so a missing value reads "No". The dash in the last
    // row stands even without a name: with no name and no date the row reads "---".
    return medications.map((medication, index) => (
      <Card key={index}>
        <FactRow title="Start Date">{dayText(medication.startDate, DAY)}</FactRow>
        <FactRow strong title="Medication">
          {medication.medName}
        </FactRow>
        <FactRow title="Dosage">{medication.dosage}</FactRow>
        <FactRow title="Instructions">{medication.instructions}</FactRow>
        <FactRow title="PRN">{medication.isPRN === true ? 'Yes' : 'No'}</FactRow>
        <FactRow title="Last Updated">{`${medication.updatedBy ?? ''}-${writeKnownDate(medication.updatedOn, DAY) || NONE}`}</FactRow>
      </Card>
    ));
  }
}
