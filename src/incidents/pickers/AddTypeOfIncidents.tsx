/*
 * Lets the user tick incident types, group by group, and hands the ticked ones back to the form
 * that opened the screen. Two loads run side by side: the agency's settings, which may limit the
 * choice to one type, and the rights, which decide which list of types to ask for. The list is
 * therefore requested only after the rights are settled, and nothing can be ticked until both list
 * and settings have ended. The selection is kept apart from the loaded groups, so switching groups
 * or loading again leaves it as it was.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { APP, TYPE } from '../../core/constants';
import { sameId } from '../../core/helpers';
import {
  alertDialog,
  Checkbox,
  ChipRow,
  colors,
  layout,
  Loader,
  LoadFailed,
  PagedList,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../../core/ui';
import { API } from '../API';
import type { ChosenType } from '../form/record';
import type { IncidentType } from '../types';

interface Params {
  selectedTypes?: ChosenType[];
  returnData: (key: 'typeOfIncidents', types: ChosenType[]) => void;
}

/**
 * The highest number of types in one selection: with 30 chosen another tap makes 31, and the next
 * new one is refused.
 */
const MOST = 31;

/** What kind of incident it was. All report forms open it, so what one of them reads of a type goes with it. */
export default class AddTypeOfIncidents extends API<ScreenProps<Params>, { typesSelected: ChosenType[] }> {
  /**
   * Loading starts as true although no list has been asked for yet. Otherwise settings that arrive
   * before the rights would make the screen say that there are no types.
   */
  override startState() {
    return { typesSelected: this.params.selectedTypes ?? [], incidentTypeIsLoading: true, index: 0 };
  }
  override componentDidMount() {
    void this.getFacilitySettings();
    void this.getPermissions();
  }
  /** The rights tell which list is whose. They may still arrive after they were given up. */
  override componentDidUpdate(_props: unknown, before: Readonly<typeof this.state>) {
    const { rightsKnown, permArrInfo } = this.state;
    const had = before.permArrInfo?.[APP.INCIDENT_REPORTING_CENTER]?.[TYPE.ADD];
    const has = permArrInfo?.[APP.INCIDENT_REPORTING_CENTER]?.[TYPE.ADD];
    // Loads once when the rights are first settled, and again only if the right to add has changed
    // since. If the rights were given up, list 1 is asked for; should they arrive later with the
    // right to add, list 0 replaces it. Without the comparison each load would start another,
    // because loading changes the state and so leads back here.
    if (rightsKnown !== undefined && (before.rightsKnown === undefined || had !== has)) this.loadTypes();
  }
  loadTypes(): void {
    const mayAdd = this.checkPermission(APP.INCIDENT_REPORTING_CENTER, TYPE.ADD);
    void this.getIncidentType(mayAdd ? 0 : 1);
  }

  /**
   * The index points into the groups as loaded, and `getIncidentType` sets it back to 0 with each
   * new list.
   */
  openGroup(index: number): void {
    this.setState({ index, itemText: this.state.incidentTypeDataSource?.[index]?.text });
  }
  tap(row: IncidentType): void {
    const { typesSelected: chosen, facilitySettings } = this.state;
    // Taking a type away comes before both limits, so a chosen one can be unticked even when the
    // selection is full.
    const others = chosen.filter(({ value }) => !sameId(value, row.value));
    if (others.length < chosen.length) return this.setState({ typesSelected: others });
    if (facilitySettings?.irSelectMultiTypes === 1 && chosen.length === 1) {
      return alertDialog('One incident type selection is allowed.');
    }
    if (chosen.length >= MOST) return alertDialog('That too much incident types selection is not allowed.');
    const { value, text, medicationFieldVisibility, staffResponsibleVisiblity } = row;
    const entry: ChosenType = { value, selected: true, text, medicationFieldVisibility };
    // The key is left out altogether when the row has no value or 0 there, so an entry carries it
    // only when it is set.
    if (staffResponsibleVisiblity) entry.staffResponsibleVisiblity = staffResponsibleVisiblity;
    this.setState({ typesSelected: [...chosen, entry] });
  }
  done(): void {
    this.handBack('typeOfIncidents', this.state.typesSelected);
    this.prevScreen();
  }

  override render() {
    const { incidentTypeIsLoading, facilitySettings } = this.state;
    // Settings that fail to load end as an empty object, not undefined. The screen still opens
    // then, with no limit to one type.
    const isReady = !incidentTypeIsLoading && facilitySettings !== undefined;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          align="left"
          left="back"
          onLeft={this.prevScreen}
          title="Select Incident Type(s)"
          right={isReady && { title: 'Done', onPress: this.done }}
        />
        {isReady ? this.types() : <Loader />}
      </View>
    );
  }

  private types() {
    const { incidentTypeDataSource: groups = [], index = 0, typesSelected, notLoaded } = this.state;
    // Has to come before the test for an empty list: after a first load that failed there are no
    // groups either, and the user would read that none exist.
    if (notLoaded?.types) {
      return <LoadFailed text="The incident types could not be loaded." onRetry={this.loadTypes} />;
    }
    if (groups.length === 0) return <Text style={styles.none}>No incident types found.</Text>;
    // Keying the list by the group's index makes React build a new one for each group, so nothing
    // the list keeps inside carries over from the group before.
    return (
      <>
        <ChipRow
          label="Groups"
          items={groups.map(({ text }, key) => ({ key, label: text }))}
          selected={index}
          color={colors.success}
          onPick={this.openGroup}
        />
        <PagedList
          key={index}
          rows={groups[index]?.incidentReportTypes}
          drawnFrom={typesSelected}
          keyOf={({ value }) => String(value)}
          renderRow={(item) => (
            <Checkbox
              title={item.text}
              checked={typesSelected.some(({ value }) => sameId(value, item.value))}
              onPress={() => this.tap(item)}
              style={styles.row}
            />
          )}
          empty={{ text: 'No incident types found.', isKnown: true, onRetry: this.loadTypes }}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  screen: { ...layout.screen, backgroundColor: colors.surface },
  none: { ...type.body, padding: spacing.xxl, textAlign: 'center', color: colors.textSoft },
  row: { minHeight: 52, marginHorizontal: spacing.lg, borderBottomWidth: 1, borderBottomColor: colors.border },
});
