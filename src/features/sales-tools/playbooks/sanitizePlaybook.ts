import DOMPurify from 'dompurify';
import { isHttpUrl } from '#core/webAddress.ts';

const ALLOWED_TAGS = `p br hr div span h1 h2 h3 h4 h5 h6 b strong i em u s sub sup mark code pre blockquote ul ol li
  table caption thead tbody tfoot tr th td a img`.split(/\s+/);

/**
 * Keeps the structure and formatting of a playbook, and nothing that could run, cover the window or lead into the
 * program: a relative link would reload the page and so end a call. Web links open in the system's browser.
 */
export function sanitizePlaybook(html: string): DocumentFragment {
  const content =
    DOMPurify.sanitize(html, {
      ALLOWED_TAGS,
      ALLOWED_ATTR: ['href', 'src', 'alt', 'colspan', 'rowspan', 'start'],
      ALLOW_DATA_ATTR: false,
      ALLOW_ARIA_ATTR: false,
      RETURN_DOM_FRAGMENT: true,
    }) ?? new DocumentFragment();
  for (const link of content.querySelectorAll('a')) {
    if (isHttpUrl(link.getAttribute('href') ?? '')) Object.assign(link, { target: '_blank', rel: 'noreferrer' });
    else link.replaceWith(...link.childNodes);
  }
  for (const image of content.querySelectorAll('img:not([alt])')) image.setAttribute('alt', '');
  return content;
}
