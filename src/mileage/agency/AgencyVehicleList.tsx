/*
 * Lets a person choose one of the agency's vehicles and shows the trips of that vehicle. At the
 * start a vehicle stored on an earlier visit is looked for while the fleet loads; if there is
 * none, the fleet stands on cards. Cards, drop-down and scanned code all end in updateVehicle,
 * which stores the choice for the next visit. The state keeps just the id, and the record is found
 * in the loaded fleet. The scanner, the loader, the cards and the log exclude each other, in this
 * order.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { askForCamera, QrScanner } from '../../core/camera';
import { APP, type RightKind, TYPE } from '../../core/constants';
import { sameId } from '../../core/helpers';
import { GetAgencyVehicle, StoreAgencyVehicle } from '../../core/storage/records';
import {
  alertDialog,
  Button,
  colors,
  IconButton,
  IconFontAwesome,
  layout,
  Loader,
  LoadFailed,
  NotAllLoaded,
  PagedList,
  shadows,
  spacing,
  Text,
  type,
} from '../../core/ui';
import { API } from '../API';
import { HeaderMileageLog } from '../components/HeaderMileageLog';
import { AgencyVehicleDropDown } from '../components/pickers';
import { LISTS } from '../lists';
import type { AgencyVehicleRecord } from '../types';
import { AgencyMileageLogList } from './AgencyMileageLogList';
import { VehicleFacts } from './VehicleFacts';

interface State {
  /** Of the vehicle chosen here or on an earlier visit. It shows once the fleet has it. */
  vehicleId?: number;
  /** Nobody has chosen a vehicle yet: they all stand on cards. */
  firstTimeRender: boolean;
  showQRCodeScanner: boolean;
}

/**
 * Matters after an unknown code: the scanner stays open then, and without a pause the same code,
 * still in view, could raise the alert again at once.
 */
const SCANNER_RESTS = 5000;

/** The agency's vehicles, and the trips of the one chosen. */
export default class AgencyVehicleList extends API<ScreenProps, State> {
  override startState() {
    // firstTimeRender begins as false and is decided in begin, when it is known whether a vehicle
    // was stored.
    return { firstTimeRender: false, showQRCodeScanner: false };
  }
  protected override wantedLists() {
    return { vehicles: LISTS.vehicles };
  }
  override componentDidMount() {
    super.componentDidMount();
    // The rights and the vehicles are fetched side by side, neither waiting for the other. The log
    // can therefore appear before the rights are known.
    void this.getPermissions();
    void this.begin();
  }
  private async begin() {
    // The fleet has to be through before the cards are decided on: a list still on its way has no
    // rows and would look like an agency without vehicles.
    const [stored] = await Promise.all([GetAgencyVehicle(), this.offered.ended('vehicles')]);
    // Nothing stored, or an id that is no number, ends as 0 and counts as no choice: "12" gives
    // 12, "abc" gives NaN and then 0.
    const vehicleId = (stored && Number(stored.id)) || 0;
    // The stored id is taken over without asking whether the fleet still has it. If it doesn't,
    // the vehicle getter finds nothing and the log asks for a choice. If the fleet failed to load,
    // there are no rows, so the log is shown with its offer to try again.
    if (vehicleId > 0) this.setState({ vehicleId });
    else this.setState({ firstTimeRender: this.rowsOf('vehicles').length > 0 });
    this.setState({ isLoading: false });
  }

  /**
   * Undefined when the loaded fleet has no vehicle with the chosen id, so callers must be ready
   * for that.
   */
  private get vehicle(): AgencyVehicleRecord | undefined {
    return this.rowsOf('vehicles').find(({ id }) => sameId(id, this.state.vehicleId));
  }
  updateVehicle(vehicle: AgencyVehicleRecord) {
    // Cards and scanner close together with the choice, wherever it was made.
    this.setState({ vehicleId: vehicle.id, firstTimeRender: false, showQRCodeScanner: false });
    // Only ids above 0 are stored, the same limit that begin sets when it reads them back.
    if (vehicle.id > 0) void StoreAgencyVehicle(vehicle);
  }
  async handleQRCodeScan(show: boolean) {
    // The camera is asked for only on opening. If it is refused the state stays as it was; closing
    // never waits for an answer.
    if (show && !(await askForCamera())) return;
    this.setState({ showQRCodeScanner: show });
  }
  /** The code holds the vehicle's id; what stands behind the digits doesn't count. */
  onQRCodeRead(text: string) {
    // "42-A7" gives 42. Text that doesn't begin with a number gives NaN, which equals no id, so it
    // ends in the alert.
    const id = parseInt(text, 10);
    const vehicle = this.rowsOf('vehicles').find((one) => one.id === id);
    // Only a known code closes the scanner, through updateVehicle; after the alert it is still
    // open for another try.
    if (vehicle) this.updateVehicle(vehicle);
    else alertDialog('Invalid QR Code', 'Please scan a valid QR code');
  }

