/*
 * Draws the accordion once per size for the gallery, each under its own labelled row, with the
 * same three questions as items.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Accordion } from './Accordion.tsx';

/**
 * Each question is both header text and React key, so the entries must differ.
 */
const QUESTIONS = ['Greeting', 'Listening', 'Next step agreed with the customer'];

/**
 * The items carry no ids and go by position, so the default `[1]` opens the second, "Listening",
 * in both sizes.
 */
function AccordionGallery() {
  return (
    <>
      {(['medium', 'small'] as const).map((size) => (
        <GalleryRow key={size} label={`Size ${size}`}>
          <Accordion size={size} itemIdsOpenedByDefault={[1]} style={{ width: '100%' }}>
            {QUESTIONS.map((question) => (
              <Accordion.Item key={question}>
                <Accordion.Item.Header>{question}</Accordion.Item.Header>
                <Accordion.Item.Body>
                  The agent let the customer finish, repeated the question in other words and answered it.
                </Accordion.Item.Body>
              </Accordion.Item>
            ))}
          </Accordion>
        </GalleryRow>
      ))}
    </>
  );
}

export default { title: 'Accordion', render: AccordionGallery } satisfies GallerySection;
