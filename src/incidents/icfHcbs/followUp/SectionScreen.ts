import type { ScreenProps } from '../../../base/screenBase';
import { isEmpty } from '../../../core/helpers';
import type { Id } from '../../../core/userInfo';
import { API } from '../API';
import type { IowaReportDetail } from '../detail';
import { getIncidentReportDetail, isDone } from '../sections';
import type { IowaReportListRow } from '../types';
import { type FollowUpVariant, followUpOf } from './variant';

export interface SectionParams {
  irId?: Id;
  residentId?: Id;
  /** What the list knows of the report. */
  report?: Partial<IowaReportListRow>;
  /** As its opener has it. */
  repordDetail?: IowaReportDetail;
  /** A form begins with what is stored. */
  isEditable?: boolean;
  /** The same, in the nursing section. */
  isView?: boolean;
  /** Something was saved a moment ago: the report has to be asked for anew. */
  isFromEditScreen?: boolean;
}

/** What the screens of all sections know: their report, and in what its family differs. */
export abstract class SectionScreen<S = object> extends API<ScreenProps<SectionParams>, S> {
  protected get followUp(): FollowUpVariant {
    return followUpOf(this.props.route.name);
  }
  protected get given() {
    const { irId = 0, residentId = 0, report = {}, repordDetail, isEditable, isView } = this.params;
    return {
      irId,
      residentId,
      report,
      repordDetail: repordDetail ?? ({} as IowaReportDetail),
      isStored: isEditable || isView || false,
    };
  }
  /** The whole report as it stands on the server; nothing when it could not be had. */
  protected async wholeReport(): Promise<IowaReportDetail | undefined> {
    const { irId, report } = this.given;
    const result = await getIncidentReportDetail(this.variant, irId, report.documentId ?? 0);
    return isDone(result) && !isEmpty(result.data) ? result.data : undefined;
  }
}
