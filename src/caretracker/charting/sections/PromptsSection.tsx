/*
 * Lets the user tick the prompts that belong to the service as a whole and shows the ticked ones
 * in a row. The list of chosen prompts is shared with the options, so it is filtered before it is
 * shown. Ticks go to the same action that OptionDetail uses.
 */
import { memo, useState } from 'react';
import type { ServicePrompt } from '../../../core/types/careTracker';
import { Field, FieldRow } from '../../../core/ui';
import type { SectionProps } from '../actions';
import type { ChosenPrompt } from '../form';
import { ChoiceRow, ChoiceSheet } from './ChoiceSheet';

/**
 * `prompts` are the ones on offer for the service; `chosen` is everything ticked in the form,
 * under options too.
 */
interface PromptsSectionProps extends SectionProps {
  prompts: ServicePrompt[];
  chosen: ChosenPrompt[];
}

export const PromptsSection = memo(function PromptsSection(props: PromptsSectionProps) {
  const { prompts, chosen, actions } = props;
  const [isOpen, setIsOpen] = useState(false);
  // Those chosen under an option are shown there.
  const own = chosen.filter(({ id }) => prompts.some((prompt) => prompt.id === id));
  // With 3 and 8 chosen and only 3 offered here, the row shows the text of 3 alone. Several texts
  // are put on lines of their own; none at all leaves the placeholder.
  return (
    <Field title="Prompts" name="prompts" required={props.required} error={props.error}>
      <FieldRow
        label="Prompts"
        text={own.map(({ promptText }) => promptText).join('\n') || 'Service Prompts'}
        isPrompt={own.length === 0}
        lines={0}
        disabled={props.disabled}
        onPress={() => setIsOpen(true)}
      />
      <ChoiceSheet
        open={isOpen}
        title="Service Prompts"
        done="Confirm"
        faint={chosen.length === 0}
        onClose={() => setIsOpen(false)}
      >
        {prompts.map((prompt) => (
          <ChoiceRow
            key={prompt.id}
            title={prompt.promptText}
            checked={chosen.some(({ id }) => id === prompt.id)}
            onPress={() => actions.checkboxPressPrompt(prompt)}
          />
        ))}
      </ChoiceSheet>
    </Field>
  );
});
