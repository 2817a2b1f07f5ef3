import type { StackNavigationOptions } from '@react-navigation/stack';

/** How every stack shows its screens. A browser would let them grow with their content, and lists draw every row. */
export const STACK_OPTIONS: StackNavigationOptions = { animation: 'fade', cardStyle: { flex: 1 } };
