import { Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { storiesOf } from '@/stories/registry';
import { TaskSplashScreen } from './TaskSplashScreen';

const { Root, Header, Content, Footer } = TaskSplashScreen;
const { FNV_ITEMS, EMPTY_BASKET } = ResourceURL.REPLENISHMENT_FLOW_ASSETS;

const header = {
  title: 'Replenishment Task'.toUpperCase(),
  subTitle: '#123',
  placeHolderImageUrl: getCdnImageURL(FNV_ITEMS),
};

storiesOf('TaskSplashScreen')
  .add('default view', () => (
    <Root>
      <Header {...header} />
      <Content placeHolderImageUrl={getCdnImageURL(EMPTY_BASKET)} title="Pick an empty basket" />
      <Footer cta={{ title: 'Start Task', onPress: () => console.log('Pressed Begin!') }} />
    </Root>
  ))
  .add('with custom header image style', () => (
    <Root>
      <Header {...header} placeHolderImageStyle={{ borderRadius: 10 }} />
    </Root>
  ))
  .add('with custom content', () => (
    <Root>
      <Content
        customContent={
          <View>
            <Text style={{ color: Colors.WHITE }}>Hello</Text>
          </View>
        }
      />
    </Root>
  ));
