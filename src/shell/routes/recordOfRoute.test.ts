/*
 * Runs recordOfRoute inside React Navigation's own stack router to see which entries survive a
 * navigation, then compares its results directly for pairs of parameters.
 */
import { CommonActions, StackRouter } from '@react-navigation/native';
import { recordOfRoute } from './recordOfRoute';

test('going to a screen returns to its entry, but never to that of another record', () => {
  const routeNames = ['ResidentList', 'ResidentDetail', 'Alergies'];
  const options = {
    routeNames,
    routeParamList: {},
    routeGetIdList: Object.fromEntries(routeNames.map((name) => [name, recordOfRoute])),
  };
  const router = StackRouter({ initialRouteName: 'ResidentList' });
  let state = router.getInitialState(options);
  // Applies one navigation to the running state and returns the stack as text, such as
  // "ResidentDetail 12". The state carries over, so the order of the calls matters.
  const goTo = (name: string, params?: object) => {
    const next = router.getStateForAction(state, CommonActions.navigate(name, params, { pop: true }), options);
    state = router.getRehydratedState(next!, options);
    return state.routes.map((route) => [route.name, (route.params as { id?: number })?.id].filter(Boolean).join(' '));
  };
  goTo('ResidentDetail', { id: 12 });
  goTo('Alergies', { id: 12 });
  // Id 15 matches no entry and is laid on top. Going to 12 then finds the second entry and drops
  // the two above it, which leaves the first two.
  const both = ['ResidentList', 'ResidentDetail 12', 'Alergies 12', 'ResidentDetail 15'];
  expect(goTo('ResidentDetail', { id: 15 })).toEqual(both);
  expect(goTo('ResidentDetail', { id: 12 })).toEqual(both.slice(0, 2));
  expect(goTo('ResidentList')).toEqual(['ResidentList']);
});

// The fifth pair has 31 both as a bare id and inside a record, which gives "detail 31" and "detail
// sent 31".
test.each([
  [{ ucId: 510 }, { ucId: 520 }],
  [
    { irId: 42, residentId: 12 },
    { irId: 42, residentId: 15 },
  ],
  [{ taskIds: 901 }, { taskIds: 902 }],
  [{ detail: 131 }, { detail: 132 }],
  [{ detail: 31 }, { detail: { sentNotificationId: 31 } }],
  [{ detail: { sentNotificationId: 31 } }, { detail: { sentNotificationId: 32 } }],
])('%j and %j are two entries', (one, other) => {
  // The comparison below would also pass if just one of the two were undefined.
  expect(recordOfRoute({ params: one })).toBeDefined();
  expect(recordOfRoute({ params: one })).not.toBe(recordOfRoute({ params: other }));
  // A copy must give the same result: the values count, not the params object.
  expect(recordOfRoute({ params: { ...one } })).toBe(recordOfRoute({ params: one }));
});
