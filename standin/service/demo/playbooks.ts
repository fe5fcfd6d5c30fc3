/*
 * Supplies the demo's call scripts as HTML strings. The entries cover different cases: rich
 * content with lists, a table, a picture and a link, no content at all, a very long name, and
 * markup that must lose its effect when shown. The scripted parts of that last one set
 * window.hasRun, so the flag tells whether any of them ran.
 */
import type { Playbook } from '#core/playbooks/api.ts';

/**
 * The origin makes the picture's address absolute, so that it does not depend on the page that
 * shows the script.
 */
const createFirstCall = (origin: string) => `
<h2>Opening</h2>
<p>Say who you are and <strong>why you call</strong>, in one sentence. Then ask whether this is a good moment.</p>
<h2>Find out</h2>
<ol>
  <li>What is to be built or repaired, and <em>by when</em>?</li>
  <li>Who else decides?</li>
  <li>Is there a budget yet?</li>
</ol>
<blockquote>Let them finish. Repeat what you have understood before you offer anything.</blockquote>
<h2>Objections</h2>
<table>
  <tr><th>They say</th><th>You answer</th></tr>
  <tr><td>It is too expensive.</td><td>Compare oak and ash: the same work for a fifth less.</td></tr>
  <tr><td>We have a joiner.</td><td>Offer a second quote, free of charge.</td></tr>
</table>
<p><img src="${origin}/pictures/staircase.svg" alt="A staircase in oak"></p>
<h2>Closing</h2>
<ul>
  <li>Agree on a day for the visit.</li>
  <li>Send the <a href="https://quatrevent.example/prices">price list</a>.</li>
</ul>`;

/** Tries all that content from outside must not be able to do. */
const HOSTILE = `
<p id="app" class="overlay" style="position: fixed; inset: 0" onclick="window.hasRun = true">Only this text may show.</p>
<script>window.hasRun = true</script>
<style>body { display: none }</style>
<img src="data:," onerror="window.hasRun = true">
<iframe src="https://crookshaw.example"></iframe>
<form action="https://crookshaw.example"><input name="password"></form>
<p><a href="javascript:window.hasRun = true">A script link</a> and <a href="/calls?call=0639980001">a relative link</a>.</p>`;

/**
 * Only the first entry depends on the origin; the others are the same wherever the service runs.
 */
export const createPlaybooks = (origin: string): Playbook[] => [
  { id: 'playbook-1', name: 'First call', content: createFirstCall(origin) },
  { id: 'playbook-2', name: 'Relance des devis', content: '' },
  {
    id: 'playbook-3',
    name: 'Architectes et maîtres d’œuvre : présenter l’atelier, ses délais et ses références en moins de trois minutes',
    content: '<p>Commencez par le dernier chantier que nous avons livré près de chez eux.</p>',
  },
  { id: 'playbook-4', name: 'Hostile content', content: HOSTILE },
];
