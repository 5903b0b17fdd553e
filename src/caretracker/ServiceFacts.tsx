import { StyleSheet, View } from 'react-native';
import type { ServiceDetail } from '../core/types/careTracker';
import type { Id } from '../core/userInfo';
import { colors, radius, spacing, Text, type } from '../core/ui';

const collapse = (text: string) => text.replace(/\s+/g, ' ').trim();

/** What the service is and who gives it. */
export function ServiceFacts({ service, loginId }: { service: ServiceDetail; loginId?: Id }) {
  const funding = collapse(service.serviceFundingStreams?.[0]?.fStream_Title ?? '');
  const facts = [
    ['Title', service.title],
    ['Description', service.description],
    ['Type', service.typeName],
    ['Location', service.locationName],
  ];
  return (
    <View style={styles.card}>
      {facts.map(([caption, text]) => text && <Fact key={caption} caption={caption} text={text} label={`${caption} is ${text}`} />)}
      {funding !== '' && <Fact caption="Funding Stream" text={funding} label={`${funding} Funding Stream`} />}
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
  const isMe = ({ userId }: { userId: number }) => Boolean(userId) && userId === loginId;
  if (!isTask) return staff.length > 0 && isMe(staff[0]) ? ['Assigned to Me'] : [];
  return staff.map((entry) =>
    isMe(entry) ? 'Assigned to Me' : `Assigned to ${entry.staffName} (${entry.roleName})`,
  );
}

function Fact({ caption, text, label }: { caption: string; text: string; label: string }) {
  return (
    <View accessible accessibilityLabel={label}>
      <Text style={styles.caption}>{caption}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg, borderRadius: radius.lg, backgroundColor: colors.surface },
  caption: { ...type.small, color: colors.textSoft },
  text: type.body,
  assignee: { ...type.label, color: colors.accentPressed },
});
