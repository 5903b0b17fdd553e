/*
 * Builds the clock-in form for program work on top of `ClockInForm`: which lists to load, which
 * pickers to show, what is still missing and what is sent. Choices run from program to job code to
 * individual to funding stream, and a change clears the choices that come after it. The settings
 * rows, matched to the chosen program and job code, decide through `asked` whether the last two
 * are wanted. Loading, checking and drawing read that same answer, so they stay in step.
 */
import type { ProgramTreeNode } from '../core/programs/tree';
import type { FundingStream } from '../core/types/agency';
import { idOf, type Punch, regularWorkBody } from './bodies';
import { ClockInForm, type WantedLists } from './ClockInForm';
import { askedFor, offeredJobCodes } from './jobCodes';
import { FundingStreamField, Individual, JobCode, LocationPrograms } from './pickers';
import type { IndividualOption, JobCodeRecord } from './types';

/** Clocking in for work in a program. */
export class RegularWork extends ClockInForm {
  /**
   * Worked out from the state at each read, so it follows the settings and the choices without
   * being stored. Until the settings arrive it rests on no rows.
   */
  private get asked() {
    const { lists, selectedLocation, selectedJobCode } = this.state;
    return askedFor(lists.settings?.rows ?? [], selectedLocation?.id, selectedJobCode?.id);
  }

  /**
   * Each entry pairs a key with its loader, and the key names what the list depends on: "7/12"
   * stands for the funding streams of program 7 and individual 12. Without a program there are no
   * job codes, individuals or funding streams to ask for.
   */
  protected wantedLists(): WantedLists {
    const { loginId = 0 } = this.loginUserInfo;
    const program = idOf(this.state.selectedLocation);
    const individual = idOf(this.state.selectedIndividual);
    const { asked } = this;
    return {
      programs: [loginId, () => this.getLocationByStaffId(loginId)],
      settings: ['agency', this.getPersonBasedIndividualSetting],
      ...(program && {
        jobCodes: [program, () => this.getJobCodeByStaffId(loginId, program)],
        ...(asked.individual && { individuals: [program, () => this.getIndividualByProgramId(program)] }),
        ...(asked.fundingStream &&
          individual && {
            fundingStreams: [`${program}/${individual}`, () => this.getFundingStreamByProgramId(program, individual)],
          }),
      }),
    };
  }

  /**
   * Job codes and individuals are loaded per program, so nothing chosen under the former program
   * may stay.
   */
  override onProgramChange(node: ProgramTreeNode): void {
    super.onProgramChange(node);
    const none = { selectedJobCode: undefined, selectedIndividual: undefined, selectedFunding: undefined };
    this.setState({ ...none, missing: undefined });
  }
  /**
   * Widens the base class's answer: with both rights it is true whatever the job code.
   */
  protected override keepsTime(jobCode: JobCodeRecord): boolean {
    const { dateRight, futureRight } = this.timeRules;
    return super.keepsTime(jobCode) || (dateRight && futureRight);
  }
  /**
   * The program stays, but `asked` depends on the job code, so what was chosen under the former
   * one is dropped.
   */
  override onJobCodeChange(jobCode: JobCodeRecord): void {
    super.onJobCodeChange(jobCode);
    this.setState({ selectedIndividual: undefined, selectedFunding: undefined, missing: undefined });
  }
  /**
   * The funding streams are loaded for one individual, so another individual makes the earlier
   * choice void.
   */
  onIndividualChange(selectedIndividual: IndividualOption): void {
    this.setState({ selectedIndividual, selectedFunding: undefined });
  }
  onFundingChange(selectedFunding: FundingStream): void {
    this.setState({ selectedFunding });
  }

  /** Whether an individual is required is known only with the settings and the program's individuals. */
  protected override async ready() {
    // Without a job code `findMissing` has its answer before it needs either list.
    if (!idOf(this.state.selectedJobCode)) return;
    // The settings come first because `asked`, read on the next line, depends on their rows.
    await this.listEnded('settings');
    if (this.asked.individual) await this.listEnded('individuals');
  }

  /**
   * Returns the first gap in the order of the pickers: a picker's name to mark it, a message where
   * nothing can be picked, or undefined when all is there.
   */
  protected findMissing() {
    const { selectedLocation, selectedJobCode, selectedIndividual, selectedFunding, lists } = this.state;
    const { isIndividualRequired, isFundingStreamRequired } = this.asked;
    if (!idOf(selectedLocation)) return 'program';
    if (!idOf(selectedJobCode)) return 'jobCode';
    // Funding streams are looked up by individual, so a required funding stream makes the
    // individual required too.
    if ((isIndividualRequired || isFundingStreamRequired) && !idOf(selectedIndividual)) {
      if (lists.individuals?.rows.length) return 'individual';
      const isKnown = lists.individuals?.status === 'ready';
      const message = isKnown
        ? 'This program has no individuals to choose from.'
        : 'The individuals could not be loaded.';
      return { message };
    }
    return isFundingStreamRequired && !idOf(selectedFunding) ? 'fundingStream' : undefined;
  }

  protected body(punch: Punch) {
    return regularWorkBody(punch, this.state);
  }

  protected pickers() {
    const { lists, missing, selectedLocation, selectedJobCode, selectedIndividual, selectedFunding } = this.state;
    const { individual, fundingStream } = this.asked;
    // Only the rows shown are narrowed; the list in the state keeps them all, and a list not yet
    // there stays undefined.
    const jobCodes = lists.jobCodes && {
      ...lists.jobCodes,
      rows: offeredJobCodes(lists.jobCodes.rows, 'regularWork', this.isTimeSheetOpen),
    };
    return (
      <>
        <LocationPrograms
          list={lists.programs}
          chosen={selectedLocation}
          isParentNodeEnable={this.loginUserInfo.cioSettings?.isCIOProgramParentNode}
          isMissing={missing === 'program'}
          onPick={this.whileFree(this.onProgramChange)}
        />
        {idOf(selectedLocation) && (
          <JobCode
            list={jobCodes}
            chosen={selectedJobCode}
            isMissing={missing === 'jobCode'}
            onPick={this.whileFree(this.onJobCodeChange)}
          />
        )}
        {individual && (
          <Individual
            list={lists.individuals}
            chosen={selectedIndividual}
            isMissing={missing === 'individual'}
            onPick={this.whileFree(this.onIndividualChange)}
          />
        )}
        {fundingStream && idOf(selectedIndividual) && (
          <FundingStreamField
            list={lists.fundingStreams}
            chosen={selectedFunding}
            isMissing={missing === 'fundingStream'}
            onPick={this.whileFree(this.onFundingChange)}
          />
        )}
      </>
    );
  }
}
