/** Who was told of the incident, and when. */
import { useEffect, useState } from 'react';
import {
  alertDialog,
  DateAndTime,
  DatePickerComponentWithPlaceHolder,
  isAlertOpen,
  LoadFailed,
  SelectStaffFeild,
  Text,
  TimePickerComponentWithPlaceHolder,
  type,
} from '../../../core/ui';
import type { Id } from '../../../core/userInfo';
import { ReportField } from '../../form/ReportField';
import { filterByIds, getStaffBySingleID } from '../../reportLists';
import { getRolesAssigned, getUsers, isDone, type NotifiedStaff } from '../sections';

type Roles = 'supervisorRoles' | 'nurseRoles';

interface Known {
  all: NotifiedStaff[];
  /** In the roles that the agency has set for it. */
  inRoles: NotifiedStaff[];
}
/** Nothing when that can't be told. */
async function loadStaff(roles: Roles): Promise<Known | undefined> {
  const settings = await getRolesAssigned();
  const users = isDone(settings) && (await getUsers());
  if (!isDone(settings) || !users || !isDone(users)) return undefined;
  return { all: users.data, inRoles: filterByIds(settings.data[roles]?.valueString, users.data) };
}

interface Held {
  id: Id;
  text?: string;
}
interface StaffProps {
  roles: Roles;
  /** "Select Supervisor" */
  prompt: string;
  /** Whom the form holds. Without a text the list gives the name. */
  held: Held | null;
  editable?: boolean;
  /** Nobody, when the list was left without a choice. */
  onPick: (staff: NotifiedStaff | undefined) => void;
}

/**
 * The staff field of a notification. It finds out for itself who can be chosen; whoever has left is offered only where
 * the form holds one of them.
 */
export function NotifiedStaffField({ roles, prompt, held, editable, onPick }: StaffProps) {
  const [staff, setStaff] = useState<Known | 'lost'>();
  const [tries, setTries] = useState(0);
  useEffect(() => {
    let isWanted = true;
    void loadStaff(roles).then((found) => {
      if (!isWanted) return;
      setStaff(found ?? 'lost');
      if (!found && !isAlertOpen()) alertDialog('Warning', 'Something went wrong, Try again');
    });
    return () => void (isWanted = false);
  }, [roles, tries]);

  const { all, inRoles } = !staff || staff === 'lost' ? { all: [], inRoles: [] } : staff;
  const person = held ? getStaffBySingleID(held.id, all) : undefined;
  const offered = inRoles.filter(({ act }) => act !== false || person?.act === false);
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
  if (staff && offered.length === 0 && !held) return <Text style={type.body}>Nobody can be chosen here.</Text>;
  return (
    <SelectStaffFeild
      singleSelect
      data={offered}
      selctedData={held && name ? [{ ...held, text: name } as NotifiedStaff] : []}
      placeHolderText={prompt}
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

const today = () => new Date();

export const NotificationBlock = ({ title, required, date, time, onDate, onTime, ...staff }: BlockProps) => (
  <ReportField title={title} required={required}>
    <NotifiedStaffField {...staff} />
    <DateAndTime>
      <DatePickerComponentWithPlaceHolder
        title={`${title}, Date`}
        dateValue={date}
        maximumDate={today}
        onDateChange={onDate}
      />
      <TimePickerComponentWithPlaceHolder title={`${title}, Time`} dateValue={time} onDateChange={onTime} />
    </DateAndTime>
  </ReportField>
);
