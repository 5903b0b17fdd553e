import type { ScreenProps } from '../../../base/screenBase';
import type { Id } from '../../../core/userInfo';
import { API } from '../API';
import type { IowaReportDetail } from '../detail';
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
}
