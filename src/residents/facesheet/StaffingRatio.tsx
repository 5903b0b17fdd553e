/*
 * Shows how many staff go with how many individuals in each setting, with the services, comments
 * and last update on record. ratiosOf turns the record's ratio texts into rows, and content()
 * decides what stands around them. The update line is outside the card, so it can also appear
 * below the "no information" notice.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../core/userInfo';
import { Card, Chips, colors, Fact, NoInformation, radius, spacing, Text, type, Unknown } from '../../core/ui';
import { FacesheetTab } from './FacesheetTab';
import { ratiosOf } from './ratios';

export default class StaffingRatio extends FacesheetTab {
  title = 'Staffing Ratio';

  read(residentId: Id) {
    return this.staffingRatioApi(residentId);
  }
  isComplete() {
    // null passes as read: it is an answer without a record.
    return this.state.staffingRatio !== undefined;
  }

  content() {
    const { staffingRatio: record } = this.state;
    if (record === undefined) return <Unknown />;
    // The record may still be null here, since only undefined was turned away above.
    const on = record?.updatedOnWithTimeZone;
    // A record with an id of 0 or below is treated like none. With minRatio true the card says
    // "Yes" and ratiosOf gives no rows; with minRatio false and "2:5" at home it says "No" and
    // shows 2 staff and 5 individuals.
    return (
      <>
        {record && record.id > 0 ? (
          <Card>
            <View style={styles.line}>
              <Text style={[type.bodyStrong, styles.first]}>No Minimum Ratio</Text>
              <Text style={type.body}>{record.minRatio ? 'Yes' : 'No'}</Text>
            </View>
            {ratiosOf(record).map(({ title, staff, individuals }) => (
              <Fact key={title} title={title}>
                <View style={styles.line}>
                  <Text style={styles.count}>{staff}</Text>
                  <Text style={type.body}>Staff</Text>
                  <Text style={styles.count}>{individuals}</Text>
                  <Text style={type.body}>Individuals</Text>
                </View>
              </Fact>
            ))}
            {record.supports?.length > 0 && (
              <Fact title="Services ">
                <Chips names={record.supports.map(({ text }) => text)} />
              </Fact>
            )}
            {Boolean(record.comments) && <Fact title="Comments">{record.comments}</Fact>}
          </Card>
        ) : (
          <NoInformation />
        )}
        {Boolean(record?.updatedByName) && (
          <Text style={styles.updated}>{`Last updated by ${record?.updatedByName}${on ? ` on ${on}` : ''}`}</Text>
        )}
      </>
    );
  }
}

/**
 * The minWidth in count keeps a one-digit number from shrinking to a narrow pill.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  first: { flex: 1 },
  count: {
    ...type.bodyStrong,
    minWidth: 36,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: radius.round,
    textAlign: 'center',
    backgroundColor: colors.border,
  },
  updated: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
