/*
 * Draws the fields that narrow the list of calls, over a record the parent holds. A choice goes up
 * through onChange with only the keys it changes, and shows once it comes back in form. Staff,
 * residents and types come from useCallLookups, and a field whose list is empty or did not load is
 * left out. Program and sub type are chosen in pickers opened from here, the others in their own
 * fields.
 */
import { useState } from 'react';
import { useCustomLabel } from '../core/agencyWords';
import type { OnCallFilterRecord } from '../core/onCallLog/filters';
import { getNonDeletedItems } from '../core/onCallLog/helpers';
import { Field, FormPage, Loader, NotAllLoaded } from '../core/ui';
import { subTypesOf } from './callRules';
import { DatePickerComponent } from './pickers/dateFields';
import { DropdownField, DropdownModal } from './pickers/dropdowns';
import { Program } from './pickers/Program';
import { SelectIndividualsFeild, SelectStaffFeild, SelectTypeFeild } from './pickers/selectFields';
import type { AssignedResidentRow, CallTypeItem, StaffListRow } from './types';
import { useCallLookups } from './useCallLookups';

interface Props {
  form: OnCallFilterRecord;
  /**
   * Gets only the changed keys, so the parent has to merge them into the record.
   */
  onChange: (fields: Partial<OnCallFilterRecord>) => void;
}

/** The filter stores records whole, as the fields hand them back. */
const rows = <Row,>(stored: unknown) => (stored ?? []) as Row[];

export function FilterFields({ form, onChange }: Props) {
  const { resLabel } = useCustomLabel();
  // Programs are not asked for, since the field's label comes from the stored record. The
  // residents do not depend on the chosen program either, unlike in the call form.
  const { isLoading, isLost, retry, staff, residents, types } = useCallLookups();
  // One value for both pickers, so they cannot be open together.
  const [open, setOpen] = useState<'program' | 'subType'>();
  const close = () => setOpen(undefined);
  if (isLoading) return <Loader />;

  // The type is stored as a list of at most one row that matters here. An empty or null list
  // leaves this undefined, which hides the sub type field. Choosing a type also sets subTypeOfCall
  // to null, or a sub type of the former type would stay in the filter.
  const [type] = rows<CallTypeItem>(form.typeOfCall);
  // The pickers hand back whole rows under computed keys, which do not fit the record's type. The
  // cast is kept in this one place, and it means the compiler does not notice a misspelt key.
  const take = (fields: object) => onChange(fields as Partial<OnCallFilterRecord>);
  // Serves both staff fields, which share one list and differ in the key they write. Without staff
  // it returns false and nothing is drawn, but a choice already in the form stays there.
  const staffField = (title: string, field: 'staffCalling' | 'recordedBy', prompt: string) =>
    Boolean(staff?.length) && (
      <Field title={title}>
        <SelectStaffFeild
          singleSelect
          data={staff!}
          selctedData={rows<StaffListRow>(form[field])}
          placeHolderText={prompt}
          title="Select Staff"
          onClose={(chosen) => take({ [field]: chosen })}
        />
      </Field>
    );
  // Needs no lookup, so both dates are drawn even when the lists could not be loaded. The field
  // name is also the key written: 'toDate' leads to take({ toDate: date }).
  const dateField = (title: string, field: 'fromDate' | 'toDate') => (
    <Field title={title}>
      <DatePickerComponent
        title={title}
        placeholder="--Select Date--"
        dateValue={form[field]}
        onDateChange={(date) => take({ [field]: date })}
      />
    </Field>
  );
  return (
    <FormPage>
      {isLost && <NotAllLoaded onRetry={retry} />}
      <Field title="Program">
        <DropdownField
          label="Program"
          placeholder="Select Program"
          value={form.program?.label}
          onPress={() => setOpen('program')}
        />
      </Field>
      {staffField('Staff Calling', 'staffCalling', 'Select Staff')}
      {Boolean(residents?.length) && (
        <Field title={resLabel(0)}>
          <SelectIndividualsFeild
            singleSelect
            data={residents!}
            selctedData={rows<AssignedResidentRow>(form.individuals)}
            placeHolderText={`Select ${resLabel(0)}`}
            title={`Select ${resLabel(1)}`}
            onClose={(individuals) => take({ individuals })}
          />
        </Field>
      )}
      {dateField('From Date', 'fromDate')}
      {dateField('To Date', 'toDate')}
      {Boolean(types?.parent.length) && (
        <Field title="Type of Call">
          <SelectTypeFeild
            singleSelect
            data={getNonDeletedItems(types!.parent)}
            selctedData={rows<CallTypeItem>(form.typeOfCall)}
            placeHolderText="--Select --"
            title="Select Type"
            onClose={(typeOfCall) => take({ typeOfCall, subTypeOfCall: null })}
          />
        </Field>
      )}
      {type && (
        <Field title="Sub Type of Call">
          <DropdownField
            label="Sub Type of Call"
            placeholder="--Select --"
            value={form.subTypeOfCall?.title}
            onPress={() => setOpen('subType')}
          />
        </Field>
      )}
      {staffField('Recorded By', 'recordedBy', '--Select --')}
      {open === 'program' && (
        <Program
          selectedProgram={form.program}
          onSelectedProgram={(program) => {
            // Clearing open is what takes the program picker off the screen, as it is mounted only
            // while open is 'program'.
            close();
            take({ program });
          }}
          onClose={close}
        />
      )}
      <DropdownModal
        showModal={open === 'subType'}
        listFTOfItem={getNonDeletedItems(subTypesOf(types, type))}
        selectedValue={form.subTypeOfCall?.id}
        onClose={close}
        onSuccess={(subTypeOfCall) => {
          // This modal stays mounted and is only hidden through showModal, so its list follows the
          // chosen type even while it is closed.
          close();
          take({ subTypeOfCall });
        }}
      />
    </FormPage>
  );
}
