import { Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { ChevronIcon } from '@/components/theme/icons';
import { UserRole } from '@/core/session/authTypes';
import {
  isGigWorker,
  isRoleLoader,
  isRoleManager,
  isRolePicker,
  isTypePelvan,
} from '@/core/session/userRules';
import type { RootState } from '@/core/store/store';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { HANDLER_FLOWS_TEXTS, TEXTS } from '@/core/texts/texts';
import { CountBadge } from './CountBadge';
import { ListItem } from './ListItem';
import { getStoreTitle } from './menuDestinations';
import { shouldShowCycleCountInSidebar, shouldShowRTVInSidebar } from './menuRules';
import { styles } from './SideBarDrawer.styles';
import { OLDER_SIDEBAR_TEXTS, PICKER_MENU_TEXTS } from './sidebarTexts';
import type { useMenuActions } from './useMenuActions';
import { ExpandableMenuType, type useSideBarDrawerController } from './useSideBarDrawerController';

type Controller = ReturnType<typeof useSideBarDrawerController>;
type CatalogueActions = Pick<Controller, 'isExpanded' | 'toggleDropdown' | 'goToProductCatalogPage'>;
/** Where the entries lead: all but what the menu's header and footer need. */
type EntryActions = Omit<Controller, keyof ReturnType<typeof useMenuActions>>;

interface EntryProps {
  title: string;
  isShown: boolean;
  onPress: () => void;
  count?: (state: RootState) => number;
  isTitleKept?: boolean;
}

function Entry({ title, isShown, onPress, count, isTitleKept }: EntryProps) {
  if (!isShown) return null;
  if (!count) {
    return <ListItem leftText={title} leftTextStyle={isTitleKept && styles.keptTitle} onPress={onPress} />;
  }
  const titleWithBadge = (
    <>
      <Text style={styles.title}>{title}</Text>
      <CountBadge select={count} />
    </>
  );
  return <ListItem leftCustomUI={titleWithBadge} onPress={onPress} />;
}

function ProductCatalogue(menu: CatalogueActions) {
  const stores = useSelectorWrapper((state) => state.Auth.storeInfo);
  const isExpanded = menu.isExpanded(ExpandableMenuType.PRODUCT_CATALOGUE);
  return (
    <>
      <ListItem
        leftText={TEXTS.PRODUCT_CATALOGUE}
        onPress={() => menu.toggleDropdown(ExpandableMenuType.PRODUCT_CATALOGUE)}
        rightCustomUI={
          <View style={isExpanded ? styles.arrowUp : styles.arrowDown}>
            <ChevronIcon color={Colors.DarkBlue} height={18} width={18} />
          </View>
        }
      />
      {isExpanded &&
        stores?.map((store, index) => (
          <TouchableOpacity
            accessibilityRole="button"
            key={store.id}
            onPress={() => menu.goToProductCatalogPage(String(store.id))}
            style={styles.store}
          >
            <View style={[styles.connector, index > 0 && styles.connectorFromStore]} />
            <Text style={styles.storeName}>{getStoreTitle(store, index)}</Text>
          </TouchableOpacity>
        ))}
    </>
  );
}

const selectAnnouncements = (state: RootState) => state.MavloSDK.announcementDetails.totalAnnouncementCount;
const selectItemReviews = (state: RootState) => state.ItemReviewsFlow.itemsCount;
const selectImageIssues = (state: RootState) => state.ItemReviewsFlow.imageUploadIssueCount;

export const isUserHandler = (role?: UserRole | null) => role === UserRole.HANDLER;

/** The entries of the older menu, in its order. */
export function SideBarEntries(menu: EntryActions) {
  const user = useSelectorWrapper((state) => state.Auth.user);
  const isAnnouncementOn = useSelectorWrapper((state) => state.MavloSDK.enableAnnouncement);
  const isCycleCountOn = useSelectorWrapper((state) => state.CycleCount.isCycleCountEnabled);
  const isBagReturnOn = useSelectorWrapper((state) => state.HandoverFlow.isAssetScanningRequired);
  const hasIncentives = useSelectorWrapper((state) => state.Picking.gigV3Enabled === true);
  const hasGigEarnings = useSelectorWrapper((state) => state.Picking.gigV4Enabled === true);
  const { enableMavloSDKTrainingModule: isLearningOn } = useSelectorWrapper(
    (state) => state.FirebaseRemoteConfig.mavloSDKConfig,
  );
  const isManager = isRoleManager(user);
  const isPicker = isRolePicker(user);
  const isHandler = isUserHandler(user?.role);
  return (
    <>
      <Entry
        count={selectAnnouncements}
        isShown={isAnnouncementOn}
        onPress={menu.goToMavloAnnouncementScreen}
        title={TEXTS.ANNOUNCEMENTS}
      />
      <Entry isShown={isManager} onPress={menu.goToHomePage} title={TEXTS.GRN_PUTAWAY} />
      <Entry
        isShown={isRoleLoader(user)}
        isTitleKept
        onPress={menu.goToHomePage}
        title={OLDER_SIDEBAR_TEXTS.ITEM_QC_PUTAWAY}
      />
      <Entry isShown={isManager} onPress={menu.goToCurrentOrders} title={TEXTS.PICKER_MANAGER_DASHBOARD} />
      <Entry
        count={selectItemReviews}
        isShown={isManager}
        onPress={menu.goToItemReviewsPage}
        title={TEXTS.ITEM_REVIEWS_FLOW.ITEM_REVIEWS}
      />
      <Entry
        isShown={shouldShowCycleCountInSidebar(user, isCycleCountOn)}
        onPress={menu.goToCycleCountPage}
        title={OLDER_SIDEBAR_TEXTS.CYCLE_COUNT}
      />
      <Entry
        isShown={shouldShowRTVInSidebar(user)}
        onPress={menu.goToRTVPage}
        title={OLDER_SIDEBAR_TEXTS.RTV}
      />
      <Entry
        count={selectImageIssues}
        isShown={isManager}
        onPress={menu.goToImageUploadIssuesPage}
        title={TEXTS.IMAGE_UPLOAD_FLOW.IMAGE_UPLOAD_ISSUES_TITLE}
      />
      <Entry
        isShown={isManager}
        onPress={menu.goToRackManagementMapItemsToBinPage}
        title={TEXTS.STORE_MAP_FLOW.ADD_ITEM_TO_BIN}
      />
      <Entry
        isShown={isHandler}
        onPress={menu.goToOrderHandover}
        title={HANDLER_FLOWS_TEXTS.DELIVERY_HANDOVER}
      />
      <Entry
        isShown={isHandler && isBagReturnOn}
        onPress={menu.goToReturnUsedBags}
        title={HANDLER_FLOWS_TEXTS.RETURN_USED_BAGS}
      />
      <Entry isShown={isPicker} onPress={menu.goToPerformancePage} title={PICKER_MENU_TEXTS.PERFORMANCE} />
      <Entry
        isShown={isPicker && hasIncentives}
        onPress={menu.goToIncentivePage}
        title={
          isGigWorker(user, hasGigEarnings)
            ? PICKER_MENU_TEXTS.INCENTIVES_AND_EARNINGS
            : PICKER_MENU_TEXTS.INCENTIVES
        }
      />
      <Entry
        isShown={!isTypePelvan(user) || isManager || isPicker}
        onPress={menu.goToOrderHistoryPage}
        title={TEXTS.ORDER_HISTORY}
      />
      {(!isTypePelvan(user) || isManager) && (
        <ProductCatalogue
          goToProductCatalogPage={menu.goToProductCatalogPage}
          isExpanded={menu.isExpanded}
          toggleDropdown={menu.toggleDropdown}
        />
      )}
      <Entry isShown={isLearningOn} onPress={menu.goToMavloSDKLnDScreen} title={TEXTS.TOLVA_LEARN} />
    </>
  );
}
