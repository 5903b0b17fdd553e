import { useEffect, useRef, useState } from 'react';
import type { Id } from '../core/userInfo';

/**
 * Records that belong to a call, asked for anew with each new number of a round. The newest counts: an answer that was
 * on its way when the list changed would bring back what is gone.
 */
export function useRecords<Row>(
  ask: () => Promise<{ status?: number; data: Row[] | null }>,
  { id, round }: { id: Id; round: number },
) {
  const [rows, setRows] = useState<Row[]>();
  const [isLost, setLost] = useState(false);
  const latest = useRef(0);

  /** The whole list as a change was answered, or what becomes of the rows shown. */
  const take = (next: Row[] | ((rows: Row[]) => Row[])) => {
    latest.current++;
    if (Array.isArray(next)) setLost(false);
    setRows((before) => (Array.isArray(next) ? next : next(before ?? [])));
  };
  const load = (): Promise<void> => {
    const number = ++latest.current;
    return ask().then(({ status, data }) => {
      if (latest.current !== number) return;
      if (status === 200) setRows(data ?? []);
      setLost(status !== 200);
    });
  };
  useEffect(() => {
    void load();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once a call and a round
  }, [id, round]);
  return { rows, isLost, load, take };
}
