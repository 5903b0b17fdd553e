/*
 * Renders Splash with a link while a session is already stored, and checks that it goes back
 * instead of resetting the navigation.
 */
import { render, waitFor } from '@testing-library/react-native';
import { storeToken } from '../../core/storage/records';
import { useServices } from '../../testing/services';
import { AuthProvider } from '../signIn/AuthContext';
import { Splash } from './Splash';

jest.mock('./laterScreen', () => ({ loadScreens: async () => {} }));

useServices();

// The first token is not taken over; the second is already the stored one. Neither changes the
// session.
test.each(['Bearer forged', 'Bearer T-staff'])(
  'a link with %s, opened at work, leads back to where the person was',
  async (token) => {
    await storeToken('Bearer T-staff');
    const navigation = {
      navigate: jest.fn(),
      reset: jest.fn(),
      goBack: jest.fn(),
      // Without a screen to return to, begin would take the stored session and reset.
      canGoBack: () => true,
      isFocused: () => true,
    };
    const view = render(
      <AuthProvider>
        <Splash navigation={navigation} route={{ params: { token, companyCode: 'DEMO1' } }} />
      </AuthProvider>,
    );
    await waitFor(() => expect(navigation.goBack).toHaveBeenCalled());
    expect(navigation.reset).not.toHaveBeenCalled();
    view.unmount();
  },
);
