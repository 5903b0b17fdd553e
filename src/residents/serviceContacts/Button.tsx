import type { ComponentProps } from 'react';
import { colors, ThemedButton } from '../../core/ui';

/** The green button of the service contacts. */
export const Button = (props: ComponentProps<typeof ThemedButton>) => <ThemedButton color={colors.success} {...props} />;
