/*
 * Asks for the site of an insulin injection and, once a site is chosen, for the part of it. The
 * parts on offer are derived from the site at each render, and both picks go out through the
 * actions, so nothing is stored here.
 */
import { memo } from 'react';
import { Field, PickerField } from '../../../core/ui';
import type { SectionProps } from '../actions';
import type { Named } from '../form';
import { insulinInj_sites, insulinInjSubSites } from '../injectionSites';

interface InjectionSectionProps extends SectionProps {
  /**
   * The site is held as its list entry and compared by Id. The part is held as its bare name and
   * compared by Name, the same form in which restoreLog fills it in.
   */
  site?: Named;
  part?: string;
}

export const InjectionSection = memo(function InjectionSection(props: InjectionSectionProps) {
  const { site, part, disabled, actions } = props;
  // Runs before a site is chosen too, so `insulinInjSubSites` has to accept undefined. If the held
  // part is not among the parts of the current site, the picker shows its prompt instead of that
  // name.
  const parts = insulinInjSubSites(site);
  return (
    <>
      <Field title="Specify Site" name="site" required={props.required} error={props.error}>
        <PickerField
          items={insulinInj_sites}
          labelOf={({ Name }) => Name}
          isSelected={({ Id }) => Id === site?.Id}
          text={site?.Name ?? 'Select Site'}
          label="Specify Site"
          title="Select Site"
          disabled={disabled}
          onPick={actions.handleSelectSite}
        />
      </Field>
      {site && (
        <Field title="Sub Category">
          <PickerField
            items={parts}
            labelOf={({ Name }) => Name}
            isSelected={({ Name }) => Name === part}
            text={parts.find(({ Name }) => Name === part)?.Name ?? 'Select Subcategory'}
            label="Sub Category"
            title="Select Subcategory"
            disabled={disabled}
            onPick={actions.handleSelectSubcategory}
          />
        </Field>
      )}
    </>
  );
});
