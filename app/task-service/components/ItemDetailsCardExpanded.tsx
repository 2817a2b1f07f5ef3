import { ScrollView, type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Divider } from '@/components/reusable/Divider';
import { Colors } from '@/components/theme/colors';
import { CloseIcon } from '@/components/theme/icons';
import { styles } from './ExpandableItemCard.styles';

type Attribute = string | number | null;

export interface ItemDetailsCardExpandedProps {
  spinId?: Attribute;
  skuId?: Attribute;
  itemCode?: Attribute;
  barcodes?: readonly string[];
  shelfLife?: Attribute;
  inwardCutOff?: Attribute;
  cxCutOff?: Attribute;
  spType?: Attribute;
  itemType?: Attribute;
  isTemperatureSensitive?: boolean;
  style?: StyleProp<ViewStyle>;
  onClose?: (isClosed: boolean) => void;
}

/** One line of the panel: the label and its value. */
export const renderItemList = (label: string, value: Attribute, marginTop = 0) => (
  <Text key={label} style={[styles.label, { marginTop }]} testID={label}>
    {label} <Text style={styles.value}>{value}</Text>
  </Text>
);

const renderAttribute = (label: string, value?: Attribute) => renderItemList(label, value || 'N/A', 5);

export const ItemDetailsCardExpanded = ({
  barcodes = [],
  isTemperatureSensitive = false,
  style,
  onClose,
  ...sku
}: ItemDetailsCardExpandedProps) => (
  <View style={[styles.expanded, style]}>
    <Text style={styles.heading}>ITEM IDENTIFIERS</Text>
    {renderAttribute('SPIN ID:', sku.spinId)}
    {renderAttribute('SKU ID:', sku.skuId)}
    {renderAttribute('Item Code:', sku.itemCode)}
    {renderAttribute('Barcode:', barcodes.length > 0 ? `${barcodes.length} Barcode(s)` : 'No Barcode(s)')}
    {barcodes.length > 0 && (
      <View style={styles.barcodes}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          {barcodes.map((barcode, index) => (
            <Text key={`${barcode}-${index}`} style={styles.barcode}>
              {barcode}
            </Text>
          ))}
        </ScrollView>
      </View>
    )}
    <Divider />
    <Text style={styles.heading}>SUPPLY ATTRIBUTES</Text>
    {renderAttribute('Shelf Life:', sku.shelfLife)}
    {renderAttribute('Inward Cut Off:', sku.inwardCutOff)}
    {renderAttribute('CX Cutoff:', sku.cxCutOff)}
    {renderAttribute('SP Type:', sku.spType)}
    {renderAttribute('Temperature Sensitive:', isTemperatureSensitive ? 'Yes' : 'No')}
    {renderAttribute('Item Type:', sku.itemType)}
    <Divider style={styles.lastDivider} />
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={8}
      onPress={() => onClose?.(true)}
      style={styles.close}
      testID="tstCloseBtn"
    >
      <Text style={styles.closeText}>{'Close '}</Text>
      <CloseIcon color={Colors.Orange} height={12} width={12} />
    </TouchableOpacity>
  </View>
);
