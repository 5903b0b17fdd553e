/*
 * Signs a person in to one organisation, whose code, id, logo and name arrive as route parameters.
 * The organisation's settings are loaded first and decide whether the password form and the
 * provider buttons appear. A password goes through login and, if accepted, on to the function from
 * useSignInEnd; the provider hooks keep busy states of their own. Pulling down or retrying only
 * sets loadingSettings, and the effect that watches it does the loading.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { getUniqueDeviceID } from '../../core/device';
import { errorText } from '../../core/errorText';
import {
  storeClientIdLastLogin,
  storeClientLogoLastLogin,
  storeCompanyCodeLastLogin,
} from '../../core/storage/records';
import type { RegisteredKeyRecord } from '../../core/types/session';
import { Button, CachedImage, Loader, LoadFailed, Text, type } from '../../core/ui';
import type { ShellScreenProps } from '../navigation';
import { ComplianceBadges } from './ComplianceBadges';
import { login } from './grants';
import { IdentityButtons } from './IdentityButtons';
import { PasswordForm } from './PasswordForm';
import { API } from './requests';
import { SignInPage } from './SignInPage';
import { useGmailLogin, useMicrosoftLogin } from './useIdentitySignIn';
import { useSignInEnd } from './useSignInEnd';

/** From then on the person can ask again. */
const LONG_WAIT = 10_000;

/**
 * Missing or null values become empty strings in Login, except clientId, which may stay undefined.
 */
interface LoginParams {
  accessCode?: string;
  clientId?: string;
  clientLogo?: string | null;
  companyName?: string | null;
}

/** The ways in that an organisation offers; nothing for an unknown one, false without an answer. */
async function getloginSettingsFunc(companyCode: string): Promise<RegisteredKeyRecord | undefined | false> {
  try {
    // The request goes by device, so the rows are searched for this organisation. Of two rows with
    // the same code the later one wins, and an answer that isn't a list counts as an unknown
    // organisation.
    const { data } = await API.getRegisteredKeysByDeviceId(await getUniqueDeviceID());
    return Array.isArray(data) ? data.findLast((row) => row.facilityCode === companyCode) : undefined;
  } catch (error) {
    console.log('The sign-in settings could not be loaded:', errorText(error));
    // Kept apart from undefined because only a missing answer makes the screen offer a retry.
    return false;
  }
}

export function Login({ navigation, route }: ShellScreenProps<LoginParams>) {
  const { accessCode = '', clientId } = route.params ?? {};
  const clientLogo = route.params?.clientLogo || '';
  const companyName = route.params?.companyName || '';
  // Replaced only by a row that was found, so a failed reload leaves the ways in that were already
  // shown.
  const [settings, setSettings] = useState<Partial<RegisteredKeyRecord>>();
  const [unanswered, setUnanswered] = useState(false);
  // True at first, so the settings load on opening; setting it to true again is the request to
  // reload.
  const [loadingSettings, setLoadingSettings] = useState(true);
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);
  const gmail = useGmailLogin(navigation);
  const microsoft = useMicrosoftLogin(navigation);
  const endSignIn = useSignInEnd(navigation);

  // Each time the screen is in front: on the way back from another agency's, the password must not go there.
  useFocusEffect(
    useCallback(() => {
      // The useCallback around this matters: useFocusEffect runs again for each new function, so
      // without it every keystroke would store all three again.
      void storeCompanyCodeLastLogin(accessCode);
      void storeClientIdLastLogin(clientId);
      void storeClientLogoLastLogin(clientLogo);
    }, [accessCode, clientId, clientLogo]),
  );

  // Pulling the page down asks again. An answer that comes after the long wait still counts.
  useEffect(() => {
    // The effect also runs when `show` ends the loading, and must not ask again then.
    if (!loadingSettings) return;
    const show = (found: RegisteredKeyRecord | undefined | false) => {
      if (found) setSettings(found);
      setUnanswered(found === false);
      setLoadingSettings(false);
    };
    // The third argument is handed on, so after ten seconds this calls show(false) and the loader
    // gives way. A row that arrives later calls `show` again, which fills in the settings and
    // takes the notice away.
    const late = setTimeout(show, LONG_WAIT, false);
    void getloginSettingsFunc(accessCode).then(show);
    // Ending the loading runs this too: an answer after two seconds cancels the timer.
    return () => clearTimeout(late);
  }, [accessCode, loadingSettings]);

  async function loginUser() {
    // The keyboard's go key gets here as well, and it isn't disabled with the button.
    if (busy) return;
    Keyboard.dismiss();
    setBusy(true);
    try {
      const result = await login(username, password);
      // The text from endSignIn, or the message of a refused login, becomes the error; having
      // neither clears it.
      setError((result.status ? await endSignIn(result, 'password') : result.message) ?? '');
    } catch {
      setError('Wrong Username/Password');
    } finally {
      setBusy(false);
    }
  }

  // Stands below the hooks, which React needs in the same order at each drawing. The typed text is
  // kept here and not in the form, so it outlasts a reload.
  if (loadingSettings) return <Loader />;

  const { defaultLogin = false, googleSSO = false, microsoftSSO = false } = settings ?? {};
  // Takes out all blanks: "North Side" becomes "NorthSide", and a name of blanks alone isn't
  // shown.
  const name = companyName.replace(/\s/g, '');
  // Makes a change handler that also clears the last error, so the message goes with the next
  // keystroke.
  const editing = (set: (text: string) => void) => (text: string) => {
    set(text);
    setError('');
  };

  // Beside the password form the logo is 100 high and replaces the name; without the form it is
  // 200 high and the name is shown too. The form takes the focus only when no provider is offered.
  return (
    <SignInPage refreshing={busy} onRefresh={() => setLoadingSettings(true)}>
      {clientLogo !== '' && (
        <CachedImage
          uri={clientLogo}
          resizeMode="contain"
          accessibilityLabel="Organization logo"
          style={[styles.logo, { height: defaultLogin ? 100 : 200 }]}
        />
      )}
      {name !== '' && (clientLogo === '' || !defaultLogin) && (
        <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      )}
      {defaultLogin && (
        <PasswordForm
          username={username}
          password={password}
          error={error}
          busy={busy}
          autoFocus={!googleSSO && !microsoftSSO}
          onUsername={editing(setUsername)}
          onPassword={editing(setPassword)}
          onSubmit={loginUser}
        />
      )}
      {unanswered && !settings && (
        <LoadFailed text="The ways to sign in could not be loaded." onRetry={() => setLoadingSettings(true)} />
      )}
      <IdentityButtons
        google={googleSSO ? { busy: gmail.busy, onPress: () => gmail.signIn(accessCode) } : undefined}
        microsoft={microsoftSSO ? { busy: microsoft.busy, onPress: () => microsoft.signIn(accessCode) } : undefined}
      />
      <Button
        type="clear"
        title="Switch / Add New Organization"
        onPress={() => navigation.navigate('UpdateRegistrationKeys', undefined, { pop: true })}
      />
      <ComplianceBadges />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  logo: { width: 200, alignSelf: 'center' },
  name: { ...type.title, textAlign: 'center' },
});
