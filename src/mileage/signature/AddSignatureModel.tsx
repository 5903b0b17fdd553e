/*
 * Opens a full-screen layer where somebody signs, and hands the image, name and title to the
 * caller, who stores them. The inner part is mounted only while the layer is visible, so its
 * saving state starts anew each time. A failed save leaves the pad open for another try.
 */
import { useState } from 'react';
import { tidyText } from '../../core/names';
import { alertDialog, ModalLayer, SigningPage } from '../../core/ui';

interface Props {
  visible: boolean;
  hideModal: () => void;
  fullName?: string | null;
  roleName?: string | null;
  /** Tells whether it was stored. */
  saveSignatureImage: (image: string, name: string, title: string) => Promise<boolean>;
}

/** Takes a signature by hand. Each opening begins with an empty pad and the signer's own name. */
export const AddSignatureModel = ({ visible, ...props }: Props) => (
  <ModalLayer open={visible} place="full" animation="slide" onClose={props.hideModal}>
    {visible && <Signing {...props} />}
  </ModalLayer>
);

/**
 * Gives the first complaint only, name before title; undefined means both hold more than spaces.
 */
const problem = (name: string, title: string) => {
  if (!name.trim()) return 'Please provide your Name.';
  return title.trim() ? undefined : 'Please enter the Title.';
};

function Signing({ hideModal, fullName, roleName, saveSignatureImage }: Omit<Props, 'visible'>) {
  const [isSaving, setSaving] = useState(false);
  const save = async (image: string, name: string, title: string) => {
    // An empty image ends here, before the busy state is set or the caller is asked.
    if (!image) return alertDialog('Warning', 'Something Went Wrong!');
    setSaving(true);
    const isSaved = await saveSignatureImage(image, name.trim(), title.trim());
    setSaving(false);
    if (!isSaved) return alertDialog('', 'Something Went Wrong!');
    // The layer closes from this button, and the alert can't be dismissed around it.
    const done = { text: 'Done', onPress: hideModal };
    alertDialog('Success', 'Signature saved successfully!', [done], { cancelable: false });
  };
  return (
    <SigningPage
      name={tidyText(fullName)}
      title={tidyText(roleName)}
      cross="Sign Document"
      check={problem}
      busy={isSaving}
      onLeave={hideModal}
      onSave={(...signature) => void save(...signature)}
    />
  );
}
