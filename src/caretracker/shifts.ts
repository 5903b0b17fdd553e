/*
 * Turns a shift into the shape that the screen state uses, and into a text of its hours.
 */
import type { ShiftDetail } from '../base/screenState';
import { tConv24 } from '../core/datetime';
import type { Shift } from '../core/types/careTracker';

/** The whole day, as the tab gives it. */
export const wholeDay: Shift = { id: 0, name: 'All', startTime: '12 AM', endTime: '11:59PM' };

export const toShiftDetail = ({ id, name, startTime, endTime }: Shift): ShiftDetail => ({
  shiftId: id,
  shiftText: name,
  startTime,
  endTime,
});

/**
 * The whole day is recognised by identity: a copy with equal fields is converted like any other
 * shift.
 */
export const shiftHours = (shift: Shift): string =>
  shift === wholeDay ? '12:00 AM - 11:59 PM ' : `${tConv24(shift.startTime)} - ${tConv24(shift.endTime)} `;
