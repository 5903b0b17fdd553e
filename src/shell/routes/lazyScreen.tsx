import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { errorText } from '../../core/errorText';
import type { RouteLoaders } from '../../core/navigation/routeLoaders';
import { Button, Loader, ScreenHeader, spacing, Text, type } from '../../core/ui';
import type { ShellScreenProps } from '../navigation';

/** A screen whose code is read when it is first opened. On a bad connection that can fail, and be tried again. */
export function lazyScreen(load: RouteLoaders[string]): ComponentType<ShellScreenProps> {
  let loaded: ComponentType<ShellScreenProps> | undefined;

  return function LazyScreen(props: ShellScreenProps) {
    const [Screen, setScreen] = useState(() => loaded);
    const [attempt, setAttempt] = useState(0);
    const [failed, setFailed] = useState(false);

    useEffect(() => {
      if (loaded) return;
      setFailed(false);
      load().then(
        ({ default: screen }) => {
          loaded = screen;
          setScreen(() => screen);
        },
        (error) => {
          console.log('A screen could not be loaded:', errorText(error));
          setFailed(true);
        },
      );
    }, [attempt]);

    if (Screen) return <Screen {...props} />;
    if (!failed) return <Loader />;
    return (
      <View style={styles.page}>
        <ScreenHeader left="back" onLeft={props.navigation.goBack} />
        <View role="alert" style={styles.message}>
          <Text style={type.heading}>This screen could not be loaded</Text>
          <Button title="Try again" onPress={() => setAttempt(attempt + 1)} />
        </View>
      </View>
    );
  };
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg, padding: spacing.xl },
});
