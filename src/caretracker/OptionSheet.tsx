/*
 * Shows the readings or the prompts of one provided option in a half-height sheet. The sheet is
 * fully controlled: the owner holds the option and the tab, and a tab press or a close only calls
 * back. An empty half gets a short notice in place of its heading and list.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { LogDetail } from '../core/types/careTracker';
import { colors, Sheet, spacing, Text, type } from '../core/ui';
import { type Half, HalfTabs } from './HalfTabs';
import { measured, NumberedTexts } from './LogPage';

interface Props {
  /** Nothing keeps the sheet closed. */
  option?: LogDetail['options'][number];
  /**
   * Kept by the owner, so it outlasts the closing of the sheet and a change of option.
   */
  tab: Half;
  onTab: (tab: Half) => void;
  onClose: () => void;
}

/** What was read and prompted with one provided option. */
export function OptionSheet({ option, tab, onTab, onClose }: Props) {
  // The content is also built while the sheet is closed, so each access to option has to allow for
  // undefined.
  return (
    <Sheet open={option !== undefined} title={option?.optionText} height="half" onClose={onClose}>
      <HalfTabs shown={tab} onPick={onTab} />
      <ScrollView contentContainerStyle={styles.body}>
        {tab === 'reading' ? (
          <Part title="Readings" empty="No Reading" count={option?.readings.length}>
            {option?.readings.map((reading, index) => (
              <View key={index}>
                <Text style={styles.soft}>{reading.readingText}</Text>
                <Text style={styles.text}>{measured(reading)}</Text>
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

/**
 * A count of 0 and a missing count both lead to the notice, so a closed sheet without an option
 * needs no case of its own. The count is passed separately because children is already rendered
 * content whose length says nothing reliable.
 */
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

const styles = StyleSheet.create({
  body: { gap: spacing.sm, padding: spacing.lg },
  heading: type.heading,
  text: type.body,
  soft: { ...type.body, color: colors.textSoft },
});
