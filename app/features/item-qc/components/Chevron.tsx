import { Colors } from '@/components/theme/colors';
import { ChevronIcon } from '@/components/theme/icons';

const TURN = { up: '90deg', right: '180deg', down: '-90deg' };

export const Chevron = ({ points }: { points: keyof typeof TURN }) => (
  <ChevronIcon
    color={Colors.Orange}
    height={14}
    style={{ transform: [{ rotate: TURN[points] }] }}
    width={14}
  />
);
