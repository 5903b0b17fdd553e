import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Button,
  type Chip,
  ChipRow,
  colors,
  DrawingGuard,
  FiltersNote,
  Icon,
  layout,
  PagedList,
  type PagedListProps,
  spacing,
  Text,
  type,
} from '../../core/ui';

export interface ChoiceRow {
  label: string;
  items: readonly Chip<number>[];
  selected: readonly number[];
  onPick: (id: number) => void;
}

/** Over the reports: what they are narrowed to. */
export const ReportChoices = ({ choices }: { choices: readonly ChoiceRow[] }) => (
  <View style={styles.head}>
    {choices.map(({ label, ...row }) => (
      <ChipRow key={label} label={label} color={colors.success} {...row} />
    ))}
  </View>
);

interface BarProps {
  /** How many reports are in the list, and how many there are. Nothing while that isn't known. */
  shown?: number;
  total?: number;
  onFilter?: () => void;
}

/** The number of reports, and the way to more filters. */
const ReportBar = ({ shown, total, onFilter }: BarProps) => (
  <>
    <Text style={styles.count}>
      {shown === 0 ? (
        <>
          <Text style={styles.number}>0</Text> Reports
        </>
      ) : total ? (
        <>
          <Text style={styles.number}>{`${shown} - ${total}`}</Text> Reports
        </>
      ) : null}
    </Text>
    {onFilter && (
      <Button
        type="clear"
        title="Filters"
        icon={<Icon name="filter-list" size={20} color={colors.accent} />}
        onPress={onFilter}
      />
    )}
  </>
);

interface ListProps<Report> extends Omit<PagedListProps<Report>, 'empty' | 'renderRow' | 'bar'>, BarProps {
  onRefresh: () => void;
  renderCard: (report: Report) => ReactElement;
  /** The first page could not be had. */
  failed?: boolean;
  emptyText?: string;
  isNarrowed?: boolean;
  /** Takes the filters off, for whoever has no way to them. */
  onShowAll: () => void;
}

/** The reports themselves, as cards. "None" is said only when that is known. */
export const ReportList = <Report,>({
  renderCard,
  failed,
  emptyText = 'No Incident Report Found',
  shown,
  total,
  onFilter,
  isNarrowed,
  onShowAll,
  ...list
}: ListProps<Report>) => (
  <PagedList
    {...list}
    ahead={0.1}
    bar={<ReportBar shown={shown} total={total} onFilter={onFilter} />}
    header={
      isNarrowed ? (
        <FiltersNote missing="every report">
          {!onFilter && <Button type="clear" title="Show all" onPress={onShowAll} />}
        </FiltersNote>
      ) : null
    }
    renderRow={(report) => (
      <View style={styles.card}>
        <DrawingGuard draw={() => renderCard(report)} fallback={<Text>Something went wrong</Text>} />
      </View>
    )}
    empty={{ icon: 'warning', text: emptyText, isKnown: !failed, onRetry: list.onRefresh }}
  />
);

const styles = StyleSheet.create({
  head: { ...layout.column, paddingTop: spacing.xs },
  count: { ...type.small, color: colors.textSoft },
  number: { ...type.label, color: colors.text },
  card: { paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
});
