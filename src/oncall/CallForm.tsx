/*
 * Draws the fields for writing down a new call or changing a stored one. The values live with the
 * parent: on each render callFields works them out from the stored call, the loaded lookups and
 * the edits so far, and inputs report changes through onChange. Beside the lookups, usePeople
 * fetches the residents of one program at a time and remembers the lists that came. "Save" hands
 * the fields up only when missingIn names none; otherwise it tells the parent and scrolls to the
 * first gap.
 */
import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useCustomLabel } from '../core/agencyWords';
import { addResidentName, getNonDeletedItems, validateForm } from '../core/onCallLog/helpers';
import type { ProgramTreeNode } from '../core/programs/tree';
import {
  colors,
  Field,
  FormPage,
  type FormPageHandle,
  Loader,
  Loadercomponent,
  NotAllLoaded,
  Text,
  ThemedButton,
  type,
} from '../core/ui';
import type { Id } from '../core/userInfo';
import { Attachments } from './attachments/Attachments';
import type { PickedFile } from './attachments/pickedFiles';
import {
  callFields,
  type CallEdits,
  type CallFields,
  isProgramKnown,
  missingIn,
  peopleElsewhere,
  type Known,
  type Mentions,
  withPeople,
  withProgram,
  withType,
} from './callFields';
import { needsSubType, subTypesOf } from './callRules';
import { CallText } from './CallText';
import { NewFiles } from './attachments/NewFiles';
import { DatePickerComponent, TimePickerComponent } from './pickers/dateFields';
import { DropdownField, DropdownModal } from './pickers/dropdowns';
import { Program } from './pickers/Program';
import { SelectIndividualsFeild, SelectStaffFeild, SelectTypeFeild } from './pickers/selectFields';
import { ON_CALL_LOG_API } from './requests';
import type { AssignedResidentRow, CallTypeItem, OCLPermissions, OnCallLogRecord } from './types';
import { useApiRequest } from './useApiRequest';
import { useCallLookups } from './useCallLookups';

interface Props {
  call?: OnCallLogRecord;
  /**
   * What has been changed so far. It is laid over the stored call by callFields and is not a
   * complete set of fields.
   */
  edits: CallEdits;
  /**
   * Turns on the "Required" marks, and lets "Save" be disabled while validateForm fails.
   */
  hasErrors: boolean;
  /**
   * Used for a new call only; a stored call shows its files through Attachments.
   */
  files: readonly PickedFile[];
  OCLPermissions: OCLPermissions;
  /**
   * Inputs pass just the keys they touched, such as { date }, so earlier edits survive only if the
   * parent merges them.
   */
  onChange: (edits: CallEdits) => void;
  onMention: (field: keyof Mentions, ids: Id[]) => void;
  onFile: (file: PickedFile) => void;
  onRemoveFile: (file: PickedFile) => void;
  /** The files of a stored call have changed. */
  onStoredFile: () => void;
  onSessionEnd: ComponentProps<typeof Attachments>['onSessionEnd'];
  /** "Save" was pressed too early. */
  onMissing: () => void;
  /**
   * The lookups go along with the fields, including the people lists a save needs to tell who
   * belongs to another program.
   */
  onSave: (fields: CallFields, known: Known) => void;
}

