import { mergedWithColleagues, UNCHECKED } from '../../../base/merging';
import { sameId } from '../../../core/helpers';
import { showMessage } from '../../../core/ui';
import type { IowaReportDetail } from '../detail';
import { type Sheet, type SheetOf, typedText } from './comparing';
import { SectionForm, type Send } from './SectionForm';
import type { Section } from './variant';

/** A section in which several people write. Each save sends the whole of it, with what the others wrote meanwhile. */
export abstract class SharedSectionForm<S extends object> extends SectionForm<S> {
  /** What the form began with, or saw on the server since; then whatever it has sent. */
  private own?: [seen: Sheet, ...sent: Sheet[]];
  /** What others have written meanwhile could not be had. */
  private isUnchecked = false;

  protected abstract override get section(): Section;
  /** By which the report tells who has written in it. */
  protected abstract readonly sectionId: number;
  protected abstract readonly sheet: SheetOf<S>;
  /** What the form begins with: a first one is empty, whatever the report holds. */
  protected abstract startOf(detail: IowaReportDetail, isStored: boolean): S;
  /** Over an answer, in the form. */
  protected abstract titleOf(answer: string): string | undefined;
  /** Tells what is missing. */
  protected abstract isComplete(): boolean;
  /** Sends what the form holds at the moment of the call. */
  protected abstract sendForm(): Send;

  save(): void {
    if (this.isComplete()) void this.saveSection(this.toDetails);
  }

  protected override async prepare(isWanted: () => boolean): Promise<Send | undefined> {
    const { repordDetail, isStored } = this.given;
    const own = (this.own ??= [this.sheet.read(this.startOf(repordDetail, isStored))]);
    const mine = this.sheet.read(this.state);
    let now: Sheet | undefined;
    this.isUnchecked = false;
    const read = async () => {
      const detail = await this.wholeReport();
      if (!detail || !isWanted()) return undefined;
      const entry = detail.auditTrail?.find(({ sectionId }) => sameId(sectionId, this.sectionId));
      const isBegun = isStored || entry !== undefined;
      now = this.sheet.read(this.startOf(detail, isBegun));
      const who = entry?.updatedByName || entry?.createdByName;
      return { form: now, who: this.isOwnName(who) ? undefined : who };
    };
    const merged = await mergedWithColleagues<Sheet>({
      ...this.sheet,
      own,
      mine,
      read,
      titleOf: (answer) => this.titleOf(String(answer)),
      textOf: (answer, theirs) => typedText(this.sheet, String(answer), theirs),
      cover: this.cover,
      unchecked: () => (this.isUnchecked = true),
    });
    if (!merged || !isWanted()) return undefined;
    if (now) own[0] = now;
    if (Object.keys(merged).some((answer) => merged[answer] !== mine[answer])) {
      await new Promise<void>((done) => this.setState(this.sheet.write(merged, this.state) as never, done));
      if (!this.isComplete()) return undefined;
    }
    own.push(merged);
    return this.sendForm();
  }
  /** The details take the form's place, and load what was saved. */
  private toDetails(): void {
    const { irId, residentId, report } = this.given;
    this.props.navigation.replace(this.section.details, { irId, residentId, report, isFromEditScreen: true });
    if (this.isUnchecked) showMessage({ message: UNCHECKED, type: 'warning' });
  }
}
