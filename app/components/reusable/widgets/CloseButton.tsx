import type { ComponentProps } from 'react';
import { TouchableOpacity } from 'react-native';
import { CloseIcon } from '@/components/theme/icons';

type TouchableProps = Pick<
  ComponentProps<typeof TouchableOpacity>,
  'disabled' | 'hitSlop' | 'onPress' | 'style' | 'testID'
>;

interface CloseButtonProps extends TouchableProps {
  /** Width and height of the cross. */
  size: number;
  color?: string;
}

/** The cross that closes a card, a sheet or a page. */
export const CloseButton = ({ size, color, ...touchable }: CloseButtonProps) => (
  <TouchableOpacity accessibilityLabel="Close" accessibilityRole="button" {...touchable}>
    <CloseIcon color={color} height={size} width={size} />
  </TouchableOpacity>
);
