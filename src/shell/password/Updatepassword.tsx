/*
 * Runs the change of a password, either for a signed-in person or on the way in from login. The
 * route's data decides the entry once, in startState, and isFromLogin and isExpired steer the
 * later steps from there. Save checks the texts, picks one of two requests, and closeLoaderSuccess
 * then leads on: an expired password goes through loading the account, the other entries go to the
 * dashboard. While the password is expired, going back means signing out.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenNavigation } from '../../base/screenBase';
import { EXPIRED_PASSWORD, UPDATE_PASSWORD } from '../../core/constants';
import { onBackKey } from '../../core/device/backKey';
import { errorText } from '../../core/errorText';
import { holdSideSwipes, type SwipedScreen } from '../../core/navigation/sideSwipes';
import { layout, ScreenHeader, showMessage } from '../../core/ui';
import { SessionChanged } from '../signIn/profile';
import { enterSignedInScreens } from '../signIn/useSignInEnd';
import { type PasswordField, PasswordFields, type PasswordState, type VisibilityKey } from './PasswordFields';
import { letterCasePattern, numberPattern, passwordStrength, SHORTEST, symbolPattern } from './passwordRules';

const RULES_NOTE =
  'Password must contain 8 characters at least 1 special character 1 number and a capital letter and must not be similar as the current password.';

/**
 * Needs two characters: a single one enables Save in the form but is turned down here with a note.
 */
const isTyped = (password: string) => password.trim().length > 1;
/**
 * Tests the text directly and does not use the strength count that the form relies on.
 */
const isAllowed = (password: string) =>
  password.length >= SHORTEST && [letterCasePattern, symbolPattern, numberPattern].every((rule) => rule.test(password));

export class Updatepassword extends Links<object, PasswordState> {
  symbolPattern = symbolPattern;
  numberPattern = numberPattern;
  letterCasePattern = letterCasePattern;
  getPasswordStrength = passwordStrength;

  override startState() {
    // With no data this becomes an empty string, which matches neither login entry as long as
    // those constants hold text, so the current password is asked for.
    const isFrom = String(this.params.data ?? '');
    return {
      isFrom,
      isFromLogin: isFrom === EXPIRED_PASSWORD || isFrom === UPDATE_PASSWORD,
      oldPassword: '',
      newpassword: '',
      confirmpassword: '',
      passwordVisible: { old: false, new: false, confirm: false },
      isFocusOut: false,
      invalidOldPassword: false,
      notes: '',
      infoNote: '',
    };
  }

  override componentDidMount() {
    // Relies on isFrom being set by startState already. The other entries keep their usual ways
    // back.
    if (this.isExpired()) this.closeOtherWaysOut();
  }

  private isExpired() {
    return this.state.isFrom === EXPIRED_PASSWORD;
  }

  /** With an expired password the only ways on are a new one and signing out, whichever way "back" is asked for. */
  private closeOtherWaysOut() {
    // The cast adds the listener and swipe calls that the screen's declared navigation type does
    // not offer here.
    const handle = this.props.navigation as ScreenNavigation & SwipedScreen;
    const allowSwipes = holdSideSwipes(handle);
    const stopKey = onBackKey(this.logout);
    const stopBack = handle.addListener('beforeRemove', (event) => {
      const { type } = (event as unknown as { data: { action: { type: string } } }).data.action;
      // Only going back is caught. Other actions, such as RESET, must pass, or replacing the
      // screens would be blocked as well.
      if (type !== 'GO_BACK' && type !== 'POP') return;
      // Has to happen inside the event, before logout starts, because the removal can't be stopped
      // afterwards.
      event.preventDefault();
      void this.logout();
    });
    // Undoes all three holds together. A back-key handler left behind would go on calling logout
    // after this screen is gone.
    this.atClose(() => {
      stopKey();
      stopBack();
      allowSwipes();
    });
  }

  /**
   * Serves both the header's back button and Cancel, so they can't differ in what they do with an
   * expired password.
   */
  leave() {
    if (this.isExpired()) void this.logout();
    else this.prevScreen();
  }

