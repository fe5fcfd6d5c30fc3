import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, watch, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { desk } from './desk.ts';

/**
 * The first process writes its id into the profile folder. A later one writes its command line there, and must exit.
 */
export function requestSingleInstanceLock(onSecondInstance: (commandLine: string[]) => void): boolean {
  mkdirSync(desk.userData, { recursive: true });
  const lock = join(desk.userData, 'instance');
  const note = join(desk.userData, 'instance-command-line');
  if (isRunning(lock)) {
    // Renamed into place, so that the first process never reads half of it.
    writeFileSync(`${note}.new`, JSON.stringify(process.argv));
    renameSync(`${note}.new`, note);
    return false;
  }
  writeFileSync(lock, String(process.pid));
  const watcher = watch(desk.userData, () => {
    if (!existsSync(note)) return;
    const commandLine = JSON.parse(readFileSync(note, 'utf8'));
    rmSync(note);
    onSecondInstance(commandLine);
  });
  watcher.unref();
  return true;
}

function isRunning(lock: string): boolean {
  try {
    return process.kill(Number(readFileSync(lock, 'utf8')), 0);
  } catch {
    return false;
  }
}
