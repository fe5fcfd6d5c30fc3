/** Names the tests that passed only when they were tried again. Each has a race, in itself or in the program. */
export default class SecondTriesReporter {
  onTestRunEnd(/** @type {readonly import('vitest/node').TestModule[]} */ modules) {
    const tests = modules.flatMap(({ children }) => [...children.allTests('passed')]);
    for (const test of tests.filter((passed) => passed.diagnostic()?.flaky)) {
      const [firstFailure = ''] = test.result().errors?.[0]?.message.split('\n') ?? [];
      console.log(
        `Passed only at its second try: ${test.module.relativeModuleId} > ${test.fullName}\n  ${firstFailure}`,
      );
    }
  }
}
