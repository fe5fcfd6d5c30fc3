import { useEffect, useState } from 'react';
import styles from './Gallery.module.css';
import { GROUPS, sections } from './sections.ts';

const THEMES = { b2b: 'Business', b2c: 'Consumer' };
const query = new URLSearchParams(location.search);

/** All components on one page; `?theme=b2c&only=Button,Badge` in the address chooses what a picture shows. */
export function Gallery() {
  const [theme, setTheme] = useState(query.get('theme') ?? 'b2b');
  document.documentElement.dataset.theme = theme;
  const only = (query.get('only') || undefined)?.split(',');
  const shown = sections.filter(({ title }) => !only || only.includes(title));

  // Some fields take the focus as they appear, which scrolls the page to the last of them.
  useEffect(() => {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    document.getElementById(decodeURIComponent(location.hash.slice(1)) || 'app')?.scrollIntoView();
  }, []);

  return (
    <div className={styles.page}>
      <nav className={styles.menu} aria-label="Components">
        <fieldset className={styles.themes}>
          <legend>Theme</legend>
          {Object.entries(THEMES).map(([value, name]) => (
            <label key={value}>
              <input type="radio" name="theme" checked={theme === value} onChange={() => setTheme(value)} />
              {name}
            </label>
          ))}
        </fieldset>
        {GROUPS.map((group) => (
          <div key={group}>
            <h2 className={styles.group}>{group}</h2>
            {shown
              .filter((section) => section.group === group)
              .map(({ title }) => (
                <a key={title} href={`#${title}`}>
                  {title}
                </a>
              ))}
          </div>
        ))}
      </nav>
      <main className={styles.sections}>
        {shown.map(({ title, render: Section }) => (
          <section key={title} id={title} aria-label={title}>
            <h1 className={styles.title}>{title}</h1>
            <div className={styles.card}>
              <Section />
            </div>
          </section>
        ))}
      </main>
    </div>
  );
}
