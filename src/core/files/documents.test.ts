/*
 * Runs deleteStoredDocument against a replaced storage class: the record goes first, the file is
 * asked for only once it has gone, and the result follows the record alone.
 */
import { deleteStoredDocument } from './documents';

const mockDeleteFile = jest.fn();
jest.mock('./awsService', () => ({
  awsService: class {
    /**
     * The arrow looks mockDeleteFile up only when called: documents.ts builds its storage while
     * loading, before that constant is set.
     */
    deleteFileFromServer = (key: string) => mockDeleteFile(key);
  },
}));
beforeEach(() => {
  mockDeleteFile.mockReset();
  jest.spyOn(console, 'log').mockImplementation();
});

test.each([
  ['the file goes after its record', '7/k', true, true, true, 1],
  ['a record that stays keeps its file', '7/k', false, true, false, 0],
  ['a file that stays does not bring its record back', '7/k', true, false, true, 1],
  ['without a key nothing is touched', undefined, true, true, false, 0],
])('%s', async (_case, key, recordGoes, fileGoes, done, filesAsked) => {
  mockDeleteFile.mockResolvedValue(fileGoes);
  const deleteRecord = jest.fn(async () => {
    // Checked inside the callback, since counts taken afterwards would not show the order.
    expect(mockDeleteFile).not.toHaveBeenCalled();
    return recordGoes;
  });
  expect(await deleteStoredDocument(key, deleteRecord)).toBe(done);
  expect(deleteRecord).toHaveBeenCalledTimes(key ? 1 : 0);
  expect(mockDeleteFile).toHaveBeenCalledTimes(filesAsked);
});
