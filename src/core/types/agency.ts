/** The agency's own settings and payers, as the servers give them. */

export interface GeneralSettings {
  isPinloomApprovalEnable: boolean;
}

export interface FundingStream {
  id: number;
  name: string;
}