  /**
   * Covers the rights to the transportation log alone. Signatures are a separate right, which
   * log() checks by itself.
   */
  private may(kind: RightKind) {
    return this.checkPermission(APP.TRANSPORTATION_VEHICLE_MILEAGE_LOG, kind);
  }
  private addEntry() {
    const { vehicle } = this;
    // A trip with nothing but its vehicle: it has no id of its own. The outer vehicleId is the id
    // of the record, the inner one is the number that people see. Without a vehicle, undefined is
    // passed on.
    const begun = vehicle && {
      vehicleId: vehicle.id,
      vehicleBasicInfo: { vehicleId: vehicle.vehicleId },
      readingUnit: vehicle.readingUnit,
      readingUnitName: vehicle.readingUnitName,
    };
    this.goToAddOrEditAgencyMileageLog(true, false, false, begun);
  }

  override render() {
    // While the cards stand, the header offers the scanner. Afterwards it offers Add Entry to
    // those who may add, and the scanner moves beside the drop-down.
    const { firstTimeRender, showQRCodeScanner, isLoading } = this.state;
    return (
      <View style={layout.screen}>
        <HeaderMileageLog
          title={firstTimeRender ? 'Agency Vehicles' : 'Agency Transportation Log'}
          right={
            firstTimeRender
              ? this.renderQRCode()
              : this.may(TYPE.ADD) && <Button title="Add Entry" onPress={this.addEntry} buttonStyle={styles.add} />
          }
        />
        {showQRCodeScanner ? (
          <QrScanner
            pause={SCANNER_RESTS}
            onRead={this.onQRCodeRead}
            onClose={() => void this.handleQRCodeScan(false)}
          />
        ) : isLoading ? (
          <Loader />
        ) : firstTimeRender ? (
          this.cards()
        ) : (
          this.log()
        )}
      </View>
    );
  }

  /** Without the fleet no code could be known. */
  renderQRCode() {
    return (
      this.rowsOf('vehicles').length > 0 && (
        <IconButton label="Scan QR code" onPress={() => void this.handleQRCodeScan(true)}>
          <IconFontAwesome name="qrcode" size={30} color={colors.text} />
        </IconButton>
      )
    );
  }

  /**
   * begin turns the cards on only when the fleet has rows, so the empty text is left for a fleet
   * that loses them later.
   */
  private cards() {
    return (
      <PagedList
        rows={this.rowsOf('vehicles')}
        drawnFrom={this.state}
        keyOf={({ id }) => String(id)}
        renderRow={(vehicle) => <AgencyVehicleCard vehicle={vehicle} updateVehicle={this.updateVehicle} />}
        empty={{ text: 'No Vehicle Found!', isKnown: true, onRetry: this.offered.loadFailed }}
      />
    );
  }

  private log() {
    // The key on the list makes React mount a new one for each vehicle. The list loads on mounting
    // and not on a change of props, so without the key the trips of the former vehicle would stay.
    const { vehicle } = this;
    const fleet = this.list('vehicles');
    // Compared with false itself, so rights that are still undecided offer no retry. With a
    // vehicle the notice stands in the header of its list, without one it stands here, so it
    // doesn't appear twice.
    const retryRights = this.state.rightsKnown === false ? this.getPermissions : undefined;
    return (
      <>
        <View style={styles.choice}>
          <View style={styles.choiceContents}>
            <Text style={type.label}>Select Vehicle</Text>
            <View style={styles.row}>
              <View style={styles.field}>
                <AgencyVehicleDropDown list={fleet} vehicle={vehicle} updateVehicle={this.updateVehicle} />
              </View>
              {this.renderQRCode()}
            </View>
          </View>
        </View>
        {!vehicle && retryRights && <NotAllLoaded onRetry={retryRights} />}
        {vehicle ? (
          <AgencyMileageLogList
            key={vehicle.id}
            navigation={this.props.navigation}
            route={this.props.route}
            vehicle={vehicle}
            header={
              <View style={styles.facts}>
                <VehicleFacts vehicle={vehicle} />
              </View>
            }
            isAddAllowed={this.may(TYPE.ADD)}
            isEditAllowed={this.may(TYPE.EDIT)}
            isDeleteAllowed={this.may(TYPE.DELETE)}
            canSeeSignature={this.checkPermission(APP.SIGNATURES, TYPE.VIEW)}
            retryRights={retryRights}
          />
        ) : fleet?.status === 'failed' ? (
          <LoadFailed text="The vehicles could not be loaded." onRetry={this.offered.loadFailed} />
        ) : (
          <Text style={styles.none}>Please Select Vehicle</Text>
        )}
      </>
    );
  }
}

interface CardProps {
  vehicle: AgencyVehicleRecord;
  updateVehicle: (vehicle: AgencyVehicleRecord) => void;
}
/**
 * The whole card is one button, and pressing it both chooses the vehicle and leaves the cards.
 */
const AgencyVehicleCard = ({ vehicle, updateVehicle }: CardProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => updateVehicle(vehicle)}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <VehicleFacts vehicle={vehicle} />
  </Pressable>
);

const styles = StyleSheet.create({
  add: { backgroundColor: colors.success },
  choice: { borderBottomWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  choiceContents: { ...layout.column, gap: spacing.xs, padding: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  field: { flex: 1 },
  facts: { paddingHorizontal: spacing.lg, paddingTop: spacing.lg },
  none: { ...type.body, padding: spacing.xxl, textAlign: 'center', color: colors.textSoft },
  card: { ...layout.card, marginHorizontal: spacing.md, marginTop: spacing.md, boxShadow: shadows.resting },
  pressed: { backgroundColor: colors.accentSoft },
});
