/*
 * Shows one section of a report read-only and leads on to its form. The report comes from the
 * opener's parameters or, where these can't be used, from the server; both ways end in the state's
 * `data`, from which the header, the Edit button and the subclass's `content` are drawn. Edit
 * fetches the report once more and then replaces this screen by the form.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { TYPE } from '../../../core/constants';
import { layout } from '../../../core/ui';
import { isEmpty } from '../../../core/helpers';
import { PATIENCE, waitAtMost } from '../../../core/wait';
import { checkReportStatusValid } from '../../reportLists';
import type { IowaReportDetail } from '../detail';
import { LoadedReport } from './LoadedReport';
import { ReportHeader } from './ReportHeader';
import { SectionScreen } from './SectionScreen';
import type { Section } from './variant';

interface DetailsState {
  /** The report as it is shown, and handed on to the form. */
  data?: IowaReportDetail;
  /**
   * The last load gave no report. `data` from an earlier load may still be there beside it.
   */
  isLost: boolean;
  /** The form is about to take its place. */
  isEditing?: boolean;
}

/** A saved section, only to be read. */
export abstract class SectionDetails<S = object> extends SectionScreen<S & DetailsState> {
  protected abstract get section(): Section;
  protected abstract content(detail: IowaReportDetail): ReactNode;

  override startState() {
    return { isLost: false, data: this.openedWith() } as S & DetailsState;
  }
  /** Nothing when the report has to be asked for. */
  protected openedWith(): IowaReportDetail | undefined {
    // After a save the handed-on report is out of date, so it is ignored even when it is filled.
    const { repordDetail, isFromEditScreen } = this.params;
    return isFromEditScreen || isEmpty(repordDetail) ? undefined : repordDetail;
  }

  override componentDidMount() {
    void this.getPermissions();
    if (!this.state.data) void this.getIRDetails();
    this.onLateSave([this.section.form], this.getIRDetails);
  }
  async getIRDetails(): Promise<void> {
    this.show({ isLost: false });
    const data = await this.wholeReport();
    // A failed load changes `isLost` alone and leaves earlier `data` in the state.
    this.show(data ? { data } : { isLost: true });
  }
  private show(change: Partial<DetailsState>) {
    this.setState(change as never);
  }

  showEditPermission(): boolean {
    return this.checkPermission(this.section.module, TYPE.EDIT);
  }
  /** The form takes the place of the details, and begins with what is stored by now, or else with what they show. */
  protected async edit(): Promise<void> {
    if (this.state.isEditing) return;
    this.show({ isEditing: true });
    // The wait is bounded by PATIENCE; when it yields no report, the form starts from the one
    // shown here.
    const repordDetail = (await waitAtMost(PATIENCE, this.wholeReport())) ?? this.state.data;
    if (this.isClosed) return;
    // Another screen came to the front during the wait: the details stay, and the Edit button
    // comes back.
    if (!this.props.navigation.isFocused()) return this.show({ isEditing: false });
    const { irId, residentId, report } = this.given;
    this.props.navigation.replace(this.section.form, { irId, residentId, report, repordDetail, isEditable: true });
  }

  override render() {
    const { data, isLost, isEditing } = this.state;
    // Without `data` there is no stage to check, so no button appears before the report is there.
    const mayEdit = data && !isEditing && this.showEditPermission() && checkReportStatusValid(data.reportStage);
    return (
      <View style={layout.screen}>
        <ReportHeader
          title={this.section.title}
          report={{ ...this.given.report, ...data }}
          right={mayEdit && { title: 'Edit', onPress: this.edit }}
          onBack={this.prevScreen}
        />
        <LoadedReport
          report={isEditing ? undefined : data}
          isLost={isLost && !isEditing}
          onRetry={this.getIRDetails}
          draw={this.content}
        />
      </View>
    );
  }
}
