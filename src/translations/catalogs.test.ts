/*
 * Checks that the English and French catalogues fit together: the same ids, and in each translated
 * text the same values and tags. `namesIn` parses a text and walks its syntax tree to collect
 * those names.
 */
import { createIntl, type MessageFormatElement } from 'react-intl';
import { expect, test } from 'vitest';
import { en, type MessageId } from './en.ts';
import { fr } from './fr.ts';

const PLAIN_TEXT = 0;
const { getMessageFormat } = createIntl({ locale: 'en' }).formatters;

/** The values and tags that a text asks its caller for; a text that cannot be read throws. */
function namesIn(text: string): string[] {
  const names = new Set<string>();
  const collect = (elements: MessageFormatElement[]) => {
    for (const element of elements) {
      // Plain text has a `value` too, but that is the text itself. `{count, plural, one
      // {<b>{name}</b>} other {#}}` gives `b`, `count` and `name`.
      if ('value' in element && element.type !== PLAIN_TEXT) names.add(element.value);
      if ('children' in element) collect(element.children);
      // Only the contents of the options count, so the languages may differ in their plural forms.
      if ('options' in element) for (const { value } of Object.values(element.options)) collect(value);
    }
  };
  collect(getMessageFormat(text, 'en').getAst());
  return [...names].sort();
}

test('both languages have the same texts, and each asks for the same values', () => {
  expect(Object.keys(fr).sort()).toEqual(Object.keys(en).sort());
  // An id with an empty French text is left out of the comparison of values.
  const translated = (Object.keys(en) as MessageId[]).filter((id) => fr[id]);
  const wants = (texts: typeof fr) => Object.fromEntries(translated.map((id) => [id, namesIn(texts[id])]));
  expect(wants(fr)).toEqual(wants(en));
});