/** Everything about a call that is written down. A field shows once what it offers is there. */
export function CallForm(props: Props) {
  const { call, edits, hasErrors, OCLPermissions, onChange } = props;
  const { resLabel } = useCustomLabel();
  // The programs are wanted here because the picker preselects a stored call's program only when
  // isProgramKnown finds it among them.
  const { isLoading, isLost, retry, ...lookups } = useCallLookups({ withPrograms: true });
  const people = usePeople(call?.programId);
  const [open, setOpen] = useState<'program' | 'subType'>();
  const close = () => setOpen(undefined);
  // Stands above the early return for loading, as hooks have to run in the same order on every
  // render.
  const page = useRef<FormPageHandle>(null);
  if (isLoading) return <Loader />;

  const known: Known = { ...lookups, offered: people.known };
  // Worked out anew on each render, so the inputs, the check for gaps and the save all see the
  // same values.
  const fields = callFields(call, known, edits);
  const { staff, types, programs } = lookups;
  const [callType] = fields.typeOfCall ?? [];
  const isEdit = call !== undefined;

  // The people have to be asked for by hand: the effect in usePeople follows the stored call's
  // program, not the one chosen here.
  const chooseProgram = (program: ProgramTreeNode) => {
    close();
    onChange(withProgram(fields, program));
    people.load(program.id);
  };
  const chooseType = (types: CallTypeItem[]) => {
    onChange(withType(fields, edits, types));
    // An emptied type asks for nobody. A program without an id of its own falls back to the stored
    // call's programId, and load ignores the result if that is absent too.
    if (types.length > 0 && fields.program) people.load(fields.program.id ?? call?.programId);
  };
  const missing = missingIn(call, fields, known, edits);
  // The first press gets here even with gaps, because the button is disabled only once hasErrors
  // is set. That press is what lets the parent learn of the gaps through onMissing.
  const save = () => {
    if (missing.length === 0) return props.onSave(fields, known);
    props.onMissing();
    // The field may be what could not be loaded; the way to it stands at the top.
    if (isLost) page.current?.scrollToTop();
    else page.current?.showField(missing[0]);
  };
  // Wraps an input that must be filled. The key given as name is the same one missingIn reports
  // and showField looks for, so it has to be a key of CallFields. "Required" shows only after a
  // failed save, and goes away by itself once the field is no longer missing.
  const field = (title: string, name: keyof CallFields, drawn: ReactNode) => (
    <Field title={title} name={name} required="*" error={hasErrors && missing.includes(name) && 'Required'}>
      {drawn}
    </Field>
  );

  return (
    <FormPage ref={page}>
      {isLost && <NotAllLoaded onRetry={retry} />}
      {field(
        'Date',
        'date',
        <DatePickerComponent
          title="Date"
          placeholder="--Select Date--"
          dateValue={fields.date}
          onDateChange={(date) => onChange({ date })}
        />,
      )}
      {field(
        'Time',
        'time',
        <TimePickerComponent
          title="Time"
          placeholder="--Select Time--"
          isFutureTimeAllow
          isPastTimeAllow
          dateValue={fields.time}
          onDateChange={(time) => onChange({ time })}
        />,
      )}
      {field(
        'Program',
        'program',
        <DropdownField
          label="Program"
          placeholder="Select Program"
          value={fields.program?.label}
          onPress={() => setOpen('program')}
        />,
      )}
      {Boolean(staff?.length) &&
        field(
          'Staff Calling',
          'staffCalling',
          <SelectStaffFeild
            singleSelect
            isEditableMode={isEdit}
            data={staff!}
            selctedData={fields.staffCalling}
            placeHolderText="Select Staff"
            title="Select Staff"
            onClose={(staffCalling) => onChange({ staffCalling })}
          />,
        )}
      {Boolean(types?.parent.length) &&
        field(
          'Type of Call',
          'typeOfCall',
          <SelectTypeFeild
            singleSelect
            isEditableMode={isEdit}
            data={getNonDeletedItems(types!.parent)}
            selctedData={fields.typeOfCall}
            placeHolderText="Select Options"
            title="Select Type"
            onClose={chooseType}
          />,
        )}
      {needsSubType(types, callType) &&
        field(
          'Sub Type of Call',
          'subTypeOfCall',
          <DropdownField
            label="Sub Type of Call"
            placeholder="Select Options"
            value={fields.subTypeOfCall?.title}
            onPress={() => setOpen('subType')}
          />,
        )}
      {fields.program &&
        (people.offered ? (
          field(
            resLabel(0),
            'individuals',
            <>
              <SelectIndividualsFeild
                isEditableMode={isEdit}
                data={people.offered}
                selctedData={fields.individuals}
                placeHolderText={`Select ${resLabel(0)}`}
                title={`Select ${resLabel(1)}`}
                onClose={(individuals) => onChange(withPeople(fields, individuals))}
              />
              {peopleElsewhere(call, fields, known, edits).length > 0 && (
                <Text style={styles.elsewhere}>
                  The call is also about somebody of another program, who stays with it.
                </Text>
              )}
            </>,
          )
        ) : people.isLost ? (
          field(resLabel(0), 'individuals', <NotAllLoaded onRetry={people.retry} />)
        ) : (
          <Loadercomponent showLoaderOverall />
        ))}
      {(['description', 'action'] as const).map((name) => (
        <CallText
          key={name}
          title={name === 'action' ? 'Action' : 'Description'}
          text={fields[name]}
          onChangeText={(text) => onChange({ [name]: text })}
          onMention={(ids) => props.onMention(name, ids)}
        />
      ))}
      {OCLPermissions.uploadAttachment &&
        (call ? (
          <Attachments
            data={call}
            OCLPermissions={OCLPermissions}
            onChanged={props.onStoredFile}
            onSessionEnd={props.onSessionEnd}
          />
        ) : (
          <NewFiles files={props.files} onSelect={props.onFile} onRemove={props.onRemoveFile} />
        ))}
      <ThemedButton title="Save" disabled={hasErrors && !validateForm(fields)} onPress={save} />
      {open === 'program' && (
        <Program
          selectedProgram={call && isProgramKnown(call, programs) ? fields.program : null}
          onSelectedProgram={chooseProgram}
          onClose={close}
        />
      )}
      <DropdownModal
        showModal={open === 'subType'}
        listFTOfItem={getNonDeletedItems(subTypesOf(types, callType))}
        selectedValue={fields.subTypeOfCall?.id}
        onClose={close}
        onSuccess={(subTypeOfCall) => {
          close();
          // The flag tells a sub type picked here from one that came with the stored call.
          onChange({ subTypeOfCall, hasNewSubType: true });
        }}
      />
    </FormPage>
  );
}

