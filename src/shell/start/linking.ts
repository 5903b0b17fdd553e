import type { LinkingOptions } from '@react-navigation/native';
import { linkPrefix } from './linkPrefix';
import { stateOfLink } from './links';

/** Links open the start-up screen, which takes the session over. The navigation container listens for them. */
export const startLinks: { linking?: LinkingOptions<Record<string, object | undefined>>; initialState?: undefined } = {
  linking: {
    prefixes: [linkPrefix],
    config: { initialRouteName: 'Splash', screens: {} },
    getStateFromPath: stateOfLink,
  },
};

/** The phone's back key is the navigation kit's own. */
export const useBrowserBack = () => {};
