/** Questions that the forms of all families ask alike, each drawn for its form. */
import type { ReactNode } from 'react';
import type { ProgramTreeNode } from '../../core/programs/tree';
import { FieldRow, LoadFailed } from '../../core/ui';
import type { AnyForm } from './formEdits';
import { MedicationBlock } from './MedicationBlock';
import { PlaceFields } from './PlaceFields';
import { ReportField } from './ReportField';
import { SkinObservation } from './SkinObservation';

interface PlaceSettings {
  caption?: string;
  department?: ProgramTreeNode;
  eitherOr?: boolean;
}

/**
 * The settings are spread first, so what comes from the form would win over them. Whether another
 * place is meant is kept in the form's state, not in the record. The operations are passed as bare
 * references and must work without being called on the form.
 */
export const place = (form: AnyForm, settings: PlaceSettings): ReactNode => (
  <PlaceFields
    {...settings}
    parent={form.state}
    record={form.state.incidentReportSelections}
    isOther={form.state.otherPrgramCheck}
    isLost={form.state.notLoaded?.programs === true}
    onRetry={form.loadPrograms}
    onToggleOther={form.toggleOtherProgram}
    onProgram={form.updateIncidentReportProgram}
    getAddress={form.getAddressLocation}
    onChange={form.updateIncidentReportValues}
  />
);

/** The medication that was involved hangs on the types. */
export function typesAndMedication(form: AnyForm, prompt = 'Select Incident Type(s)'): ReactNode {
  // The draft is kept apart from the record until it is added; goToStep refuses step 3 while
  // something is typed in it. A new choice of types can also empty the medication list, through
  // medicationAfter.
  const { incidentReportSelections: record, showMedicationBox, medicationDraft } = form.state;
  const { typeOfIncidents: types, medicationList } = record;
  // Each chosen type takes a line of its own. With none chosen the joined text is empty, so the
  // prompt stands in for it.
  return (
    <>
      <ReportField title="Incident Type(s)" required>
        <FieldRow
          label="Incident Types"
          text={types.map(({ text }) => text).join('\n') || prompt}
          isPrompt={types.length === 0}
          lines={0}
          onPress={() => form.selectTypesOfIncident(types)}
        />
      </ReportField>
      <MedicationBlock
        need={showMedicationBox}
        rows={medicationList}
        draft={medicationDraft}
        onDraft={form.draftMedication}
        updateMedicationList={form.updateMedicationList}
        onRemove={form.removeMedicationItemByIndex}
      />
    </>
  );
}

/** Only where the agency has switched it on. */
export function skinObservation(form: AnyForm): ReactNode {
  // The settings can be absent, and the skin question then stays hidden. The notice with its retry
  // depends on notLoaded alone.
  const { incidentReportSelections: record, facilitySettings, notLoaded } = form.state;
  // Boolean() keeps a falsy value such as 0 from being drawn itself, since React skips false but
  // not 0.
  return (
    <>
      {notLoaded?.settings && (
        <LoadFailed text="The other questions could not be loaded." onRetry={form.getFacilitySettings} />
      )}
      {Boolean(facilitySettings?.irWoundChart) && (
        <SkinObservation points={record.skinPoints} onMark={() => form.gotoMarkOnSkin(record.skinPoints, true)} />
      )}
    </>
  );
}
