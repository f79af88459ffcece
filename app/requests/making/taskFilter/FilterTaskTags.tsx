import { Answered } from 'app/answers';
import { countOf } from 'app/foundation/countOf';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DozaraText, FilterTags, filterStyles, TagLabel } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  detailsOptions,
  navigate,
  type ScreenContext,
  useHeaderAction,
} from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRequestGetRequestFilterOptionsQuery } from '../../api';
import { filterTasks, type TaskFilterOption } from './taskFilter';
import { useRequestableTasks } from './useRequestableTasks';

/** Of this page, and of the picker that it leads back to: a filter ends with the picker. */
export interface TaskFilterParams {
  taskFilter?: readonly TaskFilterOption[];
}

declare module 'app/session/place' {
  interface RouteParams {
    FilterTaskTags: TaskFilterParams;
    GuidedRequestSelectTask: TaskFilterParams;
  }
}

/** Narrows down what can be asked for. */
export function FilterTaskTags({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { taskFilter = [] } = getNavParameters<TaskFilterParams>(route) ?? {};
  const [ticked, setTicked] = useState(taskFilter);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const options = useRequestGetRequestFilterOptionsQuery({ companyKey });
  const tasks = useRequestableTasks().currentData?.items ?? [];

  useHeaderAction({
    title: 'Apply',
    isEnabled: true,
    onPress() {
      const params: TaskFilterParams = { taskFilter: ticked };
      dispatch(navigate('GuidedRequestSelectTask', { params }));
    },
  });

  return (
    <Answered query={options}>
      {(tags) => (
        <FilterTags
          categoryStyle={styles.category}
          filteredText={describeCount(filterTasks(tasks, ticked).length, ticked.length > 0)}
          instructionText="Select tags below to filter your available tasks"
          isLoading={false}
          onPressSelectTags={setTicked}
          renderTag={drawOption}
          selectedItems={ticked}
          tags={tags}
        />
      )}
    </Answered>
  );
}

FilterTaskTags.navigationOptions = detailsOptions('Filter Tasks');

const describeCount = (count: number, isFiltered: boolean) =>
  countOf(count, isFiltered ? 'Filtered Task' : 'Task');

const drawOption = (option: TaskFilterOption) =>
  option.isScheduleView ? (
    <DozaraText style={filterStyles.tagText}>{option.Label}</DozaraText>
  ) : (
    <TagLabel tag={option} />
  );

const styles = StyleSheet.create({ category: { textTransform: 'uppercase' } });
