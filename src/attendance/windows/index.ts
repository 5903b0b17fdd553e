export { CheckInModal, type CheckInResult, type Entered } from './CheckInModal';
export { ConfigrationModal } from './ConfigrationModal';
export { FundingStream } from './FundingStream';
