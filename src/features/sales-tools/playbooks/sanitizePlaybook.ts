import DOMPurify from 'dompurify';
import { isHttpUrl } from '#core/webAddress.ts';

const ALLOWED_TAGS = `p br hr div span h1 h2 h3 h4 h5 h6 b strong i em u s sub sup mark code pre blockquote ul ol li
  table caption thead tbody tfoot tr th td a img font`.split(/\s+/);

/**
 * Only longhand names: `background` could bring an image, and `text-decoration` a line so thick that it covers the page.
 */
const ALLOWED_STYLES = [
  'color',
  'background-color',
  'text-align',
  'font-size',
  'font-weight',
  'font-style',
  'text-decoration-line',
];

function keepAllowedStyles(element: HTMLElement): void {
  const styles = ALLOWED_STYLES.map((name) => [name, element.style.getPropertyValue(name)] as const);
  element.removeAttribute('style');
  for (const [name, value] of styles) element.style.setProperty(name, value);
}

/**
 * Keeps the structure and formatting of a playbook, and nothing that could run, cover the window or lead into the
 * program: a relative link would reload the page and so end a call. Web links open in the system's browser.
 */
export function sanitizePlaybook(html: string): DocumentFragment {
  const content =
    DOMPurify.sanitize(html, {
      ALLOWED_TAGS,
      ALLOWED_ATTR: ['href', 'src', 'alt', 'colspan', 'rowspan', 'start', 'style', 'color'],
      ALLOW_DATA_ATTR: false,
      ALLOW_ARIA_ATTR: false,
      RETURN_DOM_FRAGMENT: true,
    }) ?? new DocumentFragment();
  content.querySelectorAll<HTMLElement>('[style]').forEach(keepAllowedStyles);
  for (const link of content.querySelectorAll('a')) {
    if (isHttpUrl(link.getAttribute('href') ?? '')) Object.assign(link, { target: '_blank', rel: 'noreferrer' });
    else link.replaceWith(...link.childNodes);
  }
  for (const image of content.querySelectorAll('img:not([alt])')) image.setAttribute('alt', '');
  return content;
}
