import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Timer } from './Timer';

export default { title: 'Timer', component: Timer } satisfies StoryDescriptor;

export const Default: ArgStory<typeof Timer> = {
  args: { timeRemaining: 60, timerTextStyle: { color: 'black' }, timerContainerStyle: {} },
};

export const Custom: ArgStory<typeof Timer> = {
  args: {
    timeRemaining: 120,
    iconSize: 20,
    timerContainerStyle: {
      alignItems: 'center',
      backgroundColor: Colors.RED_OVERUSED,
      borderColor: Colors.WHITE,
      borderRadius: 6,
      borderWidth: 1,
      flexDirection: 'row',
      justifyContent: 'space-between',
      paddingHorizontal: 6,
      paddingVertical: 2,
      width: 115,
    },
    timerTextStyle: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: 16, width: 100 },
    iconWrapperStyle: { marginRight: 4 },
  },
};
