import { View } from 'react-native';
import type { Ended } from '../base/saving';
import type { ScreenProps } from '../base/screenBase';
import { isEmpty } from '../core/helpers';
import { isAnswerLost } from '../core/http/send';
import { getloggedInUserInfo, getloggedInUserToken } from '../core/storage/records';
import { alertDialog, layout, ScreenHeader } from '../core/ui';
import type { Id, UserInfo } from '../core/userInfo';
import { API } from './attachments/API';
import { UPLOAD_FAILED } from './attachments/Attachments';
import type { PickedFile } from './attachments/pickedFiles';
import { callBody, type CallEdits, type CallFields, type Known, lacksPerson, type Mentions } from './callFields';
import { CallForm } from './CallForm';
import { CallRights } from './CallRights';
import { isPersonalSupport } from './callRules';
import { findSavedCall } from './findSavedCall';
import { mentionInCall, personalSupport } from './notices';
import { ON_CALL_LOG_API } from './requests';
import type { OCLPermissions, OnCallLogBody, OnCallLogRecord } from './types';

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

const UPLOADING = 'Uploading Attachments';

const storage = new API();

/** Records a call, or changes one. It is stored once, however often "Save" has to be pressed. */
export default class AddOrEditOnCallLog extends CallRights<ScreenProps<Params>, State> {
  private mentions: Mentions = { description: [], action: [] };
  private told = new Set<string>();
  /** The call as it is stored, with what was sent for it. */
  private saved?: { call: OnCallLogRecord; sent: string };
  /** Sent as a new call, and never answered. */
  private unanswered?: OnCallLogBody;
  private lastSave: Promise<unknown> = Promise.resolve();

  startState() {
    return { edits: {}, files: [], hasErrors: false, working: '' };
  }

  private get call(): OnCallLogRecord | undefined {
    return isEmpty(this.params.data) ? undefined : this.params.data;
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
    const { edits } = this.state;
    if (lacksPerson(this.call, fields, known, edits))
      return alertDialog('Warning', `Please select at least one ${this.resLabel(1)}.`);
    this.setState({ working: `Saving ${this.logName}` });
    const ended = await this.saveBy(
      async () => {
        const session = await getloggedInUserToken();
        // A window that was closed while its save went on: this one goes by how that ended.
        await this.lastSave;
        if ((await getloggedInUserToken()) !== session) return { failure: true };
        const profile = (await getloggedInUserInfo()) || {};
        const save = this.store(callBody(this.call, fields, known, edits, profile), fields, profile, session);
        this.lastSave = save.catch(() => undefined);
        return save;
      },
      { before: 0 },
    );
    if (ended && 'success' in ended) this.tellOpener();
  }
  /** Whoever has gone back meanwhile sees the call as it was before. */
  tellOpener() {
    if (this.isClosed) this.handBack();
  }

  private async store(
    body: OnCallLogBody,
    fields: CallFields,
    profile: UserInfo,
    session: string | false,
  ): Promise<Ended> {
    const sent = JSON.stringify(body);
    if (this.saved?.sent !== sent) {
      const call = await this.send(body);
      if (!call || (await getloggedInUserToken()) !== session) return { failure: true };
      this.saved = { call, sent };
      this.tellOthers(call, fields);
    }
    const areStored = await this.storeFiles(this.saved.call, profile, session);
    return areStored ? { success: `${this.logName} Saved Successfully.` } : { failure: UPLOAD_FAILED };
  }

  private async send(body: OnCallLogBody): Promise<OnCallLogRecord | undefined> {
    if (this.unanswered) {
      const before = await findSavedCall(this.unanswered);
      if (before === undefined) return undefined;
      const isSame = JSON.stringify(this.unanswered) === JSON.stringify(body);
      this.unanswered = undefined;
      if (before && isSame) return before;
      if (before) this.saved = { call: before, sent: '' };
    }
    const id = this.saved?.call.id ?? body.id;
    const answer = await ON_CALL_LOG_API.saveOnCallLog({ ...body, id });
    if (answer.status === 200 && answer.data?.isSuccessful === true) return answer.data.result;
    if (id || !isAnswerLost({ status: answer.status, body: answer.data })) return undefined;
    const found = await findSavedCall(body);
    if (!found) this.unanswered = body;
    return found || undefined;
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
  private async storeFiles(call: OnCallLogRecord, profile: UserInfo, session: string | false): Promise<boolean> {
    const open = this.state.files.filter(({ storedWith }) => storedWith === undefined);
    if (open.length > 0) this.setState({ working: UPLOADING });
    let areStored = true;
    for (const file of open) {
      // Whoever has signed in since never chose them.
      if ((await getloggedInUserToken()) !== session) return false;
      let isStored = false;
      const { uri, mimeType, name } = file;
      await storage.uploadattachmentToS3(
        uri,
        mimeType,
        name,
        call.programId,
        call.id,
        profile,
        () => (isStored = true),
        () => {},
      );
      areStored &&= isStored;
      if (isStored) this.markStored(file, call.id);
    }
    return areStored;
  }
  private markStored(file: PickedFile, storedWith: Id) {
    this.setState(({ files }) => ({ files: files.map((one) => (one === file ? { ...one, storedWith } : one)) }));
  }

  render() {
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
          onStoredFile={this.tellOpener}
          onMissing={this.showErrors}
          onSave={this.save}
        />
        {this.saveWindow({ working, sendsFiles: working === UPLOADING, onDone: this.prevScreen })}
      </View>
    );
  }
}
