/** In what the reports of ICF and of HCBS programs differ. Their follow-up has a record of its own. */
import { APP } from '../../core/constants';
import type { RouteName } from '../../core/navigation/routeNames';
import type { Id } from '../../core/userInfo';

export interface Variant {
  name: 'ICF' | 'HCBS';
  /** The part of the address that tells the family. */
  path: 'icf' | 'hcbs';
  isIcf: boolean;
  filterRoute: RouteName;
  rights: {
    report: number;
    showPrivate: number;
    filter: number;
    savePrivate: number;
    hideSave: number;
  };
  /** Where a report can have happened, and to whom. */
  programs: (staffId: Id) => string;
  residents: string;
  filterSettings: string;
  texts: {
    noTypes: string;
    typeMissing: string;
    privateSave: string;
  };
  responseLimit: number;
}

export const ICF: Variant = {
  name: 'ICF',
  path: 'icf',
  isIcf: true,
  filterRoute: 'icfIncidentReportFilters',
  rights: {
    report: APP.INCIDENT_REPORTING_ICF,
    showPrivate: APP.SHOW_PRIVATE_ICF,
    filter: APP.FILTERS_IR_ICF,
    savePrivate: APP.SAVE_PRIVATE_ICF,
    hideSave: APP.HIDE_DEFAULT_SAVE_ICF,
  },
  programs: (staffId) => `/api/user/get-assigned-oh/${parseInt(String(staffId), 10)}`,
  residents: '/api/oh/get-residents-by-serviceId/1',
  // The server knows this one with two slashes only, and its twin with one.
  filterSettings: '/api//facilitysettings/list/5/2/0',
  texts: {
    noTypes: 'Select Incident Type(s)',
    typeMissing: 'Please select incident type(s)',
    privateSave: 'Save as Private',
  },
  responseLimit: 4000,
};

export const HCBS: Variant = {
  name: 'HCBS',
  path: 'hcbs',
  isIcf: false,
  filterRoute: 'HCBSIncidentReportFilters',
  rights: {
    report: APP.INCIDENT_REPORTING_HCBS,
    showPrivate: APP.SHOW_PRIVATE_HCBS,
    filter: APP.FILTERS_IR_HCBS,
    savePrivate: APP.SAVE_PRIVATE_HCBS,
    hideSave: APP.HIDE_DEFAULT_SAVE_HCBS,
  },
  programs: () => '/api/oh/get-by-service/2',
  residents: '/api/oh/get-residents-by-serviceId/2',
  filterSettings: '/api/facilitysettings/list/5/2/0',
  texts: {
    noTypes: 'Incident Type(s)',
    typeMissing: 'Please select type of incident',
    privateSave: 'Save As Private',
  },
  responseLimit: 2000,
};

/** Both routes of a screen share one class: the name of the route tells which one is open. */
export const variantOf = (routeName: string): Variant => (/^icf/i.test(routeName) ? ICF : HCBS);
