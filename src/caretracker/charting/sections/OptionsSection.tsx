/*
 * Lets the user tick the provided options and open a ticked one to enter its readings and prompts.
 * There are two sheets: one for ticking, opened by the empty row or the Change link, and one for
 * the details of a single option, opened from the list of chosen ones. Ticks and entries live in
 * the form and pass through the actions; only what is open, and which half of the details, is kept
 * here.
 */
import { memo, useState } from 'react';
import type { ServiceOption } from '../../../core/types/careTracker';
import { Field, FieldRow } from '../../../core/ui';
import type { Half } from '../../HalfTabs';
import type { SectionProps } from '../actions';
import type { ChosenOption, ChosenPrompt, EnteredReading } from '../form';
import { ChangeLink, ChoiceRow, ChoiceSheet, ChosenList } from './ChoiceSheet';
import { OptionDetail } from './OptionDetail';

interface OptionsSectionProps extends SectionProps {
  options: ServiceOption[];
  chosen: ChosenOption[];
  prompts: ChosenPrompt[];
  readings: EnteredReading[];
}

/**
 * False for undefined as well, so the result of a failed lookup can be passed in directly.
 */
const hasDetail = (option: ServiceOption | undefined) => !!(option?.prompts?.length || option?.readings?.length);

/** Which of the service's parts were provided, each with what was read and prompted. */
export const OptionsSection = memo(function OptionsSection(props: OptionsSectionProps) {
  // The shown half is kept in this component because OptionDetail is unmounted each time it closes
  // and would forget it.
  const { options, chosen, disabled, actions } = props;
  const [isOpen, setIsOpen] = useState(false);
  // Holds the offered option itself, and undefined closes the details. Entered values are not part
  // of it: they come from the props at each render, so edits show while the sheet is open.
  const [detail, setDetail] = useState<ServiceOption>();
  // The half looked at last shows first: most services use only one of them.
  const [half, setHalf] = useState<Half>('reading');
  const open = () => setIsOpen(true);
  return (
    <Field
      title="Service Provided"
      name="options"
      required={props.required}
      error={props.error}
      action={chosen.length > 0 && <ChangeLink label="Service Provided" disabled={disabled} onPress={open} />}
    >
      {chosen.length === 0 ? (
        <FieldRow isPrompt text="Service Options" disabled={disabled} onPress={open} />
      ) : (
        <ChosenList
          chosen={chosen.map(({ option_Id, option_text }) => {
            // A chosen option carries just its id and text; its prompts and readings have to be
            // looked up among those on offer. If it is no longer offered, the lookup gives
            // undefined and the entry stays in the list as plain text.
            const option = options.find((other) => other.option_Id === option_Id);
            return {
              id: option_Id,
              title: option_text,
              onPress: hasDetail(option) ? () => setDetail(option) : undefined,
            };
          })}
        />
      )}
      <ChoiceSheet
        open={isOpen}
        title="Service Options"
        done="Confirm"
        faint={chosen.length === 0}
        onClose={() => setIsOpen(false)}
      >
        {options.map((option) => (
          <ChoiceRow
            key={option.option_Id}
            title={option.optionText}
            checked={chosen.some(({ option_Id }) => option_Id === option.option_Id)}
            onPress={() => actions.checkboxPress(option)}
          />
        ))}
      </ChoiceSheet>
      {detail && (
        <OptionDetail
          option={detail}
          prompts={props.prompts}
          readings={props.readings}
          actions={actions}
          half={half}
          onHalf={setHalf}
          onClose={() => setDetail(undefined)}
        />
      )}
    </Field>
  );
});
