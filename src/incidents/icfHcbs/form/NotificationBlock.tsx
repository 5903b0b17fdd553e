/** Who was told of the incident, and when. */
import { useEffect, useState } from 'react';
import { alertDialog, isAlertOpen, LoadFailed, SelectStaffFeild, Text, type } from '../../../core/ui';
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
export function staffToNotify(): typeof loadStaff {
  let asked: ReturnType<typeof loadStaff> | undefined;
  return () =>
    (asked ??= loadStaff().then((found) => {
      if (!found) asked = undefined;
      return found;
    }));
}

interface Held {
  id: Id;
  text?: string;
}
interface StaffProps {
  /** The screen's own `staffToNotify()`. */
  load: typeof loadStaff;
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
function NotifiedStaffField({ load, roles, prompt, held, editable, onPick }: StaffProps) {
  const [staff, setStaff] = useState<Known | 'lost'>();
  const [tries, setTries] = useState(0);
  useEffect(() => {
    let isWanted = true;
    void load().then((found) => {
      if (!isWanted) return;
      setStaff(found ?? 'lost');
      if (!found && !isAlertOpen()) alertDialog('Warning', TRY_AGAIN);
    });
    return () => void (isWanted = false);
  }, [load, tries]);

  const known = staff === 'lost' ? undefined : staff;
  const all = known?.all ?? [];
  const person = held ? getStaffBySingleID(held.id, all) : undefined;
  const offered = filterByIds(known?.roles[roles]?.valueString, all).filter(
    ({ act }) => act !== false || person?.act === false,
  );
  const name = held ? (held.text ?? person?.text) : undefined;
  if (staff === 'lost') {
    const retry = () => {
      setStaff(undefined);
      setTries(tries + 1);
    };
    return (
      <>
        {name && <Text style={type.body}>{name}</Text>}
        <LoadFailed text="The staff could not be loaded." onRetry={retry} />
      </>
    );
  }
  // Nobody should take a person without a name for none.
  const nameless = known ? 'Not in the list of staff' : 'Loading staff …';
  if (staff && offered.length === 0 && !held) return <Text style={type.body}>Nobody can be chosen here.</Text>;
  return (
    <SelectStaffFeild
      singleSelect
      data={offered}
      selctedData={held && name ? [{ ...held, text: name } as NotifiedStaff] : []}
      placeHolderText={held && !name ? nameless : prompt}
      title={prompt}
      editable={editable !== false && staff !== undefined}
      onClose={([picked]) => onPick(picked)}
    />
  );
}

interface BlockProps extends StaffProps {
  title: string;
  required?: boolean;
  /** "MM/DD/YYYY" and "h:mm A" */
  date: string | null;
  time: string | null;
  onDate: (text: string) => void;
  onTime: (text: string) => void;
}

export const NotificationBlock = ({ title, required, date, time, onDate, onTime, ...staff }: BlockProps) => (
  <ReportField title={title} required={required}>
    <NotifiedStaffField {...staff} />
    <Told title={title} date={date} time={time} onDate={onDate} onTime={onTime} />
  </ReportField>
);
