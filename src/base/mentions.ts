/** Mentions of colleagues in notes, and comments filed on the comment service. */
import type { RoleRecord, StaffGroup, StaffShort } from '../core/types/people';
import type { Id } from '../core/userInfo';
import { Lookups } from './lookups';
import { commentText, mentionedInText, mentionedPeople, type Mention, type MentionedPeople } from './mentionLists';

/**
 * Adds the requests for whom a note can mention to the lookups. Sorting and searching the mentions
 * is left to plain functions that need neither a request nor state.
 */
export abstract class Mentions<P = object, S = object> extends Lookups<P, S> {
  getMentionSuggestionsList() {
    return this.request<StaffShort[], []>({ host: 'baseUrl', path: '/api/user/list/short?revertNames=true' }, []);
  }
  getMentionSuggestionsRoleList() {
    return this.request<RoleRecord[], []>({ host: 'baseUrl', path: '/api/user/roles' }, []);
  }
  getMentionSuggestionsGroupList() {
    return this.request<StaffGroup[], []>({ host: 'baseUrl', path: '/api/staffgroup/list/short-with-staff' }, []);
  }

  /** Files a comment under a section such as "cio-57". */
  saveOnlyComment(prefix: string, recordId: Id, title: string, text?: string | null) {
    const section = `${prefix}-${recordId}`;
    // The same key goes out twice, as `sourceId` and as `section`. Title "Meal" with text "Ate
    // well" is sent as "(Meal) - Ate well", with tags dropped, under the login id held at the time
    // of the call.
    return this.request<{ threadItem: unknown }>({
      host: 'addTaskCommons',
      path: '',
      method: 'POST',
      body: {
        sourceId: section,
        serviceId: null,
        section,
        Details: commentText(title, text),
        residentId: null,
        staffId: this.loginUserInfo.loginId,
      },
    });
  }

  getMentionedStaffList(mentions?: readonly Mention[] | null): MentionedPeople {
    return mentionedPeople(mentions);
  }
  /**
   * Ids come back in the order of the suggestions, not of the text. A suggestion without an id or
   * a name is passed over.
   */
  getMentionedStaffFromText(text: string | null | undefined, suggestions: readonly Mention[]): Id[] {
    return mentionedInText(text, suggestions);
  }
}
