import type { ComponentProps } from 'react';
import { colors, ThemedButton } from '../../core/ui';

/** The green button of the service contacts. */
export const Button = ({ titleStyle, ...rest }: ComponentProps<typeof ThemedButton>) => (
  <ThemedButton color={colors.success} titleStyle={[{ marginTop: 0 }, titleStyle]} {...rest} />
);
