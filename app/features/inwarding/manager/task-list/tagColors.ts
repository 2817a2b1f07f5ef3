import { EInwardingQCMetaType } from '@/task-service/tasks/taskVocabulary';
import { type EQCMetaTypeColorType, qcMetaTypeTagColor } from '../../constants';

/** The one colour of a tag as a style. */
export const getTagColorForItemDetailsCard = (
  tagTitle: EInwardingQCMetaType | undefined,
  kind: EQCMetaTypeColorType,
) => ({ [kind]: qcMetaTypeTagColor[tagTitle ?? EInwardingQCMetaType.NONE]?.[kind] ?? '' });
