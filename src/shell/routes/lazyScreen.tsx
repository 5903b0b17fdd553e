import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { errorText } from '../../core/errorText';
import type { FeatureScreens } from '../../core/navigation/featureScreens';
import type { RouteName } from '../../core/navigation/routeNames';
import { DrawingGuard, layout, Loader, LoadFailed, ScreenHeader } from '../../core/ui';
import type { ShellScreenProps } from '../navigation';

type Screen = NonNullable<FeatureScreens[RouteName]>;

/** A screen whose code is read when it is first opened. On a bad connection that can fail, and be tried again. */
export function lazyScreen(load: () => Promise<Screen>): ComponentType<ShellScreenProps> {
  let loaded: ComponentType<ShellScreenProps> | undefined;

  return function LazyScreen(props: ShellScreenProps) {
    const [Screen, setScreen] = useState(() => loaded);
    const [attempt, setAttempt] = useState(0);
    const [failed, setFailed] = useState(false);

    useEffect(() => {
      if (loaded) return;
      setFailed(false);
      load().then(
        (screen) => {
          loaded = screen;
          setScreen(() => screen);
        },
        (error) => {
          console.log('A screen could not be loaded:', errorText(error));
          setFailed(true);
        },
      );
    }, [attempt]);

    const lost = (
      <View style={layout.screen}>
        <ScreenHeader left="back" onLeft={props.navigation.goBack} />
        <LoadFailed text="This screen could not be loaded." onRetry={() => setAttempt(attempt + 1)} />
      </View>
    );
    if (failed) return lost;
    if (!Screen) return <Loader />;
    // One screen that can't be drawn must not take the others with it.
    return <DrawingGuard key={attempt} draw={() => <Screen {...props} />} fallback={lost} />;
  };
}
