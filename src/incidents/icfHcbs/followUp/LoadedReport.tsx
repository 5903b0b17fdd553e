import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Cardforerror, DrawingGuard, layout, Loadercomponent, LoadFailed, spacing } from '../../../core/ui';
import type { IowaReportDetail } from '../detail';

interface Props {
  report?: IowaReportDetail;
  isLost: boolean;
  onRetry: () => void;
  draw: (report: IowaReportDetail) => ReactNode;
}

/** A report to be read, or what stands in its place until it is there. */
export function LoadedReport({ report, isLost, onRetry, draw }: Props) {
  // `draw` also reads its screen's state, such as names that come after the report.
  'use no memo';
  if (report) {
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <DrawingGuard draw={() => draw(report)} fallback={<Cardforerror msg="Something went wrong" />} />
      </ScrollView>
    );
  }
  if (isLost) return <LoadFailed text="The report could not be loaded." onRetry={onRetry} />;
  return <Loadercomponent showLoaderOverall />;
}

const styles = StyleSheet.create({ page: { ...layout.column, gap: spacing.md, padding: spacing.md } });
