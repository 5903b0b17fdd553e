/** The filters of the on-call log. Other screens store them to open the log already filtered. */
import { useEffect, useState } from 'react';
import { store } from '../storage/store';
import type { Id } from '../userInfo';

interface Picked {
  id: Id;
  [field: string]: unknown;
}

/** Null where nothing is filtered. */
export interface OnCallFilterRecord {
  /** MM/DD/YYYY */
  fromDate: string | null;
  toDate: string | null;
  program: (Picked & { label: string }) | null;
  staffCalling: Picked[] | null;
  typeOfCall: Picked[] | null;
  subTypeOfCall: (Picked & { title: string }) | null;
  individuals: { residentId: Id; residentName: string; [field: string]: unknown }[] | null;
  recordedBy: Picked[] | null;
}

export const initialForm: OnCallFilterRecord = {
  fromDate: null,
  toDate: null,
  program: null,
  staffCalling: null,
  typeOfCall: null,
  subTypeOfCall: null,
  individuals: null,
  recordedBy: null,
};

/** Where they are stored. */
export const ON_CALL_FILTERS = 'ON_CALL_FILTERS';

/**
 * Gives three different answers: the stored record, null when no text is stored, and undefined
 * when reading or parsing fails. It never rejects. The parsed text is cast and not checked, so its
 * fields are whatever was written.
 */
async function load(key: string): Promise<OnCallFilterRecord | null | undefined> {
  try {
    const text = await store.read(key);
    return text ? (JSON.parse(text) as OnCallFilterRecord) : null;
  } catch (error) {
    console.error('Error loading filters', error);
    return undefined;
  }
}

/**
 * Resolves after a failed write as well; the failure only reaches the console.
 */
async function save(key: string, filters: Partial<OnCallFilterRecord>): Promise<void> {
  try {
    await store.write(key, JSON.stringify(filters));
  } catch (error) {
    console.error('Error saving filters', error);
  }
}

export const getOnCallLogFilters = () => load(ON_CALL_FILTERS);
export const setOnCallLogFilters = (filters: OnCallFilterRecord): Promise<void> => save(ON_CALL_FILTERS, filters);

/** The stored filters as a screen holds them. */
export function useFilters(key = 'default_filters') {
  const [filters, setFilters] = useState<Partial<OnCallFilterRecord>>(initialForm);
  const [loading, setLoading] = useState(true);

  useEffect(() => {
    // A read that finishes after the screen has gone, or after the key has changed, is dropped, so
    // one key's filters can't land under another.
    let isHere = true;
    load(key).then((stored) => {
      if (!isHere) return;
      // Null and undefined both leave the state as it is, and loading ends either way.
      if (stored) setFilters(stored);
      setLoading(false);
    });
    return () => {
      isHere = false;
    };
  }, [key]);

  return {
    filters,
    loading,
    saveFilters: (changed: Partial<OnCallFilterRecord>): Promise<void> => {
      // Merges into the filters of the render that this function came from, and the whole record
      // is stored, not the change alone: a new fromDate keeps the individuals already picked.
      const next = { ...filters, ...changed };
      setFilters(next);
      return save(key, next);
    },
    clearFilters: async (): Promise<void> => {
      // The state becomes an empty object, not initialForm, so a cleared field reads undefined
      // rather than null.
      setFilters({});
      try {
        await store.remove(key);
      } catch (error) {
        console.error('Error clearing filters', error);
      }
    },
  };
}
