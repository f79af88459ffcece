import { CenteredSpinner } from 'app/kit';
import { useEffect, useState } from 'react';

const LATE_MS = 700;

/** Most days are there before it shows. A page that stayed blank would read as a day without anybody. */
export function LateSpinner() {
  const [isLate, setIsLate] = useState(false);
  useEffect(function waitForAnswer() {
    const timer = setTimeout(() => setIsLate(true), LATE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLate && <CenteredSpinner />;
}
