import { StyleSheet } from 'react-native';
import { Tag } from '@/components/reusable/widgets/Tag';
import type { EInwardingQCMetaType } from '@/task-service/tasks/taskVocabulary';
import { EQCMetaTypeColorType } from '../../constants';
import { getTagColorForItemDetailsCard } from './tagColors';

export const QcTag = ({ title }: { title: EInwardingQCMetaType }) => (
  <Tag
    textStyles={getTagColorForItemDetailsCard(title, EQCMetaTypeColorType.color)}
    title={title.toUpperCase()}
    wrapperStyles={[styles.tag, getTagColorForItemDetailsCard(title, EQCMetaTypeColorType.backgroundColor)]}
  />
);

const styles = StyleSheet.create({ tag: { paddingHorizontal: 8, paddingVertical: 4 } });
