/** Who was told of the incident, and when. */
import { useSyncExternalStore } from 'react';
import { alertDialog, LoadFailed, SelectStaffFeild, Text, type } from '../../../core/ui';
import type { Id } from '../../../core/userInfo';
import { ReportField } from '../../form/ReportField';
import { filterByIds, getStaffBySingleID } from '../../reportLists';
import type { NotifiedRoles } from '../detail';
import { getRolesAssigned, getUsers, isDone, type NotifiedStaff, TRY_AGAIN } from '../sections';
import { Told } from '../Told';

type Roles = 'supervisorRoles' | 'nurseRoles';

interface Known {
  all: NotifiedStaff[];
  /** Who may be told. */
  roles: NotifiedRoles;
}
/** Nothing when that can't be told. */
async function loadStaff(): Promise<Known | undefined> {
  const settings = await getRolesAssigned();
  const users = isDone(settings) && (await getUsers());
  return isDone(settings) && users && isDone(users) ? { all: users.data, roles: settings.data } : undefined;
}
/** For all fields of a screen, however often they are drawn: asks once, and again only after a failure. */
export function staffToNotify() {
  let found: Known | 'lost' | undefined;
  let isAsked = false;
  const fields = new Set<() => void>();
  const show = (next: typeof found) => {
    found = next;
    fields.forEach((redraw) => redraw());
  };
  const load = async () => {
    isAsked = true;
    show(undefined);
    const staff = await loadStaff();
    isAsked = staff !== undefined;
    show(staff ?? 'lost');
    if (!staff && fields.size > 0) alertDialog('Warning', TRY_AGAIN);
  };
  return {
    load,
    get: () => found,
    subscribe(redraw: () => void) {
      fields.add(redraw);
      if (!isAsked) void load();
      return () => void fields.delete(redraw);
    },
  };
}

interface Held {
  id: Id;
  text?: string;
}
interface StaffProps {
  /** The screen's own `staffToNotify()`. */
  staff: ReturnType<typeof staffToNotify>;
  roles: Roles;
  /** "Select Supervisor" */
  prompt: string;
  /** Whom the form holds. Without a text the list gives the name. */
  held: Held | null;
  editable?: boolean;
  /** Nobody, when the list was left without a choice. */
  onPick: (staff: NotifiedStaff | undefined) => void;
}

/** The staff field of a notification. Whoever has left is offered only where the form holds one of them. */
function NotifiedStaffField({ staff: list, roles, prompt, held, editable, onPick }: StaffProps) {
  const staff = useSyncExternalStore(list.subscribe, list.get);
  const known = staff === 'lost' ? undefined : staff;
  const all = known?.all ?? [];
  const person = held ? getStaffBySingleID(held.id, all) : undefined;
  const offered = filterByIds(known?.roles[roles]?.valueString, all).filter(
    ({ act }) => act !== false || person?.act === false,
  );
  const name = held ? (held.text ?? person?.text) : undefined;
  if (staff === 'lost') {
    return (
      <>
        {name && <Text style={type.body}>{name}</Text>}
        <LoadFailed text="The staff could not be loaded." onRetry={() => void list.load()} />
      </>
    );
  }
  if (staff && offered.length === 0 && !held) return <Text style={type.body}>Nobody can be chosen here.</Text>;
  // Nobody should take a person without a name for none.
  const text = name || (known ? 'Not in the list of staff' : 'Loading staff …');
  return (
    <SelectStaffFeild
      singleSelect
      isEdit
      marksChoice
      data={offered}
      selctedData={held ? [{ ...held, text } as NotifiedStaff] : []}
      placeHolderText={prompt}
      title={prompt}
      editable={editable !== false && staff !== undefined}
      onClose={([picked]) => {
        // Whoever stays keeps the name that the form holds, and who only looked has entered nothing.
        if (String(picked?.id) !== String(held?.id)) onPick(picked);
      }}
    />
  );
}

interface BlockProps extends StaffProps {
  title: string;
  required?: boolean;
  /** "MM/DD/YYYY" and "h:mm A" */
  date: string | null;
  time: string | null;
  onDate: (text: string | null) => void;
  onTime: (text: string | null) => void;
}

export const NotificationBlock = ({ title, required, date, time, onDate, onTime, ...staff }: BlockProps) => (
  <ReportField title={title} required={required}>
    <NotifiedStaffField {...staff} />
    <Told title={title} date={date} time={time} onDate={onDate} onTime={onTime} />
  </ReportField>
);
