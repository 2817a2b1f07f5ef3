import { ScrollView, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { toggleDrawer } from '@/core/navigation/navigationService';
import { getCdnImageURL } from '@/core/texts/resources';
import { HANDLER_FLOWS_TEXTS, TEXTS } from '@/core/texts/texts';
import { MavloSDKNotificationBell } from '@/navigation/training/MavloSDKNotificationBell';
import { styles } from './HandlerHomeScreen.styles';
import { StepsItemsCard } from './StepsItemsCard';
import { useHandlerHomeScreenController } from './useHandlerHomeScreenController';

const { NO_ORDER_PENDING, SCAN_THE_QR_CODE, STEPS } = TEXTS.HANDOVER_FLOW;

/** Explains the handover and starts it. */
export function HandlerHomeScreen() {
  const { showNoOrderBagde, scanQrCode } = useHandlerHomeScreenController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.HAMBURGER}
        action2CustomUI={<MavloSDKNotificationBell />}
        action2Type={ActionType.CHILDREN}
        onAction1={toggleDrawer}
        title={HANDLER_FLOWS_TEXTS.DELIVERY_HANDOVER}
      />
      <ScrollView contentContainerStyle={styles.body} showsVerticalScrollIndicator={false}>
        {showNoOrderBagde && <Text style={styles.badge}>{NO_ORDER_PENDING}</Text>}
        <View style={styles.steps}>
          {STEPS.map(({ title, message, image }, index) => (
            <StepsItemsCard
              imageUrl={getCdnImageURL(image)}
              index={index}
              key={title}
              message={message}
              title={title}
            />
          ))}
        </View>
      </ScrollView>
      <Button
        defaultColor={Colors.ORANGE_PALETTE.ACCENT_BUTTON}
        onPress={scanQrCode}
        style={styles.scan}
        title={SCAN_THE_QR_CODE}
      />
    </View>
  );
}
