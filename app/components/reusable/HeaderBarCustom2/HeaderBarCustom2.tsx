import { isValidElement, type ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/components/theme/colors';
import {
  BackArrowIcon,
  CloseIcon,
  type IconComponent,
  LogoutIcon,
  MenuIcon,
  SearchIcon,
} from '@/components/theme/icons';
import { TEST_IDS } from '../testIds';
import { styles } from './HeaderBarCustom2.styles';

export enum ActionType {
  BACK = 'BACK',
  BLACK_BACK = 'BLACK_BACK',
  CLOSE = 'CLOSE',
  CLOSE_BLACK = 'CLOSE_BLACK',
  SEARCH = 'SEARCH',
  HAMBURGER = 'HAMBURGER',
  HAMBURGER_BLACK = 'HAMBURGER_BLACK',
  LOGOUT = 'LOGOUT',
  CHILDREN = 'CHILDREN',
  NONE = '',
}

interface ActionLook {
  Icon: IconComponent;
  size: number;
  label: string;
  isBlack?: boolean;
}

const ACTION_LOOKS: { readonly [kind: string]: ActionLook | undefined } = {
  [ActionType.BACK]: { Icon: BackArrowIcon, size: 20, label: 'Back' },
  [ActionType.BLACK_BACK]: { Icon: BackArrowIcon, size: 26, label: 'Back', isBlack: true },
  [ActionType.CLOSE]: { Icon: CloseIcon, size: 20, label: 'Close' },
  [ActionType.CLOSE_BLACK]: { Icon: CloseIcon, size: 20, label: 'Close', isBlack: true },
  [ActionType.SEARCH]: { Icon: SearchIcon, size: 24, label: 'Search' },
  [ActionType.HAMBURGER]: { Icon: MenuIcon, size: 26, label: 'Menu' },
  [ActionType.HAMBURGER_BLACK]: { Icon: MenuIcon, size: 26, label: 'Menu', isBlack: true },
  [ActionType.LOGOUT]: { Icon: LogoutIcon, size: 20, label: 'Logout' },
};

export interface HeaderBarCustom2Props {
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  nosOfLines?: number;
  attachedTitleText?: string;
  attachedTitleTextStyle?: StyleProp<TextStyle>;
  attachedTitleIcon?: {
    icon: ReactNode;
    /** For screen readers. */
    label?: string;
    onPress?: () => void;
    textStyle?: StyleProp<TextStyle>;
  };
  subTitle?: ReactNode;
  subTitleCustomeStyle?: StyleProp<TextStyle>;
  action1Type?: ActionType;
  onAction1?: () => void;
  action1CustomUI?: ReactNode;
  action1Styles?: StyleProp<ViewStyle>;
  action2Type?: ActionType;
  onAction2?: () => void;
  action2CustomUI?: ReactNode;
  showWhiteBG?: boolean;
  backgroundColor?: ColorValue;
  hideShadow?: boolean;
  styles?: StyleProp<ViewStyle>;
  headerWrapperStyles?: StyleProp<ViewStyle>;
  /** The compact form, for the header area of a stack navigator. */
  navigationHeader?: boolean;
}

interface ActionSlotProps {
  type?: ActionType;
  onPress?: () => void;
  customUI?: ReactNode;
  color: string;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

function ActionSlot({ type, onPress, customUI, color, style, testID }: ActionSlotProps) {
  if (!type) return null;
  const look = ACTION_LOOKS[type];
  return (
    <TouchableOpacity
      accessibilityLabel={look?.label}
      accessibilityRole={onPress && 'button'}
      // Inside an accessible view screen readers find no buttons, and a screen's own element may hold some.
      accessible={look !== undefined || onPress !== undefined}
      onPress={onPress}
      style={[styles.action, style]}
      testID={testID}
    >
      {look && <look.Icon color={look.isBlack ? Colors.BLACK : color} height={look.size} width={look.size} />}
      {type === ActionType.CHILDREN && customUI}
    </TouchableOpacity>
  );
}

function CompactHeader({ title, subTitle, action1Type, onAction1 }: HeaderBarCustom2Props) {
  const ids = TEST_IDS.HEADER;
  return (
    <View style={styles.compact} testID={ids.NATIVE_HEADER}>
      <ActionSlot color={Colors.WHITE} onPress={onAction1} testID={ids.ACTION_1_NATIVE} type={action1Type} />
      <View style={styles.compactTexts} testID={ids.NATIVE_HEADER_TEXT}>
        <Text accessibilityRole="header" style={styles.compactTitle}>
          {title || ' '}
        </Text>
        {subTitle ? <Text style={styles.compactSubTitle}>{subTitle}</Text> : null}
      </View>
    </View>
  );
}

/** An element is drawn without a `Text` around it, in which Android would move it up onto the title. */
function SubTitle({ style, children }: { style: StyleProp<TextStyle>; children?: ReactNode }) {
  if (!children || isValidElement(children)) return children || null;
  return (
    <Text numberOfLines={1} style={style}>
      {children}
    </Text>
  );
}

export function HeaderBarCustom2(props: HeaderBarCustom2Props) {
  if (props.navigationHeader) return <CompactHeader {...props} />;
  const { attachedTitleIcon, showWhiteBG } = props;
  const color = showWhiteBG ? Colors.DarkBlue : Colors.WHITE;
  const ids = TEST_IDS.HEADER;
  return (
    <View
      style={[
        styles.bar,
        !props.hideShadow && styles.shadow,
        props.styles,
        { backgroundColor: showWhiteBG ? Colors.WHITE : Colors.DarkBlue },
        props.backgroundColor ? { backgroundColor: props.backgroundColor } : null,
      ]}
    >
      <View style={[styles.row, props.headerWrapperStyles]} testID={ids.HEADER}>
        <ActionSlot
          color={color}
          customUI={props.action1CustomUI}
          onPress={props.onAction1}
          style={props.action1Styles}
          testID={ids.ACTION_1}
          type={props.action1Type}
        />
        <View
          style={[
            styles.texts,
            !props.action1Type && styles.textsAtStart,
            !props.action2Type && styles.textsAtEnd,
          ]}
        >
          <View style={styles.titleRow}>
            <Text
              accessibilityRole="header"
              numberOfLines={props.nosOfLines}
              style={[styles.title, { color }, props.titleStyle]}
            >
              {props.title || ' '}
            </Text>
            {props.attachedTitleText ? (
              <Text style={[styles.attachedText, props.attachedTitleTextStyle]}>
                {props.attachedTitleText}
              </Text>
            ) : null}
            {attachedTitleIcon && (
              <TouchableOpacity
                accessibilityLabel={attachedTitleIcon.label}
                accessibilityRole="button"
                onPress={attachedTitleIcon.onPress}
                style={styles.attachedIcon}
              >
                {typeof attachedTitleIcon.icon === 'string' ? (
                  <Text style={[styles.attachedText, attachedTitleIcon.textStyle]}>
                    {attachedTitleIcon.icon}
                  </Text>
                ) : (
                  attachedTitleIcon.icon
                )}
              </TouchableOpacity>
            )}
          </View>
          <SubTitle style={[styles.subTitle, { color }, props.subTitleCustomeStyle]}>
            {props.subTitle}
          </SubTitle>
        </View>
        <ActionSlot
          color={color}
          customUI={props.action2CustomUI}
          onPress={props.onAction2}
          testID={ids.ACTION_2}
          type={props.action2Type}
        />
      </View>
    </View>
  );
}
