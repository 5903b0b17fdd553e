import SelectIndividualsInvolved from '../../pickers/SelectIndividualsInvolved';
import { variantOf } from '../variant';

/** Who was involved, out of the people that the service looks after. The filter opens it, too. */
export default class IcfHcbsIndividuals extends SelectIndividualsInvolved {
  protected override get paths() {
    return { ...super.paths, residents: variantOf(this.props.route.name).residents };
  }
  protected override people(): string {
    return this.resLabel(1);
  }
}
