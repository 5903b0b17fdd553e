import { useEffect, useState } from 'react';
import { programsOfUser } from './pickers/Program';
import { ON_CALL_LOG_API, TYPES_OF_CALL } from './requests';
import { useApiRequest } from './useApiRequest';

/** What a call is made of, to choose from: asked for one after the other. What is lost can be asked for again. */
export function useCallLookups({ withPrograms = false } = {}) {
  const staff = useApiRequest(ON_CALL_LOG_API.getAllStaff);
  const residents = useApiRequest(ON_CALL_LOG_API.getAllAssignedResidents);
  const types = useApiRequest(() => ON_CALL_LOG_API.getTypes(TYPES_OF_CALL));
  const programs = useApiRequest(programsOfUser);
  const [isLoading, setLoading] = useState(true);
  const all = [staff, residents, types, ...(withPrograms ? [programs] : [])];

  const load = async () => {
    for (const { status, request } of all) if (status !== 200) await request();
  };
  useEffect(() => {
    void load().then(() => setLoading(false));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when the screen opens
  }, []);

  /** An answer of another status may have a body, too. */
  const known = <T>({ status, response }: { status: unknown; response: T | null }): T | undefined =>
    (status === 200 && response) || undefined;
  return {
    isLoading,
    isLost: !isLoading && all.some(({ status }) => status !== 200),
    retry: () => void load(),
    staff: known(staff),
    residents: known(residents),
    types: known(types),
    programs: known(programs),
  };
}
