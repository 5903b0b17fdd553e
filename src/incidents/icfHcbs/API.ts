/** The request class of the reports of ICF and HCBS programs. */
import { TYPE } from '../../core/constants';
import { wait } from '../../core/wait';
import { Filing, NEW_REPORT, RESUBMIT } from '../filing';
import { type ListSource, storedFilter } from '../reportPages';
import { REPORT_WINDOW } from '../telling';
import { iowaReportBody } from './form/newReport';
import type { IowaRecord } from './form/record';
import { iowaListRequest, type StoredIowaFilter } from './list/listRequest';
import type { IowaReportListRow, NotificationEntry } from './types';
import { type Variant, variantOf } from './variant';

/**
 * How long `saveIRAPI` holds back the news of success once the report has been filed.
 */
const SHOWS_SAVING = 3000;

/**
 * One class serves both families of programs: the route's name picks the variant, and the look-up
 * paths, the list's address, the rights and the wording of messages follow from it.
 */
export abstract class API<P = object, S = object> extends Filing<P, S> {
  get variant(): Variant {
    return variantOf(this.props.route.name);
  }
  protected override get paths() {
    const { programs, residents, filterSettings } = this.variant;
    return { programs, residents, filterSettings };
  }
  protected override get listSource(): ListSource {
    return {
      path: `/api/ir/${this.variant.path}/list`,
      // Pages are counted, not rows.
      step: 1,
      // The resident is part of the key, so rows of the same report for different residents stay
      // apart: report 7 with residents 12 and 13 gives "7 12" and "7 13".
      keyOf: (row) => row && `${(row as IowaReportListRow).id} ${(row as IowaReportListRow).residentId}`,
      countOf: (row) => (row as IowaReportListRow).counts ?? 0,
    };
  }

  /** One list holds them all, which the first argument of both can't change. */
  override _onRefreshIr(_isClassified: boolean, showPrivate = false): void {
    super._onRefreshIr(false, showPrivate);
  }
  override async unClassifiedIncedentReportsApi(more: boolean, showPrivate = false): Promise<void | false> {
    // The stored filter is read inside the callback, so a request is built from the filter as it
    // stands then. `skip` counts pages, following the step of 1 above.
    return this.loadReports('unclassified', more, async (skip) =>
      iowaListRequest((await storedFilter()) as StoredIowaFilter | false | undefined, showPrivate, skip),
    );
  }

  /** Tells whether it was filed. */
  saveIRAPI(
    record: IowaRecord,
    supervisor: NotificationEntry,
    nurse: NotificationEntry,
    isPrivate: boolean,
  ): Promise<boolean> {
    const { name, path, rights } = this.variant;
    return this.tellSave(
      REPORT_WINDOW,
      RESUBMIT,
      async () => {
        const answer = await this.file(`/api/ir/${path}/report`, () =>
          iowaReportBody(this.variant, record, [supervisor, nurse], isPrivate),
        );
        // A missing answer or a failure goes back at once, without the wait and without a word of
        // success.
        if (!answer || 'failure' in answer) return answer;
        await wait(SHOWS_SAVING);
        // The note is added only when the rights are known and the one to view private reports is
        // lacking. While they are still unknown, nothing is said about the list.
        const isHidden = isPrivate && this.state.rightsKnown && !this.checkPermission(rights.showPrivate, TYPE.VIEW);
        const note = isHidden ? "\nIt is private, so it won't be in your list." : '';
        return { success: `Incident Report ${name} Saved Successfully.${note}` };
      },
      { form: [record, supervisor, nurse, isPrivate], written: record.descriptionOfIncident, ...NEW_REPORT },
    );
  }
}
