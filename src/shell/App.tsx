/*
 * Builds the frame around the navigator: safe area, signed-in user, authentication and overlays.
 * The user record lives in state here and reaches the screens through context.
 */
import { StatusBar } from 'expo-status-bar';
import { useMemo, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '../core/ui/over/OverlayHost';
import { RootArea } from '../core/ui/page/RootArea';
import { useAppFonts } from '../core/ui/theme/useAppFonts';
import { type UserInfo, UserInfoContext, type UserInfoRecord } from '../core/userInfo';
import { AppStackNavigator } from './AppStackNavigator';
import { AuthProvider } from './signIn/AuthContext';

export function App() {
  useAppFonts();
  const [loginUserInfo, setUserInfo] = useState<UserInfo>({});
  // Keeps the same context value until the record changes, so other renders of App don't redraw
  // its readers. Setting null or undefined stores an empty record.
  const userInfo = useMemo<UserInfoRecord>(
    () => ({ loginUserInfo, setLoginUserInfo: (record) => setUserInfo(record ?? {}) }),
    [loginUserInfo],
  );
  return (
    <SafeAreaProvider>
      <StatusBar style="dark" />
      <UserInfoContext.Provider value={userInfo}>
        <AuthProvider>
          <RootArea>
            <AppStackNavigator />
          </RootArea>
          <OverlayHost />
        </AuthProvider>
      </UserInfoContext.Provider>
    </SafeAreaProvider>
  );
}
