import { StyleSheet, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Tab } from '@/components/reusable/widgets/Tab';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { circle, type IconProps, LineIcon } from '@/components/theme/icons';
import { bodyFont, headerH3Font } from '@/components/theme/typography';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { centredHeader } from '@/task-service/components/centredHeader';
import { CYCLE_COUNT_TEXTS } from '../texts';
import { EAuditTaskType } from '../types';
import { useAuditTaskSelectionController } from './useAuditTaskSelectionController';

/** Items in a row, counted one by one. */
const QuantityIcon = (props: IconProps) => (
  <LineIcon
    {...props}
    color={Colors.ORANGE_PRIMARY}
    height={32}
    path="M3 8h7v7H3zM14 8h7v7h-7zM3 19h18M6.5 5v.01M17.5 5v.01"
    width={32}
  />
);

/** A calendar, as batches are told apart by their dates. */
const BatchIcon = (props: IconProps) => (
  <LineIcon
    {...props}
    color={Colors.ORANGE_PRIMARY}
    height={32}
    path={`M3 6h18v15H3zM3 10h18M8 3v4M16 3v4${circle(12, 15.5, 2.2)}`}
    width={32}
  />
);

const AUDITS = [
  { type: EAuditTaskType.QUANTITY_AUDIT, Icon: QuantityIcon },
  { type: EAuditTaskType.BATCH_AUDIT, Icon: BatchIcon },
];

/** Where a count starts in stores that also audit batches. */
export function AuditTaskSelection() {
  const { handleAuditTaskSelection, toggleSidebarDrawer } = useAuditTaskSelectionController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.HAMBURGER}
        onAction1={toggleSidebarDrawer}
        title={ScreenTitleNames.CYCLE_COUNT}
        {...centredHeader}
      />
      <Text accessibilityRole="header" style={styles.heading}>
        {CYCLE_COUNT_TEXTS.SELECT_AUDIT_TASK_TYPE}
      </Text>
      {AUDITS.map(({ type, Icon }) => (
        <Tab
          containerStyle={styles.audit}
          key={type}
          LeftSvgIcon={Icon}
          onTabClick={() => handleAuditTaskSelection(type)}
          title={type}
          titleStyle={styles.auditTitle}
        />
      ))}
    </View>
  );
}

const { HIGHEST_EMPHASIS } = COLOR_TOKENS.TEXTS;

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  heading: { ...headerH3Font(HIGHEST_EMPHASIS), marginHorizontal: 16, marginVertical: 24 },
  audit: {
    backgroundColor: Colors.WHITE,
    borderWidth: 0,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.14)',
    marginBottom: 16,
    marginHorizontal: 16,
    marginTop: 0,
    minHeight: 80,
  },
  auditTitle: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
    lineHeight: 22,
  },
});
