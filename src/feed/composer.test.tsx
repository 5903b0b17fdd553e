/** What the composer makes of the photos and people that it is handed. */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { alertDialog } from '../core/ui/over/dialogs';
import { pickPhoto } from '../core/files/picking';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import AddPost from './AddPost';
import EditPost from './EditPost';

// The picker is a bare mock, so each test decides what comes back and when.
jest.mock('../core/files/picking', () => ({ pickPhoto: jest.fn() }));
jest.mock('../core/ui/over/banner');
jest.mock('../core/ui/over/dialogs');
// The promise never settles, so no position can arrive in the middle of a test.
jest.mock('../core/location', () => ({ canReadPosition: () => new Promise(() => {}) }));

const services = useServices();
/**
 * The size is part of the address, so a check on `uri` tells which photo was taken.
 */
const photo = (size: number) => ({ uri: `file:///${size}.jpg`, name: 'a.jpg', type: 'image/jpeg', size });
const LIMIT = 10 * 1024 * 1024;

beforeEach(() => jest.clearAllMocks());

// The limit itself is allowed: 10485760 bytes pass and 10485761 raise the warning.
test('a photo of 10 MB is taken; after a larger one the picker opens again', async () => {
  jest
    .mocked(pickPhoto)
    .mockResolvedValueOnce(photo(LIMIT + 1))
    .mockResolvedValueOnce(photo(LIMIT));
  const { screen } = await openScreen(AddPost);
  await act(async () => screen.selectPhotoTapped());
  const [title, text, buttons] = jest.mocked(alertDialog).mock.calls[0];
  expect([title, text]).toEqual(['Warning', 'Image size exceeds 10 MB. Please try a smaller image.']);
  expect(screen.state.imageData).toBe('');
  expect(pickPhoto).toHaveBeenCalledTimes(1);
  // Pressing the dialog's first button is what opens the picker a second time.
  await act(async () => buttons?.[0].onPress?.());
  await waitFor(() => expect(screen.state.imageData).toEqual({ uri: `file:///${LIMIT}.jpg`, type: 'image/jpeg' }));
});

test('a post waits for its photo, and for no photo that can’t be had', async () => {
  let ready!: (chosen: ReturnType<typeof photo>) => void;
  // `onChosen` fires before the promise settles: a photo is chosen but not yet read, and the post
  // has to wait.
  jest.mocked(pickPhoto).mockImplementationOnce((settings) => {
    settings?.onChosen?.();
    return new Promise((resolve) => (ready = resolve));
  });
  const { screen, navigation } = await openScreen(AddPost, { postText: 'Look!' });
  const post = seen.getByRole('button', { name: 'Post' });
  act(() => screen.selectPhotoTapped());
  fireEvent.press(post);
  expect(navigation.goBack).not.toHaveBeenCalled();
  await act(async () => ready(photo(1000)));
  expect(post).toBeEnabled();

  // Here reading fails after the choice; the button must work again, or the post could never be
  // sent.
  jest.mocked(pickPhoto).mockImplementationOnce(async (settings) => {
    settings?.onChosen?.();
    throw new Error('unreadable');
  });
  await act(async () => screen.selectPhotoTapped());
  expect(post).toBeEnabled();
});

test('a post keeps its people and its picture through an edit, and loses them only by hand', async () => {
  const SAVE = '/api/vellory/posts/save';
  const { screen } = await openScreen(EditPost, {}, { postId: 803 });
  await waitFor(() => expect(screen.state.postText).toBe('A quiet evening on the porch.'));
  // `returnData` replaces the whole list, so the tags already there are passed along with person
  // 15.
  await act(async () => screen.returnData([...(screen.state.tags as object[]), { individualId: 15 }]));
  await act(async () => screen.save());
  await services.answered(SAVE);
  const { postId, tags, images } = (await services.bodies<Record<string, unknown>>(SAVE))[0];
  expect({ postId, tags, images }).toMatchObject({
    postId: 803,
    tags: '12,15',
    images: [{ url: 'images/evening.jpg' }],
  });

  // The screen is still open after the save, so `posting` is reset by hand for a second one.
  await act(async () => screen.setState({ posting: false }));
  await act(async () => screen.cancelImage());
  // `undefined` counts as a choice of nobody, as the next save shows.
  await act(async () => screen.returnData(undefined));
  await act(async () => screen.save());
  await services.answered(SAVE, 2);
  expect((await services.bodies(SAVE))[1]).toMatchObject({ tags: '', images: [{ url: '' }] });
});

test('a post that did not come can’t be overwritten', async () => {
  // The failure serves one request only, so `loadPost` gets the usual details the second time.
  await services.next({ path: '/main/api/vellory/posts/details/803', status: 500 });
  const { screen } = await openScreen(EditPost, {}, { postId: 803 });
  await waitFor(() => expect(screen.state.details).toBe('lost'));
  await act(() => screen.loadPost());
  expect(screen.state.details).toBe('there');
});
