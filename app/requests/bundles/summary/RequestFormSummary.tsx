import { Answered } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { HeldWhileSending, missingRows, PageScroll } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { useRequestFormsFetchCustomFormForRequestBundleQuery } from '../../forms/api';
import { EditRequestForm } from '../../forms/EditRequestForm';
import { ReadOnlyFieldElementContainer } from '../../forms/ReadOnlyFieldElementContainer';
import {
  getDraft,
  getRequestFormForContext,
  isRequestFormValid,
  type RequestBundleFormData,
} from '../../state';
import { DozaraStatusBar } from '../../status/DozaraStatusBar';
import { RequestBundleActionButtons } from '../acts/RequestBundleActionButtons';
import { useOfferedActs } from '../acts/useOfferedActs';
import type { RequestBundleNavParams } from '../bundleParams';
import { describeBundleStatus } from '../bundleStatus';
import { BundleTab, type BundleTabProps } from './BundleTab';

/** The company's own form, as it was sent with the requests. Whoever can send it again corrects it. */
export function RequestFormSummary({ route }: Pick<ScreenContext, 'route'>) {
  return <BundleTab content={FormTab} route={route} />;
}

RequestFormSummary.navigationOptions = detailsOptions('Request Summary');

function FormTab({ bundle, params }: BundleTabProps) {
  const { requestBundleKey } = params;
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useRequestFormsFetchCustomFormForRequestBundleQuery({
    companyKey,
    requestBundleKey,
  });
  const form = useAppSelector((state) => getRequestFormForContext(state, requestBundleKey));
  const { canResubmit } = useOfferedActs(bundle, params);
  return (
    <>
      <DozaraStatusBar {...describeBundleStatus(bundle)} />
      <Answered query={query}>
        {(sentForm) =>
          canResubmit ? (
            <ReturnedForm params={params} />
          ) : (
            <SentForm params={params} sentForm={sentForm} />
          )
        }
      </Answered>
      <RequestBundleActionButtons
        bundle={bundle}
        isResubmitButtonEnabled={query.currentData !== undefined && isRequestFormValid(form)}
        params={params}
      />
    </>
  );
}

function ReturnedForm({
  params: { requestBundleKey, fromRoute },
}: {
  params: RequestBundleNavParams;
}) {
  const form = useAppSelector((state) => getRequestFormForContext(state, requestBundleKey));
  const { isSending = false } = useAppSelector((state) => getDraft(state, requestBundleKey));
  return (
    <HeldWhileSending isSending={isSending}>
      {form && (
        <EditRequestForm
          form={form}
          requestBundleKey={requestBundleKey}
          routePrefix={`${fromRoute}RequestBundle`}
        />
      )}
    </HeldWhileSending>
  );
}

type SentFormProps = { params: RequestBundleNavParams; sentForm: RequestBundleFormData };

function SentForm({ params: { requestBundleKey, fromRoute }, sentForm }: SentFormProps) {
  return (
    <PageScroll>
      {missingRows(sentForm.missing ?? 0, 'field')}
      {sentForm.fields.map((field) => (
        <ReadOnlyFieldElementContainer
          fieldData={field}
          isFromNotifications={fromRoute === 'NotificationCenter'}
          key={field.key}
          requestBundleKey={requestBundleKey}
          staffMembers={sentForm.staffMembers}
        />
      ))}
    </PageScroll>
  );
}
