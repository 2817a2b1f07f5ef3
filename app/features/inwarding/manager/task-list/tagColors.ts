import { EInwardingQCMetaType } from '@/task-service/tasks/taskVocabulary';
import { type EQCMetaTypeColorType, qcMetaTypeTagColor } from '../../constants';

/** One of a tag's two colours as a style: that of its text, or that of its background. */
export const getTagColorForItemDetailsCard = (
  tagTitle: EInwardingQCMetaType | undefined,
  kind: EQCMetaTypeColorType,
) => ({ [kind]: qcMetaTypeTagColor[tagTitle ?? EInwardingQCMetaType.NONE]?.[kind] ?? '' });
