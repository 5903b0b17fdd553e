import type { LoadedList } from '../../loadedLists';
import { tidyText } from '../../names';
import type { Id } from '../../userInfo';
import { IconFontAwesome } from '../theme/icons';
import { colors } from '../theme/tokens';
import { PickerField } from './PickerField';

const NO_LIST: LoadedList<never> = { status: 'loading', rows: [] };

/** What tells one kind of list from another. */
export interface ListKind<Row> {
  prompt: string;
  /** When it is not the prompt. */
  title?: string;
  searchPlaceholder: string;
  idOf: (row: Row) => Id | undefined;
  /** What is shown and searched. */
  textsOf: (row: Row) => [text: string | undefined, note?: string];
  /** The choice as the field shows it, when it is not the row's text. */
  chosenText?: (row: Row) => string;
  /** "No Record Found" stands also below the chosen row when there is no other. */
  saysNoOther?: boolean;
  /** A search without a match shows nothing; the text is for a list without rows. */
  isSilent?: boolean;
  /** Rows keep the server's order, each behind a bookmark. */
  hasBookmarks?: boolean;
}

export interface ListFieldProps<Row> {
  list?: LoadedList<Row>;
  chosen?: Row;
  /** It was looked for and not there. */
  isMissing?: boolean;
  disabled?: boolean;
  onPick: (row: Row) => void;
}

/** Codes may be numbers, and texts missing. */
const holds = (text: unknown, wanted: string) => tidyText(text).toLowerCase().includes(wanted);

/** A field in which a record is chosen from a list that its form loads. */
export function ListField<Row>({
  kind,
  list = NO_LIST,
  chosen,
  isMissing,
  disabled,
  onPick,
}: ListFieldProps<Row> & { kind: ListKind<Row> }) {
  const {
    prompt,
    title = prompt,
    searchPlaceholder,
    idOf,
    textsOf,
    chosenText,
    saysNoOther,
    isSilent,
    hasBookmarks,
  } = kind;
  const chosenId = chosen && idOf(chosen);
  const isChosen = (row: Row) => chosenId !== undefined && String(idOf(row)) === String(chosenId);
  const labelOf = (row: Row) => textsOf(row)[0] ?? '';
  return (
    <PickerField
      items={list.rows}
      loading={list.status === 'loading'}
      keyOf={(row, index) => `${idOf(row)} ${index}`}
      labelOf={labelOf}
      noteOf={(row) => textsOf(row)[1]}
      text={chosen ? (chosenText ?? labelOf)(chosen) : prompt}
      isPrompt={!chosen}
      title={title}
      search={(rows, text) => {
        const wanted = tidyText(text).toLowerCase();
        return wanted ? rows.filter((row) => textsOf(row).some((one) => holds(one, wanted))) : rows;
      }}
      searchOnSubmit
      searchPlaceholder={searchPlaceholder}
      emptyText={isSilent && list.rows.length > 0 ? undefined : 'No Record Found'}
      onRetry={list.retry}
      saysNoOther={saysNoOther}
      isSelected={isChosen}
      selectedFirst={!hasBookmarks}
      rowMark={(row) => (
        <IconFontAwesome
          name={hasBookmarks ? 'bookmark' : isChosen(row) ? 'dot-circle-o' : 'circle-o'}
          size={22}
          color={isChosen(row) ? colors.accent : colors.textFaint}
        />
      )}
      disabled={disabled}
      onOpen={list.status === 'failed' ? list.retry : undefined}
      required={isMissing && !(chosen && Number(idOf(chosen)) > 0)}
      onPick={(row) => onPick(list.rows.find((one) => idOf(one) === idOf(row)) ?? row)}
    />
  );
}
