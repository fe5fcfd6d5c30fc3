/*
 * Drives the whole player in a real browser against a local service, with real audio elements and
 * real playback time. Each test mounts the player through showPlayer, uses its buttons, keys or
 * bar, and polls the element or the page until the effect shows. The recordings come from the call
 * log of the service or from fixed paths under its origin.
 */
import type { ComponentProps } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';

/**
 * Hoisted code runs ahead of the static imports, so the origin is in the environment before other
 * modules are evaluated.
 */
const { origin, accessToken, callLogs } = await vi.hoisted(async () => {
  const { commands } = await import('vitest/browser');
  const service = await commands.startLocalService();
  vi.stubEnv('VITE_LOCAL_SERVICE_ORIGIN', service.origin);
  return service;
});
/**
 * Imported dynamically for the same reason: the player must be evaluated after the origin is set.
 */
const { AudioPlayerCore } = await import('./AudioPlayerCore.tsx');

beforeEach(() => localStorage.setItem(LOCAL_STORAGE_KEYS.ACCESS_TOKEN, accessToken));
afterEach(() => void vi.unstubAllGlobals());

const findCall = (accessStatus: string) => {
  // Other tests share the service, and their calls, which are short, are recorded too.
  const call = callLogs.find(({ callRecording, duration }) => {
    return callRecording.accessStatus === accessStatus && duration > 60;
  });
  return { audioUrl: call?.callRecording.link ?? '', audioLength: call?.duration ?? 0, srcRequiresToBeFetched: true };
};

async function showPlayer(props: ComponentProps<typeof AudioPlayerCore>) {
  const screen = await renderApp(
    <>
      <AudioPlayerCore {...props} />
      <ToastNotificationContainer />
    </>,
  );
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  const audio = screen.container.querySelector('audio') as HTMLAudioElement;
  return { ...screen, button, audio, bar: screen.getByRole('slider') };
}

/** Gives how loud it is in the right ear. */
function listenOnTheRight() {
  // Stays undefined until the player asks for the destination; the loudness is 0 up to then.
  let ear: AnalyserNode | undefined;
  vi.stubGlobal(
    'AudioContext',
    class extends AudioContext {
      /**
       * Puts a two-channel gain node in place of the speakers. A mono signal is copied to both of
       * its channels, while a stereo one keeps them apart. Output 1 of the splitter is the right
       * channel, and the chain ends in the analyser.
       */
      override get destination() {
        const speakers = new GainNode(this, { channelCount: 2, channelCountMode: 'explicit' });
        ear = new AnalyserNode(this);
        speakers.connect(new ChannelSplitterNode(this)).connect(ear, 1);
        return speakers as AudioNode as AudioDestinationNode;
      }
    },
  );
  return () => {
    const samples = new Float32Array(ear?.fftSize ?? 1);
    ear?.getFloatTimeDomainData(samples);
    // The highest of the latest samples: 0 for silence, near 1 for full volume.
    return Math.max(...samples);
  };
}

test('the recording of a call plays at any place and speed, and can be saved', async () => {
  const call = findCall('AVAILABLE');
  const { button, audio, getByRole } = await showPlayer({
    ...call,
    audioDate: '2025-02-03T23:45:00Z',
    canDownload: true,
  });
  // Listens before the button is pressed, so that the click on the download link is not missed.
  // The default action is prevented, so no file is saved, and the promise gives the name it would
  // have had. Clicks on anything but a link are ignored.
  const savedAs = new Promise((resolve) => {
    const onClick = (event: Event) => {
      if (!(event.target instanceof HTMLAnchorElement)) return;
      event.preventDefault();
      resolve(event.target.download);
    };
    document.addEventListener('click', onClick);
  });

  await button('Play').click();
  await expect.poll(() => audio.currentTime).toBeGreaterThan(0);
  await button('Forward 15 seconds').click();
  // Playback was already past 0 when 15 seconds were added, so the position must be beyond 15.
  await expect.poll(() => audio.currentTime).toBeGreaterThan(15);

  await button('Speed: 1').click();
  await getByRole('menuitemradio', { name: '1.5x' }).click();
  await expect.element(button('Speed: 1.5')).toHaveTextContent(/^1.5$/);
  expect(audio.playbackRate).toBe(1.5);

  await button('Download').click();
  expect(await savedAs).toBe(`CallRecording-2025-02-03_${call.audioLength}s.mp3`);
  await expect.element(getByRole('alert')).toHaveTextContent('File has been downloaded successfully.');
});

