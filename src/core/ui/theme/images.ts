/*
 * Gathers shared pictures under fixed names; the paths stay literal because Metro resolves them
 * while bundling.
 */
import type { ImageSourcePropType } from 'react-native';

/**
 * Changes only the type; nothing is checked or converted at run time.
 */
const picture = (asset: unknown) => asset as ImageSourcePropType & number;

/** Pictures that several screens draw. */
export const images = {
  loader: picture(require('../../../assets/img/tlvloader.gif')),
  success: picture(require('../../../assets/img/success.png')),
  failure: picture(require('../../../assets/img/crossimg.png')),
  error: picture(require('../../../assets/img/ErrorMessage.png')),
  blank: picture(require('../../../assets/img/BlankImage.gif')),
};
