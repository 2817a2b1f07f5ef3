import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { getFailureCode } from '@/core/network/networkModule';
import { useRequest } from '@/core/requests/useRequest';
import { CATALOG_NR_EVENT_NAMES, CATALOG_OBJECT_NAMES } from '../analytics';
import { CATALOG_TEXTS } from '../texts';
import type { CatalogVariation, SkuAvailabilityUpdate } from '../types';
import { useCatalogViewModel } from '../useCatalogViewModel';
import { MAX_TIME_BOTTOMSHEET } from './constants';

/** All screens of the catalogue report as its home. */
const screen = ScreenNamesForInstrumentation.CATALOG_HOME_SCREEN;

export function useCatalogProductController() {
  const close = useClose(2);
  const { storeId } = useRouteWrapper<typeof ScreenNames.CATALOGUE_PRODUCT_SCREEN>().params;
  const navigation = useNavigationWrapper();
  const { userId, ...model } = useCatalogViewModel(storeId);
  // Leaving clears the selection; the product stays in sight until the screen is gone.
  const [product, setProduct] = useState(model.selectedCategoryItem);
  const [showOutOfStockBottomSheet, outOfStockModalHandler] = useState(false);

  const update = useRequest((live, requestBody: SkuAvailabilityUpdate, variations: CatalogVariation[]) =>
    model.updateSkuInventoryHandler(
      requestBody,
      (body) => {
        if (storeId) model.getCalatogMenuForStore(storeId);
        BottomSnackBar(CATALOG_TEXTS.INVENTORY_UPDATE_SUCCESSFULLY, MAX_TIME_BOTTOMSHEET);
        createScreenEvents(screen, userId).logClick(CATALOG_OBJECT_NAMES.UPDATE_CATALOG_INVENTORY, {
          categories: body,
        });
        live(() => {
          outOfStockModalHandler(false);
          if (!product) return;
          const updated = { ...product, variations };
          setProduct(updated);
          model.setSelectedItemHandler(updated);
        })();
      },
      (message, answer) => {
        BottomSnackBar(message);
        recordNREvent({
          eventName: CATALOG_NR_EVENT_NAMES.UPDATE_CATALOG_INVENTORY_FAILURE,
          error: message,
          data: { statusCode: getFailureCode(answer), requestBody },
          screen,
        });
        live(() => outOfStockModalHandler(false))();
      },
    ),
  );

  // No way back while an update is sent: a second visit would start from the old states, and send them again.
  useHardwareBackHandler(() => true, update.isLoading);

  return {
    selectedCategoryItem: product,
    productName: product?.display_name,
    showOutOfStockBottomSheet,
    outOfStockModalHandler,
    updateInventoryState: { isLoading: update.isLoading },
    onUpdateSkuInventory: update.run,
    /** Back to the home, past the category. */
    onBackPress() {
      // The second of two quick presses comes when this screen is left already.
      if (!navigation.isFocused() || update.isLoading) return;
      model.clearSelectedItemHandler();
      close();
    },
  };
}
