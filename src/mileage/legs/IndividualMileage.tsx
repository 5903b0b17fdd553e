/*
 * Lists the rides of one trip and leads to the forms that add, end or edit a ride or end the trip.
 * The variant, chosen by the route's mileageType, loads either kind of trip into the same shape,
 * so the rest hardly has to tell them apart. Everything shown comes from the loaded trip, which is
 * fetched anew after a return to the screen, a late save or a deletion, and not patched in place.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { onReturn } from '../../core/navigation/onReturn';
import { BottomArea, Button, colors, layout, Loader, LoadFailed, PagedList, spacing } from '../../core/ui';
import { HeaderMileageLog } from '../components/HeaderMileageLog';
import { MileageLogListItemOption } from '../components/MileageLogListItemOption';
import { TripSummary } from '../components/TripSummary';
import { warnOfLoss } from '../lists';
import { checkAllResidentMileageExist } from '../onBoard';
import { RecordList } from '../RecordList';
import { deleteAgencyIndividualMileage } from '../requests';
import type { Leg } from '../types';
import { MileageLogListItem } from './MileageLogListItem';
import { AGENCY, PERSONAL, type TripOnLegs } from './variant';

interface Params {
  mileageType?: string;
  mileageLog?: { id: number };
}
interface State {
  /** Null when the trip is gone; nothing while it loads or could not be had. */
  loaded?: TripOnLegs | null;
}

/** Who rode along on a trip, each from where to where. */
export default class IndividualMileage extends RecordList<ScreenProps<Params>, State> {
  /**
   * Anything but "personal" counts as an agency trip, a missing type included.
   */
  private get variant() {
    return this.params.mileageType === 'personal' ? PERSONAL : AGENCY;
  }
  override componentDidMount() {
    super.componentDidMount();
    void this.getPermissions();
    void this.getMileageLogData();
    // The trip may have changed in a form opened from here, so coming back loads it again; atClose
    // ends this with the screen.
    this.atClose(onReturn(this.props.navigation, this.getMileageLogData));
    // Both trip forms are among them because ending the trip changes this screen too: its buttons
    // depend on hasEnded.
    const forms = ['AddOrEditIndividualMileage', 'AddOrEditMileageLog', 'AddOrEditAgencyMileageLog'] as const;
    this.onLateSave(forms, this.getMileageLogData);
  }

  private loadTrip() {
    return this.variant.load(this.params.mileageLog?.id ?? 0);
  }
  async getMileageLogData() {
    // Loads can overlap, for example on a return and a late save. The check after the wait drops
    // an answer that is no longer wanted before it touches the state.
    const isWanted = this.startLoad('trip');
    this.setState({ loaded: undefined, isLoading: true });
    const loaded = await this.loadTrip();
    if (!isWanted()) return;
    this.setState({ loaded, isLoading: false });
    // Only a lost answer gets the warning. A trip that is gone comes as null and is shown as an
    // empty list.
    if (loaded === undefined) warnOfLoss();
  }

  /**
   * Exactly one flag is set by each caller here: the first to add a ride, the second to end one,
   * the third to edit one.
   */
  private openLeg(stepOne: boolean, stepTwo: boolean, isEditable: boolean, leg?: Leg) {
    const { mileageType } = this.variant;
    this.goToAddOrEditIndividualMileage(stepOne, stepTwo, isEditable, this.state.loaded?.trip, leg?.id, mileageType);
  }
  private addLeg() {
    this.openLeg(true, false, false);
  }
  /**
   * Each kind of trip has its own form; the flags ask both for the same step, the ending.
   */
  private endTrip() {
    const trip = this.state.loaded?.trip;
    if (this.variant === PERSONAL) this.goToAddOrEditMileageLog(false, true, false, trip);
    else this.goToAddOrEditAgencyMileageLog(false, true, false, trip);
  }
  deletePopup(id: number, about = '') {
    this.deleteRecord(id, {
      about,
      remove: () => deleteAgencyIndividualMileage(id),
      isGone: async () => {
        const now = await this.loadTrip();
        // Undefined means that the look at the server failed too, which proves nothing, so the
        // ride does not count as gone. Null means the whole trip is gone, and its rides with it.
        return now !== undefined && !now?.trip.residentMileageLogsDTO.some((leg) => leg.id === id);
      },
      onDeleted: () => void this.getMileageLogData(),
    });
  }

  /**
   * Editing lies in the options around the card, while ending the ride is offered on the card
   * itself.
   */
  renderLeg(leg: Leg) {
    return (
      <MileageLogListItemOption
        about={leg.residentName}
        onEdit={() => this.openLeg(false, false, true, leg)}
        onDelete={() => this.deletePopup(leg.id, leg.residentName)}
        isDeleting={this.isDeleting(leg.id)}
      >
        <MileageLogListItem leg={leg} onEnd={() => this.openLeg(false, true, false, leg)} />
      </MileageLogListItemOption>
    );
  }

  /**
   * Loading has to be tested first: loaded is undefined during a load as well, and would show the
   * failure with its retry.
   */
  override render() {
    const { loaded, isLoading } = this.state;
    return (
      <View style={layout.screen}>
        <HeaderMileageLog title={`${this.resLabel(0)} Transported`} onClose={this.prevScreen} closeLabel="close" />
        {isLoading ? (
          <Loader />
        ) : loaded === undefined ? (
          <LoadFailed onRetry={() => void this.getMileageLogData()} />
        ) : (
          this.legs(loaded)
        )}
      </View>
    );
  }

  /**
   * For a trip that is gone, null leaves no rides, no summary and no buttons, only the text. On a
   * running trip a ride can be added at any time, but "End Trip" waits until
   * checkAllResidentMileageExist accepts the rides.
   */
  private legs(loaded: TripOnLegs | null) {
    const legs = loaded?.trip.residentMileageLogsDTO ?? [];
    const person = this.resLabel(1);
    return (
      <>
        <PagedList
          rows={legs}
          drawnFrom={this.state}
          keyOf={({ id }) => String(id)}
          renderRow={this.renderLeg}
          header={
            loaded && <TripSummary vehicle={loaded.vehicle} date={loaded.trip.mileageDate} start={loaded.start} />
          }
          empty={{
            text: loaded ? `No ${person} Log Found!` : 'No Transportation Log found!',
            isKnown: true,
            // An empty list can be loaded again from here, as the trip may have got rides
            // elsewhere.
            onRetry: () => void this.getMileageLogData(),
          }}
        />
        {loaded && !loaded.hasEnded && (
          <BottomArea>
            <View style={styles.ways}>
              <Button title={`Add ${person}`} onPress={this.addLeg} buttonStyle={styles.add} />
              {checkAllResidentMileageExist(legs) && <Button title="End Trip" onPress={this.endTrip} />}
            </View>
          </BottomArea>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  ways: { gap: spacing.sm },
  add: { backgroundColor: colors.success },
});
