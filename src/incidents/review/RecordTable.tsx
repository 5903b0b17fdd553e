/*
 * Draws documents and signatures in one shared table of three columns, and decides what stands
 * there while a list is not yet known. LoadedRows comes first: it turns undefined into a loader
 * and false into a failure with a retry, and hands a real array to its children. DocumentRows and
 * SignatureRows then turn their records into headings, cells and a name for the delete label, and
 * RecordTable lays these out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  colors,
  Icon,
  IconButton,
  Loader,
  LoadFailed,
  spacing,
  Text,
  touchTarget,
  type,
  ViewablePicture,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import type { IncidentDocument, ReportSignature } from '../types';

interface Props<Row> {
  /**
   * The headings also serve as React keys, so the three must differ.
   */
  columns: readonly [string, string, string];
  rows: readonly Row[];
  /**
   * Cells follow the order of the columns with the date last, because widths are given by
   * position.
   */
  cells: (row: Row) => readonly [ReactNode, ReactNode, ReactNode];
  nameOf: (row: Row) => string;
  /**
   * When left out, both the bins and the blank cell above them go, so headings and cells stay in
   * line either way.
   */
  onDelete?: (id: Id) => void;
}

/**
 * Counted from zero, so the third column. Its flex of 1.25 replaces the 1 of the others and gives
 * it 1.25 / 3.25, about 38% of the width the three share.
 */
const DATE = 2;

/** What lies under a report, in three columns. */
function RecordTable<Row extends { id?: Id }>({ columns, rows, cells, nameOf, onDelete }: Props<Row>) {
  // An empty list draws nothing, not even headings; the text for "none" comes from the callers.
  if (rows.length === 0) return null;
  return (
    <View>
      <View style={styles.row}>
        {columns.map((column, index) => (
          <Text key={column} style={[styles.cell, index === DATE && styles.date, styles.head]}>
            {column}
          </Text>
        ))}
        {onDelete && <View style={styles.action} />}
      </View>
      {rows.map((row) => (
        <View key={row.id} style={[styles.row, styles.line]}>
          {cells(row).map((cell, index) => (
            <View key={index} style={[styles.cell, index === DATE && styles.date]}>
              {cell}
            </View>
          ))}
          {onDelete && (
            <View style={styles.action}>
              <IconButton label={`Delete ${nameOf(row)}`} onPress={() => onDelete(row.id!)}>
                <Icon name="delete-outline" color={colors.danger} />
              </IconButton>
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

const Fact = ({ children }: { children: ReactNode }) => <Text style={type.small}>{children}</Text>;

interface DocumentsProps {
  rows: readonly IncidentDocument[];
  /**
   * A false result leaves the cell blank, since React draws nothing for it.
   */
  dateOf: (updatedOn: string) => string | false;
  onDelete?: (id: Id) => void;
}
export const DocumentRows = ({ rows, dateOf, onDelete }: DocumentsProps) => (
  <RecordTable
    columns={['Name', 'Uploaded By', 'Uploaded On']}
    rows={rows}
    nameOf={({ fileTitle }) => fileTitle}
    cells={({ fileTitle, firstName, lastName, updatedOn }) => [
      <Fact key="name">{fileTitle}</Fact>,
      <Fact key="by">{`${firstName} ${lastName}`}</Fact>,
      <Fact key="on">{dateOf(updatedOn)}</Fact>,
    ]}
    onDelete={onDelete}
  />
);

interface SignaturesProps {
  rows: readonly ReportSignature[];
  /**
   * When left out, the row's own date is shown as it stands; pass this to show another field, such
   * as updatedOn.
   */
  dateOf?: (row: ReportSignature) => string;
  onDelete?: (id: Id) => void;
}
/**
 * An empty title adds no second line under the name. A row without a signaturePath yields null for
 * its middle cell, yet the date stays in its column because RecordTable wraps each cell in its own
 * View.
 */
export const SignatureRows = ({ rows, dateOf = ({ date }) => date, onDelete }: SignaturesProps) => (
  <RecordTable
    columns={['Name', 'Signature', 'Date']}
    rows={rows}
    nameOf={({ name }) => `the signature of ${name}`}
    cells={(row) => [
      <Text key="name" style={type.label}>
        {row.name}
        {Boolean(row.title) && <Text style={type.small}>{`\n(${row.title})`}</Text>}
      </Text>,
      row.signaturePath ? (
        <ViewablePicture
          key="image"
          source={{ uri: String(row.signaturePath) }}
          title={`Signature of ${row.name}`}
          resizeMode="contain"
          style={styles.image}
        />
      ) : null,
      <Fact key="date">{dateOf(row)}</Fact>,
    ]}
    onDelete={onDelete}
  />
);

interface LoadedProps<Row> {
  /** Nothing while they are on their way, false when they failed to load. */
  rows: Row[] | false | undefined;
  failure: string;
  onRetry: () => void;
  /**
   * Called with an array only, possibly an empty one, so the children need not handle loading or
   * failure.
   */
  children: (rows: Row[]) => ReactNode;
}
/** "There is none" is for the children to say: here it is known. */
export const LoadedRows = <Row,>({ rows, failure, onRetry, children }: LoadedProps<Row>) =>
  rows === undefined ? <Loader /> : rows === false ? <LoadFailed text={failure} onRetry={onRetry} /> : children(rows);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  line: { minHeight: 52, paddingVertical: spacing.xs, borderTopWidth: 1, borderColor: colors.border },
  cell: { flex: 1, minWidth: 0 },
  // On the narrowest phone a date would be cut in two.
  date: { flex: 1.25 },
  head: { ...type.label, color: colors.textSoft },
  // The bin stands at the edge, the room around it beyond.
  action: { width: touchTarget, marginRight: -spacing.md },
  image: { width: 60, height: 20 },
});
