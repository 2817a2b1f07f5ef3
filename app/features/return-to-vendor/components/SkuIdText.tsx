import { StyleSheet, Text } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { getSkuId } from '../rtvRules';
import { RTV_TEXTS } from '../texts';
import type { RTVTask } from '../types';

/** The SKU id below a product's name. */
export function SkuIdText({ task }: { task: RTVTask | null | undefined }) {
  const skuId = getSkuId(task);
  if (!skuId) return null;
  return (
    <Text style={styles.label}>
      {RTV_TEXTS.JOB_DETAILS_SCREEN.SKU_LABEL}
      <Text style={styles.id}>{skuId}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  label: {
    color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
    fontFamily: Fonts.Regular,
    fontSize: Fonts.Size.Small,
    marginTop: 4,
  },
  id: { fontFamily: Fonts.Bold },
});
