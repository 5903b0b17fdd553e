import type { ImageSourcePropType } from 'react-native';

/** One for each type of the stool scale, in its order. */
export const stoolPictures: ImageSourcePropType[] = [
  require('../../../assets/img/bristol/type1.png'),
  require('../../../assets/img/bristol/type2.png'),
  require('../../../assets/img/bristol/type3.png'),
  require('../../../assets/img/bristol/type4.png'),
  require('../../../assets/img/bristol/type5.png'),
  require('../../../assets/img/bristol/type6.png'),
  require('../../../assets/img/bristol/type7.png'),
];
