/*
 * Shows the entry screen of the transportation log, with up to two cards that lead to the agency's
 * trips and to the personal ones. Mounting starts the request for permissions, and each render
 * asks the inherited checks again which cards to show. If the rights could not be learned, a
 * notice offers the same request once more. Both cards share one component and differ only in
 * wording, icon, colour and target.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import { APP, TYPE } from '../core/constants';
import { colors, Icon, type IconName, layout, NotAllLoaded, radius, shadows, spacing, Text, type } from '../core/ui';
import { HeaderMileageLog } from './components/HeaderMileageLog';
import { UserAvatar } from './components/UserAvatar';

/** Where the transportation log begins: trips with the agency's vehicles, or with the own car. */
export default class MileageLog extends Links {
  override componentDidMount() {
    // Not awaited, so the screen is drawn before the answer is there.
    void this.getPermissions();
  }

  override render() {
    const { loginUserInfo } = this;
    // The agency card needs the view right and the module allowed for this user; the personal card
    // below needs only its own view right.
    const seesAgency =
      this.checkPermission(APP.TRANSPORTATION_VEHICLE_MILEAGE_LOG, TYPE.VIEW) &&
      this.checkAgencyVehicleModuleAllowed(loginUserInfo);
    // The notice compares with false strictly: while rightsKnown is still undefined, no failure is
    // announced.
    return (
      <View style={layout.screen}>
        <HeaderMileageLog title="Transportation Log Dashboard" />
        <ScrollView contentContainerStyle={styles.page}>
          <UserAvatar loginUserInfo={loginUserInfo} />
          {this.state.rightsKnown === false && <NotAllLoaded onRetry={this.getPermissions} />}
          {seesAgency && (
            <VehicleCard
              owner="Agency"
              icon="airport-shuttle"
              color={colors.accentPressed}
              onPress={this.goToAgencyMileageLogList}
            />
          )}
          {this.checkPermission(APP.MILEAGE, TYPE.VIEW) && (
            <VehicleCard
              owner="Personal"
              icon="directions-car"
              color={colors.success}
              onPress={this.goToMileageLogList}
            />
          )}
        </ScrollView>
      </View>
    );
  }
}

/**
 * The colour fills the card and also tints the icon, which stands on a surface-coloured circle and
 * so stays visible.
 */
interface CardProps {
  owner: string;
  icon: IconName;
  color: string;
  onPress: () => void;
}

/**
 * For the owner "Agency" the label reads "Agency Vehicle" and the card shows "AGENCY". The
 * explicit label spares screen readers the spaced-out letters of the visible text.
 */
const VehicleCard = ({ owner, icon, color, onPress }: CardProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${owner} Vehicle`}
    onPress={onPress}
    style={({ pressed }) => [styles.card, { backgroundColor: color }, pressed && styles.pressed]}
  >
    <View style={styles.picture}>
      <Icon name={icon} size={44} color={color} />
    </View>
    <View>
      <Text style={styles.owner}>{owner.toUpperCase()}</Text>
      <Text style={styles.vehicle}>V e h i c l e</Text>
    </View>
  </Pressable>
);

/**
 * The card has a minimum height rather than a fixed one, so larger text can stretch it.
 */
const styles = StyleSheet.create({
  page: { ...layout.column, gap: spacing.lg, padding: spacing.lg },
  card: {
    minHeight: 128,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xl,
    padding: spacing.xl,
    borderRadius: radius.lg,
    boxShadow: shadows.resting,
  },
  pressed: { opacity: 0.8 },
  picture: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: colors.surface,
  },
  owner: { ...type.title, letterSpacing: 1, color: colors.onAccent },
  vehicle: { ...type.body, color: colors.onAccent },
});
