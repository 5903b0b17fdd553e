import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { LogDetail } from '../core/types/careTracker';
import { colors, Sheet, spacing, Text, touchTarget, type } from '../core/ui';
import { NumberedTexts } from './LogPage';

export type OptionTab = 'reading' | 'prompts';

interface Props {
  /** Nothing keeps the sheet closed. */
  option?: LogDetail['options'][number];
  tab: OptionTab;
  onTab: (tab: OptionTab) => void;
  onClose: () => void;
}

/** What was read and prompted with one provided option. */
export function OptionSheet({ option, tab, onTab, onClose }: Props) {
  return (
    <Sheet open={option !== undefined} title={option?.optionText} height="half" onClose={onClose}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        <Tab title="Readings" isActive={tab === 'reading'} onPress={() => onTab('reading')} />
        <Tab title="Prompts" isActive={tab === 'prompts'} onPress={() => onTab('prompts')} />
      </View>
      <ScrollView contentContainerStyle={styles.body}>
        {tab === 'reading' ? (
          <Part title="Readings" empty="No Reading" count={option?.readings.length}>
            {option?.readings.map(({ readingText, value, unit }, index) => (
              <View key={index}>
                <Text style={styles.soft}>{readingText}</Text>
                <Text style={styles.text}>{`${value} ${unit}`}</Text>
              </View>
            ))}
          </Part>
        ) : (
          <Part title="Prompts" empty="No Prompt" count={option?.prompts.length}>
            <NumberedTexts texts={option?.prompts ?? []} />
          </Part>
        )}
      </ScrollView>
    </Sheet>
  );
}

function Tab({ title, isActive, onPress }: { title: string; isActive: boolean; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={isActive}
      onPress={onPress}
      style={[styles.tab, isActive && styles.active]}
    >
      <Text style={[styles.tabTitle, isActive && styles.activeTitle]}>{title}</Text>
    </Pressable>
  );
}

const Part = ({
  title,
  empty,
  count,
  children,
}: {
  title: string;
  empty: string;
  count?: number;
  children: ReactNode;
}) =>
  count ? (
    <>
      <Text accessibilityRole="header" style={styles.heading}>
        {title}
      </Text>
      {children}
    </>
  ) : (
    <Text style={styles.soft}>{empty}</Text>
  );

const darkGreen = '#225e47';

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colors.border },
  tab: { flex: 1, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  active: { borderBottomWidth: 3, borderColor: darkGreen },
  tabTitle: { ...type.bodyStrong, color: colors.textSoft },
  activeTitle: { color: darkGreen },
  body: { gap: spacing.sm, padding: spacing.lg },
  heading: type.heading,
  text: type.body,
  soft: { ...type.body, color: colors.textSoft },
});
