import type { ViewStyle } from 'react-native';

type Entrances = Record<'fade' | 'slide' | 'none', ViewStyle>;

/** How layers come in where the system's own way won't do. */
export const ownEntrance = undefined as Entrances | undefined;

/** For the drawing that follows once a layer is there. */
export const drawSoon = (change: () => void): void => change();
