/*
 * Lists the choices of NOPList in a half-height sheet and hands the tapped one to onSuccess.
 */
import { ScrollView } from 'react-native';
import { ListItem, Sheet } from '../../core/ui';
import { NOPList, type PeopleChoice } from './NOPList';

interface Props {
  showModal: boolean;
  /**
   * Switches the title alone; the list offers numbers of people either way.
   */
  forNOF?: boolean;
  /**
   * A tap does not close the sheet: the parent has to set showModal to false.
   */
  onSuccess: (choice: PeopleChoice) => void;
  onClose: () => void;
}

/** One number of people for all who are checked in together. */
export const ConfigrationModal = ({ showModal, forNOF = false, onSuccess, onClose }: Props) => (
  <Sheet
    open={showModal}
    title={forNOF ? 'Select Number of people' : 'Select Funding Stream'}
    height="half"
    onClose={onClose}
  >
    <ScrollView>
      {NOPList.map((choice) => (
        <ListItem key={choice.value} title={choice.label} onPress={() => onSuccess(choice)} />
      ))}
    </ScrollView>
  </Sheet>
);
