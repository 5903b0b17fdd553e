/*
 * Draws one line of recipients and opens their selection on a tap. The people belong to the parent
 * and come in as a prop, while the roles, groups and programs they were found by are remembered
 * here between visits to the selection. A tap sends all of it out together with a callback, which
 * stores the new filters and reports the new people to the parent.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, DrawingGuard, radius, spacing, Text, touchTarget, type } from '../../core/ui';
import { whichOne } from '../../core/whichOne';
import type { GroupChoice, ProgramChoice, Recipient, RoleChoice } from '../types';

/**
 * The order matches what the selection screen hands back. It differs from goToSelectRecipents
 * below, where the programs come last, after the callback and the filters flag.
 */
type Selected = (staff: Recipient[], roles: RoleChoice[], groups: GroupChoice[], programs: ProgramChoice[]) => void;

interface Props {
  type: 'To' | 'Cc' | 'Bcc';
  staffSelected: readonly Recipient[];
  /** Gets the people as they were when the choice began, too. */
  updateStaff: (staff: Recipient[], before: readonly Recipient[]) => void;
  goToSelectRecipents: (
    staff: readonly Recipient[],
    roles: RoleChoice[],
    groups: GroupChoice[],
    returnData: Selected,
    filters: boolean,
    programs: ProgramChoice[],
  ) => void;
  /** People can be found by program, role and group. */
  filters?: boolean;
}

/** Drawn at once; of the others only the number shows. */
const NAMED = 2;
const PROMPT = 'Select Staff';
/**
 * The state is replaced as a whole, so all three lists have to be set together.
 */
const nothing = { roles: [] as RoleChoice[], groups: [] as GroupChoice[], programs: [] as ProgramChoice[] };

/** One line of people on a message. A tap on them leads to their selection. */
export function Messagerecipientscomponent({ type: line, staffSelected: staff, filters = false, ...on }: Props) {
  const [chosen, setChosen] = useState(nothing);
  const staffSelectedReturn: Selected = (selected, roles, groups, programs) => {
    setChosen({ roles, groups, programs });
    // This `staff` is the list from the drawing in which the tap happened, even if the prop has
    // changed since. The parent can use it to tell what was changed in the selection from what
    // changed elsewhere meanwhile.
    on.updateStaff(selected, staff);
  };
  const select = () =>
    on.goToSelectRecipents(staff, chosen.roles, chosen.groups, staffSelectedReturn, filters, chosen.programs);
  return (
    <LineOf title={line}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={whichOne(line, ...(staff.length > 0 ? spoken(staff) : [PROMPT]))}
        accessibilityHint={`Selects who is in ${line}`}
        onPress={select}
        style={styles.people}
      >
        {staff.length === 0 ? (
          <Text style={styles.prompt}>{PROMPT}</Text>
        ) : (
          <DrawingGuard draw={() => <People staff={staff} />} />
        )}
      </Pressable>
    </LineOf>
  );
}

/**
 * Counts only those not drawn: five people give "3 more...", while one or two give false instead
 * of a text.
 */
const moreThan = (staff: readonly unknown[]) => staff.length > NAMED && `${staff.length - NAMED} more...`;

/** As they are drawn. A line of an old thread can hold null. */
const spoken = (staff: readonly (Recipient | null)[]) => [
  ...staff.slice(0, NAMED).map((one) => one?.text),
  moreThan(staff),
];

/**
 * Taking text out of a null entry throws, which is why this is drawn inside DrawingGuard and not
 * directly in the line. Only the first two entries are read, so a null further back does no harm.
 */
const People = ({ staff }: { staff: readonly Recipient[] }) => (
  <>
    {staff.slice(0, NAMED).map(({ text }, index) => (
      <NameChip key={index} name={text} />
    ))}
    {staff.length > NAMED && <Text style={[styles.chip, styles.more]}>{moreThan(staff)}</Text>}
  </>
);

/**
 * Null and undefined are allowed because React draws nothing for them: the chip is then merely
 * empty.
 */
export const NameChip = ({ name }: { name: string | null | undefined }) => <Text style={styles.chip}>{name}</Text>;

/** A line at the head of a message. */
export const LineOf = ({ title, children }: { title: string; children: React.ReactNode }) => (
  <View style={styles.line}>
    <Text style={styles.title}>{title}: </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: {
    minHeight: touchTarget + 5,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  title: { ...type.bodyStrong, flexShrink: 0, minWidth: 52, color: colors.textSoft },
  people: {
    flex: 1,
    minHeight: touchTarget + 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: spacing.xs,
    paddingVertical: spacing.xs,
  },
  prompt: { ...type.body, color: colors.textFaint },
  chip: {
    ...type.body,
    maxWidth: '100%',
    paddingHorizontal: spacing.md,
    paddingVertical: 3,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: colors.border,
  },
  more: { color: colors.onAccent, backgroundColor: colors.accent },
});
