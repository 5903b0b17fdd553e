export interface MediaProps {
  /** Where the file can be had for a while. */
  address: string;
  /** As it was picked: its ending tells what it is. */
  name?: string;
  onFailed: () => void;
}
