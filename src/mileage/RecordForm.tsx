/** What the forms of trips and of rides have in common: one record, saved once. */
import { createRef, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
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

interface Save<Saved> {
  form: object;
  send: () => Promise<FetchResult<Saved>>;
  success: string;
  /** A second try would make a second record. */
  isNew: boolean;
  /** The window stays until it is done. */
  after?: (saved: Saved) => Promise<unknown>;
}

export abstract class RecordForm<P = object, S = object> extends API<P, S> {
  protected readonly page = createRef<FormPageHandle>();
  abstract saveMileageLog(): Promise<void>;
  abstract resetForm(): void;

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

  protected async save<Saved extends { id: number }>({
    form,
    send,
    success,
    isNew,
    after,
  }: Save<Saved>): Promise<void> {
    const ended = await this.saveBy(
      async () => {
        const answer = await send();
        if (!answer.success) return { failure: FAILED, isLost: isNew && answer.isLost };
        if (!(answer.data?.id > 0)) return { failure: FAILED };
        await after?.(answer.data);
        return { success };
      },
      {
        before: 0,
        window: WINDOW,
        what: success.replace(/ (Created|Updated).*/, ''),
        form,
        replaces: !isNew,
        ...(isNew && { mayBe: 'it may already be saved' }),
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
