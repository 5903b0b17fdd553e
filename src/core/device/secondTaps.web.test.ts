/*
 * Feeds two made-up clicks to the listener that `ignoreSecondTaps` registers, and looks whether
 * the second one is stopped.
 */
import { ignoreSecondTaps } from './secondTaps.web';

/**
 * Takes the place of `Element`, so `instanceof` holds; `closest` gives the object itself, which
 * makes each instance a control of its own.
 */
class Control {
  closest = () => this;
}
const [save, next] = [new Control(), new Control()];

/** Presses "save" first, and tells whether the following event still reaches its target. */
function reaches(event: object): boolean {
  let judge: (event: object) => void = () => {};
  // Has to stand before `ignoreSecondTaps` runs, since that call hands its listener to `document`.
  Object.assign(globalThis, {
    Element: Control,
    document: { addEventListener: (_kind: string, listener: typeof judge) => (judge = listener) },
  });
  ignoreSecondTaps();
  const first = { pointerType: 'touch', detail: 1, timeStamp: 1000, clientX: 50, clientY: 50 };
  const stopPropagation = jest.fn();
  judge({ ...first, target: save });
  judge({ ...first, target: next, timeStamp: 1150, ...event, stopPropagation, preventDefault: () => {} });
  return stopPropagation.mock.calls.length === 0;
}

// Unless a row says otherwise, the second tap comes 150 ms later on the same spot. The neighbour
// is 44 pixels away, beyond the 24 allowed, and the late tap comes after 500 ms, beyond 350.
test.each<[string, object, boolean]>([
  ['a tap on what came up under the finger', {}, false],
  ['the same, where the browser counts taps', { detail: 2 }, false],
  ['a double click on it', { pointerType: 'mouse', detail: 2 }, false],
  ['another tap on the same control', { target: save, detail: 2 }, true],
  ['a quick tap on the neighbour', { clientX: 94, detail: 2 }, true],
  ['a tap after a look', { timeStamp: 1500 }, true],
  ['a key', { pointerType: '', detail: 0 }, true],
])('%s', (_name, event, isWanted) => expect(reaches(event)).toBe(isWanted));
