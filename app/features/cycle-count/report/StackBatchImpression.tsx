import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { Button } from '@/components/theme/Button';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { MODAL_CTA } from '../texts';

interface StackBatchImpressionProps {
  imageUrl: string;
  onClose: () => void;
  onSubmit: () => void;
}

/** How the batch has to stand in the bin. */
export const StackBatchImpression = ({ imageUrl, onClose, onSubmit }: StackBatchImpressionProps) => (
  <FullPageModal modalContainerStyles={styles.page} onClose={onClose} visible={imageUrl !== ''}>
    <View style={styles.middle}>
      <CachedImage resizeMode="contain" style={styles.picture} url={imageUrl} />
    </View>
    <Button
      defaultColor={COLOR_TOKENS.PRIMARY.ORANGE_1}
      onPress={onSubmit}
      style={styles.button}
      title={MODAL_CTA.OKAY_GOT_IT.toUpperCase()}
    />
  </FullPageModal>
);

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue, padding: 16 },
  middle: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  picture: { height: 204, width: 224 },
  button: { borderRadius: 12, height: 56 },
});
