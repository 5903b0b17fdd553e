export interface PeopleChoice {
  label: string;
  value: string;
}

/** How many people can live in one home. */
export const NOPList: PeopleChoice[] = Array.from({ length: 8 }, (_, at) => ({
  label: String(at + 1),
  value: String(at + 1),
}));

/** Nothing is chosen by 0 or no number. */
export const peopleChoice = (number: number | string | null | undefined): PeopleChoice | undefined =>
  Number(number) > 0 ? { label: String(number), value: String(number) } : undefined;
