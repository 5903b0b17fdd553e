/*
 * Shows a resident's diagnoses in one of two forms, which MedicalTab chooses by agency: an
 * assessment with typed entries and remarks, or a plain list on one line. Both forms share one
 * state field, so content() checks its shape before drawing.
 */
import { NONE } from '../../core/careTexts';
import { Card, Fact, FactRow, Rule } from '../../core/ui';
import type { DiagnosisAssessment } from '../../core/types/facesheet';
import type { Id } from '../../core/userInfo';
import { MedicalTab } from './MedicalTab';
import { oneLine } from './texts';

/**
 * Looked up by cateId as text, so 1 and "1" both read "Medical"; an id not listed here reads NONE.
 */
const categories: Record<string, string> = { 1: 'Medical', 2: 'Psych' };

export default class Diagnosis extends MedicalTab {
  title = 'Diagnosis';

  readAssessment(residentId: Id) {
    return this.newDiagnosisFound(residentId);
  }
  readList(residentId: Id) {
    return this.oldDiagnosisFound(residentId);
  }
  isComplete() {
    return Boolean(this.state.daignosisInfo);
  }

  content() {
    const { daignosisInfo: known } = this.state;
    if (this.isAssessed) {
      // A plain list does not fit this form and is passed on as no assessment.
      return <AssessedDiagnoses assessment={Array.isArray(known) ? undefined : known} />;
    }
    return (
      <Card>
        <Fact title="Diagnosis">{Array.isArray(known) ? known.join(', ') : NONE}</Fact>
      </Card>
    );
  }
}

/**
 * Without an assessment the entry cards are gone, but the last card stays and both its facts read
 * NONE.
 */
function AssessedDiagnoses({ assessment }: { assessment?: DiagnosisAssessment }) {
  return (
    <>
      {assessment?.diagnosis?.map(({ description, cateId }, index) => (
        <Card key={index}>
          <FactRow strong title="Diagnose Name">
            {description}
          </FactRow>
          <FactRow title="Type">{categories[String(cateId)] ?? NONE}</FactRow>
        </Card>
      ))}
      <Card>
        <Fact title="Other Diagnosis">{oneLine(assessment?.otherDiagnosis)}</Fact>
        <Rule />
        <Fact title="Comments">{oneLine(assessment?.comments)}</Fact>
      </Card>
    </>
  );
}
