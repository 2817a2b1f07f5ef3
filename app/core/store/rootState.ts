import type loaderSettings from '@/core/config/loaderSettingsReducer';
import type remoteConfig from '@/core/config/remoteConfigSlice';
import type { AuthState } from '@/core/session/authTypes';
import type catalog from '@/features/catalogue/catalogSlice';
import type cycleCount from '@/features/cycle-count/cycleCountSlice';
import type handover from '@/features/handover/handoverReducer';
import type inwarding from '@/features/inwarding/inwardingSlice';
import type prUpload from '@/features/item-qc/purchase-return/prUploadReducer';
import type handoverSlot from '@/features/order-completion/handoverSlotSlice';
import type currentOrder from '@/features/order-completion/summary/currentOrderSlice';
import type orderHistory from '@/features/order-history/orderHistorySlice';
import type scanState from '@/features/order-picking/scanStateSlice';
import type pickerHome from '@/features/picking-home/pickerHomeSlice';
import type putAway from '@/features/putaway/putAwayReducer';
import type replenishment from '@/features/replenishment/replenishmentSlice';
import type rtv from '@/features/return-to-vendor/rtvSlice';
import type itemReviews from '@/features/reviews/itemReviewsReducer';
import type salesReturn from '@/features/sales-return/salesReturnSlice';
import type flexHandler from '@/navigation/alerts/flexHandlerSlice';
import type stressHandler from '@/navigation/alerts/stressHandlerSlice';
import type mavloSdk from '@/navigation/training/mavloSdkSlice';
import type packaging from '@/orders/packaging/packagingSlice';
import type orders from '@/orders/pickingSlice';
import type jobs from '@/task-service/jobs/jobsReducer';
import type jobTasks from '@/task-service/jobTasksReducer';
import type rackManagement from '@/task-service/racks/rackManagementReducer';
import type common from './commonSlice';

export interface RootState {
  Auth: AuthState;
  Loader: ReturnType<typeof jobTasks> & ReturnType<typeof putAway> & ReturnType<typeof loaderSettings>;
  ItemReviewsFlow: ReturnType<typeof itemReviews>;
  RackManagementFlow: ReturnType<typeof rackManagement>;
  Jobs: ReturnType<typeof jobs> & ReturnType<typeof prUpload>;
  HandoverFlow: ReturnType<typeof handover>;
  Common: ReturnType<typeof common>;
  FirebaseRemoteConfig: ReturnType<typeof remoteConfig>;
  Packaging: ReturnType<typeof packaging>;
  HandoverSlot: ReturnType<typeof handoverSlot>;
  CycleCount: ReturnType<typeof cycleCount>;
  FlexHandler: ReturnType<typeof flexHandler>;
  StressHandler: ReturnType<typeof stressHandler>;
  Inwarding: ReturnType<typeof inwarding>;
  Picking: ReturnType<typeof orders> &
    ReturnType<typeof pickerHome> &
    ReturnType<typeof scanState> &
    ReturnType<typeof currentOrder> &
    ReturnType<typeof orderHistory>;
  MavloSDK: ReturnType<typeof mavloSdk>;
  RTV: ReturnType<typeof rtv>;
  Replenishment: ReturnType<typeof replenishment>;
  SalesReturn: ReturnType<typeof salesReturn>;
  Catalog: ReturnType<typeof catalog>;
}
