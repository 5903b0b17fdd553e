/*
 * Builds the clock-in form for trainings on top of `ClockInForm`; with time sheets open the entry
 * is sent as 'Admin' instead of 'Training'. The job code and the choice between General and
 * In-House together give `asked`, which decides what trainings are loaded and which pickers
 * appear. Only in-house trainings ask for a program as well. A change higher up clears the
 * training and the program chosen below it.
 */
import { StyleSheet, View } from 'react-native';
import { Checkbox, spacing } from '../core/ui';
import { type Punch, idOf, type TitleType, trainingBody } from './bodies';
import { ClockInForm, type WantedLists } from './ClockInForm';
import { offeredJobCodes, trainingAsked } from './jobCodes';
import { JobCode, LocationPrograms, TrainingTitle } from './pickers';
import type { JobCodeRecord, TrainingCodeRecord } from './types';

/**
 * Shown as radio buttons in this order; the same texts are the labels and, for an attended
 * training, the `trainingType` that is sent.
 */
const kinds: TitleType[] = ['General', 'In-House'];

/** Clocking in for a training, or for administrative time where the agency works with time sheets. */
export class Training extends ClockInForm {
  protected override readonly awaitsRights = false;

  /** Which trainings are offered with the chosen job code. */
  private get asked() {
    const { selectedJobCode, titleType } = this.state;
    return trainingAsked(selectedJobCode?.value, titleType, this.isTimeSheetOpen);
  }

  /**
   * Job codes depend on the login alone here, not on a program as in regular work. The trainings
   * are keyed by `asked`, so another kind of training names another list, and without a kind none
   * is wanted.
   */
  protected wantedLists(): WantedLists {
    const { loginId = 0 } = this.loginUserInfo;
    const { asked } = this;
    return {
      jobCodes: [loginId, () => this.getJobCodeByStaffId(loginId)],
      ...(asked && { trainings: [asked, () => this.getTrainingCodeByStaffId(asked, loginId)] }),
      ...(asked === 'inhouse' && { programs: [loginId, () => this.getLocationByStaffId(loginId)] }),
    };
  }

  /**
   * The offered trainings depend on the job code, so the training and program go; the chosen
   * `titleType` stays.
   */
  override onJobCodeChange(jobCode: JobCodeRecord): void {
    super.onJobCodeChange(jobCode);
    this.setState({ selectedTraining: undefined, selectedLocation: undefined, missing: undefined });
  }
  onTitleTypeChange(titleType: TitleType): void {
    // Pressing the kind that is already chosen must not wipe the training and program picked under
    // it.
    if (titleType !== this.state.titleType) {
      this.setState({ titleType, selectedTraining: undefined, selectedLocation: undefined });
    }
  }
  onTrainingTitleChange(selectedTraining: TrainingCodeRecord): void {
    this.setState({ selectedTraining });
  }

  /** Giving a training goes without one, but not with one that has no number. */
  protected findMissing() {
    const { selectedJobCode, selectedTraining } = this.state;
    if (!idOf(selectedJobCode)) return 'jobCode';
    // `idOf` expects an `id`, so the training's number is handed over as one; a missing number or
    // 0 counts as none. This matters for 'TRAIN', where `trainingBody` sends `trainingId` itself.
    // For 'TRAINING' it sends the record's `id` or `residentId` instead, so the number is not
    // checked there.
    const isUnnumbered = selectedTraining && !idOf({ id: selectedTraining.trainingId });
    return selectedJobCode?.value === 'TRAIN' && isUnnumbered ? 'training' : undefined;
  }

  protected body(punch: Punch) {
    return trainingBody(punch, this.state, this.isTimeSheetOpen ? 'Admin' : 'Training');
  }

  protected pickers() {
    const { lists, missing, selectedJobCode, selectedLocation, selectedTraining, titleType } = this.state;
    const { asked } = this;
    // The copy leaves the loaded list as it is; only the rows offered for trainings reach the
    // picker.
    const jobCodes = lists.jobCodes && {
      ...lists.jobCodes,
      rows: offeredJobCodes(lists.jobCodes.rows, 'training', this.isTimeSheetOpen),
    };
    return (
      <>
        <JobCode
          list={jobCodes}
          chosen={selectedJobCode}
          isMissing={missing === 'jobCode'}
          onPick={this.whileFree(this.onJobCodeChange)}
        />
        {asked && asked !== 'trainer-trainings' && (
          <View role="radiogroup" style={styles.kinds}>
            {kinds.map((kind) => (
              <Checkbox
                key={kind}
                title={kind}
                checked={titleType === kind}
                checkedIcon="dot-circle-o"
                uncheckedIcon="circle-o"
                onPress={() => this.whileFree(this.onTitleTypeChange)(kind)}
              />
            ))}
          </View>
        )}
        {asked === 'inhouse' && (
          <LocationPrograms
            list={lists.programs}
            chosen={selectedLocation}
            isParentNodeEnable={this.loginUserInfo.cioSettings?.isCIOProgramParentNode}
            onPick={this.whileFree(this.onProgramChange)}
          />
        )}
        {asked && (
          <TrainingTitle
            type={asked}
            list={lists.trainings}
            chosen={selectedTraining}
            isMissing={missing === 'training'}
            onPick={this.whileFree(this.onTrainingTitleChange)}
          />
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({ kinds: { flexDirection: 'row', gap: spacing.xl } });
