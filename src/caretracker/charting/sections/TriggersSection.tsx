/*
 * Shows the chosen triggers or warnings of a service and opens a sheet to change them. With none
 * chosen there is a prompt row; otherwise a list with a change link. Both open the same sheet.
 */
import { memo, useState } from 'react';
import { Field, FieldRow } from '../../../core/ui';
import { ChangeLink, ChoiceRow, ChoiceSheet, ChosenList } from './ChoiceSheet';

interface TriggersSectionProps {
  kind: 'Triggers' | 'Warnings';
  entries: { id: number; title: string }[];
  /**
   * Ids in the order in which the list shows them. An id without a matching entry still gets a
   * row, with an empty title.
   */
  chosen: number[];
  disabled: boolean;
  /**
   * Runs at each press on a row, so "Done" merely closes the sheet and there is nothing to undo.
   */
  onToggle: (id: number) => void;
}

/** Which of the service's triggers, or warnings, applied. */
export const TriggersSection = memo(function TriggersSection(props: TriggersSectionProps) {
  const { kind, entries, chosen, disabled, onToggle } = props;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => setIsOpen(true);
  const heading = `Service ${kind}`;
  return (
    <Field
      title={chosen.length === 0 ? kind : heading}
      action={chosen.length > 0 && <ChangeLink label={heading} disabled={disabled} onPress={open} />}
    >
      {chosen.length === 0 ? (
        <FieldRow isPrompt text={heading} disabled={disabled} onPress={open} />
      ) : (
        <ChosenList
          chosen={chosen.map((id) => ({ id, title: entries.find((entry) => entry.id === id)?.title ?? '' }))}
        />
      )}
      <ChoiceSheet open={isOpen} title={`Select ${kind}`} done="Done" onClose={() => setIsOpen(false)}>
        {entries.map(({ id, title }) => (
          <ChoiceRow key={id} title={title} checked={chosen.includes(id)} onPress={() => onToggle(id)} />
        ))}
      </ChoiceSheet>
    </Field>
  );
});
