import { COLOR_TOKENS } from '@/components/theme/colors';
import { EInwardingQCMetaType } from '@/task-service/tasks/taskVocabulary';

/** How long a success shows before the screen moves on, in milliseconds. */
export const SUCCESS_NUDGE_TIMER = 1000;
export const MAX_HEIGHT_BOTTOMSHEET = 318;

export const EQCMetaTypeColorType = { color: 'color', backgroundColor: 'backgroundColor' } as const;
export type EQCMetaTypeColorType = (typeof EQCMetaTypeColorType)[keyof typeof EQCMetaTypeColorType];

const { SECONDARY } = COLOR_TOKENS;
const NO_COLORS = { color: '', backgroundColor: '' };

export const qcMetaTypeTagColor: Readonly<
  Record<EInwardingQCMetaType, Readonly<Record<EQCMetaTypeColorType, string>>>
> = {
  [EInwardingQCMetaType.SHORTAGE]: { color: SECONDARY.RED_1, backgroundColor: SECONDARY.RED_2 },
  [EInwardingQCMetaType.DAMAGE]: { color: SECONDARY.YELLOW_3, backgroundColor: SECONDARY.YELLOW_2 },
  [EInwardingQCMetaType.EXCESS]: { color: SECONDARY.EARTH_3, backgroundColor: SECONDARY.EARTH_2 },
  [EInwardingQCMetaType.EXPIRED]: { color: SECONDARY.RED_3, backgroundColor: SECONDARY.YELLOW_1 },
  [EInwardingQCMetaType.RECEIVED]: NO_COLORS,
  [EInwardingQCMetaType.ACCEPTED]: NO_COLORS,
  [EInwardingQCMetaType.NONE]: NO_COLORS,
};
