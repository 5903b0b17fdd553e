import { getAssignmentByVehicle, sendAlert } from '../requests';
import type { AgencyTrip } from '../types';
import type { ChosenVehicle } from './tripForm';

/** Has the agency told how far a vehicle went. The server judges whether that was too far. */
export async function sendNotice({ vehicleId: id, mileageDiff }: AgencyTrip, vehicle?: ChosenVehicle): Promise<void> {
  if (!(Number(mileageDiff) > 0)) return;
  const answer = await getAssignmentByVehicle(id);
  const assignment = answer.success ? answer.data : undefined;
  await sendAlert({
    id,
    value: Number(mileageDiff),
    type: vehicle?.readingUnitName ?? '',
    Title: vehicle?.vehicleId ?? '',
    LocationName: (Number(assignment?.programId) > 0 && assignment?.programName) || '',
  });
}
