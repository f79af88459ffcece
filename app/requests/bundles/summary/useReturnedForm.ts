import { skipToken } from '@reduxjs/toolkit/query';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useEffect, useRef } from 'react';
import { useRequestFormsFetchCustomFormForRequestBundleQuery } from '../../forms/api';
import { projectRequestBundleFormDataToCustomRequestForm } from '../../forms/formRecords';
import {
  type CustomForm,
  getRequestFormForContext,
  isRequestFormValid,
  type RequestBundleFormData,
  setRequestForm,
} from '../../state';
import { useOfferedActs } from '../acts/useOfferedActs';
import type { BundleTabProps } from './BundleTab';

/**
 * The form of a bundle that came back is corrected in the store. What was corrected before is still
 * there when the bundle is opened again, unless the form was sent or changed elsewhere since. While it is
 * open, only a form without corrections follows such a change.
 */
export function useReturnedForm({ bundle, params }: BundleTabProps) {
  const { requestBundleKey } = params;
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const form = useAppSelector((state) => getRequestFormForContext(state, requestBundleKey));
  const hasForms = useIsOn(FeatureKey.MobileRequestForm);
  const { canResubmit } = useOfferedActs(bundle, params);
  const formKey = hasForms && canResubmit ? bundle.requestFormKey : undefined;
  const query = useRequestFormsFetchCustomFormForRequestBundleQuery(
    formKey ? { companyKey, requestBundleKey } : skipToken,
  );
  const { currentData: answer } = query;
  const isChecked = useRef(false);

  useEffect(
    function beginWithReturnedForm() {
      if (!formKey || !answer) return;
      const returnedAs = describeValues(answer);
      const isCorrected = form && describeValues(form) !== form.returnedAs;
      const isKept = form?.returnedAs === returnedAs || (isChecked.current && isCorrected);
      isChecked.current = true;
      if (isKept) return;
      const returned = projectRequestBundleFormDataToCustomRequestForm(formKey, answer);
      dispatch(setRequestForm(requestBundleKey, { ...returned, returnedAs }));
    },
    [formKey, answer, form, requestBundleKey, dispatch],
  );
  return { query, isComplete: !formKey || (answer !== undefined && isRequestFormValid(form)) };
}

const describeValues = ({ fields }: Pick<RequestBundleFormData | CustomForm, 'fields'>) =>
  JSON.stringify(fields.map(({ key, value }) => [key, value]));
