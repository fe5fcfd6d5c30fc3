import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { Button } from '#ui/button/Button.tsx';
import { ConfigurationHeader } from '#ui/configurable-list/ConfigurationHeader.tsx';
import { SalesListLayout } from './list-layout/SalesListLayout.tsx';
import { ModalNewTask } from './tasks/dialogs/ModalNewTask.tsx';
import { Filters } from './tasks/Filters.tsx';
import { List } from './tasks/List.tsx';
import { useTaskPages } from './tasks/useTaskPages.ts';

export default function TasksPage() {
  const pages = useTaskPages();
  const [isAdding, setIsAdding] = useState(false);
  const { taskStatuses, taskTypes } = pages.filters;

  return (
    <SalesListLayout>
      <ConfigurationHeader isSticky>
        <ConfigurationHeader.Left>
          <ConfigurationHeader.Heading>
            <FormattedMessage id="SubHeader.Common.tasks" />
          </ConfigurationHeader.Heading>
        </ConfigurationHeader.Left>
        <ConfigurationHeader.Right>
          <Button
            iconLeft={<IconCommon name={IconName.ADD} />}
            testId="tasks-header-add-task-button"
            onClick={() => setIsAdding(true)}
          >
            <FormattedMessage id="Features.Tasks.Header.button_add_task" />
          </Button>
        </ConfigurationHeader.Right>
      </ConfigurationHeader>
      <Filters filters={pages.filters} onChange={pages.changeFilters} />
      {/* The key empties the selection when the status or type filter changes. */}
      <List key={[...taskStatuses, ...taskTypes].join()} {...pages} />
      {isAdding && <ModalNewTask onClose={() => setIsAdding(false)} onTaskCreated={pages.goToFirstPage} />}
      <PageViewTracker />
    </SalesListLayout>
  );
}
