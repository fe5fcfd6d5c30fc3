/*
 * Shows the popup cards as labelled gallery rows, each put together from the parts that hang on
 * its card component. The cards are rendered straight into the row, without a dialog around them,
 * and their buttons get no handlers here. One picture and one pair of buttons are shared between
 * the rows. The default export hands the title and the render function to the gallery.
 */
import type { ReactNode } from 'react';
import { Button } from '../button/Button.tsx';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Input } from '../input/Input.tsx';
import { InputLabel } from '../input/InputLabel.tsx';
import { Text } from '../typography/Text.tsx';
import styles from './PopupGallery.module.css';
import { PopupHorizontal } from './PopupHorizontal.tsx';
import { PopupNotification } from './PopupNotification.tsx';
import { PopupVertical } from './PopupVertical.tsx';
import { PopupWide } from './PopupWide.tsx';

/**
 * The markup has to be percent-encoded: the # of the fill colour would otherwise begin the
 * fragment of the URL and cut the drawing off. Because the result is a string, PopupHorizontal
 * puts it into an img of its own, while the notification takes it as src.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200"><circle cx="100" cy="100" r="100" fill="#d4d7db"/></svg>',
)}`;

/**
 * One element serves five cards. A React element is only a description, so each place that renders
 * it mounts its own buttons. The fragment adds no wrapper between them and the footer.
 */
const actions = (
  <>
    <Button variant="ghost" colorScheme="black">
      Cancel
    </Button>
    <Button>Continue</Button>
  </>
);

/**
 * The stage wraps the card alone, so styles needed just for the display stay in the gallery's
 * stylesheet and out of those of the cards.
 */
function Row({ label, children }: { label: string; children: ReactNode }) {
  return (
    <GalleryRow label={label}>
      <div className={styles.stage}>{children}</div>
    </GalleryRow>
  );
}

function PopupGallery() {
  // The large card repeats one sentence 20 times to show how it copes with a long text. The column
  // titles double as React keys, so they must differ from each other. The margin of the
  // notification reaches its section through the remaining props, and the empty alt marks its
  // picture as decoration.
  return (
    <>
      <Row label="PopupVertical">
        <PopupVertical>
          <PopupVertical.Header>
            <PopupVertical.Heading>Delete this conversation with Jean-Pierre Dupont?</PopupVertical.Heading>
          </PopupVertical.Header>
          <PopupVertical.CloseButton />
          <PopupVertical.Body>
            All messages with Anne Marie Smith will be deleted for everyone who uses this number.
          </PopupVertical.Body>
          <PopupVertical.Footer>{actions}</PopupVertical.Footer>
        </PopupVertical>
      </Row>
      <Row label="PopupVertical, large, with a long text">
        <PopupVertical size="large">
          <PopupVertical.Header>
            <PopupVertical.Heading>Terms of the trial</PopupVertical.Heading>
          </PopupVertical.Header>
          <PopupVertical.Body>
            <Text type="p">{'Calls to landlines are free until the end of the trial. '.repeat(20)}</Text>
          </PopupVertical.Body>
          <PopupVertical.Footer>{actions}</PopupVertical.Footer>
        </PopupVertical>
      </Row>
      <Row label="PopupWide">
        <PopupWide>
          <PopupWide.Header>
            <PopupWide.Heading>Reschedule the task</PopupWide.Heading>
            <PopupWide.SubHeading>Call Anne Marie Smith about the price list</PopupWide.SubHeading>
          </PopupWide.Header>
          <PopupWide.CloseButton />
          <PopupWide.Body>
            <InputLabel>
              <InputLabel.Text>Note</InputLabel.Text>
              <Input placeholder="Optional" />
            </InputLabel>
          </PopupWide.Body>
          <PopupWide.Footer>{actions}</PopupWide.Footer>
        </PopupWide>
      </Row>
      <Row label="PopupWide, with columns">
        <PopupWide>
          <PopupWide.Columns>
            {['Your number', 'Your plan', 'Your card'].map((title) => (
              <PopupWide.Column key={title}>
                <PopupWide.Heading>{title}</PopupWide.Heading>
                <Text type="p" size="small">
                  Each column scrolls on its own.
                </Text>
              </PopupWide.Column>
            ))}
          </PopupWide.Columns>
          <PopupWide.Footer>{actions}</PopupWide.Footer>
        </PopupWide>
      </Row>
      <Row label="PopupHorizontal">
        <PopupHorizontal illustration={PICTURE}>
          <PopupHorizontal.Header>
            <PopupHorizontal.Heading>Before you pay...</PopupHorizontal.Heading>
          </PopupHorizontal.Header>
          <PopupHorizontal.Body>The price changes to 12.00 € for the country of your card.</PopupHorizontal.Body>
          <PopupHorizontal.Footer>{actions}</PopupHorizontal.Footer>
        </PopupHorizontal>
      </Row>
      <Row label="PopupNotification">
        <PopupNotification style={{ margin: '32px 0' }}>
          <PopupNotification.Illustration src={PICTURE} alt="" />
          <PopupNotification.Heading>Call dropped</PopupNotification.Heading>
          <Text type="p">Do you want to call Anne Marie Smith again?</Text>
          <PopupNotification.ActionItems isFullWidth>
            <Button size="large">Redial</Button>
            <Button size="large" variant="ghost" colorScheme="black">
              Dial the next prospect
            </Button>
          </PopupNotification.ActionItems>
        </PopupNotification>
      </Row>
    </>
  );
}

/**
 * Here satisfies checks the object against GallerySection without widening its type. The component
 * itself is passed, not an element.
 */
export default { title: 'Popup cards', render: PopupGallery } satisfies GallerySection;
