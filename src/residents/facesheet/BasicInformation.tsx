/*
 * Shows a resident's personal facts, addresses and programs on one card. Two reads fill separate
 * parts of the state, and the tab is complete only when both are there. Until then the sections
 * are drawn from empty objects, so the text helpers must cope with undefined.
 */
import { StyleSheet, View } from 'react-native';
import type { AddressInfo, PersonalInfo } from '../../core/types/facesheet';
import type { Id } from '../../core/userInfo';
import { NONE } from '../../core/careTexts';
import { Card, Chips, Fact, Rule, spacing } from '../../core/ui';
import { FacesheetTab } from './FacesheetTab';
import { Homeworkaddress } from './Homeworkaddress';
import { dayText, genderText, livingSituation, renderText, renderTextInfo } from './texts';

export default class BasicInformation extends FacesheetTab {
  title = 'Basic Information';

  /**
   * The reads do not depend on each other, so they run side by side.
   */
  read(residentId: Id) {
    return Promise.all([this.personalInformationApi(residentId), this.homeWorkAdressApi(residentId)]);
  }
  isComplete() {
    return Boolean(this.state.personalInfo && this.state.homeWorkAdress);
  }

  /** Which sections there are depends on the agency. */
  content() {
    const person = (this.state.personalInfo ?? {}) as Partial<PersonalInfo>;
    const places = (this.state.homeWorkAdress ?? {}) as Partial<AddressInfo>;
    // Splitting an empty string would give one empty name, and so an empty chip. "A,B" gives two
    // names; spaces around a comma would be kept.
    const programs = places.programNames ? places.programNames.split(',') : [];
    const isV2 = this.haveV2configurationyes(this.profile.alfId);
    // Addresses need both conditions. A V2 agency of type 2 gets the living situation, both
    // addresses and behavior support; a V2 agency of another type gets only the last of these. All
    // others get the admit date and the identifying marks instead.
    const hasAddresses = isV2 && Number(this.profile.alfTypeInt) === 2;
    return (
      <Card>
        <View style={styles.grid}>
          {[
            ['Date of Birth', dayText(person.dob)],
            ['Gender', genderText(person.gender)],
            ['Height', renderText(person.height)],
            ['Hair Color', renderTextInfo(person.hairColor)],
            ['Eye Color', renderTextInfo(person.eyeColor)],
          ].map(([title, text]) => (
            <View key={title} style={styles.half}>
              <Fact title={title}>{text}</Fact>
            </View>
          ))}
        </View>
        {hasAddresses && <Section title="Living Situation">{livingSituation(person.livingSituation)}</Section>}
        {!isV2 && <Section title="Admit Date">{dayText(person.admitDate)}</Section>}
        {!isV2 && (
          <Section title="Distinguishing Characteristics / Identifying Marks ">
            {renderTextInfo(person.distinguishChar)}
          </Section>
        )}
        {hasAddresses && <Section title="Work Address">{workAddress(places.workAddress)}</Section>}
        {hasAddresses && <Section title="Home Address">{homeAddress(places.homeAddress)}</Section>}
        {isV2 && <Section title="Behavior Support">{renderText(places.behaviorSupport?.behaviorSupportTitle)}</Section>}
        <Section title={`${this.resLabel(0)} Programs`}>
          {this.state.homeWorkAdress ? <Chips names={programs} /> : NONE}
        </Section>
      </Card>
    );
  }
}

/**
 * The line comes before the fact, so a section that is left out takes its line with it and none
 * trails at the end of the card.
 */
const Section = (props: Parameters<typeof Fact>[0]) => (
  <>
    <Rule />
    <Fact {...props} />
  </>
);

/**
 * The work address has its own field names, such as `wCity`, which are matched here to those of
 * the shared component.
 */
const workAddress = (place: AddressInfo['workAddress'] | undefined) =>
  place ? (
    <Homeworkaddress
      address={place.workAddress}
      addressline2={place.workAddressLine2}
      city={place.wCity}
      state={place.wState}
      zipcode={place.wZipCode}
    />
  ) : (
    NONE
  );

/**
 * Unlike the work address, this one has a county.
 */
const homeAddress = (place: AddressInfo['homeAddress'] | undefined) =>
  place ? (
    <Homeworkaddress
      address={place.homeAddress}
      addressline2={place.homeAddressLine2}
      city={place.city}
      state={place.state}
      zipcode={place.zipCode}
      county={place.county}
    />
  ) : (
    NONE
  );

/**
 * Two halves fill a row exactly, so the space between them is padding inside each; a column gap
 * would push the second onto the next line. The five facts make three rows.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.lg },
  half: { width: '50%', paddingRight: spacing.sm },
});
