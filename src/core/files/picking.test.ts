/*
 * Runs pickPhoto and pickDocument with the pickers, the image manipulator, the camera permission
 * and the file transfer replaced. Each test sets what a picker answers, then checks the file that
 * comes back, the calls made on the way or the moment the answer arrives. The mocks are shared by
 * all tests, so their calls are cleared before each one.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { manipulateAsync } from 'expo-image-manipulator';
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { type PhotoSettings, pickDocument, pickPhoto } from './picking';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(),
  launchCameraAsync: jest.fn(),
}));
jest.mock('expo-image-manipulator', () => ({
  manipulateAsync: jest.fn(async () => ({ uri: 'file:///changed' })),
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
}));
jest.mock('../camera/askForCamera', () => ({ askForCamera: async () => false }));
// 77 differs from the 5 that the picker reports as fileSize, so a result with 77 shows that the
// size was read from the file itself.
jest.mock('./transfer', () => ({ transfer: { sizeOf: jest.fn(async () => 77), remove: jest.fn() } }));

/**
 * The given fields come last and replace the defaults. There is no fileName among these, so the
 * name is taken from the end of the address: IMG_1.HEIC becomes IMG_1.jpg once drawn anew.
 */
const picked = (photo: object) =>
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({
    canceled: false,
    assets: [{ uri: 'file:///a/IMG_1.HEIC', width: 3000, height: 4000, mimeType: 'image/heic', fileSize: 5, ...photo }],
  });

// Clears the recorded calls but keeps the implementations, which the factories above set only
// once.
beforeEach(() => jest.clearAllMocks());

test.each<[string, object, PhotoSettings, object]>([
  [
    'is drawn anew at its size, without where it was taken',
    {},
    {},
    { uri: 'file:///changed', name: 'IMG_1.jpg', type: 'image/jpeg', size: 77 },
  ],
  [
    'that moves stays as it is',
    { mimeType: 'image/gif', fileName: 'wave.gif' },
    { maxWidth: 700 },
    { uri: 'file:///a/IMG_1.HEIC', name: 'wave.gif', type: 'image/gif' },
  ],
  [
    'turned into a JPEG, whatever it was',
    { fileName: 'cat.png', mimeType: 'image/png' },
    { format: 'jpeg' },
    { uri: 'file:///changed', name: 'cat.jpg', type: 'image/jpeg', size: 77 },
  ],
  [
    'that is a video stays as it is',
    { fileName: 'fall.mp4', mimeType: 'video/mp4', type: 'video' },
    { videos: true, maxWidth: 700 },
    { uri: 'file:///a/IMG_1.HEIC', name: 'fall.mp4', type: 'video/mp4' },
  ],
  ['that is a PNG stays one', { mimeType: 'image/png' }, {}, { name: 'IMG_1.png', type: 'image/png' }],
])('a photo %s', async (_name, photo, settings, result) => {
  picked(photo);
  // Compares only the fields a row lists, so rows may leave out the size or the address.
  expect(await pickPhoto(settings)).toMatchObject(result);
});

test('a larger photo is scaled to fit both limits, a smaller one never grows', async () => {
  picked({});
  await pickPhoto({ maxWidth: 2000, maxHeight: 2000 });
  // The tighter limit decides: 2000/3000 is about 0.67 and 2000/4000 is 0.5, so the width becomes
  // 3000 * 0.5 = 1500. The height is not passed.
  expect(manipulateAsync).toHaveBeenCalledWith(expect.anything(), [{ resize: { width: 1500 } }], expect.anything());
  jest.mocked(manipulateAsync).mockClear();
  picked({ width: 300, height: 200 });
  await pickPhoto({ maxWidth: 700 });
  // 700/300 is above 1 and is capped there, so the list of changes stays empty although the photo
  // is still drawn anew.
  expect(manipulateAsync).toHaveBeenCalledWith(expect.anything(), [], expect.anything());
});

test('cancelling and a forbidden camera give nothing', async () => {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: true, assets: null });
  expect(await pickPhoto()).toBeUndefined();
  expect(await pickPhoto({ from: 'camera' })).toBeUndefined();
  expect(launchCameraAsync).not.toHaveBeenCalled();
});

test('on iPhones a closed document picker has slid away before anything else can open', async () => {
  jest.useFakeTimers();
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: true, assets: null });
  const ended = jest.fn();
  // Not awaited: the promise settles only when the fake clock is moved on below.
  void pickDocument().then(ended);
  await jest.advanceTimersByTimeAsync(500);
  expect(ended).not.toHaveBeenCalled();
  // 700 ms in all, past the 600 that pickerGone waits; at 500 the answer was still held back.
  await jest.advanceTimersByTimeAsync(200);
  expect(ended).toHaveBeenCalledWith(undefined);
  jest.useRealTimers();
});
