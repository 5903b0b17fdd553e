/*
 * Checks rules from opens with hand-made rights, profiles and settings. Each row gives a title,
 * the module, what the person has and whether it should open; the incident, clock and mileage rows
 * show that a right alone is not enough.
 */
import { APP } from '../core/constants';
import { type Access, type Module, opens } from './moduleAccess';

/**
 * Starts from the least access: empty profile, no vehicles, incident settings absent. rest is
 * spread last and replaces whole fields, so a row that passes a profile must give all of it.
 */
const access = (views: number[], rest: Partial<Access> = {}): Access => ({
  canView: (id) => views.includes(id),
  profile: {},
  hasAgencyVehicles: false,
  ...rest,
});
/**
 * One of the two module settings is enough for the clock rule.
 */
const clock = { isCIOModuleOpen: true };

// Rows come in pairs that differ in one condition, for example roleId 3 opens the clock while
// roleId 2 also needs canOwnerClockInOut.
test.each<[string, Module, Access, boolean]>([
  ['no right', 'residents', access([]), false],
  ['the right', 'residents', access([APP.RESIDENT]), true],
  ['no setting yet', 'incidents', access([APP.INCIDENT_REPORTING_CENTER]), false],
  ['Iowa only', 'incidents', access([APP.INCIDENT_REPORTING_CENTER], { incidents: { isIowaOpen: true } }), false],
  ['Ohio', 'incidents', access([APP.INCIDENT_REPORTING_CENTER], { incidents: { isOHIOOpen: true } }), true],
  ['Iowa', 'incidentsICF', access([APP.INCIDENT_REPORTING_ICF], { incidents: { isIowaOpen: true } }), true],
  ['another state', 'incidentsHCBS', access([APP.INCIDENT_REPORTING_HCBS], { incidents: { isDDAOpen: true } }), false],
  ['no settings in the profile', 'clock', access([APP.CLOCK_IN_OUT]), false],
  ['staff', 'clock', access([APP.CLOCK_IN_OUT], { profile: { cioSettings: clock, roleId: 3 } }), true],
  ['an owner', 'clock', access([APP.CLOCK_IN_OUT], { profile: { cioSettings: clock, roleId: 2 } }), false],
  [
    'an owner who may',
    'clock',
    access([APP.CLOCK_IN_OUT], { profile: { cioSettings: clock, roleId: 2, canOwnerClockInOut: true } }),
    true,
  ],
  ['the vehicles’ right without vehicles', 'mileage', access([APP.TRANSPORTATION_VEHICLE_MILEAGE_LOG]), false],
  [
    'the vehicles’ right',
    'mileage',
    access([APP.TRANSPORTATION_VEHICLE_MILEAGE_LOG], { hasAgencyVehicles: true }),
    true,
  ],
  ['a case-management agency', 'onCallLog', access([APP.OCL], { profile: { alfId: '438' } }), false],
  ['any other agency', 'onCallLog', access([APP.OCL], { profile: { alfId: 7 } }), true],
])('with %s: %s', (_case, module, given, expected) => expect(opens[module](given)).toBe(expected));
