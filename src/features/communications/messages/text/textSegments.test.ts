import { expect, test } from 'vitest';
import { getLinkSafetySummary } from './linkSafety.ts';
import { splitMessageText, toLinkHref } from './textSegments.ts';

const toResults = (verdicts: string[][]) => ({ results: verdicts.map(([url = '', status = '']) => ({ url, status })) });

/** Writes a link as <link> and a flagged address as {STATUS address}. */
const mark = (text: string, verdicts: string[][] = []) =>
  splitMessageText(text, toResults(verdicts))
    .map(({ text, isLink, linkSafetyStatus }) => {
      if (linkSafetyStatus) return `{${linkSafetyStatus} ${text}}`;
      return isLink ? `<${text}>` : text;
    })
    .join('');

test.each([
  'See <www.oak.example>.',
  '<HTTP://OAK.example/a?b=1>, or “<https://ash.example>”?',
  '<https://oak.example/wood_(hard)> (<https://ash.example/[1]>)',
  'ann@www.oak.example, 1www.oak.example, xhttp://www.oak.example',
  'javascript:alert(1) ftp://oak.example https:// www.',
])('links are found in: %s', (marked) => {
  expect(mark(marked.replace(/[<>]/g, ''))).toBe(marked);
});

test.each([
  {
    rule: 'the worse of two verdicts holds',
    verdicts: [
      ['a.example', 'MALICIOUS'],
      ['a.example', 'SUSPICIOUS'],
      ['b.example', 'SUSPICIOUS'],
      ['b.example', 'MALICIOUS'],
    ],
    marked: '{MALICIOUS a.example} {MALICIOUS b.example}',
    summary: 'MALICIOUS_AND_SUSPICIOUS',
  },
  {
    rule: 'the longer of two addresses is matched, and literally',
    verdicts: [
      ['http://a.example', 'SUSPICIOUS'],
      ['http://a.example/?x=(1', 'SUSPICIOUS'],
    ],
    marked: '{SUSPICIOUS http://a.example/?x=(1} or <http://aXexample>',
    summary: 'SUSPICIOUS',
  },
  {
    rule: 'other verdicts flag nothing',
    verdicts: [['http://a.example', 'SAFE']],
    marked: '<http://a.example>',
    summary: undefined,
  },
])('$rule', ({ verdicts, marked, summary }) => {
  expect(mark(marked.replace(/\{\w+ |[<>}]/g, ''), verdicts)).toBe(marked);
  expect(getLinkSafetySummary(toResults(verdicts))).toBe(summary);
});

test('an address without a scheme is opened over HTTPS', () => {
  expect(['WWW.oak.example', 'http://oak.example'].map(toLinkHref)).toEqual([
    'https://WWW.oak.example',
    'http://oak.example',
  ]);
});
