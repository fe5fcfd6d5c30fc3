/*
 * Shows the week grid in the component gallery with fixed sample data. The grid is live and can be
 * drawn on, but its changes go to an empty callback and stay inside `Timetable`.
 */
import { getLocalizedWeekdayNames } from '#core/categories/weeklyRanges.ts';
import type { TimetableRange } from '#core/modals/modalIds.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { Scheduler } from './Scheduler.tsx';

/**
 * The order must run from Monday on, because `Timetable` looks a name up by weekday index.
 */
const WEEKDAYS = Object.values(getLocalizedWeekdayNames('en'));
const GROUPS = [
  { id: 'office', color: '#3A5ED6' },
  { id: 'workshop', color: '#B04A0A' },
];
/**
 * 08:10 gives a fractional slot, 10:00 to 10:15 is too short for the bar to print its times, and
 * the workshop range is drawn as inactive.
 */
const RANGES: TimetableRange[] = [
  { groupId: 'office', day: 'MONDAY', start: '09:00', end: '13:00' },
  { groupId: 'office', day: 'TUESDAY', start: '08:10', end: '09:40' },
  { groupId: 'office', day: 'WEDNESDAY', start: '10:00', end: '10:15' },
  { groupId: 'workshop', day: 'THURSDAY', start: '08:00', end: '08:45' },
  { groupId: 'office', day: 'FRIDAY', start: '00:00', end: '24:00' },
];

const SchedulerGallery = () => (
  <GalleryRow label="Whole hours, odd minutes, one slot, another group, a whole day">
    <div style={{ display: 'grid', width: 480, height: 440 }}>
      <Scheduler>
        <Scheduler.Weekdays weekdays={WEEKDAYS} />
        <Scheduler.Timetable
          label="Weekly hours"
          weekdays={WEEKDAYS}
          groups={GROUPS}
          activeGroupId="office"
          defaultRanges={RANGES}
          onChange={() => {}}
        />
      </Scheduler>
    </div>
  </GalleryRow>
);

export default { title: 'Week grid', render: SchedulerGallery } satisfies GallerySection;
