import { app } from 'electron';
import { LOGO_ON_DARK, LOGO_ON_LIGHT } from './images/pictures.ts';
import { getHostLanguage } from './language.ts';
import { COMPANY_NAME, PRODUCT_NAME, WEB_APP_URL, WEBSITE_URL } from './settings.ts';
import { getTexts } from './texts.ts';

export const ABOUT_TITLE = `About ${PRODUCT_NAME}`;

type ColourScheme = 'dark' | 'light';

export const ABOUT_PALETTES = {
  dark: { background: '#1e2330', text: '#e8edf5', version: '#9aa5b8', notice: '#6b7793', link: '#7aa9ff' },
  light: { background: '#ffffff', text: '#1f2933', version: '#52606d', notice: '#7b8794', link: '#2563eb' },
} satisfies Record<ColourScheme, Record<string, string>>;

const LOGOS: Record<ColourScheme, string> = { dark: LOGO_ON_DARK, light: LOGO_ON_LIGHT };

/** The page in the current language. It runs no script and loads nothing from outside. */
export function renderAboutHtml(colourScheme: ColourScheme): string {
  const language = getHostLanguage().toLowerCase();
  const texts = getTexts();
  const colours = ABOUT_PALETTES[colourScheme];
  const logo = LOGOS[colourScheme];
  return `<!doctype html>
<html lang="${language}">
  <head>
    <meta charset="utf-8">
    <meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src data:; style-src 'unsafe-inline';">
    <title>${ABOUT_TITLE}</title>
    <style>
      body {
        display: flex;
        flex-direction: column;
        align-items: center;
        justify-content: center;
        height: 100vh;
        margin: 0;
        background: ${colours.background};
        color: ${colours.text};
        font: 13px/1.5 system-ui, sans-serif;
        cursor: default;
        user-select: none;
      }
      h1 { margin: 8px 0 12px; font-size: 20px; font-weight: 600; }
      p { margin: 0; }
      a { color: ${colours.link}; }
      .version { margin-top: 16px; color: ${colours.version}; }
      .notice { color: ${colours.notice}; font-size: 12px; }
    </style>
  </head>
  <body>
    ${logo && `<img src="data:image/png;base64,${logo}" width="96" height="96" alt="">`}
    <h1>${PRODUCT_NAME}</h1>
    <a href="${WEB_APP_URL}" target="_blank">${texts.aboutWebApp}</a>
    <a href="${WEBSITE_URL}/${language}/terms-conditions/" target="_blank">${texts.aboutTerms}</a>
    <p class="version">${texts.aboutVersion} ${app.getVersion()}</p>
    <p class="notice">Copyright © ${new Date().getFullYear()} ${COMPANY_NAME}</p>
  </body>
</html>`;
}
