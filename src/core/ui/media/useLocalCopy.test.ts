/*
 * Tests useLocalCopy against a small fake of the file system in which downloads end only when the
 * test says so. That lets a download finish after its viewer was closed, with the next one already
 * under way.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLocalCopy } from './useLocalCopy';

/** What lies on the phone, and the downloads under way. */
const mockFiles = new Set<string>();
/**
 * In order of asking. The "mock" in both names is needed: Jest lets a mock factory use outer
 * variables only when they are named so.
 */
const mockDownloads: { address: string; end: () => void; fail: () => void }[] = [];
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    get exists() {
      // A prefix match makes one class do for both: a folder exists while any file lies under it,
      // and deleting it takes these along.
      return [...mockFiles].some((file) => file.startsWith(this.uri));
    }
    create() {}
    delete() {
      for (const file of mockFiles) if (file.startsWith(this.uri)) mockFiles.delete(file);
    }
    /** A phone can have stored the file before it hears that nobody wants it. */
    static downloadFileAsync = (address: string, { uri }: Entry) =>
      new Promise<void>((done, refuse) =>
        mockDownloads.push({ address, end: () => (mockFiles.add(uri), done()), fail: () => refuse(new Error('no')) }),
      );
  }
  return { Paths: { cache: 'file:///cache' }, Directory: Entry, File: Entry };
});

test('a file that comes after it was closed is neither shown as the next nor kept', async () => {
  // A leftover of an earlier run, which the first download has to clear away.
  mockFiles.add('file:///cache/shown/left.pdf');
  const failed = jest.fn();
  const look = (address: string) => renderHook(() => useLocalCopy(address, 'pdf', failed));
  const first = look('https://files/a b');
  first.unmount();
  const second = look('https://files/c');
  expect(mockDownloads.map(({ address }) => address)).toEqual(['https://files/a%20b', 'https://files/c']);
  // The first copy lands although its viewer is gone: it must be deleted, and the second viewer
  // must still have nothing.
  await act(async () => mockDownloads[0].end());
  expect([second.result.current, [...mockFiles]]).toEqual([undefined, []]);

  await act(async () => mockDownloads[1].end());
  // Exactly one file is left, and it is the one shown.
  expect([...mockFiles]).toEqual([second.result.current]);
  second.unmount();
  expect([...mockFiles]).toEqual([]);

  look('https://files/d');
  // The closed first viewer reported nothing, so this failure is the only call.
  await act(async () => mockDownloads[2].fail());
  expect(failed).toHaveBeenCalledTimes(1);
});
