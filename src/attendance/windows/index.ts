export { CheckInModal, type CheckInResult } from './CheckInModal';
export { ConfigrationModal } from './ConfigrationModal';
export { FundingStream } from './FundingStream';
