import { Text } from 'react-native';
import { FontsWeight } from '@/components/theme/fonts';
import { cycleCountStyles } from '../alertStyles';
import { CX_CUT_OFF_BREACHED_CUSTOM_DESC } from '../constants';
import { styles } from './ReportInventory.styles';

/** What to do with a batch that may no longer be sold. */
export const CutOffAdvice = ({ locationId }: { locationId: string }) => (
  <Text style={[cycleCountStyles.modalDescription, styles.cutOffAdvice]}>
    {CX_CUT_OFF_BREACHED_CUSTOM_DESC.map(({ text, weight }) => (
      <Text key={text} style={weight === FontsWeight.Bold && cycleCountStyles.modalDescriptionBold}>
        {text === 'locationId' ? locationId : text}{' '}
      </Text>
    ))}
  </Text>
);
