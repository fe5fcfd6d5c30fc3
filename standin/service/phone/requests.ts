/*
 * Serves the phone page and answers its requests. A page first gets a number through a redirect,
 * then registers for its SIP login, and only then can call. A call is announced here before the
 * phone dials, and the answer names the SIP target. Messages go straight to delivery and report
 * whether they arrived, while the inbox request waits for more than the page already knows.
 */
import { deliverMessage, describeContent } from '../messages.ts';
import { type Route, readDigits } from '../owners.ts';
import type { AnonymousRequests } from '../requests.ts';
import { announceCall, findParty } from '../sip/calls.ts';
import { leaveVoicemail } from '../voicemails.ts';
import { buildPhonePage } from './buildPhonePage.ts';

/** Numbers that belong to nobody. */
const FIRST_NUMBER = 33_639_980_001;

/**
 * The body is empty because the script renders into it. A module script runs after the page is
 * parsed, so the body exists by then.
 */
const PAGE = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    <title>Phone</title>
    <link rel="icon" href="data:," />
    <link rel="stylesheet" href="/phone/phone.css" />
    <script type="module" src="/phone/phone.js"></script>
  </head>
  <body></body>
</html>
`;

/**
 * Builds a new object with just the two numbers, which leaves out other fields of the request.
 */
const readRoute = ({ from, to }: Route): Route => ({ from: readDigits(from), to: readDigits(to) });

/** A phone in a browser page, for calls and messages with the program. It registers under a number of its own. */
export const phoneRequests: AnonymousRequests = {
  'GET /phone': ({ number }: { number?: string }, { service, url }) => {
    if (number) return new Response(PAGE, { headers: { 'content-type': 'text/html' } });
    let free = FIRST_NUMBER;
    // Takes the first number that the registrar does not know: with 33639980001 registered, the
    // page gets 33639980002.
    while (service.sip.registrar.find(String(free))) free += 1;
    // Changes only the number, so other parameters such as answer=auto survive the redirect.
    url.searchParams.set('number', String(free));
    return new Response(null, { status: 302, headers: { location: url.pathname + url.search } });
  },

  'GET /phone/*': async (_query, { url }) => {
    // The path is looked up among the built files, so any other path gives a 404.
    const file = (await buildPhonePage()).get(url.pathname);
    return file
      ? new Response(file.text, { headers: { 'content-type': file.type } })
      : new Response(null, { status: 404 });
  },

  'POST /phone/register': ({ number }: { number: string }, { service }) => {
    const { sipUser } = findParty(service, number);
    // The page needs all three parts to start its agent: who it is, where to register, and with
    // which login.
    return { sipUser, sipConfig: service.sip.config, sipCredentials: service.sip.logins.create(sipUser) };
  },

  /** A user who is called learns it now, and their program connects while the phone prepares its INVITE. */
  'POST /phone/call': ({ from, to, isWithheld }: { from: string; to: string; isWithheld?: boolean }, { service }) => {
    const caller = { ...findParty(service, from), isWithheld };
    const { transactionId } = announceCall(service, caller, findParty(service, to));
    // The phone sends the id back in a header of its SIP call.
    return { transactionId, target: `sip:${readDigits(to)}@${service.sip.config.domain}` };
  },

  'POST /phone/text': ({ text, ...route }: Route & { text: string }, { service }) => ({
    hasArrived: deliverMessage(service, readRoute(route), describeContent('TEXT', text)),
  }),
  'POST /phone/picture': (route: Route, { service }) => ({
    hasArrived: deliverMessage(
      service,
      readRoute(route),
      describeContent('IMAGE', `${service.origin}/pictures/scene-2.svg`),
    ),
  }),
  'POST /phone/voicemail': (route: Route, { service }) => ({ hasArrived: leaveVoicemail(service, readRoute(route)) }),

  'GET /phone/inbox': ({ number, known }: { number: string; known: string }, { service, signal }) =>
    service.inboxes.waitForMore(readDigits(number), Number(known), signal),
};
