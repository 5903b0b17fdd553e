/*
 * Shows a call's follow-up tasks in one card and asks for them again when the call or the round
 * changes. The rows come through useRecords and go to one ListingCard each. Deleting happens here
 * and ends in a new load, while adding and completing are passed to the parent, which raises the
 * round to have the list read again.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { isGone } from '../../base/rows';
import { OCL_MODULE_ID } from '../../core/onCallLog/helpers';
import { Card, colors, Icon, IconButton, Loadercomponent, LoadFailed, NotAllLoaded, Text, type } from '../../core/ui';
import { type Id, UserInfoContext } from '../../core/userInfo';
import { ON_CALL_LOG_API, taskPath } from '../requests';
import type { CoreTask } from '../types';
import { useRecords } from '../useRecords';
import { ListingCard } from './ListingCard';

interface Props {
  /** The call's. */
  id: Id;
  /** The list is asked for anew with each new number. */
  round: number;
  /** Hears which tasks there are already. */
  onAdd: (tasks: readonly CoreTask[]) => void;
  onComplete: (task: CoreTask) => void;
}

/** What is to be done about a call. Whoever sees it may add, complete and delete; the server decides. */
export function FollowUpList({ id, round, onAdd, onComplete }: Props) {
  const { loginUserInfo } = useContext(UserInfoContext);
  // Loading and the check after a deletion share this function, so both read the same list under
  // the signed-in person's path.
  const ask = () => ON_CALL_LOG_API.getFollowUpActionList(id, OCL_MODULE_ID, taskPath(loginUserInfo));
  const { rows: tasks, isLost, load } = useRecords(ask, { id, round });
  const remove = async ({ service_Id }: CoreTask): Promise<boolean> => {
    const { status } = await ON_CALL_LOG_API.deleteFollowUpAction(service_Id);
    // A status other than 200 doesn't prove that the task is still there, so isGone also gets a
    // fresh read of the list and the id to look for.
    const isDeleted = await isGone(status === 200, async () => (await ask()).data, service_Id, 'service_Id');
    // Nobody waits for the reload: the card gets its result at once. After a failed deletion the
    // rows stay as they are.
    if (isDeleted) void load();
    return isDeleted;
  };
  // Rows that are there stay visible when a load is lost, with a retry above them. The text for an
  // empty list needs a load that wasn't lost, as a failure says nothing about how many tasks there
  // are.
  return (
    <Card>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={type.heading}>
          Follow Up Action
        </Text>
        <IconButton label="Add a follow up" onPress={() => onAdd(tasks ?? [])}>
          <Icon name="add" size={26} color={colors.accent} />
        </IconButton>
      </View>
      {isLost && (tasks ? <NotAllLoaded onRetry={load} /> : <LoadFailed onRetry={load} />)}
      {!tasks && !isLost && <Loadercomponent showLoaderOverall />}
      {tasks?.length === 0 && !isLost && <Text style={styles.none}>No Follow Up Action Report Added.</Text>}
      {tasks?.map((task) => (
        <ListingCard
          key={task.service_Id}
          data={task}
          onDelete={() => remove(task)}
          onComplete={() => onComplete(task)}
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  none: { ...type.body, textAlign: 'center', color: colors.textSoft },
});
