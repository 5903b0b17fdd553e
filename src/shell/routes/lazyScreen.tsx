/*
 * Turns a load function into a component that a navigator can take at once. Until the code is
 * there it shows a loader, or a retry page if the load failed. After that it draws the screen in a
 * guard whose fallback is the same page, but there a retry draws again instead of loading again.
 */
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import type { FeatureScreens } from '../../core/navigation/featureScreens';
import type { RouteName } from '../../core/navigation/routeNames';
import { DrawingGuard, layout, Loader, LoadFailed, ScreenHeader } from '../../core/ui';
import { codePart, useCodePart } from '../../core/ui/codePart';
import type { ShellScreenProps } from '../navigation';

type Screen = NonNullable<FeatureScreens[RouteName]>;

/** A screen whose code is read when it is first opened. */
export function lazyScreen(load: () => Promise<Screen>): ComponentType<ShellScreenProps> {
  // Made outside the component, so that all entries of the route share one part.
  const part = codePart<ComponentType<ShellScreenProps>>(load);

  return function LazyScreen(props: ShellScreenProps) {
    const { code: Screen, isLost, retry } = useCodePart(part);
    // Serves as the guard's key: going from 0 to 1 makes React drop the failed guard and mount a
    // new one.
    const [attempt, setAttempt] = useState(0);

    const failed = (onRetry: () => void) => (
      <View style={layout.screen}>
        <ScreenHeader left="back" onLeft={props.navigation.goBack} />
        <LoadFailed text="This screen could not be loaded." onRetry={onRetry} />
      </View>
    );
    if (!Screen) return isLost ? failed(retry) : <Loader />;
    // One screen that can't be drawn must not take the others with it.
    return (
      <DrawingGuard key={attempt} draw={() => <Screen {...props} />} fallback={failed(() => setAttempt(attempt + 1))} />
    );
  };
}
