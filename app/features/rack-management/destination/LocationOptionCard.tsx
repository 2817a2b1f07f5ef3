import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { RadioMark } from '@/components/reusable/RadioMark';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { OverUsedMark } from '@/task-service/components/OverUsedMark';

const TEXTS = {
  overUsedToolTip: 'Inventory placed here is more than bin capacity',
  physicalInventory: 'Physical Inventory ',
  rank: 'Rank: ',
};

interface LocationOptionCardProps {
  locationId: string;
  rank?: number | string;
  physicalInventory: string;
  isOverUsed?: boolean | null;
  overUsedToolTipMessage?: string | null;
  isSelected: boolean;
  onSelected: (locationId: string) => void;
}

/** A location that units can be moved to. */
export const LocationOptionCard = (props: LocationOptionCardProps) => (
  <TouchableOpacity
    accessibilityLabel={props.locationId}
    accessibilityRole="radio"
    activeOpacity={0.8}
    aria-checked={props.isSelected}
    onPress={() => props.onSelected(props.locationId)}
    style={[styles.card, props.isSelected && styles.selected]}
  >
    <View style={styles.band}>
      <RadioMark color={Colors.RM_GREEN} isSelected={props.isSelected} />
      <Text style={styles.locationId}>{props.locationId}</Text>
      <Text style={styles.rank}>
        {TEXTS.rank}
        {props.rank || 'N/A'}
      </Text>
    </View>
    <View style={styles.body}>
      <Text style={styles.inventory}>
        {TEXTS.physicalInventory}
        <Text style={[styles.units, props.isOverUsed && styles.tooMany]}>
          {props.physicalInventory === '0' ? '00' : props.physicalInventory}
        </Text>
      </Text>
      {props.isOverUsed && (
        <OverUsedMark edge="right" message={props.overUsedToolTipMessage || TEXTS.overUsedToolTip} />
      )}
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  card: {
    borderColor: Colors.GREY_E6,
    borderRadius: 8,
    borderWidth: 1,
    marginBottom: 12,
  },
  selected: { borderColor: Colors.RM_GREEN },
  band: {
    alignItems: 'center',
    backgroundColor: Colors.GREY_F7,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    flexDirection: 'row',
    padding: 12,
  },
  locationId: { ...typographyStyles.XTextBold, color: Colors.DarkBlue, flex: 1, marginHorizontal: 12 },
  rank: { ...typographyStyles.smallTextMedium, color: Colors.GREY_6 },
  body: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', padding: 12 },
  inventory: { ...typographyStyles.normalTextMedium, color: Colors.GREY_6 },
  units: { color: Colors.RM_GREEN, fontFamily: Fonts.Bold },
  tooMany: { color: Colors.RED_OVERUSED },
});
