import { StyleSheet } from 'react-native';
import { Button, colors, Loader, Text, type } from '../../core/ui';
import { StepButtons } from './ReportFrame';

interface Way {
  title: string;
  onPress: () => void;
}

interface Props {
  /** Whether the server has told what the person may do; not set while it is asked. */
  rightsKnown?: boolean;
  onRetry: () => void;
  onBack: () => void;
  /** What may be pressed, once the rights are known. */
  ways?: { main: Way; also?: Way };
  busy?: boolean;
}

/** The last buttons of a report form. Before the rights are known there is no way to save. */
export function SaveButtons({ rightsKnown, onRetry, onBack, ways, busy }: Props) {
  if (!ways) {
    return (
      <>
        {rightsKnown === false && <Text style={styles.lost}>What you may save could not be loaded.</Text>}
        <StepButtons onBack={onBack}>
          {rightsKnown === false ? <Button title="Try again" onPress={onRetry} /> : <Loader />}
        </StepButtons>
      </>
    );
  }
  return (
    <>
      <StepButtons onBack={onBack}>
        <Button {...ways.main} loading={busy} />
      </StepButtons>
      {ways.also && <Button type="outline" {...ways.also} disabled={busy} />}
    </>
  );
}

const styles = StyleSheet.create({ lost: { ...type.body, color: colors.danger } });
