import { useThunkDispatch } from 'app/foundation/state';
import type { Company } from 'app/session/companies';
import { switchCompany } from 'app/session/context';
import { useCallback, useState } from 'react';

/** "left": the person turned to something else before the company was open, and came back. */
type CompanyChoice =
  | { status: 'none' | 'left' }
  | { status: 'opening'; company: Company }
  | { status: 'failed'; company: Company; error: unknown };

export function useCompanyChoice() {
  const dispatch = useThunkDispatch();
  const [choice, setChoice] = useState<CompanyChoice>({ status: 'none' });

  const choose = useCallback(
    async function choose(company: Company) {
      /** The person may have chosen another company since. */
      function finish(outcome: CompanyChoice) {
        setChoice((current) =>
          current.status === 'opening' && current.company === company ? outcome : current,
        );
      }

      setChoice({ status: 'opening', company });
      try {
        const isOpen = await dispatch(switchCompany(company));
        if (!isOpen) finish({ status: 'left' });
      } catch (error) {
        finish({ status: 'failed', company, error });
      }
    },
    [dispatch],
  );

  return { choice, choose };
}
