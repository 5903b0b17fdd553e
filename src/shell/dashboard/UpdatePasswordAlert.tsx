/*
 * Asks the person to change a password that is about to expire; both answers go back to the
 * caller, which does the storing and navigating.
 */
import { Modal } from '../../core/ui';

export interface ExpiryNotice {
  status: string;
  daysUntilExpiry: number | string;
}

interface UpdatePasswordAlertProps {
  /**
   * Decides whether the modal is visible; it has nothing to do with loading.
   */
  showLoaderOverall: boolean;
  /**
   * May be empty while the modal is hidden.
   */
  data: Partial<ExpiryNotice>;
  onCloseModal: () => void;
  onSucessModal: () => void;
}

export function UpdatePasswordAlert({
  showLoaderOverall,
  data,
  onCloseModal,
  onSucessModal,
}: UpdatePasswordAlertProps) {
  return (
    <Modal
      isVisible={showLoaderOverall}
      title="Reset Password Alert"
      description={`Your password will expire in ${data.daysUntilExpiry} day(s). Please update it promptly to avoid any future inconvenience.`}
      cancelButtonTitle="Cancel"
      cancelButtonPress={onCloseModal}
      isSubmitVisible
      successButtonTitle="Change Password"
      successButtonPress={onSucessModal}
    />
  );
}
