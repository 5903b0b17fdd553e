import type { ComponentType } from 'react';
import { codePart, useCodePart } from './codePart';
import { LoadFailed } from './page/LoadFailed';

/**
 * A widget that brings packages of its own: they are loaded when it is first drawn, not with the app. When they don't
 * come only its place says so: the form round it keeps what was entered.
 */
export function onDemand<Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  const part = codePart(load);
  return function OnDemand(props: Props) {
    const { code: Loaded, isLost, retry } = useCodePart(part);
    if (Loaded) return <Loaded {...props} />;
    return isLost ? <LoadFailed text="This part could not be loaded." onRetry={retry} /> : null;
  };
}
