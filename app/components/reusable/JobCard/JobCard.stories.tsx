import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { IconType, JobCard } from './JobCard';

const onPress = () => openAlert('Job Card Pressed');

storiesOf('JobCard').add('Default', () => (
  <JobCard
    actionCTA="Action CTA"
    iconType={IconType.WARNING}
    jobId="12345"
    jobType="Full-Time"
    jobTypeBackgroundColor="black"
    onPress={onPress}
    subTitle="Sub Title"
    title="Job Title"
  />
));

export default { title: 'JobCard', component: JobCard } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof JobCard> = {
  args: {
    jobId: 'JobId123',
    title: 'Job Title Text',
    jobType: 'Job Type',
    subTitle: 'Job Subtitle Text',
    actionCTA: 'Job Card CTA',
    iconType: IconType.ERROR,
    dateInText: '2023-11-06',
    backgroundColor: 'yellow',
    actionCTATextColor: 'orange',
    jobTypeBackgroundColor: 'black',
    disable: false,
    onPress,
  },
};
