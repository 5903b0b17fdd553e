/**
 * The root of every screen: the state that screens rely on, the operations bound to the screen, and the one way
 * in which the shared requests are sent and their answers read.
 */
import { Component } from 'react';
import { endpoints, type HostKey } from '../core/config/endpoints';
import { jsonHeaders, loggable, send, type Method } from '../core/http/send';
import { getloggedInUserInfo, getloggedInUserToken } from '../core/storage/records';
import { store } from '../core/storage/store';
import { type Id, UserInfoContext, type UserInfo, type UserInfoRecord } from '../core/userInfo';
import { bindMembers } from './bindMembers';
import { answeredRows, nextCursor } from './rows';
import { initialState, type ScreenState } from './screenState';

/** What the navigation kit gives each screen, as far as screens use it. */
export interface ScreenNavigation {
  navigate(route: string, params?: object, options?: { pop?: boolean }): void;
  reset(state: { index: number; routes: { name: string; params?: object }[] }): void;
  goBack(): void;
  canGoBack(): boolean;
  pop(count?: number): void;
  /** Back to the route's entry; without one it takes this screen's place. */
  popTo(route: string, params?: object): void;
  replace(route: string, params?: object): void;
  setParams(params: object): void;
  /** Does what a prevented removal was about to do. */
  dispatch(action: object): void;
  isFocused(): boolean;
  openDrawer(): void;
  addListener(event: string, listener: (event: { preventDefault(): void }) => void): () => void;
}

export interface ScreenProps<Params = Record<string, unknown>> {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params?: Params };
}

/** What is merged into a state: some of its fields, or what makes them of the state before. */
export type Change<State> = Partial<State> | ((state: State) => Partial<State>);

/** The state's fields of one paged list. A request class names its own. */
export interface PagedFields<State = Record<string, unknown>> {
  rows: keyof State & string;
  /** Offset or number of the last page that came, or the cursor that it handed on. */
  place: keyof State & string;
  more: keyof State & string;
  /** Set before the request, cleared however it ends. */
  busy: (keyof State & string)[];
}

/** One page that came, whoever asked for it. */
interface PageShown<Row> {
  /** It goes on below the rows shown; otherwise it takes their place. */
  next: boolean;
  /** What the request for the page after it goes by: the offset or number of this one, or a cursor. */
  place: unknown;
  /** Another one follows. Left out, it is as before. */
  more?: boolean;
  /** New rows at the top push others on to the next page: by this they are known again. */
  keyOf?: (row: Row) => unknown;
  /** Changed together with however the load ends. */
  also?: object;
  /** Runs when the page did not come. */
  lost?: () => void;
}

interface PageAsked<Row> extends Omit<PageShown<Row>, 'place' | 'more'> {
  /** A page with fewer rows is the last. */
  size?: number;
  place?: number;
  /** For servers that hand on where the next page begins: nothing after the last one. In place of both above. */
  cursorOf?: (answer: unknown) => unknown;
  /** A further page without rows says nothing about where the list goes on, or ends. */
  emptyKeepsPlace?: boolean;
  /** Where the answer is more than the rows. Gives nothing when it holds none. */
  rowsOf?: (answer: unknown) => Row[] | undefined;
}

export interface Call {
  host: HostKey;
  path: string;
  /** GET unless told. */
  method?: Method;
  body?: unknown;
  /**
   * What a 401 means here: the session is over (as a rule), the same as a 403, a plain failure, or nothing: the caller
   * keeps what it had.
   */
  on401?: 'signOut' | 'forbidden' | 'failure' | 'ignore';
  /** Sends without Authorization. */
  open?: boolean;
  withoutCookies?: boolean;
  /** Sends nothing when nobody is signed in. Without this the server's 401 leads to the sign-in. */
  signedIn?: boolean;
}

/** The parsed body; 403 when refused; false after any other status but 200. */
export type Mapped<T> = T | 403 | false;

/** How a request ended, for callers to whom its status matters. No answer counts as status 0. */
export interface Outcome<T> {
  status: number;
  body?: T;
  /** There was none, for the device was offline: the server has never seen it. */
  isUnsent?: boolean;
}

/** For requests whose answer says nothing else. */
export const isDone = ({ status }: Outcome<unknown>): boolean => status >= 200 && status < 300;

/** This request's session is over: nobody waits for its answer. */
const SIGNED_OUT = Symbol('signed out');

export abstract class ScreenBase<P = object, S = object> extends Component<ScreenProps & P, ScreenState & S> {
  static override contextType = UserInfoContext;

  private loads: Record<string, number> = {};

  /** What is known of the save under way, should its session end before it is answered. */
  protected sending = {
    /** The server has refused the session, which is therefore being ended. */
    isRefused: false,
    /** A request that changes something has reached the server, as far as anybody can tell. */
    mayCount: false,
    /** Nothing has left the device so far: it was offline. */
    isUnsent: false,
    /** It went by `sendOnce`. */
    isOnce: false,
  };

