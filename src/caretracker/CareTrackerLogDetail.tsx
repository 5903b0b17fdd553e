/*
 * Loads one charted log by its id and shows it for reading. The loading call leaves its result in
 * state as careTrackerLogDetail, and the page combines that with the title, schedule and status
 * that come from the navigation params. Options with readings or prompts open in a sheet, which
 * finds its content by index in the loaded log.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import { readPoints, type SkinPoint } from '../core/skin/skinPoints';
import type { LogDetail, LogRow, ServiceDetail, ServiceScheduleEntry } from '../core/types/careTracker';
import { layout, Loader, LoadFailed, ScreenHeader } from '../core/ui';
import type { Half } from './HalfTabs';
import { LogPage } from './LogPage';
import { OptionSheet } from './OptionSheet';
import { logScheduleText } from './scheduleText';
import { logStatusTitles } from './statuses';

interface Params {
  serviceDetails: ServiceDetail;
  careTrackerLog: LogRow;
  selectedSchedule: ServiceScheduleEntry;
}

interface State {
  visibleReadingPrompts: Half;
  /** The option whose readings and prompts are open; -1 for none. */
  stbSelectedIndex: number;
  isReading: boolean;
}

/** One charted log, to read. */
export default class CareTrackerLogDetail extends Links<ScreenProps<Params>, State> {
  /**
   * Reading counts as begun before the first render, so the loader shows at once instead of the
   * failure notice.
   */
  override startState() {
    return { visibleReadingPrompts: 'reading' as const, stbSelectedIndex: -1, isReading: true };
  }

  override componentDidMount() {
    void this.read();
  }

  async read() {
    this.setState({ isReading: true });
    // Nothing is returned here: page() picks the log up from state, and its absence once isReading
    // is false is what counts as a failure.
    await this.careTrackerLogDetail(this.params.careTrackerLog.id);
    this.setState({ isReading: false });
  }

  /** Past the service and the person's services, to the list of people. */
  close() {
    // The count includes this screen, so it depends on how deep in the stack the log was opened.
    this.props.navigation.pop(3);
  }

  openOption(stbSelectedIndex: number) {
    // The tab is left alone, so after a look at the prompts the next option opens on its prompts
    // too.
    this.setState({ stbSelectedIndex });
  }
  closeOption() {
    // No array has an element at -1, so the sheet's option becomes undefined and the sheet closes.
    this.setState({ stbSelectedIndex: -1 });
  }
  showTab(visibleReadingPrompts: Half) {
    this.setState({ visibleReadingPrompts });
  }

  override render() {
    return (
      <View style={styles.screen}>
        <ScreenHeader title="Service Log" left="back" onLeft={this.prevScreen} onClose={this.close} />
        {this.page()}
      </View>
    );
  }

  page() {
    const log = this.state.careTrackerLogDetail as LogDetail | undefined;
    const skin = log && pointsOf(log);
    // An empty list of marks is truthy and passes. Only a log that is absent or has unreadable
    // marks ends here.
    if (!skin) {
      return this.state.isReading ? <Loader /> : <LoadFailed text="The log could not be loaded." onRetry={this.read} />;
    }
    const { serviceDetails, selectedSchedule, careTrackerLog } = this.params;
    return (
      <>
        <LogPage
          log={log}
          title={serviceDetails.title}
          schedule={logScheduleText(selectedSchedule)}
          status={logStatusTitles[careTrackerLog.statusId]}
          skin={skin}
          onOption={this.openOption}
        />
        <OptionSheet
          option={log.options?.[this.state.stbSelectedIndex]}
          tab={this.state.visibleReadingPrompts}
          onTab={this.showTab}
          onClose={this.closeOption}
        />
      </>
    );
  }
}

/** A log whose marks can't be read is not shown as one without marks. */
function pointsOf({ skin }: LogDetail): SkinPoint[] | undefined {
  try {
    return readPoints(skin);
  } catch {
    return undefined;
  }
}

const styles = StyleSheet.create({ screen: layout.screen });
