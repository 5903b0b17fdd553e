/*
 * Draws what is stored about one call as titled, read-only rows, and a separate line saying who
 * last changed it and when. Both read the record handed in and change nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useDateByTimeZone } from '../core/hooks/useDateByTimeZone';
import { colors, Fact, Text, type } from '../core/ui';
import type { OnCallLogRecord } from './types';

/** Everything about a call that its card doesn't say. */
export function CallFacts({ call, people }: { call: OnCallLogRecord; people: string }) {
  return (
    <>
      <Fact title="Sub Type of Call">{call.subType ?? '-'}</Fact>
      <Fact title={people}>{call.perSupportedIds === '0' ? 'N/A' : call.perSupportedNames}</Fact>
      <Fact title="Recorded By">{call.managerName ?? '-'}</Fact>
      <Fact title="Description">{call.des ?? ''}</Fact>
      <Fact title="Action">{call.action ?? ''}</Fact>
    </>
  );
}

/**
 * The call's programId goes along with the date, as the time zone is looked up by it. While the
 * hook gives nothing, the line ends after the dash instead of reading "undefined".
 */
export function LastUpdate({ call: { userName, updatedOn, programId } }: { call: OnCallLogRecord }) {
  const time = useDateByTimeZone({ date: updatedOn, ohId: programId }) || '';
  return (
    <View>
      <Text style={styles.update}>{`Last Updated By/On: ${userName ?? ''} - ${time}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ update: { ...type.small, fontStyle: 'italic', color: colors.textSoft } });
