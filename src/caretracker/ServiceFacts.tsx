/*
 * Shows the fixed facts of a service as a card: title, description, a row of small tiles and the
 * lines about who is assigned. Fact leaves out whatever has no text, so the card shrinks with the
 * data. The assignees are worked out separately, because tasks and other services name them
 * differently.
 */
import { StyleSheet, type TextStyle, View } from 'react-native';
import { tidyText } from '../core/names';
import type { ServiceDetail } from '../core/types/careTracker';
import type { Id } from '../core/userInfo';
import { colors, layout, spacing, Text, type } from '../core/ui';

/** What the service is and who gives it. */
export function ServiceFacts({ service, loginId }: { service: ServiceDetail; loginId?: Id }) {
  // Only the first funding stream is shown. Its label is given below because the default wording
  // would put the caption first.
  const funding = tidyText(service.serviceFundingStreams?.[0]?.fStream_Title);
  const { title, description, typeName, locationName } = service;
  return (
    <View style={styles.card}>
      <Fact caption="Title" text={title} style={styles.strong} />
      <Fact caption="Description" text={description} />
      <View style={styles.tiles}>
        <Fact caption="Type" text={typeName} />
        <Fact caption="Location" text={locationName} />
        <Fact caption="Funding Stream" text={funding} label={`${funding} Funding Stream`} />
      </View>
      {assignees(service, loginId).map((line, index) => (
        <Text key={index} style={styles.assignee}>
          {line}
        </Text>
      ))}
    </View>
  );
}

function assignees({ isTask, serviceStaff }: ServiceDetail, loginId?: Id): string[] {
  const staff = serviceStaff ?? [];
  // A userId of 0 or a missing one never counts as the user, even if loginId is missing as well.
  const isMe = ({ userId }: { userId: number }) => Boolean(userId) && userId === loginId;
  // Outside tasks only the first staff member is looked at, and only the user's own assignment
  // gives a line; anybody else gives none.
  if (!isTask) return staff.length > 0 && isMe(staff[0]) ? ['Assigned to Me'] : [];
  const lines = staff.map((entry) => {
    const role = tidyText(entry.roleName);
    // "Ann" with the role "Nurse" becomes "Assigned to Ann (Nurse)"; without a role the brackets
    // go too. With neither, the line is empty and the filter below drops it.
    const name = [tidyText(entry.staffName), role && `(${role})`].filter(Boolean).join(' ');
    return isMe(entry) ? 'Assigned to Me' : name && `Assigned to ${name}`;
  });
  return lines.filter(Boolean);
}

interface FactProps {
  caption: string;
  text?: string | null;
  label?: string;
  style?: TextStyle;
}

/**
 * The outer View is one element for a screen reader, which reads the label in place of the two
 * texts. Without a label it is built from both, as in "Type is Meal".
 */
function Fact({ caption, text, label = `${caption} is ${text}`, style }: FactProps) {
  if (!text) return null;
  return (
    <View accessible accessibilityLabel={label} style={styles.fact}>
      <Text style={styles.caption}>{caption}</Text>
      <Text style={[styles.text, style]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, ...layout.card },
  fact: { maxWidth: '100%' },
  caption: { ...type.small, color: colors.textSoft },
  text: type.body,
  strong: type.heading,
  tiles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl, rowGap: spacing.md },
  assignee: { ...type.label, color: colors.accentPressed },
});
