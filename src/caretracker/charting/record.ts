/** The form as it is filed: under its own day, and without values that stand for nothing. */
import { type ChartingForm, isGreaterThanZero } from './form';
import { serviceDay, type Timed } from './times';

export function formToSend<Form extends ChartingForm>(form: Form & Timed): Form {
  const { selectedStatus, savedStatusId, specifySite, specifySiteSubcat } = form;
  const hasSite = isGreaterThanZero(form.insulin_units) && specifySite?.Id;
  return {
    ...form,
    jumpdate: serviceDay(form),
    // An edited log keeps its status when no other was chosen.
    selectedStatus: selectedStatus ?? (savedStatusId === undefined ? undefined : { id: savedStatusId }),
    specifySite: hasSite ? specifySite : undefined,
    specifySiteSubcat: hasSite ? specifySiteSubcat : undefined,
  };
}
