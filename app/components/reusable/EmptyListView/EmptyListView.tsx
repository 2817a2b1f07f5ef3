import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage/CachedImage';
import { typographyStyles } from '@/components/theme/typography';
import { ERROR_EMPTY_STATE_IMG_URL_PATH, getCdnImageURL } from '@/core/texts/resources';

export const EmptyListView = ({ title }: { title?: string }) => (
  <View style={styles.view}>
    <CachedImage
      resizeMode="contain"
      style={styles.picture}
      url={getCdnImageURL(ERROR_EMPTY_STATE_IMG_URL_PATH)}
    />
    <Text style={styles.title}>{title}</Text>
  </View>
);

const styles = StyleSheet.create({
  view: { alignItems: 'center', flexShrink: 1, padding: 16 },
  picture: { flexShrink: 1, height: 232, width: 240 },
  title: {
    ...typographyStyles.boldWhiteTitle,
    marginTop: 24,
    maxWidth: 264,
    textAlign: 'center',
  },
});