/** The people of the program that was chosen last. */
function usePeople(programId: Id | undefined) {
  // This state is not kept by program: it says how the asking went, while the lists below are
  // stored by program id and outlast a new request.
  const { request, response, status, loading } = useApiRequest(ON_CALL_LOG_API.getAllAssignedResidentsByProgram);
  // Where a colleague has moved the call meanwhile, the choice made before is void.
  const [chosen, setChosen] = useState<{ id: Id; insteadOf?: Id }>();
  // A choice counts only while the stored program is still the one it replaced. With a call of
  // program 5, choosing 8 stores { id: 8, insteadOf: 5 } and asked is 8; if the call then arrives
  // with program 6, 5 no longer matches and asked is 6. For a new call both sides are undefined,
  // so the choice stands.
  const asked = chosen && chosen.insteadOf === programId ? chosen.id : programId;
  const [lists, setLists] = useState<Record<string, AssignedResidentRow[]>>({});
  // Stores the list under the id it was asked with, so a late answer for one program cannot pass
  // for another's. Any status but 200 leaves the earlier list in place.
  const ask = (id: Id) =>
    request(id).then(({ status: ended, data }) => {
      // Built from the latest state and not from the lists of this render, or two answers close
      // together could drop one another.
      if (ended === 200) setLists((before) => ({ ...before, [id]: addResidentName(data ?? [])! }));
    });
  // A new call has no program yet, so nothing is asked until load is called.
  useEffect(() => {
    if (programId !== undefined) void ask(programId);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- those of the stored call, once for each program
  }, [programId]);
  // Ignores a missing id, which also makes a retry harmless when no program has been asked for.
  // The current programId is noted with the choice so that a later move of the call can be
  // noticed.
  const load = (id: Id | null | undefined) => {
    if (id === undefined || id === null) return;
    setChosen({ id, insteadOf: programId });
    void ask(id);
  };
  // The form tells three cases apart: offered is there after a 200, isLost is true after another
  // status, and neither holds while loading or while status is still null, when the loader shows.
  return {
    offered: !loading && status === 200 ? addResidentName(response ?? []) : undefined,
    /** Also while they are asked for again, or when that fails: a save still tells who lives elsewhere. */
    known: lists[String(asked)],
    isLost: !loading && status !== 200 && status !== null,
    load,
    // Goes through load, so the program asked for again also becomes the chosen one.
    retry: () => load(asked),
  };
}

const styles = StyleSheet.create({ elsewhere: { ...type.small, color: colors.textSoft } });
