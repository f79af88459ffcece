import { Answered } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { ApproverFilterPage } from '../../approvers/ApproverFilterPage';
import { changeDraft, getDraft } from '../../state';
import { type BundleActNavParams, getRequestBundleNavParams } from '../bundleParams';
import { useQuestionOfBundle } from './useQuestionOfBundle';

export function RequestBundleFilterApproverTags({ route }: Pick<ScreenContext, 'route'>) {
  const params = getRequestBundleNavParams<BundleActNavParams>(route);
  const { requestBundleKey } = params;
  const dispatch = useThunkDispatch();
  const { approverFilter } = useAppSelector((state) => getDraft(state, requestBundleKey));
  return (
    <Answered query={useQuestionOfBundle(params)}>
      {(question) => (
        <ApproverFilterPage
          filter={approverFilter}
          onApply={(filter) => dispatch(changeDraft(requestBundleKey, { approverFilter: filter }))}
          question={question}
        />
      )}
    </Answered>
  );
}

RequestBundleFilterApproverTags.navigationOptions = detailsOptions('Filter Approvers');