test('the first party of a call, recorded on the left, is heard on the right as well', async () => {
  const getLoudness = listenOnTheRight();
  const { button } = await showPlayer({ ...findCall('AVAILABLE'), downmixToMono: true });
  await button('Play').click();
  // Without the downmix the right channel would stay silent, and the poll would time out.
  await expect.poll(getLoudness).toBeGreaterThan(0.1);
});

test('a slow recording shows that it loads, and how long it took goes to the statistics', async () => {
  vi.stubGlobal('dataLayer', []);
  const { button, getByRole } = await showPlayer({
    audioUrl: `${origin}/call-recordings/slow.wav`,
    srcRequiresToBeFetched: true,
  });
  await expect.element(getByRole('progressbar')).toBeVisible();
  await expect.element(button('Play')).toBeEnabled();
  // The comparison covers the whole list, so a second event would fail the test too.
  expect(dataLayer).toEqual([
    // On a busy machine it takes longer still.
    { event: 'call_recording_loaded', load_time: expect.stringMatching(/^(<= 5|<= 10|10\+) secs$/) },
  ]);
});

// The first two cases are fetched with the access token. The third is not, so there the error
// event of the audio element has to bring up the message.
test.each([
  { recording: 'a call that is not for the user', ...findCall('BLOCKED'), message: "don't have access" },
  {
    recording: 'a call that the service cannot give',
    audioUrl: `${origin}/call-recordings/broken.wav`,
    srcRequiresToBeFetched: true,
    message: 'Something went wrong',
  },
  { recording: 'a voicemail that is gone', audioUrl: `${origin}/nowhere.wav`, message: 'Something went wrong' },
])('the user is told why $recording does not play', async ({ recording, message, ...props }) => {
  const { button, getByRole } = await showPlayer(props);
  await expect.element(getByRole('alert')).toHaveTextContent(message);
  await expect.element(button('Play')).toBeDisabled();
});

test('a voicemail follows the pointer and the keys, and is reported as listened to once', async () => {
  const onPlayStarted = vi.fn();
  const audioUrl = `${origin}/call-recordings/voicemail-1.wav`;
  const { button, audio, bar } = await showPlayer({ audioUrl, onPlayStarted });
  await button('Play').click();
  await expect.poll(() => onPlayStarted).toHaveBeenCalled();

  // As the keys of a headset do.
  audio.pause();
  // That a button named Play is there again shows that the player followed the pause of the
  // element.
  await button('Play').click();
  await expect.poll(() => audio.paused).toBe(false);

  await bar.click();
  await expect.poll(() => audio.paused).toBe(false);
  // The click lands in the middle of the bar, so the position is about half of the length; 0.45
  // leaves some margin.
  expect(audio.currentTime / audio.duration).toBeGreaterThan(0.45);

  // The drop is on another button, outside the bar, and the position must stand at the very end.
  await userEvent.dragAndDrop(bar, button('Speed: 1'));
  await expect.element(bar).toHaveAttribute('aria-valuenow', '100');
  await expect.element(button('Play')).toBeVisible();

  // Home goes to 0 and ArrowRight adds 5 seconds, which gives 00:05. The keys reach the bar
  // because the press that began the drag has focused it.
  await userEvent.keyboard('{Home}{ArrowRight}');
  await expect.element(bar).toHaveAttribute('aria-valuetext', '00:05');
  await button('Play').click();
  await expect.poll(() => audio.currentTime).toBeGreaterThan(5);
  // Play was pressed three times in this test, and just the first start counts.
  expect(onPlayStarted).toHaveBeenCalledOnce();
});

test('a recording whose answer names no length can be wound', async () => {
  const audioUrl = `${origin}/call-recordings/no-length.wav`;
  const { button, audio, bar } = await showPlayer({ audioUrl, audioLength: 900 });
  await expect.element(button('Play')).toBeEnabled();
  // The browser cannot tell the length, so the given 900 seconds have to serve as the scale of the
  // bar.
  expect(audio.duration).toBe(Number.POSITIVE_INFINITY);

  await bar.click();
  // Half of 900 is 450. A precision of -1 accepts a difference of less than 5 seconds.
  expect(audio.currentTime).toBeCloseTo(450, -1);
  await button('Forward 15 seconds').click();
  await expect.poll(() => audio.currentTime).toBeCloseTo(465, -1);
  // 465 of 900 seconds is 0.517, which is rounded to 52 percent.
  await expect.element(bar).toHaveAttribute('aria-valuenow', '52');
});
