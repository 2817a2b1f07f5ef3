import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { CachedImage } from '../CachedImage';
import type { CachedImageProps } from '../CachedImage/CachedImage';
import { ReusableButton } from '../ReusableButton';
import { TEST_IDS } from '../testIds';
import { styles } from './TaskSplashScreen.styles';

const ids = TEST_IDS.TASK_SPLASH_SCREEN;

interface PictureProps {
  placeHolderImageUrl?: string;
  placeHolderImageStyle?: CachedImageProps['style'];
}

const TaskSplashScreenRoot = ({ children }: { children?: ReactNode }) => (
  <View style={styles.root} testID={ids.ROOT}>
    {children}
  </View>
);

interface HeaderProps extends PictureProps {
  title?: string;
  subTitle?: string;
}

const TaskSplashScreenHeader = ({
  title,
  subTitle,
  placeHolderImageUrl,
  placeHolderImageStyle,
}: HeaderProps) => (
  <View style={styles.header} testID={ids.HEADER}>
    <View style={styles.headerTexts}>
      <Text style={styles.headerTitle}>{title}</Text>
      <Text numberOfLines={1} style={styles.headerSubTitle}>
        {subTitle}
      </Text>
    </View>
    <CachedImage style={[styles.headerPicture, placeHolderImageStyle]} url={placeHolderImageUrl} />
  </View>
);

interface ContentProps extends PictureProps {
  title?: string;
  customContent?: ReactNode;
}

const TaskSplashScreenContent = ({
  title,
  placeHolderImageUrl,
  placeHolderImageStyle,
  customContent,
}: ContentProps) => (
  <View style={styles.content} testID={ids.CONTENT}>
    {title ? <Text style={styles.contentTitle}>{title}</Text> : null}
    {placeHolderImageUrl ? (
      <CachedImage
        resizeMode="contain"
        style={[styles.contentPicture, placeHolderImageStyle]}
        url={placeHolderImageUrl}
      />
    ) : null}
    {customContent}
  </View>
);

interface FooterProps {
  cta?: { title: string; onPress: () => void };
  footerStyles?: StyleProp<ViewStyle>;
}

const TaskSplashScreenFooter = ({ cta, footerStyles }: FooterProps) => (
  <View style={[styles.footer, footerStyles]} testID={ids.FOOTER}>
    {cta && <ReusableButton onPress={cta.onPress} testId={ids.FOOTER_BUTTON} title={cta.title} />}
  </View>
);

/** The page that opens a task; each part but `Root` may be left out. */
export const TaskSplashScreen = {
  Root: TaskSplashScreenRoot,
  Header: TaskSplashScreenHeader,
  Content: TaskSplashScreenContent,
  Footer: TaskSplashScreenFooter,
};
