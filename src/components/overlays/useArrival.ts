import { useEffect, useState } from 'react';

/** False in the first frame, which a transition needs in the starting position. */
export function useArrival(): boolean {
  const [arrived, setArrived] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setArrived(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return arrived;
}