  constructor(props: ScreenProps & P) {
    super(props);
    bindMembers(this, Component.prototype);
    // Operations that `startState` calls may read the shared state.
    this.state = initialState as ScreenState & S;
    this.state = { ...initialState, ...this.startState() } as ScreenState & S;
    void this.loadProfileCopy();
  }

  /**
   * The screen's own fields, and other beginnings for shared ones. It runs before the fields of the class exist, so it
   * may use what the screen was opened with and call operations, but read no field.
   */
  protected startState(): S & Partial<ScreenState> {
    return {} as S & Partial<ScreenState>;
  }

  /** Only the navigation class knows the routes. */
  abstract logout(): Promise<void>;
  abstract appDashboard(): void;
  abstract prevScreen(): void;
  abstract EditPostLink(postId: Id): void;
  abstract gotoupdatepassword(data?: string): void;
  abstract goToLoginWithToken(accessCode: string, clientId: string, clientLogo: string, companyName: string): void;
  abstract UpdateRegistrationKeys(): void;

  /** Only the screens that page through a task's comments have it. */
  taskCommentsPostsApi?(nextPage: boolean, taskId: Id): void;

  /** The application-wide record of the signed-in person, as it is now. */
  protected get userInfo(): UserInfoRecord {
    return this.context as UserInfoRecord;
  }
  protected get loginUserInfo(): UserInfo {
    return this.userInfo?.loginUserInfo ?? {};
  }

  /** What the screen was opened with. */
  protected get params() {
    return (this.props.route.params ?? {}) as NonNullable<(ScreenProps & P)['route']['params']>;
  }

  /** Merges into the state. The groups don't know the screen's own fields, so the cast stands here, once. */
  protected update(change: Change<ScreenState>, done?: () => void) {
    this.setState(change as Parameters<Component<object, ScreenState & S>['setState']>[0], done);
  }

  /**
   * The same, and waits until `this.state` holds it, together with everything merged before. When the screen has
   * closed the caller never goes on: nobody is left to load for.
   */
  protected updated(change: Partial<ScreenState>): Promise<void> {
    return new Promise((done) => this.update(change, done));
  }

  private async loadProfileCopy() {
    try {
      const profile = await getloggedInUserInfo();
      if (profile) return this.update({ LoginUserInfo: profile });
      const text = await store.read('userInfo');
      this.update({ LoginUserInfo: text && text !== 'NULL' ? (JSON.parse(text) as UserInfo) : [] });
    } catch {
      // The copy keeps its default; screens that must have a profile read the context.
    }
  }

  /** What is known of a change once its request has ended. */
  protected noteSent({ status, isUnsent = false }: { status?: number; isUnsent?: boolean }): void {
    if (!isUnsent && status !== 401) this.sending.mayCount = true;
    this.sending.isUnsent = isUnsent && !this.sending.mayCount;
  }

  /** Sends one request with the stored session. */
  private async sent(call: Call) {
    if (call.signedIn && !(await getloggedInUserToken())) return SIGNED_OUT;
    const answer = await send({
      method: call.method ?? 'GET',
      url: endpoints[call.host] + call.path,
      headers: jsonHeaders,
      body: call.body,
      session: call.open ? false : undefined,
      withoutCookies: call.withoutCookies,
    });
    if (call.method && call.method !== 'GET') this.noteSent(answer);
    // Somebody else may have signed in while this request was under way.
    if (answer.stale) return SIGNED_OUT;
    if (!answer.failed && answer.session && answer.session !== this.state.usertoken)
      this.update({ usertoken: answer.session });
    return answer;
  }

  /** Reads an answer by the rules that most requests share. Fails only when no readable answer came. */
  protected async authorizedJsonFetch<T>(call: Call): Promise<Mapped<T> | typeof SIGNED_OUT> {
    const answer = await this.sent(call);
    if (answer === SIGNED_OUT) return SIGNED_OUT;
    if (answer.failed) throw answer.failed;
    if (answer.status === 200) {
      if (answer.json === undefined) throw new Error('The answer is not JSON');
      return answer.json as T;
    }
    if (answer.status === 403) return 403;
    if (answer.status !== 401 || call.on401 === 'failure') return false;
    if (call.on401 === 'forbidden') return 403;
    if (call.on401 !== 'ignore') this.endSession();
    return SIGNED_OUT;
  }

  /** The server has refused it. */
  protected endSession(): void {
    this.sending.isRefused = true;
    void this.logout();
  }

  /**
   * Awaited form: gives the answer back; the initial value after a sign-out, nothing when no answer came.
   */
  protected async request<T, I = undefined>(call: Call, initial?: I): Promise<Mapped<T> | I | undefined> {
    try {
      const value = await this.authorizedJsonFetch<T>(call);
      return value === SIGNED_OUT ? initial : (value as Mapped<T>);
    } catch (error) {
      this.rollbarInfoLog(error, loggable(endpoints[call.host] + call.path));
      return undefined;
    }
  }

