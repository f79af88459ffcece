import type { AppThunk } from 'app/foundation/state';
import { DozaraTelemetry } from 'app/foundation/telemetry';

/** Tells the operators how long a sequence takes, whichever way it ends. */
export const traced =
  (spanName: string, sequence: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const span = DozaraTelemetry.startSpan(spanName);
    try {
      await dispatch(sequence);
    } finally {
      DozaraTelemetry.endSpan(span);
    }
  };
