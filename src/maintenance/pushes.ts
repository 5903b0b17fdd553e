import { joinedName } from '../core/names';
import type { MrDetails } from './types';

/** What colleagues are told about a request, as it was before the change. */
export const pushRecord = (request: MrDetails) => ({
  id: request.id,
  programId: request.programId,
  program: request.title,
  description: request.description,
  requestType: request.requestType,
  requestTypeName: request.requestTypeName,
  priority: request.priority,
  neededBy: request.neededDate,
  requestedOn: request.requestedDate,
  requestedById: request.requestedBy,
  requestedBy: joinedName([request.reqFirstName, request.reqLastName]).trim(),
  updatedOn: request.updatedOn,
  updatedBy: joinedName([request.firstName, request.lastName]).trim(),
});
