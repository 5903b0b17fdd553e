import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { resetAndGo } from '../../core/helpers';
import { finishedSession } from '../../core/storage/pendingSignIn';
import { Button, CachedImage, colors, readableWidth, spacing, Text, type } from '../../core/ui';
import { UserInfoContext } from '../../core/userInfo';
import type { ShellScreenProps } from '../navigation';
import { useAuth } from '../signIn/AuthContext';
import { deviceInstallRequest } from '../signIn/device';
import { isRefusedSession, SessionChanged } from '../signIn/profile';
import { API } from '../signIn/requests';
import { enterSignedInScreens } from '../signIn/useSignInEnd';
import type { SessionLink } from './links';
import { registerUserByToken } from './takeOver';

const SHOWN_FOR = 2000;

async function installDeviceApi() {
  try {
    await API.deviceInfo(await deviceInstallRequest());
  } catch (error) {
    console.log('The device could not be registered:', error instanceof Error ? error.message : '');
  }
}

/** Decides where the app begins: at work, or at the sign-in. */
export function Splash({ navigation, route }: ShellScreenProps<Partial<SessionLink>>) {
  const context = useContext(UserInfoContext);
  const { signOut } = useAuth();
  const { token, companyCode } = route.params ?? {};
  const [failed, setFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);

  const begin = async (isWanted: () => boolean) => {
    setFailed(false);
    try {
      if (token) await registerUserByToken({ token, companyCode: companyCode ?? '' });
      const session = await finishedSession();
      if (!isWanted()) return;
      if (session) await enterSignedInScreens(navigation, context);
      else resetAndGo(navigation, 'AuthRoutes');
    } catch (error) {
      if (!isWanted() || error instanceof SessionChanged) return;
      if (isRefusedSession(error)) await signOut(navigation);
      else setFailed(true);
    }
  };

  useEffect(() => {
    void installDeviceApi();
  }, [token, companyCode]);

  useEffect(() => {
    let wanted = true;
    const timer = setTimeout(() => begin(() => wanted), attempt === 0 ? SHOWN_FOR : 0);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
    // A second link starts anew; the context changes while a start is under way and must not.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [token, companyCode, attempt]);

  return (
    <View style={styles.screen}>
      <CachedImage source={require('../../assets/img/splash.png')} resizeMode="contain" style={styles.picture} />
      {failed && (
        <View role="alert" style={styles.message}>
          <Text style={styles.title}>Your account could not be loaded</Text>
          <Text style={styles.text}>Check the connection and try again. You are still signed in.</Text>
          <Button title="Try again" onPress={() => setAttempt(attempt + 1)} />
          <Button title="Sign in" type="outline" onPress={() => resetAndGo(navigation, 'AuthRoutes')} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  picture: { width: 260, height: 260 },
  message: { width: '100%', maxWidth: readableWidth / 2, padding: spacing.xl, gap: spacing.md },
  title: { ...type.heading, textAlign: 'center' },
  text: { ...type.body, textAlign: 'center', color: colors.textSoft },
});
