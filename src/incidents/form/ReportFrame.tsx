/*
 * Gives the report form its outer shape: a header, the step marker and the page of the current
 * step, with a shared row for "Back" and the way on. It keeps no step of its own; the caller
 * passes the number and the matching page together.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStepReadOut } from '../../core/hooks/useReadOut';
import { Button, FormPage, layout, ScreenHeader, spacing } from '../../core/ui';
import { StepMarker } from './StepMarker';

interface Props {
  step: number;
  onClose: () => void;
  /** The page of the current step. */
  children: ReactNode;
}

/** A report form of three steps. Each step begins at its top. */
export function ReportFrame({ step, onClose, children }: Props) {
  // Shared by the marker and useStepReadOut, so the hook can reach the marker's view when the step
  // changes.
  const marker = useRef<View>(null);
  useStepReadOut(step, marker);
  // The key is what starts a step at its top: a new number mounts a new FormPage, with no scroll
  // position left from the last one.
  return (
    <View style={layout.screen}>
      <ScreenHeader title="Report An Incident" left="drawer" onClose={onClose} closeLabel="Close Report" />
      <FormPage key={step}>
        <StepMarker ref={marker} current={step} />
        {children}
      </FormPage>
    </View>
  );
}

interface ButtonsProps {
  onBack?: () => void;
  /** The way on, right of "Back". */
  children: ReactNode;
}

/**
 * Without onBack, as on the first step, the way on fills the row. With it, both sides have flex 1
 * and share the width equally.
 */
export const StepButtons = ({ onBack, children }: ButtonsProps) => (
  <View style={styles.buttons}>
    {onBack && <Button type="outline" title="Back" onPress={onBack} containerStyle={styles.button} />}
    <View style={styles.button}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
