/*
 * Wraps the mention input for the notes and gives it one loader that gathers the people, and if
 * allowed the roles and groups, that "@" can offer. The parent owns the text: plain typing goes
 * out through updateNotes, a chosen mention through updateNoteData, and the new text comes back as
 * notesText.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { buildMentionItems, type MentionItem } from '../../core/mentionItems';
import type { RoleRecord, StaffGroup, StaffShort } from '../../core/types/people';
import { MentionTextInput, Text, type } from '../../core/ui';
import type { Id } from '../../core/userInfo';

/** Answers a list, or what stands for none after a failure. */
type Loader<T> = () => Promise<T[] | 403 | false | undefined>;

export interface MentionableNotesProps {
  notesText?: string;
  updateNotes: (text: string) => void;
  updateNoteData: (text: string, chosen: Id | null, mentionIds: Id[], mentions: MentionItem[]) => void;
  getMentionSuggestionsList: Loader<StaffShort>;
  getMentionSuggestionsRoleList: Loader<RoleRecord>;
  getMentionSuggestionsGroupList: Loader<StaffGroup>;
  /**
   * Off unless given, and then the role and group loaders are not called at all.
   */
  enableRoleGroupMentions?: boolean;
  numberOfLines?: number;
  showLabel?: boolean;
}

/** A refused list leaves the notes without suggestions, rather than with half of them. */
function listOf<T>(answer: T[] | 403 | false | undefined): T[] | undefined {
  // An undefined answer passes through as "no list", while 403 and false throw and so end the
  // whole load in the catch of loadItems.
  if (answer === undefined || Array.isArray(answer)) return answer;
  throw new Error('The list was not given');
}

/** Notes in which "@" calls on colleagues, roles and groups. */
export function CareTrackerMentionableNotes(props: MentionableNotesProps) {
  const { enableRoleGroupMentions = false, numberOfLines = 4, showLabel = true } = props;
  const { getMentionSuggestionsList, getMentionSuggestionsRoleList, getMentionSuggestionsGroupList } = props;

  // Memoised so that the input gets the same function between draws, provided the parent also
  // keeps its loaders the same.
  const loadItems = useCallback(async (): Promise<MentionItem[]> => {
    try {
      const staff = await getMentionSuggestionsList();
      if (!enableRoleGroupMentions) return buildMentionItems(staff);
      // The lists are fetched one after another, so a refusal of the roles means the groups are
      // not asked for.
      const roles = listOf(await getMentionSuggestionsRoleList());
      const groups = listOf(await getMentionSuggestionsGroupList());
      return buildMentionItems(staff, roles, groups, true);
    } catch (error) {
      console.log('Mention fetch error:', error);
      // An empty list lets the user go on writing notes when suggestions cannot be loaded.
      return [];
    }
  }, [
    enableRoleGroupMentions,
    getMentionSuggestionsList,
    getMentionSuggestionsRoleList,
    getMentionSuggestionsGroupList,
  ]);

  return (
    <View style={{ gap: 8 }}>
      {showLabel && <Text style={type.bodyStrong}>Notes</Text>}
      <MentionTextInput
        value={props.notesText ?? ''}
        numberOfLines={numberOfLines}
        placeholder="Type here... @ mentions a colleague"
        accessibilityLabel="Notes"
        fetchMentionList={loadItems}
        onChangeText={props.updateNotes}
        onMentionSelect={props.updateNoteData}
      />
    </View>
  );
}
