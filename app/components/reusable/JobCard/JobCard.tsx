import { memo } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { DottedIcon, WarningTriangleIcon } from '@/components/theme/icons';
import { TEST_IDS } from '../testIds';
import { styles } from './JobCard.styles';
import { LabelIconDimentions } from './layoutValues';

/** The server names the icon of a job's status with these texts. */
export const IconType = { WARNING: 'warning', ERROR: 'error', NONE: 'none' } as const;
export type IconType = (typeof IconType)[keyof typeof IconType];

export interface JobCardProps {
  jobId: string;
  title: string;
  subTitle?: string;
  jobType?: string;
  jobTypeBackgroundColor?: string;
  dateInText?: string;
  actionCTA?: string;
  actionCTATextColor?: string;
  iconType?: IconType | (string & {});
  backgroundColor?: string;
  disable?: boolean;
  onPress?: (jobId: string, title: string) => void;
}

const ids = TEST_IDS.JOB_CARD;

function StatusIcon({ iconType }: Pick<JobCardProps, 'iconType'>) {
  if (iconType === IconType.WARNING) {
    return (
      <View testID={ids.LOADED_DOTTED}>
        <DottedIcon />
      </View>
    );
  }
  if (iconType === IconType.ERROR) {
    return (
      <View testID={ids.WARNING_TRIANGLE}>
        <WarningTriangleIcon {...LabelIconDimentions} />
      </View>
    );
  }
  return null;
}

export const JobCard = memo(function JobCard({
  jobId,
  title,
  subTitle,
  jobType,
  jobTypeBackgroundColor,
  dateInText,
  actionCTA,
  actionCTATextColor,
  iconType,
  backgroundColor,
  disable = false,
  onPress,
}: JobCardProps) {
  return (
    <View style={[styles.card, { backgroundColor: backgroundColor || Colors.WHITE }]} testID={ids.CONTAINER}>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={disable}
        onPress={() => onPress?.(jobId, title)}
        style={styles.touchable}
        testID={ids.TOUCHABLE}
      >
        <View style={styles.topLine}>
          <View style={[styles.jobType, { backgroundColor: jobTypeBackgroundColor }]}>
            <Text numberOfLines={1} style={styles.jobTypeText}>
              {jobType || ' '}
            </Text>
          </View>
          {dateInText ? <Text style={styles.date}>{dateInText}</Text> : null}
        </View>
        <Text numberOfLines={1} style={styles.title} testID={ids.TITLE}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.subTitle} testID={ids.SUBTITLE}>
          {subTitle}
        </Text>
        {actionCTA ? (
          <View style={styles.status} testID={ids.BOTTOM}>
            <StatusIcon iconType={iconType} />
            <Text style={[styles.statusText, { color: actionCTATextColor || Colors.Orange }]}>
              {actionCTA}
            </Text>
          </View>
        ) : null}
      </TouchableOpacity>
    </View>
  );
});
