import { writeFileSync } from 'node:fs';

/**
 * Names the tests that passed only when they were tried again. Each has a race, in itself or in the program. If only
 * journeys failed, it writes their files to the path in FAILED_JOURNEYS, for a second try in a new program.
 */
export default class SecondTriesReporter {
  onTestRunEnd(
    /** @type {readonly import('vitest/node').TestModule[]} */ modules,
    /** @type {readonly unknown[]} */ unhandledErrors,
  ) {
    const tests = modules.flatMap(({ children }) => [...children.allTests('passed')]);
    for (const test of tests.filter((passed) => passed.diagnostic()?.flaky)) {
      // What was thrown need not be an error, and then has no message.
      const [firstFailure = ''] = test.result().errors?.[0]?.message?.split('\n') ?? [];
      console.log(
        `Passed only at its second try: ${test.module.relativeModuleId} > ${test.fullName}\n  ${firstFailure}`,
      );
    }

    const failed = modules.filter((module) => !module.ok());
    const { FAILED_JOURNEYS } = process.env;
    if (FAILED_JOURNEYS && unhandledErrors.length === 0 && failed.every(({ project }) => project.name === 'journeys')) {
      writeFileSync(FAILED_JOURNEYS, failed.map(({ relativeModuleId }) => relativeModuleId).join(' '));
    }
  }
}
