/** The form as a saved log left it. What was stored comes back as it is, also where typing it would be refused. */
import { toDateOrNull, writeDate } from '../../core/datetime';
import { listOfBMTypes } from '../../core/constants';
import { readPoints, type SkinPoint } from '../../core/skin/skinPoints';
import type { EditLog } from '../../core/types/careTracker';
import { enterReading } from './choices';
import { type BowelRecord, type ChartingForm, type ChosenPrompt, measures, type Named } from './form';
import { insulinInj_sites } from './injectionSites';
import { searchCustomStatus } from './outcomes';

/** A stored 0 stands for none. */
const asText = (value: string | number | null | undefined): string | undefined =>
  value && Number(value) !== 0 ? String(value) : undefined;

/**
 * A missing or unreadable time ends as undefined, not as an empty text, and restoreLog depends on
 * that: its `??` then keeps the start or end time the form already holds.
 */
const asTime = (dateTime: string | null | undefined): string | undefined => {
  const time = toDateOrNull(dateTime ?? null);
  return time ? writeDate(time, 'hh:mm A') : undefined;
};

/**
 * Each observation that can be read replaces the points of the one before, so the last readable
 * one wins and nothing is merged. One that throws is logged and passed over: if the second of
 * three fails, the third still counts, and if the third fails, the points of the second stay. With
 * no observations the result is an empty list.
 */
function restoreSkin(observations: EditLog['skinObservation']): SkinPoint[] {
  let points: SkinPoint[] = [];
  for (const { observation } of observations ?? []) {
    try {
      points = readPoints(observation);
    } catch {
      console.log('A skin observation could not be read');
    }
  }
  return points;
}

/**
 * Takes the first record of the log only; an empty list leaves `record` undefined and the result
 * equals what the form held. The work is done on a copy, so the form's own record is not changed.
 * Kinds are only ever added: a kind already marked in `held` stays marked even if the log lacks
 * it.
 */
function restoreBowelMovement([record]: EditLog['bmRecord'], held: BowelRecord): BowelRecord {
  const restored: BowelRecord = { ...held };
  for (const { model } of listOfBMTypes) if (record?.[model] === 'True') restored[model] = 'True';
  // Type and description are taken over together or not at all, so a number from the log is never
  // paired with a description the form held before.
  if (record?.bristolStoolType && record.bristolStoolDesc) {
    restored.bristolStoolType = record.bristolStoolType;
    restored.bristolStoolDesc = record.bristolStoolDesc;
  }
  return restored;
}

/**
 * The service decides which values of the log are read, and the first kind that matches ends the
 * search. The result holds only the keys of that kind, so spreading it in restoreLog leaves the
 * other measurements out of the update.
 */
function restoreMeasurements(log: EditLog, form: ChartingForm): Partial<ChartingForm> {
  const { serviceDetail: service } = form;
  if (measures(service, 'bloodSugar')) {
    // The log files the injection site by name, while the form wants the entry of the list, hence
    // the lookup; a name not on the list gives undefined. The sub-site is kept only if the log
    // names a site at all.
    return {
      blood_sugar: asText(log.bloodSugar),
      insulin_units: asText(log.insulinUnit),
      specifySite: insulinInj_sites.find(({ Name }) => Name === log.insulinInjSite),
      specifySiteSubcat: (log.insulinInjSite && log.insulinInjSubSite) || undefined,
    };
  }
  if (measures(service, 'vitalSigns')) {
    return {
      SystolicBP: asText(log.systolicBP),
      diastolicBP: asText(log.diastolicBP),
      temperature: asText(log.temperature),
      pulse: asText(log.pulse),
      o2Level: asText(log.o2),
    };
  }
  if (measures(service, 'weight')) return { weight: asText(log.weight) };
  if (measures(service, 'skin')) return { skinPoints: restoreSkin(log.skinObservation) };
  if (measures(service, 'bowelMovement')) return { bMRecord: restoreBowelMovement(log.bmRecord ?? [], form.bMRecord) };
  return {};
}

/** What the log puts into the form. */
export function restoreLog(form: ChartingForm, log: EditLog, reasons: Named[]): Partial<ChartingForm> {
  const { serviceDetail: service } = form;
  // Goes through the service's options, not the log's ids: the order is the service's, and a
  // logged id that the service does not offer drops out here.
  const options = (service?.stbp ?? []).filter(({ option_Id }) => log.optionIds?.includes(option_Id));
  // The servers know an option's prompt by either of its ids.
  const offered: { id: number; promptId?: number; promptText: string }[] = [
    ...options.flatMap((option) => option.prompts ?? []),
    ...(service?.servicePrompts ?? []),
  ];
  // Prompts of an option that was unticked later are filed too, and stay.
  const prompts = (log.prompts ?? []).flatMap((stored): ChosenPrompt[] => {
    // One stored number can match several offered prompts, by `id` or by `promptId`, and all of
    // them are taken. A number that matches none is kept with an empty text, so it is not lost
    // from the form.
    const found = offered.filter(({ id, promptId }) => id === stored || promptId === stored);
    return found.length > 0
      ? found.map(({ id, promptText }) => ({ id, promptText }))
      : [{ id: stored, promptText: '' }];
  });
  // The status id of a log has two meanings: for a refusal it is looked up among the reasons,
  // otherwise among the statuses. The Map keeps one prompt per id: with an offered prompt of id 5
  // and promptId 12, a log that stores both 5 and 12 finds it twice and still yields one entry.
  return {
    ...restoreMeasurements(log, form),
    careTrackerId: log.id,
    savedStatusId: log.statusId ?? undefined,
    selectedStatus: form.isRefuse
      ? undefined
      : (form.serviceProvideOptionsList.find(({ id }) => id === log.statusId) ?? searchCustomStatus(log.statusId)),
    selectedReason: form.isRefuse ? reasons.find(({ Id }) => Id === log.statusId) : undefined,
    serviceTags: options.map(({ option_Id, optionText }) => ({ option_Id, option_text: optionText, checked: true })),
    servicePrompts: [...new Map(prompts.map((prompt) => [prompt.id, prompt])).values()],
    serviceReadings: (log.readings ?? []).reduce(
      (readings, { readingId, readingValue, readingUnit, optionId }) =>
        enterReading(readings, {
          id: readingId,
          unit: readingUnit,
          value: String(readingValue ?? ''),
          ...(Number(optionId) > 0 && { optionId: Number(optionId) }),
        }),
      [] as ChartingForm['serviceReadings'],
    ),
    selectedTriggers: log.triggers ?? [],
    selectedWarnings: log.warnings ?? [],
    notesText: log.notes ?? '',
    servicestarttime: asTime(log.serviceStartTime) ?? form.servicestarttime,
    serviceendtime: asTime(log.serviceEndTime) ?? form.serviceendtime,
    notifyInFuture: !!log.notifyInFuture,
    isOtherLocation: !!log.isOtherLocation,
    locationName: log.location ?? '',
    locationId: log.location_Id,
  };
}
