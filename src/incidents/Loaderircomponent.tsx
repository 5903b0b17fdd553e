import { Commonloaderwithmsgcomponent } from '../core/ui';
import type { ComponentProps } from 'react';

type Props = Omit<ComponentProps<typeof Commonloaderwithmsgcomponent>, 'showMsg'> & { successMsg?: string | boolean };

/** Progress of a save, then how it ended. */
export const Loaderircomponent = ({ successMsg, ...props }: Props) => (
  <Commonloaderwithmsgcomponent {...props} showMsg={successMsg} />
);
