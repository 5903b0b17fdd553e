/*
 * Drives the navigation helpers through a real container with nested navigators: a root stack
 * holds a drawer, which holds the main stack. The small navigators use the library's own routers,
 * so actions travel between the levels as they would in the app. Results are read from the root
 * state, not from what is drawn.
 */
import {
  createNavigatorFactory,
  DrawerRouter,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
  type NavigationState,
} from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { goBack, navigate, navigationRef, openDrawer, resetTo } from './navigationRef';

/** Navigators that route like the real ones and draw only the screen in front. */
interface Drawn {
  children: ReactNode;
}
/**
 * One builder serves both routers; the cast inside only satisfies the types, and the router passed
 * in still decides how actions are handled.
 */
const Plain = (router: typeof StackRouter | typeof DrawerRouter) =>
  createNavigatorFactory(function Navigator({ children }: Drawn) {
    const { state, descriptors, NavigationContent } = useNavigationBuilder(router as typeof StackRouter, { children });
    return <NavigationContent>{descriptors[state.routes[state.index].key].render()}</NavigationContent>;
  })();
const Root = Plain(StackRouter);
const Drawer = Plain(DrawerRouter);
const Main = Plain(StackRouter);

const Nothing = () => null;
const MainStack = () => (
  <Main.Navigator>
    <Main.Screen name="List" component={Nothing} />
    <Main.Screen name="Filter" component={Nothing} />
  </Main.Navigator>
);
const Signed = () => (
  <Drawer.Navigator>
    <Drawer.Screen name="Main" component={MainStack} />
  </Drawer.Navigator>
);
const app = (
  <NavigationContainer ref={navigationRef}>
    <Root.Navigator>
      <Root.Screen name="UserRoutes" component={Signed} />
      <Root.Screen name="Login" component={Nothing} />
    </Root.Navigator>
  </NavigationContainer>
);

const routesOf = (state: unknown) => (state as NavigationState).routes;

// Stands first because navigationRef is one object shared by the whole module, and the next test
// attaches it to a container.
test('before the container is there nothing happens', () => {
  expect(() => {
    navigate('List');
    goBack();
    openDrawer();
    resetTo('Login');
  }).not.toThrow();
});

test('navigating returns to a screen below, and a reset reaches the root stack from inside the drawer', () => {
  render(app);
  const mainStack = () => {
    // Walks down from the root: its first route holds the drawer's state, and the drawer's first
    // route holds the main stack's.
    const drawer = routesOf(navigationRef.getRootState())[0].state;
    return routesOf(routesOf(drawer)[0].state).map(({ name }) => name);
  };
  act(() => navigate('Filter'));
  expect(mainStack()).toEqual(['List', 'Filter']);
  // Without the pop option a second List would lie on top, giving List, Filter, List.
  act(() => navigate('List'));
  expect(mainStack()).toEqual(['List']);
  // The reset names no target, so it starts at the main stack. Neither that nor the drawer has a
  // Login route, so it climbs to the root stack, where Login replaces UserRoutes and everything
  // inside it.
  act(() => resetTo('Login', { accessCode: 'DEMO1' }));
  expect(routesOf(navigationRef.getRootState())).toMatchObject([{ name: 'Login', params: { accessCode: 'DEMO1' } }]);
});
