import { useEffect, useState } from 'react';
import { ProgramSheet } from '../../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../../core/programs/tree';
import { getloggedInUserInfo } from '../../core/storage/records';
import type { Id } from '../../core/userInfo';
import { ON_CALL_LOG_API } from '../requests';
import { useApiRequest } from '../useApiRequest';

interface Props {
  selectedProgram: { id?: Id | null } | null;
  onSelectedProgram: (program: ProgramTreeNode, isOpen: false) => void;
  onClose: () => void;
}

/** The programs in which the signed-in person works. Make it when it is to be seen: it loads them at each opening. */
export function Program({ selectedProgram, onSelectedProgram, onClose }: Props) {
  const { request, response, status } = useApiRequest(programsOfUser);
  const [tries, setTries] = useState(0);
  useEffect(() => {
    void request();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once a try
  }, [tries]);
  const isLoading = status === null;
  return (
    <ProgramSheet
      open
      keepOpen
      title="Select Program"
      tree={response}
      loading={isLoading}
      onRetry={isLoading || status === 200 ? undefined : () => setTries(tries + 1)}
      search={{ placeholder: 'Search Program' }}
      canPick={({ data }) => data.currentId !== 0 && data.hasResidents !== false}
      isMarked={({ id }, level) => level > 0 && id !== undefined && id === selectedProgram?.id}
      onPick={(node) => onSelectedProgram(node, false)}
      onClose={onClose}
    />
  );
}

/** Fails like a request when nobody is signed in. */
export async function programsOfUser() {
  const profile = await getloggedInUserInfo();
  if (!profile) return { data: null, statusText: 'Nobody is signed in' };
  return ON_CALL_LOG_API.getLocationByStaffId(parseInt(String(profile.loginId), 10));
}
