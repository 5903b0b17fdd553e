/** What the forms of trips and of rides have in common: one record, saved once. */
import { createRef, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { type FormParts, mergedWithColleagues, withColleagues } from '../base/merging';
import type { SaveWindow } from '../base/saving';
import { isSecondTap } from '../core/device/secondTaps';
import type { FetchResult } from '../core/http/useFetch';
import { BottomBar, FormPage, type FormPageHandle, layout, Loader } from '../core/ui';
import { PATIENCE } from '../core/wait';
import { API } from './API';
import { HeaderMileageLog } from './components/HeaderMileageLog';
import type { Rows } from './lists';

const WINDOW: SaveWindow = { open: 'showLoaderOverall', message: 'checkinMsg', error: 'errorMsg' };

const FAILED = 'Something went wrong!';
const DELETED = `${FAILED}\nSomebody has deleted this meanwhile.`;

export interface Save<Saved> {
  form: object;
  /** Nothing when its session has ended. */
  send: () => Promise<FetchResult<Saved> | undefined>;
  kind: string;
  /** Which one it is, for messages over other screens. */
  about: string;
  /** Said with the success. */
  warning?: () => string | undefined;
  /** The window stays until it is done. */
  after?: (saved: Saved) => Promise<unknown>;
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
  /** The record from right before it is saved; nothing when it couldn't be had. */
  protected now?: Row;
  /** When that was asked for. */
  protected readAt = 0;

  /** What is ended or corrected; a new one has none. */
  protected abstract readonly record: Row | undefined;
  protected abstract readonly comparison: Comparison<Form>;
  /** What the form holds of a record. */
  protected abstract formOf(record?: Row): Form;
  /** The record as it is by now; nothing when it can't be had soon. */
  protected abstract recordNow(): Promise<Row | undefined>;
  /** Whether it can be saved as it is. If not, the person is told what is missing, and "Save" is free again. */
  protected abstract isComplete(): Promise<boolean>;
  /** Asks about what is unusual. */
  protected abstract isMeant(): Promise<boolean>;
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
    if (this.record) {
      const before = JSON.stringify(this.held);
      if (!(await this.takeColleagues())) return this.stop();
      if (JSON.stringify(this.held) !== before && !(await this.isComplete())) return;
    }
    if (!(await this.isMeant()) || !(await isThisSession())) return this.stop();
    this.send();
  }
  /** What colleagues have changed comes into the form. False when the person wants to look at it again. */
  private async takeColleagues(): Promise<boolean> {
    let now = (this.now = await this.covered(this.recordNow()));
    this.readAt = Date.now();
    if (!now) return true;
    const { versions: [began, ...sent] = [this.beginning], comparison } = this;
    const { titles, ...parts } = comparison;
    const untouched = withColleagues({ own: [began, ...sent], now: this.formOf(now), mine: began }, parts).form;
    if (JSON.stringify(untouched) !== JSON.stringify(began)) this.colleagueChanges += 1;
    let isRead = true;
    const form = await mergedWithColleagues<Form>({
      ...parts,
      own: [began, ...sent],
      mine: this.held,
      read: async () => {
        if (!isRead) now = (await this.recordNow()) ?? now;
        isRead = false;
        return now && { form: this.formOf(now) };
      },
      titleOf: (name) => titles[name],
      textOf: (name, { [name]: value }) => (['string', 'number'].includes(typeof value) ? String(value) : undefined),
      cover: (showLoaderOverall) => this.update({ showLoaderOverall }),
    });
    this.update({ showLoaderOverall: false });
    if (!form) return false;
    this.now = now;
    this.versions = [this.formOf(now), ...sent];
    await this.updated(form);
    return true;
  }

  /** For a save that has to wait: the form as it is now, on top of the record as it will be then. */
  protected formOnTop(): (now: Row) => Form {
    const { versions: own = [this.beginning], held: mine, comparison } = this;
    return (now) => withColleagues({ own, now: this.formOf(now), mine }, comparison).form;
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

  protected async save<Saved extends { id: number }>(saved: Save<Saved>): Promise<void> {
    const { form, send, kind, about, warning, after } = saved;
    const isNew = !this.record;
    if (!isNew) this.versions = [...(this.versions ?? [this.beginning]), this.held];
    const ended = await this.saveBy(
      async () => {
        const answer = await send();
        if (!answer) return undefined;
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
        form: [form, this.colleagueChanges],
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
