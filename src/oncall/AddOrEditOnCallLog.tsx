import { View } from 'react-native';
import { mergedWithColleagues, UNCHECKED } from '../base/merging';
import type { Ended } from '../base/saving';
import type { Outcome, ScreenProps } from '../base/screenBase';
import { instantOf } from '../core/datetime/format';
import { isEmpty, sameId } from '../core/helpers';
import { isAnswerLost } from '../core/http/send';
import { getloggedInUserInfo } from '../core/storage/records';
import { alertDialog, layout, ScreenHeader, showMessage } from '../core/ui';
import type { Id, UserInfo } from '../core/userInfo';
import { API } from './attachments/API';
import { UPLOAD_FAILED } from './attachments/Attachments';
import type { PickedFile } from './attachments/pickedFiles';
import {
  ABOUT,
  callBody,
  type CallEdits,
  callFields,
  type CallFields,
  type Known,
  lacksPerson,
  type Mentions,
  overruled,
  storedBody,
} from './callFields';
import { CallForm } from './CallForm';
import { CallRights } from './CallRights';
import { isPersonalSupport } from './callRules';
import { findSavedCall } from './findSavedCall';
import { mentionInCall, personalSupport } from './notices';
import { asOutcome, ON_CALL_LOG_API } from './requests';
import type { OCLPermissions, OnCallLogBody, OnCallLogRecord, SavedCall } from './types';

interface Params {
  /** Left out while they are not known. */
  OCLPermissions?: OCLPermissions;
  /** The call to change; a new one without it. */
  data?: OnCallLogRecord;
}
interface State {
  edits: CallEdits;
  files: PickedFile[];
  /** A save has failed on something that is missing. */
  hasErrors: boolean;
  working: string;
}

const TITLES: Partial<Record<keyof OnCallLogBody, string>> = {
  logDateTime: 'Date',
  programId: 'Program',
  staffId: 'Staff Calling',
  typeId: 'Type of Call',
  subTypeId: 'Sub Type of Call',
  des: 'Description',
  action: 'Action',
};

const UPLOADING = 'Uploading Attachments';

const storage = new API();

/** Records a call, or changes one. It is stored once, however often "Save" has to be pressed. */
export default class AddOrEditOnCallLog extends CallRights<ScreenProps<Params>, State> {
  /** The call to change, as last read: what was entered is laid over it. A save outlasts the screen, and its state. */
  private call = isEmpty(this.params.data) ? undefined : this.params.data;
  /** What the server is known to have had, then whatever was sent for the call. */
  private own?: [seen: OnCallLogBody, ...sent: OnCallLogBody[]];
  /** What colleagues have changed meanwhile could not be had. */
  private isUnchecked = false;
  private mentions: Mentions = { description: [], action: [] };
  private told = new Set<string>();
  /** The call as it is stored, with what was sent for it. */
  private saved?: { call: OnCallLogRecord; sent: string };
  /** One for each file: a save whose answer came late must not store it a second time. */
  private uploads = new Map<PickedFile, Promise<boolean>>();

  override startState() {
    return { edits: {}, files: [], hasErrors: false, working: '' };
  }

  private get logName(): string {
    return this.getCustomLabel('OnCallLogLabel', 'On Call Log');
  }

  change(edits: CallEdits) {
    this.setState((before) => ({ edits: { ...before.edits, ...edits } }));
  }
  mention(field: keyof Mentions, ids: Id[]) {
    this.mentions[field] = ids;
  }
  addFile(file: PickedFile) {
    this.setState(({ files }) => ({ files: [...files, file] }));
  }
  removeFile({ name }: PickedFile) {
    this.setState(({ files }) => ({ files: files.filter((file) => file.name !== name || file.storedWith) }));
  }

  showErrors() {
    this.setState({ hasErrors: true });
  }
  async save(fields: CallFields, known: Known) {
    const edits = { ...this.state.edits };
    if (lacksPerson(this.call, fields, known, edits))
      return alertDialog('Warning', `Please select at least one ${this.resLabel(1)}.`);
    this.setState({ working: `Saving ${this.logName}` });
    await this.saveBy(() => this.store(fields, known, edits), {
      what: this.logName,
      written: [fields.description, fields.action].filter(Boolean).join('\n'),
    });
  }
  /** Whoever has gone back meanwhile sees the call as it was before. */
  private tellIfLeft() {
    if (this.isClosed) this.tellList();
  }

  private async store(fields: CallFields, known: Known, edits: CallEdits): Promise<Ended> {
    const isThisSession = await this.thisSession();
    const profile = (await getloggedInUserInfo()) || {};
    // A later try goes on from what an earlier one has read.
    const latest = this.call ? callFields(this.call, known, edits) : fields;
    const mine = callBody(this.call, latest, known, edits, profile);
    if (this.saved?.sent !== JSON.stringify(mine)) {
      const body = this.call ? await this.merged(this.call, mine, edits) : mine;
      if (!body || !(await isThisSession())) return undefined;
      const answer = await this.send(body);
      if (!answer) return undefined;
      const stored = answer.body as SavedCall | null | undefined;
      if (!stored?.isSuccessful || !(await isThisSession()))
        return { failure: true, isLost: this.isNew(body) && isAnswerLost(answer) };
      this.saved = { call: stored.result, sent: JSON.stringify(body) };
      this.tellOthers(stored.result, latest);
      if (this.isUnchecked) showMessage({ message: UNCHECKED, type: 'warning' });
    }
    if (await this.storeFiles(this.saved.call, profile, isThisSession))
      return { success: `${this.logName} Saved Successfully.` };
    this.tellIfLeft();
    return { failure: UPLOAD_FAILED, isStored: true };
  }

