/*
 * Shows the organisations this phone is registered with, opens the login of an active one and
 * takes new keys. useRegisteredKeys owns the list, the messages and the requests, while this
 * screen holds just the dialog's open flag and the text being typed. Gaining focus, pulling to
 * refresh and the retry buttons all run the same load. A typed key goes from the dialog through
 * savebtn to saveKey, whose outcome comes back as a changed list, a message under the row or an
 * alert.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { APP_VERSION } from '../../core/device';
import type { RegisteredKeyRecord } from '../../core/types/session';
import {
  alertDialog,
  Button,
  CachedImage,
  colors,
  Icon,
  LoadFailed,
  NotAllLoaded,
  radius,
  spacing,
  Text,
  touchTarget,
  type,
} from '../../core/ui';
import type { ShellScreenProps } from '../navigation';
import { SignInPage } from '../signIn/SignInPage';
import { AddKeyDialog } from './AddKeyDialog';
import { checkInternetConnectation, useRegisteredKeys } from './useRegisteredKeys';

export function UpdateRegistrationKeys({ navigation }: ShellScreenProps) {
  // isLost is read together with the list's length: a failed load with nothing to show gives
  // LoadFailed, while one that still has earlier entries keeps them on screen and adds
  // NotAllLoaded.
  const { organisations, loading, isLost, saving, deviceId, message, registerKeyListApi, saveKey } =
    useRegisteredKeys();
  const [isAdding, setIsAdding] = useState(false);
  // Lives here and not in the dialog, so a half-typed key is still there when the dialog is closed
  // without saving and opened again.
  const [key, setKey] = useState('');

  // The callback must stay the same between renders, because useFocusEffect runs again when it
  // changes. registerKeyListApi is a new function on each render and sets state itself, so listing
  // it as a dependency would start load after load. Keeping the first one is fine, as it reads no
  // state and only calls setters.
  useFocusEffect(
    useCallback(() => {
      // Neither call is awaited, so the connection notice and the list load run side by side.
      void checkInternetConnectation();
      void registerKeyListApi();
      // Loads on each focus, not on each drawing.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, []),
  );

  // Renames the record's fields to the parameter names given to the Login route: facilityCode
  // travels as accessCode and facilityName as companyName.
  const redirectLoginScreen = ({ facilityCode, clientId, logo, facilityName }: RegisteredKeyRecord) =>
    navigation.navigate('Login', {
      accessCode: facilityCode,
      clientId,
      clientLogo: logo,
      companyName: facilityName,
    });

  const savebtn = () => {
    setIsAdding(false);
    // Emptying the field does not touch the key sent below, which is this render's value. After a
    // refused key the dialog therefore opens empty.
    setKey('');
    void saveKey(key);
  };

  return (
    <SignInPage refreshing={loading} onRefresh={registerKeyListApi}>
      <CachedImage source={require('../../assets/img/logo.png')} resizeMode="contain" style={styles.logo} />
      {isLost && organisations.length === 0 && (
        <LoadFailed text="Your agencies could not be loaded." onRetry={registerKeyListApi} />
      )}
      {isLost && organisations.length > 0 && <NotAllLoaded onRetry={registerKeyListApi} />}
      {organisations.length > 0 && (
        <View style={styles.section}>
          <Text accessibilityRole="header" style={styles.heading}>
            Already Added Keys
          </Text>
          {organisations.map((organisation) => (
            <Organisation key={organisation.id} organisation={organisation} onOpen={redirectLoginScreen} />
          ))}
        </View>
      )}
      <View style={styles.section}>
        <Text accessibilityRole="header" style={styles.heading}>
          Add New Registration Key
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Add registration key"
          aria-busy={saving}
          disabled={saving}
          onPress={() => setIsAdding(true)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Text style={styles.name}>Registration Key</Text>
          <View style={[styles.action, styles.add]}>
            <Text style={styles.actionText}>{saving ? 'Adding' : 'Add'}</Text>
          </View>
        </Pressable>
        {message !== '' && (
          <Text role="alert" style={styles.message}>
            {message}
          </Text>
        )}
      </View>
      <Button
        type="clear"
        title={`Version ${APP_VERSION}`}
        titleStyle={styles.version}
        onPress={() => alertDialog('Version Number', deviceId)}
      />
      <AddKeyDialog open={isAdding} value={key} onChange={setKey} onSave={savebtn} onClose={() => setIsAdding(false)} />
    </SignInPage>
  );
}

interface OrganisationProps {
  organisation: RegisteredKeyRecord;
  onOpen: (organisation: RegisteredKeyRecord) => void;
}

/**
 * One row of the list. An inactive organisation gets a plain View with no press handler, so its
 * login can't be opened from here.
 */
function Organisation({ organisation, onOpen }: OrganisationProps) {
  const { facilityName, facilityCode, isActive } = organisation;
  // Uses || and not ??, so an empty name falls back to the code as well as a missing one.
  const name = facilityName || facilityCode;
  if (!isActive) {
    return (
      <View style={styles.row}>
        <Text style={styles.name}>{name}</Text>
        <Icon name="remove-circle" color={colors.danger} />
        <Text style={styles.inactive}>Inactive</Text>
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Login to ${name}`}
      onPress={() => onOpen(organisation)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <View style={styles.action}>
        <Text style={styles.actionText}>Login</Text>
      </View>
    </Pressable>
  );
}

/**
 * The name's flex: 1 takes the spare width and pushes the action or the inactive mark to the row's
 * end. In the add row, styles.add comes after styles.action in the array, which is why its
 * background wins.
 */
const styles = StyleSheet.create({
  logo: { width: 112, height: 112, marginVertical: spacing.lg, alignSelf: 'center' },
  section: { gap: spacing.sm },
  heading: { ...type.label, color: colors.textSoft },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 64,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  pressed: { opacity: 0.6 },
  name: { ...type.bodyStrong, flex: 1 },
  action: {
    minHeight: touchTarget - spacing.sm,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.md,
    backgroundColor: colors.success,
  },
  add: { backgroundColor: colors.accent },
  actionText: { ...type.label, color: colors.onAccent },
  inactive: { ...type.label, color: colors.danger },
  message: { ...type.body, color: colors.danger },
  version: { ...type.small, color: colors.textFaint },
});
