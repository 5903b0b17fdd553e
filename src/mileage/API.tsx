/** What the screens of the transportation log share: the lists they choose from, and the way their forms save. */
import { createRef } from 'react';
import { Links } from '../base/links';
import type { SaveWindow } from '../base/saving';
import type { Change } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import type { FetchResult } from '../core/http/useFetch';
import { LoadedLists, type LoadedList, type Lists, type WantedLists } from '../core/loadedLists';
import { type FormPageHandle, NotAllLoaded } from '../core/ui';
import type { Rows } from './lists';
import { MileageLogSettings } from './settings';
import type { MileageSettings } from './types';

export interface MileageState {
  lists?: Lists<Rows>;
  /** From the press of "Save" until its window is closed. */
  disableSaveButton?: boolean;
  /** Fields say "Required" where something is missing. */
  showRequiredMsg?: boolean;
  showLoaderOverall?: boolean;
  checkinMsg?: string | boolean;
  errorMsg?: string | boolean;
}

const WINDOW: SaveWindow = { open: 'showLoaderOverall', message: 'checkinMsg', error: 'errorMsg' };

/** How long "Save" waits for what decides about the record. */
const PATIENCE = 3000;

interface Save<Saved> {
  send: () => Promise<FetchResult<Saved>>;
  success: string;
  /** A second try would make a second record. */
  isNew: boolean;
  /** The window stays until it is done. */
  after?: (saved: Saved) => Promise<unknown>;
}

export abstract class API<P = object, S = object> extends Links<P, S & MileageState> {
  protected readonly offered = new LoadedLists<Rows>(
    (lists) => new Promise<void>((done) => this.update({ lists }, done)),
  );
  protected readonly page = createRef<FormPageHandle>();
  /** A new record was sent, and nobody knows what became of it. */
  private isUnanswered = false;

  protected override update(change: Change<ScreenState & MileageState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  // Lists

  /** What the screen needs, as its choices are now. */
  protected wantedLists(): WantedLists<Rows> {
    return {};
  }
  componentDidMount(): void {
    this.offered.load(this.wantedLists());
  }
  componentDidUpdate(_props: object, _before: object): void {
    this.offered.load(this.wantedLists());
  }
  protected list<Name extends keyof Rows>(name: Name): LoadedList<Rows[Name]> | undefined {
    return (this.state.lists as Lists<Rows> | undefined)?.[name];
  }
  protected rowsOf<Name extends keyof Rows>(name: Name): readonly Rows[Name][] {
    return this.list(name)?.rows ?? [];
  }

  /** What the agency has told; the record that is saved must not lose what it didn't. */
  protected get toldSettings(): MileageSettings | undefined {
    return this.rowsOf('settings')[0];
  }
  protected get mileageSetting(): MileageSettings {
    return this.toldSettings ?? MileageLogSettings;
  }
  /** Without the settings, fields and buttons that the agency wants are missing. */
  protected settingsLost() {
    const isLost = this.list('settings')?.status === 'failed';
    return isLost ? <NotAllLoaded onRetry={this.offered.loadFailed} /> : null;
  }
  /** People are chosen on the trip itself, unless each ride is a record of its own; nothing while nobody knows. */
  protected get peopleOnTrip(): boolean | undefined {
    return this.list('settings')?.status === 'ready' ? !this.mileageSetting.individualProgram : undefined;
  }

  // Saving

  /**
   * Waits for lists that decide about the record, but not for ever: a trip can always be ended. The window covers the
   * form meanwhile, or somebody could leave and believe it saved.
   */
  protected async settled(...names: (keyof Rows)[]): Promise<void> {
    if (!names.some((name) => this.offered.isLoading(name))) return;
    this.update({ showLoaderOverall: true });
    await this.inTime(...names);
    this.update({ showLoaderOverall: false });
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
  protected refuse(failure: string): Promise<unknown> {
    return this.saveBy(async () => ({ failure }), { before: 0, window: WINDOW });
  }

  protected async save<Saved extends { id: number }>({ send, success, isNew, after }: Save<Saved>): Promise<void> {
    if (isNew && this.isUnanswered && !(await this.mayRepeat('it may already be saved'))) return this.stop();
    await this.saveBy(
      async () => {
        const answer = await send();
        this.isUnanswered = !answer.success && answer.isLost === true;
        if (!answer.success || !(answer.data?.id > 0)) return { failure: 'Something went wrong!' };
        await after?.(answer.data);
        return { success };
      },
      { before: 0, window: WINDOW, what: success.replace(/ (Created|Updated).*/, '') },
    );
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
  protected savingWindow() {
    return this.saveWindow({
      window: WINDOW,
      working: 'Saving',
      onDone: this.closeSuccessPopup,
      onClose: this.closePopup,
    });
  }
}
