/** The lists that a form's fields choose from. */

/** A list on its way, loaded, or not to be had. */
export interface LoadedList<Row> {
  status: 'loading' | 'ready' | 'failed';
  rows: readonly Row[];
  /** Asks again for what could not be had, or takes too long. */
  retry?: () => void;
}

export type Lists<Rows> = { [Name in keyof Rows]?: LoadedList<Rows[Name]> };

/** By name: what the list hangs on, and its request. A list that hangs on something else is another one. */
export type WantedLists<Rows> = {
  [Name in keyof Rows]?: [of: string | number, load: () => Promise<readonly Rows[Name][] | undefined>];
};

/** Loads each list once for what it hangs on. The screen holds them, and says after each change which it wants. */
export class LoadedLists<Rows extends object> {
  private started: { [Name in keyof Rows]?: { of: string | number; ended: Promise<void> } } = {};
  private wanted: WantedLists<Rows> = {};
  private lists: Lists<Rows> = {};

  /** `hold` ends when the screen's state has them. */
  constructor(private readonly hold: (lists: Lists<Rows>) => Promise<void>) {}

  load(wanted: WantedLists<Rows>): void {
    this.wanted = wanted;
    for (const name of Object.keys(wanted) as (keyof Rows)[]) this.loadOnce(name, wanted[name]);
  }
  private loadOnce<Name extends keyof Rows>(name: Name, entry: WantedLists<Rows>[Name]) {
    if (!entry || this.started[name]?.of === entry[0]) return;
    const own = { of: entry[0], ended: Promise.resolve() };
    this.started[name] = own;
    own.ended = this.loadList(name, entry[1], () => this.started[name] === own);
  }
  private async loadList<Name extends keyof Rows>(
    name: Name,
    load: () => Promise<readonly Rows[Name][] | undefined>,
    isWanted: () => boolean,
  ) {
    const again = () => {
      this.forget([name]);
      this.load(this.wanted);
    };
    void this.put(name, { status: 'loading', rows: [], retry: again });
    const rows = await load();
    if (!isWanted()) return;
    await this.put(name, rows ? { status: 'ready', rows } : { status: 'failed', rows: [], retry: this.loadFailed });
  }
  private put<Name extends keyof Rows>(name: Name, list: LoadedList<Rows[Name]>) {
    this.lists = { ...this.lists, [name]: list };
    return this.hold(this.lists);
  }

  isLoading(name: keyof Rows): boolean {
    return this.lists[name]?.status === 'loading';
  }
  /** Ends when the list is there, or could not be had. */
  ended(name: keyof Rows): Promise<void> {
    return this.started[name]?.ended ?? Promise.resolve();
  }
  /** These, or those that could not be had, are asked for again when they are next wanted. */
  forget(names: readonly (keyof Rows)[] = this.failed): void {
    for (const name of names) delete this.started[name];
  }
  private get failed() {
    return (Object.keys(this.lists) as (keyof Rows)[]).filter((name) => this.lists[name]?.status === 'failed');
  }
  readonly loadFailed = (): void => {
    this.forget();
    this.load(this.wanted);
  };
}
