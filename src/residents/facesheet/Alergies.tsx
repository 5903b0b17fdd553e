/*
 * Shows a resident's allergies either as an assessment or as plain lists, as `isAssessed` says.
 * Both forms use `allergiesInfo` in the state, an array for the lists and an object for the
 * assessment, so its shape is checked before it is drawn.
 */
import { NONE } from '../../core/careTexts';
import { Card, Fact, FactRow, Rule } from '../../core/ui';
import type { AllergyAssessment } from '../../core/types/facesheet';
import type { Id } from '../../core/userInfo';
import { MedicalTab } from './MedicalTab';
import { oneLine } from './texts';

export default class Alergies extends MedicalTab {
  title = 'Allergies';

  readAssessment(residentId: Id) {
    return this.newAlergiesFound(residentId);
  }
  readList(residentId: Id) {
    return Promise.all([this.oldAlergiesFound(residentId), this.residentProfileApi(residentId)]);
  }
  /**
   * An empty array of allergies still counts as loaded. The list form also needs at least one
   * entry in `dataSource`.
   */
  isComplete() {
    const { allergiesInfo, dataSource } = this.state;
    return Boolean(allergiesInfo && (this.isAssessed || dataSource?.length));
  }

  content() {
    // An array under an assessed agency is not handed on, and anything but an array in the list
    // form reads as `NONE`.
    const { allergiesInfo: known, oAlergies } = this.state;
    if (this.isAssessed) {
      return <AssessedAllergies assessment={Array.isArray(known) ? undefined : known} />;
    }
    return (
      <Card>
        <Fact title="Allergies">
          {Array.isArray(known) ? known.map(({ description }) => description).join(', ') : NONE}
        </Fact>
        <Fact title="Other Allergies">{oneLine(oAlergies)}</Fact>
      </Card>
    );
  }
}

/**
 * Without an assessment there are no allergy cards and the Epipen line reads `NONE`. With one,
 * only a literal true reads "Yes".
 */
function AssessedAllergies({ assessment }: { assessment?: AllergyAssessment }) {
  return (
    <>
      {assessment?.allergies?.map(({ name, reaction, response }, index) => (
        <Card key={index}>
          <FactRow strong title="Allergy Name">
            {name}
          </FactRow>
          <FactRow title="Describe Reaction">{reaction}</FactRow>
          <FactRow title="Response to Reaction">{response}</FactRow>
        </Card>
      ))}
      <Card>
        <Fact title="Other Allergies">{oneLine(assessment?.otherAllergies)}</Fact>
        <Fact title="Is Epipen required">
          {assessment ? (assessment.isEpipenRequired === true ? 'Yes' : 'No') : NONE}
        </Fact>
        <Rule />
        <Fact title="Comments">{oneLine(assessment?.comments)}</Fact>
      </Card>
    </>
  );
}