  handlePasswordChange(field: PasswordField, text: string) {
    if (text.includes(' ')) showMessage({ message: 'Warning', description: 'Space is not allowed!', type: 'warning' });
    // Removes tabs and line breaks too, though only a plain space brings the warning. Typing "ab
    // c" stores "abc", and the checks below see that stored form.
    const typed = text.replace(/\s/g, '');
    // The cast is needed because TypeScript widens a computed key to any string.
    this.setState({ [field]: typed } as Pick<PasswordState, PasswordField>);
    // A note goes once it is met.
    if (field === 'oldPassword' && isTyped(typed)) this.setState({ invalidOldPassword: false, notes: '' });
    // Hides the rules note but leaves its text in infoNote; render passes the text on only while
    // this flag is true.
    if (field === 'newpassword' && isAllowed(typed)) this.setState({ infoNoteValidation: false });
  }
  handleBlur() {
    this.setState({ isFocusOut: true });
  }
  togglePasswordVisibility(key: VisibilityKey) {
    // Works from the state handed in, so two quick presses both count, and copies the record to
    // leave the other two flags alone.
    this.setState(({ passwordVisible }) => ({ passwordVisible: { ...passwordVisible, [key]: !passwordVisible[key] } }));
  }

  /**
   * Checks in order and stops at the first failure, so one note is raised at a time. The
   * confirmation is not compared here: the form enables Save only when both new passwords are
   * equal.
   */
  saveChangePassword(password: string, _confirmation: string, oldPassword: string) {
    const { isFromLogin } = this.state;
    if (!isFromLogin) {
      const invalidOldPassword = !isTyped(oldPassword);
      // Written on success as well, which clears a note left by an earlier attempt.
      this.setState({ invalidOldPassword, notes: invalidOldPassword ? 'Please enter your old password.' : '' });
      if (invalidOldPassword) return;
    }
    if (!isAllowed(password)) {
      this.setState({ infoNoteValidation: true, infoNote: RULES_NOTE });
      return;
    }
    Keyboard.dismiss();
    // The update entry never showed the current password field, so it sends an empty string in its
    // place.
    if (this.isExpired()) void this.updatePasswordFunc(password);
    else void this.changepasswordAPi(password, isFromLogin ? '' : oldPassword);
  }

  /**
   * Handed to the save window as onDone. The saving state is closed first, before either path
   * moves to another screen.
   */
  override closeLoaderSuccess() {
    this.closeSaving();
    // pop goes back to a dashboard already in the stack instead of putting a second one on top.
    if (this.isExpired()) void this.saveDataAndDashbaord();
    else this.props.navigation.navigate('DashboardScreen', undefined, { pop: true });
  }
  /**
   * Loads the account before entering the signed-in screens, as an expired password kept the
   * person from getting that far.
   */
  async saveDataAndDashbaord() {
    try {
      await enterSignedInScreens(this.props.navigation, this.userInfo, this.props.navigation.isFocused);
    } catch (error) {
      // Ends quietly when the session has changed meanwhile, since this result no longer concerns
      // it.
      if (error instanceof SessionChanged) return;
      console.log('The profile could not be loaded:', errorText(error));
      // The password has been changed by this point, so the text points to signing in with the new
      // one and not to saving again.
      const description = 'Your account could not be loaded. Go back and sign in with the new password.';
      showMessage({ message: 'Your password is changed', description, type: 'warning' });
    }
  }

  /**
   * For an expired password the close button and the working text are both left undefined. The
   * whole state is spread into the form, while note is worked out separately from
   * infoNoteValidation.
   */
  override render() {
    const { state } = this;
    return (
      <View style={styles.page}>
        <ScreenHeader
          left="back"
          onLeft={this.leave}
          title="Update Password"
          onClose={this.isExpired() ? undefined : this.prevScreen}
        />
        <PasswordFields
          {...state}
          note={state.infoNoteValidation ? state.infoNote : ''}
          onChange={this.handlePasswordChange}
          onBlurNew={this.handleBlur}
          onToggle={this.togglePasswordVisibility}
          onCancel={this.leave}
          onSave={() => this.saveChangePassword(state.newpassword, state.confirmpassword, state.oldPassword)}
        />
        {this.saveWindow({
          working: this.isExpired() ? undefined : 'Saving Password ... ',
          onDone: this.closeLoaderSuccess,
        })}
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: layout.screen });
