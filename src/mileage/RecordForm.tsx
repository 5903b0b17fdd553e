/** What the forms of trips and of rides have in common: one record, saved once. */
import { createRef, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { type FormParts, isChanged, mergedWithColleagues, withColleagues } from '../base/merging';
import type { SaveWindow } from '../base/saving';
import { isSecondTap } from '../core/device/secondTaps';
import type { FetchResult } from '../core/http/useFetch';
import { BottomBar, confirm, FormPage, type FormPageHandle, layout, Loader } from '../core/ui';
import { PATIENCE, waitAtMost } from '../core/wait';
import { API } from './API';
import { HeaderMileageLog } from './components/HeaderMileageLog';
import type { Rows } from './lists';

const WINDOW: SaveWindow = { open: 'showLoaderOverall', message: 'checkinMsg', error: 'errorMsg' };

const FAILED = 'Something went wrong!';
const DELETED = `${FAILED}\nSomebody has deleted this meanwhile.`;

/** The record as it was last read. */
export interface Known<Row> {
  now?: Row;
  /** Read right before it is saved. Otherwise a colleague may have changed it since. */
  isCertain: boolean;
}

export interface Save<Row, Form, Sent, Saved> {
  /** What is sent: this form, on top of what is known of the record. */
  recordOf: (form: Form, known: Known<Row>) => Sent;
  post: (record: Sent) => Promise<FetchResult<Saved>>;
  kind: string;
  /** Which one it is, for messages over other screens. */
  about: string;
  /** Said with the success. */
  warning?: () => string | undefined;
  /** The window stays until it is done. */
  after?: (saved: Saved) => Promise<unknown>;
}

/** What is unusual about a form, for the person to confirm. */
export interface Doubt {
  title: string;
  text: string;
}

/** What may differ from what a colleague has saved, and what its fields are called. */
export interface Comparison<Form> extends FormParts<Form> {
  titles: { readonly [Name in keyof Form]?: string };
}

export abstract class RecordForm<Row, Form extends object, P = object, S = object> extends API<P, Form & S> {
  protected readonly page = createRef<FormPageHandle>();
  /** What it began with, as far as colleagues have left it so, and what was sent since. */
  private versions: readonly [began: Form, ...sent: Form[]] | undefined;
  /** How often a colleague was found to have changed it: then the same form counts as a new one. */
  private colleagueChanges = 0;
  private known: Known<Row> = { isCertain: false };

  /** What is ended or corrected; a new one has none. */
  protected abstract readonly record: Row | undefined;
  protected abstract readonly comparison: Comparison<Form>;
  /** What the form holds of a record. */
  protected abstract formOf(record?: Row): Form;
  /** The record as it is by now; nothing when it can't be had soon. */
  protected abstract recordNow(): Promise<Row | undefined>;
  /** Whether it can be saved as it is. If not, the person is told what is missing, and "Save" is free again. */
  protected abstract isComplete(): Promise<boolean>;
  protected abstract doubt(): Doubt | undefined;
  protected abstract send(): void;
  abstract resetForm(): void;

  /** What "Clear" leads back to. */
  protected get beginning(): Form {
    return this.versions?.[0] ?? this.formOf(this.record);
  }
  private get held(): Form {
    const names = Object.keys(this.beginning) as (keyof Form)[];
    return Object.fromEntries(names.map((name) => [name, (this.state as Form)[name]])) as Form;
  }
  /** The person has changed it here, or has sent it otherwise before. */
  protected isTouched(name: keyof Form): boolean {
    const { [name]: value } = this.held;
    return (this.versions ?? [this.beginning]).some((one) => JSON.stringify(one[name]) !== JSON.stringify(value));
  }

  async saveMileageLog(): Promise<void> {
    if (this.state.disableSaveButton) return;
    this.update({ disableSaveButton: true });
    const isThisSession = await this.thisSession();
    if (!(await this.isComplete())) return;
    // What colleagues save while somebody is asked counts as well. The same isn't asked twice.
    let answered: string | undefined;
    for (;;) {
      const before = JSON.stringify(this.held);
      if (this.record && !(await this.takeColleagues())) return this.stop();
      if (JSON.stringify(this.held) !== before && !(await this.isComplete())) return;
      const doubt = this.doubt();
      if (!doubt || doubt.text === answered) break;
      const isMeant = await confirm(doubt.title, doubt.text, { ok: 'Save' });
      if (!isMeant || !(await isThisSession())) return this.stop();
      answered = doubt.text;
    }
    if (!(await isThisSession())) return this.stop();
    this.send();
  }
  /** What colleagues have changed comes into the form. False when the person wants to look at it again. */
  private async takeColleagues(): Promise<boolean> {
    // Not left to the merge, which waits 3 seconds: for trips this waits 10, as a save without it could take rides away.
    let now = await this.covered(this.recordNow());
    let isCertain = Boolean(now);
    this.known = { now: now ?? this.known.now, isCertain };
    if (!now) return true;
    const { versions: [began, ...sent] = [this.beginning], comparison } = this;
    const { titles, ...parts } = comparison;
    if (isChanged([began, ...sent], this.formOf(now), parts)) this.colleagueChanges += 1;
    let isRead = true;
    const form = await mergedWithColleagues<Form>({
      ...parts,
      own: [began, ...sent],
      mine: this.held,
      read: async () => {
        if (!isRead) {
          isCertain = false;
          const later = await this.recordNow();
          isCertain = Boolean(later);
          now = later ?? now;
        }
        isRead = false;
        return now && { form: this.formOf(now) };
      },
      titleOf: (name) => titles[name],
      textOf: (name, { [name]: value }) => (['string', 'number'].includes(typeof value) ? String(value) : undefined),
      cover: (showLoaderOverall) => this.update({ showLoaderOverall }),
    });
    this.update({ showLoaderOverall: false });
    if (!form) return false;
    this.known = { now, isCertain };
    this.versions = [this.formOf(now), ...sent];
    await this.updated(form);
    return true;
  }

  /** Waits for lists that decide about the record, but not for ever: a trip can always be ended. */
  protected async settled(...names: (keyof Rows)[]): Promise<void> {
    if (names.some((name) => this.offered.isLoading(name))) await this.covered(this.inTime(...names));
  }
  /** The window covers the form meanwhile, or somebody could leave and believe it saved. */
  private async covered<T>(work: Promise<T>): Promise<T> {
    this.update({ showLoaderOverall: true });
    const result = await work;
    this.update({ showLoaderOverall: false });
    return result;
  }
  protected inTime(...names: (keyof Rows)[]): Promise<unknown> {
    return this.atMost(PATIENCE, Promise.all(names.map((name) => this.offered.ended(name))));
  }
  /** The button is free again, and nothing was sent. */
  protected stop(): void {
    this.update({ disableSaveButton: false });
  }
  /** The same, and the fields say what is missing; the first of them comes into view. */
  protected mark(missing: string): void {
    this.update({ disableSaveButton: false, showRequiredMsg: true }, () => this.page.current?.showField(missing));
  }
  /** The same, and the window says why. */
  protected refuse(failure: string): void {
    void this.saveBy(async () => ({ failure }), { window: WINDOW });
  }

  protected async save<Sent extends object, Saved extends { id: number }>({
    recordOf,
    post,
    kind,
    about,
    warning,
    after,
  }: Save<Row, Form, Sent, Saved>): Promise<void> {
    const { known, versions: own = [this.beginning], held: mine, comparison } = this;
    const isNew = !this.record;
    if (!isNew) this.versions = [...own, mine];
    const record = recordOf(mine, known);
    const recordByNow = async () => {
      const now = await waitAtMost(PATIENCE, this.recordNow());
      if (!now) return recordOf(mine, { ...known, isCertain: false });
      return recordOf(withColleagues({ own, now: this.formOf(now), mine }, comparison).form, { now, isCertain: true });
    };
    const ended = await this.saveBy(
      async (hasWaited) => {
        const isThisSession = await this.thisSession();
        // Colleagues may have saved while the save before this one was still running.
        const sent = hasWaited && !isNew ? await recordByNow() : record;
        if (!(await isThisSession())) return undefined;
        const answer = await post(sent);
        this.noteSent({ isUnsent: !answer.success && answer.isUnsent });
        if (!answer.success) return { failure: answer.isGone ? DELETED : FAILED, isLost: isNew && answer.isLost };
        if (!(answer.data?.id > 0)) return { failure: FAILED };
        await after?.(answer.data);
        const success = `${kind} ${isNew ? 'Created' : 'Updated'} Successfully.`;
        return { success: [success, warning?.()].filter(Boolean).join(' ') };
      },
      {
        window: WINDOW,
        what: `${kind}: ${about}`,
        form: [record, this.colleagueChanges],
        replaces: !isNew,
        ...(isNew && { mayBe: 'it may already be saved', written: '' }),
      },
    );
    if (!ended) this.stop();
  }
  closePopup(): void {
    this.closeSaving();
    this.stop();
  }
  /** "Save" stays off while the form goes: a second tap would save it again. */
  closeSuccessPopup(): void {
    this.closeSaving();
    this.prevScreen();
  }

  // The people's "Done" lies over the cross, and the photo's "Cancel" over "Clear".
  private leave() {
    if (!isSecondTap()) this.prevScreen();
  }
  private clear() {
    if (!isSecondTap()) this.resetForm();
  }

  /** Header, fields, buttons and window. The fields are missing while it is not known which there are. */
  protected formScreen(title: string, closeLabel: string, fields: ReactNode): ReactElement {
    const { disableSaveButton: loading = false } = this.state;
    return (
      <View style={layout.screen}>
        <HeaderMileageLog title={title} onClose={this.leave} closeLabel={closeLabel} />
        {fields ? (
          <FormPage
            ref={this.page}
            footer={
              <BottomBar
                other={{ title: 'Clear', onPress: this.clear }}
                main={{ title: 'Save', loading, onPress: () => void this.saveMileageLog() }}
              />
            }
          >
            {this.lostNotice(['settings', 'templates'])}
            {fields}
          </FormPage>
        ) : (
          <Loader />
        )}
        {this.saveWindow({
          window: WINDOW,
          working: 'Saving',
          onDone: this.closeSuccessPopup,
          onClose: this.closePopup,
        })}
      </View>
    );
  }
}
