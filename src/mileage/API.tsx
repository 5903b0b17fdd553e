/** What the screens of the transportation log share: the lists they choose from, and the agency's settings. */
import { Links } from '../base/links';
import type { Change } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { LoadedLists, type LoadedList, type Lists, type WantedLists } from '../core/loadedLists';
import { NotAllLoaded } from '../core/ui';
import type { Rows } from './lists';
import { MileageLogSettings } from './settings';
import type { MileageSettings } from './types';

export interface MileageState {
  lists?: Lists<Rows>;
  /** From the press of "Save" until its window is closed. */
  disableSaveButton?: boolean;
  /** Fields say "Required" where something is missing. */
  showRequiredMsg?: boolean;
  /** Records whose deletion is under way. */
  deleting?: readonly number[];
  showLoaderOverall?: boolean;
  checkinMsg?: string | boolean;
  errorMsg?: string | boolean;
}

export abstract class API<P = object, S = object> extends Links<P, S & MileageState> {
  protected readonly offered = new LoadedLists<Rows>(
    (lists) => new Promise<void>((done) => this.update({ lists }, done)),
  );

  protected override update(change: Change<ScreenState & MileageState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  // Lists

  /** What the screen needs, as its choices are now. */
  protected wantedLists(): WantedLists<Rows> {
    return {};
  }
  override componentDidMount(): void {
    this.offered.load(this.wantedLists());
  }
  override componentDidUpdate(_props: object, _before: object): void {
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
  /** Says once what is missing, such as the fields and buttons that the agency's settings bring. */
  protected lostNotice(names: readonly (keyof Rows)[], retryMore?: () => unknown) {
    const isLost = names.some((name) => this.list(name)?.status === 'failed');
    if (!isLost && !retryMore) return null;
    const retry = () => {
      this.offered.loadFailed();
      retryMore?.();
    };
    return <NotAllLoaded onRetry={retry} />;
  }
  /** People are chosen on the trip itself, unless each ride is a record of its own; nothing while nobody knows. */
  protected get peopleOnTrip(): boolean | undefined {
    return this.list('settings')?.status === 'ready' ? !this.mileageSetting.individualProgram : undefined;
  }
}
