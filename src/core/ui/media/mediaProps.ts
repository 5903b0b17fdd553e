export interface MediaProps {
  /** Where the file can be had for a while. */
  address: string;
  onFailed: () => void;
}
