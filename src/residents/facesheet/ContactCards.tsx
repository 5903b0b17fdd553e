/*
 * Draws a list of contacts as cards, with one shared sheet for the details of whichever card was
 * tapped. The tapped contact is the only state: setting it opens the sheet and clearing it closes
 * the sheet. The contacts, the agency and the role texts come from the caller.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { joinedName } from '../../core/names';
import type { FacesheetContact } from '../../core/types/facesheet';
import type { Id } from '../../core/userInfo';
import { CardButton, colors, Sheet, spacing, Text, type } from '../../core/ui';
import { ContactLine, PhoneLine } from '../PhoneLine';
import { addressLine, orDashes, relationshipLine } from './contactLines';

interface Props {
  contacts: readonly FacesheetContact[];
  /**
   * Picks the agency's own wording in relationshipLine. With null or undefined the usual wording
   * is used.
   */
  agency?: Id | null;
  /**
   * Called as a plain function, for the cards and again in the sheet, so it has to work without a
   * receiver.
   */
  rolesOf: (contact: FacesheetContact) => string | undefined;
}

/** A card for each contact; a tap opens the rest. */
export function ContactCards({ contacts, agency, rolesOf }: Props) {
  // Holds the contact object itself and not its id, so an open sheet goes on showing that object
  // even when a new list comes in.
  const [opened, setOpened] = useState<FacesheetContact>();
  return (
    <>
      {contacts.map((contact) => (
        <CardButton key={contact.id} onPress={() => setOpened(contact)}>
          <Text style={styles.name}>{nameOf(contact)}</Text>
          <Text style={styles.soft}>{rolesOf(contact)}</Text>
        </CardButton>
      ))}
      <Sheet open={opened !== undefined} title="Contact Detail " height="half" onClose={() => setOpened(undefined)}>
        {opened && (
          <ScrollView contentContainerStyle={styles.detail}>
            <Text style={type.title}>{nameOf(opened)}</Text>
            <Text style={styles.soft}>{rolesOf(opened)}</Text>
            <Text style={type.body}>{relationshipLine(opened, agency)}</Text>
            <ContactLine icon="location-city" label="Address">
              {addressLine(opened).map((part, index) => (
                <Text key={index}>{part}</Text>
              ))}
            </ContactLine>
            <PhoneLine icon="call" label="Cell phone" number={opened.cellPhone} />
            <PhoneLine icon="contact-phone" label="Contact number" number={opened.contactNo} />
            <PhoneLine icon="business-center" label="Work phone" number={opened.workPhone} />
            <ContactLine icon="email" label="E-mail">
              {orDashes(opened.email)}
            </ContactLine>
          </ScrollView>
        )}
      </Sheet>
    </>
  );
}

const nameOf = ({ firstName, lastName }: FacesheetContact) => joinedName([firstName, lastName]);

const styles = StyleSheet.create({
  name: { ...type.heading, textTransform: 'capitalize' },
  soft: { ...type.body, color: colors.textSoft },
  detail: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
});