  /** Awaited form that tells the status and the body apart; nothing after a sign-out. */
  protected async outcome<T>(call: Call): Promise<Outcome<T> | undefined> {
    let isUnsent: boolean | undefined;
    try {
      const answer = await this.sent(call);
      if (answer === SIGNED_OUT) return undefined;
      isUnsent = answer.isUnsent;
      if (answer.failed) throw answer.failed;
      const { status, json } = answer;
      if (status !== 401 || call.on401 === 'failure') return { status, body: json as T };
      if (call.on401 === 'forbidden') return { status: 403 };
      if (call.on401 !== 'ignore') this.endSession();
    } catch (error) {
      this.rollbarInfoLog(error, loggable(endpoints[call.host] + call.path));
      return { status: 0, ...(isUnsent && { isUnsent }) };
    }
  }

  /**
   * Callback form: ends in screen state. `take` gets the answer, `unanswered` runs when none came.
   * With `newest`, an answer counts only while no later load of that name has been started.
   */
  protected async load<T>(
    call: Call & { newest?: string },
    take: (value: Mapped<T>) => unknown,
    unanswered?: () => void,
  ): Promise<void> {
    const isWanted = call.newest ? this.startLoad(call.newest) : () => true;
    try {
      const value = await this.authorizedJsonFetch<T>(call);
      if (value !== SIGNED_OUT && isWanted()) await take(value as Mapped<T>);
    } catch (error) {
      this.rollbarInfoLog(error, loggable(endpoints[call.host] + call.path));
      if (isWanted()) unanswered?.();
    }
  }

  /**
   * The rows of an answer: none for whoever is refused or signed out, nothing when they could not be had. `rowsOf` says
   * where they stand in an answer that is more than a list.
   */
  protected async requestRows<Row extends object>(
    call: Call,
    rowsOf?: (answer: unknown) => Row[] | undefined,
  ): Promise<Row[] | undefined> {
    const answer = await this.outcome(call);
    return answer ? answeredRows(answer, rowsOf) : [];
  }

  /** The same for `isGone`: whoever is refused the list knows nothing of it. */
  protected async rowsLeft<Row extends object>(
    call: Call,
    rowsOf?: (answer: unknown) => Row[] | undefined,
  ): Promise<Row[] | undefined> {
    const answer = await this.outcome(call);
    return answer && answer.status !== 403 ? answeredRows(answer, rowsOf) : undefined;
  }

  /** Asks for one page of a list and shows it, unless a later load of that name has been started. */
  protected async loadPage<Row extends object>(
    call: Call & { newest: string },
    list: PagedFields,
    { size = 1, place, cursorOf, emptyKeepsPlace = false, rowsOf, ...shown }: PageAsked<Row>,
  ): Promise<void> {
    const isWanted = this.startLoad(call.newest);
    const before = shown.next ? (this.state as unknown as Record<string, unknown>)[list.place] : undefined;
    const answer = await this.outcome(call);
    if (!answer || !isWanted()) return;
    const rows = answeredRows(answer, rowsOf);
    if (!cursorOf) return this.showPage(list, rows, { ...shown, place, more: rows && rows.length >= size });
    const keepsPlace = emptyKeepsPlace && shown.next && !rows?.length;
    const cursor = keepsPlace ? before : nextCursor(answer.body ? cursorOf(answer.body) : undefined, before);
    this.showPage(list, rows, { ...shown, place: cursor, more: keepsPlace ? undefined : cursor !== undefined });
  }

  /**
   * Shows a page that any request brought; no rows at all stand for one that did not come. The place moves only with a
   * page that came, so that the next scroll asks for a lost one again; a lost first page leaves the list empty, and
   * `nodataShow` says "nothing found" only when that is known.
   */
  protected showPage<Row extends object>(
    list: PagedFields,
    page: Row[] | undefined,
    { next, place, more, keyOf = (row) => row, also = {}, lost }: PageShown<Row>,
  ): void {
    const ended = { ...Object.fromEntries(list.busy.map((field) => [field, false])), ...also };
    if (!page) {
      this.update({ ...ended, ...(!next && { [list.rows]: [], [list.more]: false, nodataShow: false }) });
      return lost?.();
    }
    this.update((state) => {
      const shown = next ? (state as unknown as Record<string, Row[] | undefined>)[list.rows] : undefined;
      const known = new Set(shown?.map(keyOf));
      const rows = [...(shown ?? []), ...page.filter((row) => !known.has(keyOf(row)))];
      return {
        ...ended,
        [list.place]: place,
        ...(more !== undefined && { [list.more]: more }),
        [list.rows]: rows,
        nodataShow: rows.length === 0,
      };
    });
  }

  /** Numbers the loads of one kind: the function tells whether this is still the latest. */
  protected startLoad(kind: string): () => boolean {
    const number = (this.loads[kind] = (this.loads[kind] ?? 0) + 1);
    return () => this.loads[kind] === number;
  }

  /** Errors go to the console only; the place is an address without its query. */
  rollbarInfoLog(error: unknown, place = '', extra = ''): void {
    console.log(error, place, extra);
  }

  handleException(error: unknown): void {
    console.log(error);
  }
}
