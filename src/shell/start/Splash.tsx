/*
 * Shows the start picture while it finds out which screens to open. A start loads the screens,
 * takes over the session of a link if there is one, then reads the stored session: with one it
 * enters the signed-in screens, without one it goes to the sign-in. A slow or failed start keeps
 * the person here with a message, a retry and a way to the sign-in. Each start carries an isWanted
 * check, so that one overtaken by a newer start does not navigate.
 */
import { useContext, useEffect, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { deviceInstallRequest } from '../../core/device';
import { errorText } from '../../core/errorText';
import { resetAndGo } from '../../core/helpers';
import { finishedSession } from '../../core/storage/pendingSignIn';
import { Button } from '../../core/ui/basics/Button';
import { Text } from '../../core/ui/basics/Text';
import { colors, readableWidth, spacing, type } from '../../core/ui/theme/tokens';
import { UserInfoContext } from '../../core/userInfo';
import type { ShellScreenProps } from '../navigation';
import { useAuth } from '../signIn/AuthContext';
import { isRefusedSession, SessionChanged } from '../signIn/profile';
import { API } from '../signIn/requests';
import { enterSignedInScreens } from '../signIn/useSignInEnd';
import { loadScreens } from './laterScreen';
import type { SessionLink } from './links';
import { registerUserByToken } from './takeOver';

/**
 * Milliseconds the picture stays before the first attempt begins; a retry starts without this
 * delay.
 */
const SHOWN_FOR = 2000;
/** From then on the person is offered other ways than to wait. */
const LONG_WAIT = 10_000;

/**
 * Swallows its failure after logging it, so a device that can't be registered does not hold up the
 * start.
 */
async function installDeviceApi() {
  try {
    await API.deviceInfo(await deviceInstallRequest());
  } catch (error) {
    console.log('The device could not be registered:', errorText(error));
  }
}

/** Decides where the app begins: at work, or at the sign-in. */
export function Splash({ navigation, route }: ShellScreenProps<Partial<SessionLink>>) {
  const context = useContext(UserInfoContext);
  const { signOut } = useAuth();
  const { token, companyCode } = route.params ?? {};
  // 'starting' shows the picture alone; 'slow' and 'failed' add the message with its two buttons.
  const [progress, setProgress] = useState<'starting' | 'slow' | 'failed'>('starting');
  const [attempt, setAttempt] = useState(0);

  const begin = async (isWanted: () => boolean) => {
    try {
      await loadScreens();
      // Must come before finishedSession, so that the session read next is the one the takeover
      // left behind.
      const isTakenOver = token !== undefined && (await registerUserByToken({ token, companyCode: companyCode ?? '' }));
      const session = await finishedSession();
      // The awaits above may have outlasted this start; from here on the code navigates.
      if (!isWanted()) return;
      // A link that changed nothing leaves the person where they were, with what they had typed.
      if (token && !isTakenOver && navigation.canGoBack()) navigation.goBack();
      else if (session) await enterSignedInScreens(navigation, context, isWanted);
      else resetAndGo(navigation, 'AuthRoutes');
    } catch (error) {
      // After SessionChanged another sign-in or sign-out is in charge, so neither a message nor a
      // sign-out is due here.
      if (!isWanted() || error instanceof SessionChanged) return;
      // A refused session won't improve with a retry, so it is ended; other failures offer one.
      if (isRefusedSession(error)) await signOut(navigation);
      else setProgress('failed');
    }
  };

  useEffect(() => {
    // Read meanwhile; a failure is told when they are needed.
    loadScreens().catch(() => {});
    void installDeviceApi();
  }, [token, companyCode]);

  useEffect(() => {
    let wanted = true;
    const start = setTimeout(() => begin(() => wanted), attempt === 0 ? SHOWN_FOR : 0);
    // Counted from the effect, not from begin: a first attempt has had about 8 seconds of loading
    // when the message appears (10 less 2). The check on the current value keeps 'failed' from
    // being turned back into 'slow'.
    const wait = setTimeout(() => setProgress((now) => (now === 'starting' ? 'slow' : now)), LONG_WAIT);
    return () => {
      // Clearing the timer stops only a start that has not begun; the flag stops one already
      // waiting for an answer, also when this screen is closed.
      wanted = false;
      clearTimeout(start);
      clearTimeout(wait);
    };
    // A second link starts anew; the context changes while a start is under way and must not.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [token, companyCode, attempt]);

  const tryAgain = () => {
    // Replaces the failure text at once. The new attempt number then reruns the effect, whose
    // cleanup makes a start still under way unwanted.
    setProgress('slow');
    setAttempt(attempt + 1);
  };

  return (
    <View style={styles.screen}>
      <Image source={require('../../assets/img/splash.png')} resizeMode="contain" style={styles.picture} />
      {progress !== 'starting' && (
        <View role="alert" style={styles.message}>
          <Text style={styles.title}>
            {progress === 'slow' ? 'Your account is still loading' : 'Your account could not be loaded'}
          </Text>
          <View style={styles.detail}>
            {progress === 'slow' ? (
              <ActivityIndicator color={colors.accent} />
            ) : (
              <Text style={styles.text}>Check the connection and try again.</Text>
            )}
          </View>
          <Button title="Try again" onPress={tryAgain} />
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
  detail: { minHeight: 22, justifyContent: 'center' },
  title: { ...type.heading, textAlign: 'center' },
  text: { ...type.body, textAlign: 'center', color: colors.textSoft },
});
