import { Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { styles } from './StepsItemsCard.styles';

interface Props {
  /** Counted from 0. */
  index: number;
  title: string;
  message: string;
  imageUrl: string;
}

export const StepsItemsCard = ({ index, title, message, imageUrl }: Props) => (
  <View style={styles.card} testID="StepsItemsCardStep">
    <Text style={styles.label}>{`STEP ${index + 1}`}</Text>
    <Text style={styles.title}>
      {`${title} \n`}
      <Text style={styles.message}>{message}</Text>
    </Text>
    <CachedImage resizeMode="contain" style={styles.picture} url={imageUrl} />
  </View>
);
