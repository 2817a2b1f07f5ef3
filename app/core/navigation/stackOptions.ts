import type { StackNavigationOptions } from '@react-navigation/stack';

/**
 * How every stack shows its screens. Without `flex: 1` a browser lets a screen grow with its content, and its
 * lists then draw every row.
 */
export const STACK_OPTIONS: StackNavigationOptions = { animation: 'fade', cardStyle: { flex: 1 } };
