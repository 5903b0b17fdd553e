import { createContext } from 'react';

/**
 * Whether this is drawn in a layer over the screens. A layer keeps clear of the keyboard, but reaches below the system's
 * bars; the screens keep clear of the bars, but not of the keyboard.
 */
export const InLayer = createContext(false);
