import { POD_ADDRESSES } from '../../../pod/inProcess';

// A build whose gateways are those of the pod that a test connects.
export const buildConfig = POD_ADDRESSES;
