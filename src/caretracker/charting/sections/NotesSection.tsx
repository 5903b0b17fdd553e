/*
 * Puts the notes editor with its mentions into a field of the form, handing the text down and the
 * edits up without keeping anything itself.
 */
import { memo } from 'react';
import { Field } from '../../../core/ui';
import { CareTrackerMentionableNotes, type MentionableNotesProps } from '../CareTrackerMentionableNotes';

interface NotesSectionProps {
  text: string;
  required: boolean;
  error?: string;
  /**
   * The signatures are picked from the editor's own props, so a change there shows up here as a
   * type error. Only `updateNoteText` is declared by hand, since the editor knows it under another
   * name, `updateNotes`.
   */
  actions: Pick<
    MentionableNotesProps,
    'getMentionSuggestionsList' | 'getMentionSuggestionsRoleList' | 'getMentionSuggestionsGroupList' | 'updateNoteData'
  > & { updateNoteText: (text: string) => void };
}

/**
 * The editor's own label is switched off because the field around it already carries the title.
 */
export const NotesSection = memo(function NotesSection(props: NotesSectionProps) {
  const { actions } = props;
  return (
    <Field title="Notes" name="notes" required={props.required} error={props.error}>
      <CareTrackerMentionableNotes
        showLabel={false}
        enableRoleGroupMentions
        notesText={props.text}
        updateNotes={actions.updateNoteText}
        updateNoteData={actions.updateNoteData}
        getMentionSuggestionsList={actions.getMentionSuggestionsList}
        getMentionSuggestionsRoleList={actions.getMentionSuggestionsRoleList}
        getMentionSuggestionsGroupList={actions.getMentionSuggestionsGroupList}
      />
    </Field>
  );
});
