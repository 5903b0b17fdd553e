import { StyleSheet, View } from 'react-native';
import { CachedImage, type CachedImageProps } from './CachedImage';
import { images } from '../theme/images';
import { LongWait } from './LongWait';

/** Fills the space that it is given. Callers decide when to show it. With `onRetry` it offers to ask again after a while. */
export function Loader({ onRetry }: { onRetry?: () => void }) {
  return (
    <>
      <View role="progressbar" aria-label="Loading" style={styles.filling}>
        <CachedImage source={images.loader} resizeMode="contain" style={styles.large} />
      </View>
      {onRetry && <LongWait onRetry={onRetry} />}
    </>
  );
}

/** The busy animation in a screen's own layout. It blocks nothing. */
export function Loadercomponent({ showLoaderOverall }: { showLoaderOverall?: unknown }) {
  if (!showLoaderOverall) return null;
  return (
    <View role="progressbar" aria-label="Loading" style={styles.row}>
      <CachedImage source={images.loader} resizeMode="contain" style={styles.small} />
    </View>
  );
}

/** A picture of the app's own or from an address, moving ones included. */
export const LoadingImage = (props: CachedImageProps) => <CachedImage {...props} />;

const styles = StyleSheet.create({
  filling: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  large: { width: 130, height: 90 },
  row: { marginTop: 60, flexDirection: 'row', justifyContent: 'center' },
  small: { width: 100, height: 70 },
});
