import { useState } from 'react';
import { Button } from '../button/Button.tsx';
import { Checkbox } from '../checkbox/Checkbox.tsx';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { ChevronDownGlyph, SearchGlyph } from '../glyphs/glyphs.ts';
import { Lozenge } from '../lozenge/Lozenge.tsx';
import { RectangleButton } from '../rectangle-button/RectangleButton.tsx';
import { ConfigurableList } from './ConfigurableList.tsx';
import { EmptyState } from './EmptyState.tsx';
import { useSelection } from './useSelection.ts';

const { ConfigurationHeader, FilterBar, ScrollContainer, Table } = ConfigurableList;
const TASKS = [
  'Call Anne Marie Smith back',
  'Send the price list to the sales team',
  'Book a demo',
  'Check the invoice',
];

function ConfigurableListGallery() {
  const [selected, setSelected] = useState(TASKS.slice(1, 2));
  const [active, setActive] = useState(TASKS[2]);
  const tasks = useSelection({ values: TASKS, selected, onChange: setSelected });

  return (
    <>
      <GalleryRow>
        <div style={{ width: '100%', height: 380 }}>
          <ConfigurableList overflowYHidden>
            <ConfigurationHeader isSticky>
              <ConfigurationHeader.Left>
                <ConfigurationHeader.Heading>Tasks</ConfigurationHeader.Heading>
              </ConfigurationHeader.Left>
              <ConfigurationHeader.Right>
                <Button>Add a task</Button>
              </ConfigurationHeader.Right>
            </ConfigurationHeader>
            <FilterBar aria-label="Filters">
              <RectangleButton iconRight={<ChevronDownGlyph />}>Due date</RectangleButton>
              <FilterBar.Separator />
              <RectangleButton iconRight={<ChevronDownGlyph />}>Type</RectangleButton>
            </FilterBar>
            <ScrollContainer>
              <Table aria-label="Tasks">
                <Table.Head isSticky>
                  <Table.HeadCell size="small">
                    <Checkbox
                      aria-label="Select all"
                      checked={tasks.isAllSelected}
                      indeterminate={tasks.isSomeSelected}
                      onChange={tasks.toggleAll}
                    />
                  </Table.HeadCell>
                  <Table.HeadCell>Task</Table.HeadCell>
                  <Table.HeadCell>State</Table.HeadCell>
                </Table.Head>
                <Table.Body>
                  {TASKS.map((task) => (
                    <Table.Row
                      key={task}
                      isActive={task === active}
                      isSelected={tasks.isSelected(task)}
                      onClick={() => setActive(task)}
                    >
                      <Table.BodyCell size="small" onClick={(event) => event.stopPropagation()}>
                        <Checkbox
                          aria-label={`Select "${task}"`}
                          checked={tasks.isSelected(task)}
                          onChange={() => tasks.toggle(task)}
                        />
                      </Table.BodyCell>
                      <Table.BodyCell>{task}</Table.BodyCell>
                      <Table.BodyCell alignRight>
                        <Lozenge colorScheme="green02" text="Open" />
                      </Table.BodyCell>
                    </Table.Row>
                  ))}
                </Table.Body>
              </Table>
            </ScrollContainer>
          </ConfigurableList>
        </div>
      </GalleryRow>
      <GalleryRow label="Empty">
        <div style={{ width: '100%', height: 380 }}>
          <EmptyState illustration={<SearchGlyph />}>No task matches these filters</EmptyState>
        </div>
      </GalleryRow>
    </>
  );
}

export default { title: 'ConfigurableList', render: ConfigurableListGallery } satisfies GallerySection;
