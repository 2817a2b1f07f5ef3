import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { takesRepeats } from '@/platform/strayPress';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import type { V1PackagingItem } from '../../types';

const { ADD_BAG, MINUS, PACKAGING_MATERIAL, PLUS, QUANTITY } = ORDER_SUMMARY_TEXTS;
const { OLD_PACKAGING_ADD_QUANTITY, OLD_PACKAGING_DIALOG, OLD_PACKAGING_REMOVE_QUANTITY } =
  ORDER_SUMMARY_TEST_IDS;

interface OldPackagingProps {
  selectedV1Packaging: readonly V1PackagingItem[];
  /** Opens the dialog that replaces the given item, or without one adds another. */
  openPickedV1PackagingDialog: (item?: V1PackagingItem) => void;
  updateV1PackagingAction: (item: V1PackagingItem, oldItem: V1PackagingItem) => void;
  deleteV1PackagingAction: (item: V1PackagingItem) => void;
}

/** For an order whose bags aren't scanned: here the picker records what it is packed in. */
export function OldPackaging({
  selectedV1Packaging,
  openPickedV1PackagingDialog,
  updateV1PackagingAction,
  deleteV1PackagingAction,
}: OldPackagingProps) {
  const setQuantity = (item: V1PackagingItem, quantity: number) =>
    quantity > 0 ? updateV1PackagingAction({ ...item, quantity }, item) : deleteV1PackagingAction(item);
  return (
    <View style={styles.editor}>
      <View style={styles.row}>
        <Text style={styles.heading}>{PACKAGING_MATERIAL}</Text>
        <Text style={styles.heading}>{QUANTITY}</Text>
      </View>
      {selectedV1Packaging.map((item) => (
        <View key={item.barcode} style={styles.row}>
          <Button
            defaultColor={Colors.WHITE}
            onPress={() => openPickedV1PackagingDialog(item)}
            style={[styles.outlined, styles.type]}
            testId={OLD_PACKAGING_DIALOG}
            textStyle={styles.outlinedText}
            title={item.type}
          />
          <View ref={takesRepeats} style={styles.counter}>
            <Button
              defaultColor={Colors.Orange}
              onPress={() => setQuantity(item, item.quantity - 1)}
              style={styles.step}
              testId={OLD_PACKAGING_REMOVE_QUANTITY}
              title={MINUS}
            />
            <View style={styles.quantity}>
              <Text style={styles.quantityText}>{item.quantity}</Text>
            </View>
            <Button
              defaultColor={Colors.Orange}
              onPress={() => setQuantity(item, item.quantity + 1)}
              style={styles.step}
              testId={OLD_PACKAGING_ADD_QUANTITY}
              title={PLUS}
            />
          </View>
        </View>
      ))}
      <Button
        defaultColor={Colors.WHITE}
        onPress={() => openPickedV1PackagingDialog()}
        style={styles.outlined}
        textStyle={styles.outlinedText}
        title={ADD_BAG}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { gap: 12, marginTop: 16 },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  heading: { ...typographyStyles.normalTextBold, color: Colors['BLACK-100'] },
  outlined: { borderColor: Colors.Orange, borderWidth: 1 },
  outlinedText: { color: Colors.Orange },
  type: { width: 150 },
  counter: { flexDirection: 'row', gap: 4 },
  step: { width: 44 },
  quantity: {
    alignItems: 'center',
    borderColor: Colors.SILVER,
    borderRadius: 4,
    borderWidth: 1,
    justifyContent: 'center',
    minWidth: 44,
    paddingHorizontal: 8,
  },
  quantityText: { ...typographyStyles.largeTextMedium, color: Colors['BLACK-100'] },
});
