import { useEffect, useState } from 'react';

/** From then on nobody should have to go on waiting. */
const PATIENCE = 30_000;

/** Whether something has been waited for too long. Each wait counts anew, and so does another `attempt`. */
export function useLate(isWaiting: boolean, attempt = 0): boolean {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [isWaiting, attempt]);
  return isLate;
}
