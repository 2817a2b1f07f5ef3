import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { CameraIcon } from '@/components/theme/icons';
import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ButtonSize, ButtonType, ReusableButton } from './ReusableButton';

storiesOf('ReusableButton')
  .add('Default', () => (
    <ReusableButton onPress={() => openAlert('Default button clicked')} title="Default Button" />
  ))
  .add('Small Button', () => (
    <ReusableButton
      buttonSize={ButtonSize.SMALL}
      onPress={() => openAlert('Small button clicked')}
      title="Small Button"
    />
  ))
  .add('Button with Subtitle', () => (
    <ReusableButton
      buttonType={ButtonType.SUB_TEXT}
      onPress={() => openAlert('Button with subtitle clicked')}
      subTitle="Subtitle Text"
      title="Button Text"
    />
  ))
  .add('Button with Right Label', () => (
    <ReusableButton
      buttonType={ButtonType.RIGHT_LABEL}
      onPress={() => openAlert('Button with right label clicked')}
      rightLabelText="Right Label"
      title="Button Text"
    />
  ))
  .add('Button with Subtitle and Right Label', () => (
    <ReusableButton
      buttonType={ButtonType.SUB_TEXT_WITH_RIGHT_LABEL}
      onPress={() => openAlert('Button with subtitle and right label clicked')}
      rightLabelText="Right Label"
      subTitle="Subtitle Text"
      title="Button Text"
    />
  ))
  .add('Loading Button', () => (
    <ReusableButton isLoading onPress={() => openAlert('Loading button clicked')} title="Loading Button" />
  ))
  .add('Disabled Button', () => (
    <ReusableButton disable onPress={() => openAlert('Disabled button clicked')} title="Disabled Button" />
  ))
  .add('Button With Left Icon', () => (
    <ReusableButton
      disable={false}
      leftLabelIcon={<CameraIcon color={Colors.WHITE} />}
      onPress={() => openAlert('Button clicked')}
      title="Button"
    />
  ));

export default { title: 'ReusableButton', component: ReusableButton } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof ReusableButton> = {
  args: {
    title: 'Button Text',
    subTitle: 'Subtitle Text',
    backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
    titleColor: 'white',
    subTitleColor: '',
    buttonType: ButtonType.DEFAULT,
    buttonSize: ButtonSize.DEFAULT,
    isLoading: false,
    enableShadow: true,
    borderColor: '',
    rightLabelText: 'Sample Label',
    disable: false,
    onPress: () => {},
    textSize: 20,
  },
};