  /** With what colleagues have changed meanwhile, which the form shows from then on. */
  private async merged(
    call: OnCallLogRecord,
    mine: OnCallLogBody,
    edits: CallEdits,
  ): Promise<OnCallLogBody | undefined> {
    const own = (this.own ??= [storedBody(call)]);
    let now: OnCallLogRecord | undefined;
    this.isUnchecked = false;
    const body = await mergedWithColleagues<OnCallLogBody>({
      own,
      mine,
      together: [ABOUT],
      counts: { logDateTime: instantOf },
      read: async () => {
        const { status, data } = await ON_CALL_LOG_API.getOnCallLogDetail(call.id);
        if (status !== 200 || !data?.[0]) return undefined;
        now = data[0];
        const isOwn = sameId(now.updatedBy, this.loginUserInfo.loginId);
        return { form: storedBody(now), who: isOwn ? undefined : now.userName };
      },
      titleOf: (field) => ({ ...TITLES, perSupportedIds: this.resLabel(0) })[field],
      textOf: (field, theirs) => (field === 'des' || field === 'action' ? theirs[field] : undefined),
      cover: (saving) => this.update({ saving }),
      unchecked: () => (this.isUnchecked = true),
    });
    if (!body) return undefined;
    if (now) {
      own[0] = storedBody(now);
      const { programId, title, typeId, type, subTypeId, subType, perSupportedIds, perSupportedNames } = call;
      const about = { programId, title, typeId, type, subTypeId, subType, perSupportedIds, perSupportedNames };
      const isReplaced = ABOUT.some((field) => String(body[field]) !== String(own[0][field]));
      this.call = { ...now, ...(isReplaced && about) };
      this.giveWay(edits, overruled(mine, body));
    }
    own.push(body);
    return body;
  }

  /** What was entered there would lie over the colleague's change in the next try. */
  private giveWay(edits: CallEdits, names: (keyof CallEdits)[]) {
    const sent = { ...edits };
    names.forEach((name) => delete edits[name]);
    this.setState(({ edits: shown }) => {
      const left = { ...shown };
      names.filter((name) => shown[name] === sent[name]).forEach((name) => delete left[name]);
      return { edits: left };
    });
  }

  private isNew({ id }: OnCallLogBody): boolean {
    return !id && !this.saved;
  }
  /** A call that is stored is changed under its id, which may be sent again at any time. */
  private async send(body: OnCallLogBody): Promise<Outcome<unknown> | undefined> {
    const save = async (id: Id) => asOutcome(await ON_CALL_LOG_API.saveOnCallLog({ ...body, id }));
    if (!this.isNew(body)) return save(this.saved?.call.id ?? body.id);
    const answer = await this.sendOnce(body, () => save(0), findSavedCall, 'the call may already be saved');
    const stored = answer?.body as SavedCall | undefined;
    if (!answer?.isOlder || !stored?.isSuccessful) return answer;
    this.saved = { call: stored.result, sent: '' };
    return this.send(body);
  }

  /** Nobody waits for it, and nobody is told twice of the same. */
  private tellOthers(call: OnCallLogRecord, { description, action, typeOfCall }: CallFields) {
    const isNew = (what: string) => !this.told.has(what) && Boolean(this.told.add(what));
    for (const [field, text] of Object.entries({ description, action }) as [keyof Mentions, string][]) {
      const ids = this.mentions[field].filter((id) => isNew(`${field} ${id}`));
      if (ids.length > 0) void ON_CALL_LOG_API.sendMentionAlert(mentionInCall(call, this.logName, text, ids));
    }
    if (isPersonalSupport(typeOfCall?.[0]) && isNew('support'))
      void ON_CALL_LOG_API.sendPersonalSupportNotification(personalSupport(call));
  }

  /** One after another; those that are stored already are not sent again. */
  private async storeFiles(
    call: OnCallLogRecord,
    profile: UserInfo,
    isThisSession: () => Promise<boolean>,
  ): Promise<boolean> {
    const open = this.state.files.filter(({ storedWith }) => storedWith === undefined);
    if (open.length > 0) this.setState({ working: UPLOADING });
    let areStored = true;
    for (const file of open) {
      // Whoever has signed in since never chose them.
      if (!(await isThisSession())) return false;
      const upload = this.uploads.get(file) ?? this.upload(file, call, profile);
      this.uploads.set(file, upload);
      const isStored = await upload;
      if (isStored) this.markStored(file, call.id);
      else this.uploads.delete(file);
      areStored &&= isStored;
    }
    return areStored;
  }
  private async upload({ uri, mimeType, name }: PickedFile, { programId, id }: OnCallLogRecord, profile: UserInfo) {
    let isStored = false;
    const stored = () => (isStored = true);
    await storage.uploadattachmentToS3(uri, mimeType, name, programId, id, profile, stored, () => {});
    return isStored;
  }
  private markStored(file: PickedFile, storedWith: Id) {
    this.setState(({ files }) => ({ files: files.map((one) => (one === file ? { ...one, storedWith } : one)) }));
  }

  override render() {
    const { edits, files, hasErrors, working } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader title={`${this.call ? 'Edit' : 'Add'} ${this.logName}`} left="back" onLeft={this.prevScreen} />
        <CallForm
          call={this.call}
          edits={edits}
          hasErrors={hasErrors}
          files={files}
          OCLPermissions={this.permissions}
          onChange={this.change}
          onMention={this.mention}
          onFile={this.addFile}
          onRemoveFile={this.removeFile}
          onStoredFile={this.tellIfLeft}
          onSessionEnd={this.toldOfEnd}
          onMissing={this.showErrors}
          onSave={this.save}
        />
        {this.saveWindow({ working, sendsFiles: working === UPLOADING, onDone: this.prevScreen })}
      </View>
    );
  }
}
