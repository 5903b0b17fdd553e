import { PagedList, type PagedListProps } from '../core/ui';
import { Commonnorecodwithmsgcomponent } from './Commonnorecodwithmsgcomponent';
import type { AttendanceResidentRow } from './types';

interface Props extends Omit<PagedListProps<AttendanceResidentRow>, 'keyOf' | 'empty' | 'onRefresh' | 'loading'> {
  loading: boolean;
  /** The rows are all there is. Otherwise they could not be loaded, which must never read as "nobody". */
  isKnown: boolean;
  /** What an empty list says. */
  showMsg: string;
  onRefresh: () => void;
}

export const PeopleList = ({ isKnown, showMsg, ...list }: Props) => (
  <PagedList
    {...list}
    keyOf={(_row, index) => String(index)}
    empty={{
      text: (
        <Commonnorecodwithmsgcomponent
          showLoaderOverall={list.loading}
          showMsg={showMsg}
          refreshScreen={list.onRefresh}
        />
      ),
      isKnown,
      onRetry: list.onRefresh,
    }}
  />
);
