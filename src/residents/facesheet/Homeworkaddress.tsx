/*
 * Draws the lines built by conditioncheck, then the county when there is one.
 */
import { Text, type } from '../../core/ui';
import { conditioncheck } from './address';

interface Props {
  /**
   * In these five parts null drops the part, while an empty text keeps its place in the lines.
   */
  address: string | null;
  addressline2: string | null;
  city: string | null;
  state: string | null;
  zipcode: string | null;
  county?: string | null;
}

/** One postal address, with the county below it. */
export const Homeworkaddress = ({ address, addressline2, city, state, zipcode, county }: Props) => (
  <>
    <Text style={type.body}>{conditioncheck(address, addressline2, city, state, zipcode)}</Text>
    {Boolean(county) && <Text style={type.body}>{`County: ${county}`}</Text>}
  </>
);
