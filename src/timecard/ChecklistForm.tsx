/*
 * Collects the entries in state and leaves the saving to the opener. The params supply both the
 * field definitions and any earlier entries, from which the first values are built. Changes run
 * through handleChange, which also clears the field's error, while validateField adds errors
 * shortly after a field is left. On submit the fields are checked for missing entries once more,
 * and only a complete form is handed back before the screen closes.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import { pickPhoto } from '../core/files/picking';
import { Button, FormPage, type FormPageHandle, layout, ScreenHeader } from '../core/ui';
import { FormFields } from './FormFields';
import { entryProblem, fieldsOf, type FormErrors, initialValues, missingEntries } from './formValues';
import type { CustomFormRecord, FormField, FormValues } from './types';

interface Params {
  formName?: string;
  formDataReponse?: CustomFormRecord;
  /** What was entered into this form before. */
  submittedFormData?: FormValues;
  /**
   * The second argument is true when the form was opened with submittedFormData, which says that
   * something was entered before, not that a save succeeded.
   */
  returnData: (values: FormValues, wasSavedBefore: boolean) => void;
}

interface State {
  values: FormValues;
  errors: FormErrors;
}

/** In milliseconds. */
const SAID_AFTER = 300;

/** Draws a form that the server defines and hands what was entered to the screen that opened it. */
export default class ChecklistForm extends Links<ScreenProps<Params>, State> {
  private readonly fields = fieldsOf(this.params.formDataReponse);
  private readonly page = createRef<FormPageHandle>();

  override startState() {
    // Works the fields out from the params again and doesn't read this.fields, because a
    // subclass's field initialisers run only after the base constructor has returned.
    const { formDataReponse, submittedFormData } = this.params;
    return { values: initialValues(fieldsOf(formDataReponse), submittedFormData), errors: {} };
  }

  handleChange({ key }: FormField, value: unknown): void {
    this.setState(({ values, errors }) => ({
      values: { ...values, [key]: value },
      errors: { ...errors, [key]: undefined },
    }));
  }
  /** When an entry is left. Said at once it would push "Submit" from under the mouse that is pressing it. */
  validateField(field: FormField): void {
    this.after(SAID_AFTER, () => {
      // The value is read when the delay is over, so an entry made meanwhile counts. Nothing is
      // cleared here when there is no problem; handleChange does that.
      const problem = entryProblem(field, this.state.values[field.key]);
      if (problem) this.setState(({ errors }) => ({ errors: { ...errors, [field.key]: problem } }));
    });
  }
  async handleImageUpload(field: FormField): Promise<void> {
    try {
      const photo = await pickPhoto({ maxWidth: 2000, maxHeight: 2000 });
      // Only the photo's URI becomes the value. Without a photo, the former value and its error
      // stay.
      if (photo) this.handleChange(field, photo.uri);
    } catch (error) {
      this.handleException(error);
      this.showFailure('The photo could not be opened.');
    }
  }

  handleSubmit(): void {
    const { values } = this.state;
    const errors = missingEntries(this.fields, values);
    this.setState({ errors });
    // A key alone blocks the submit, whatever its value, so missingEntries has to leave out fields
    // that are fine. The errors in state could not serve for this test: handleChange leaves keys
    // there that hold undefined. With errors for "age" and then "name", the page is asked to show
    // "age".
    const [missing] = Object.keys(errors);
    if (missing !== undefined) return this.page.current?.showField(missing);
    // A second tap finds the form on its way out.
    if (!this.props.navigation.isFocused()) return;
    this.handBack(values, this.params.submittedFormData !== undefined);
    this.prevScreen();
  }

  override render() {
    const { formName, formDataReponse } = this.params;
    return (
      <View style={layout.screen}>
        <ScreenHeader left="back" title={formName || formDataReponse?.buttonCaption || 'Form'} />
        <FormPage ref={this.page}>
          <FormFields
            fields={this.fields}
            values={this.state.values}
            errors={this.state.errors}
            onChange={this.handleChange}
            onLeave={this.validateField}
            onPickPhoto={this.handleImageUpload}
          />
          <Button title="Submit" onPress={this.handleSubmit} />
        </FormPage>
      </View>
    );
  }
}
