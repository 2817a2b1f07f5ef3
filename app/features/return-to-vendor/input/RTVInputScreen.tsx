import { StyleSheet, View } from 'react-native';
import { ItemCardBackground } from '@/components/reusable/ItemCardBackground';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { SkuIdText } from '../components/SkuIdText';
import { getPackAndPlaces, getQuantityFromSKU, getSkuImage, getSkuName } from '../rtvRules';
import { RTV_TEXTS } from '../texts';
import { InputBatch } from './InputBatch';
import { useRTVInputController } from './useRTVInputController';

/** Here the worker enters how many good units of the item there are, batch by batch. */
export function RTVInputScreen() {
  const { ongoingTask, batches, isInvalid, showButtonLoading, ...input } = useRTVInputController();
  const isDisabled = showButtonLoading || isInvalid;
  return (
    <View style={styles.screen}>
      <ItemCardBackground
        customSubTitle={<SkuIdText task={ongoingTask} />}
        itemImageUrl={getSkuImage(ongoingTask)}
        itemQty={getQuantityFromSKU(ongoingTask)}
        itemTitle={getSkuName(ongoingTask)}
        itemVariant={getPackAndPlaces([ongoingTask])}
        onClose={input.onBackPress}
      >
        <View style={styles.batches}>
          {batches.map((batch, index) => (
            <InputBatch
              batchIndex={index}
              customBatch={batch}
              isLastBatch={index === batches.length - 1}
              key={index}
              onDateTypeToggle={input.onDateTypeToggle}
              onReceivedChange={input.onReceivedChange}
              showFocus={index === 0}
            />
          ))}
        </View>
      </ItemCardBackground>
      {input.showCTAs && (
        <View style={styles.footer}>
          <ReusableButton
            enableShadow
            isLoading={showButtonLoading}
            onPress={input.onComplete}
            title={RTV_TEXTS.INPUT_SCREEN.CONFIRM_CTA_TEXT}
            {...greyedOut(isDisabled)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  batches: { paddingHorizontal: 24, paddingTop: 8 },
  footer: { backgroundColor: Colors.WHITE, padding: 16 },
});
