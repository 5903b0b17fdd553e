/*
 * Asks the services for the published version and offers the store when the installed one is
 * older. The outcome ends in a single flag that opens the prompt, and either button clears it.
 * While `waits` is true the prompt is hidden but the flag stays, so it appears once the other
 * question is gone.
 */
import { useEffect, useState } from 'react';
import { Linking } from 'react-native';
import { endpoints } from '../../core/config/endpoints';
import { jsonHeaders, send } from '../../core/http/send';
import type { SystemSetting } from '../../core/types/session';
import { Modal } from '../../core/ui';
import { ownStorePage, publishedVersionKey } from './stores';
import { isOlder, publishedVersion } from './versions';

async function versionCheckAPi(verNumber: string): Promise<boolean> {
  // Without a key, as in a browser, no request is sent.
  if (!publishedVersionKey) return false;
  const answer = await send({
    method: 'POST',
    url: `${endpoints.baseUrl}/api/facilitysettings/systemsettings`,
    headers: jsonHeaders,
    body: { Keyname: '' },
  });
  if (answer.status !== 200 || !Array.isArray(answer.json)) return false;
  const published = publishedVersion(answer.json as SystemSetting[], publishedVersionKey);
  // 9.9 against 10.0 gives true, 10.0 against 10.0 false. A missing row means no prompt.
  return published !== undefined && isOlder(verNumber, published);
}

interface Props {
  verNumber: string;
  /** Another question is open: an iPhone would drop the second. */
  waits?: boolean;
}

/** Asks once, when it is placed, whether a newer version is out. */
export function Versionchecker({ verNumber, waits = false }: Props) {
  const [showLoaderOverall, setShowLoaderOverall] = useState(false);
  const closeLoader = () => setShowLoaderOverall(false);

  useEffect(() => {
    // An answer that comes after the checker is gone, or after `verNumber` has changed, must not
    // set the flag.
    let isHere = true;
    void versionCheckAPi(verNumber).then((isOld) => isHere && setShowLoaderOverall(isOld));
    return () => {
      isHere = false;
    };
  }, [verNumber]);

  const openStoreToUpdate = () => {
    Linking.openURL(ownStorePage).catch((error) => console.log('The store did not open:', String(error)));
    closeLoader();
  };

  // With an empty version both handlers lead to the store and the second button is hidden, so
  // nothing merely closes the prompt.
  const canWait = verNumber !== '';
  return (
    <Modal
      isVisible={showLoaderOverall && !waits}
      title="Update Alert"
      description="New update available please continue to update for better experience on mobile application"
      cancelButtonTitle={canWait ? 'Cancel' : 'Go To Store'}
      cancelButtonPress={canWait ? closeLoader : openStoreToUpdate}
      isSubmitVisible={canWait}
      successButtonTitle="Go To Store"
      successButtonPress={openStoreToUpdate}
    />
  );
}
