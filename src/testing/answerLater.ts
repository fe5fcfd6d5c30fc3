/** A request under way: the test decides when it is answered, and what comes in between. */
export function answerLater<Answer>() {
  let answer: (value: Answer) => void = () => {};
  let refuse: (error: unknown) => void = () => {};
  const request = new Promise<Answer>((resolve, reject) => {
    answer = resolve;
    refuse = reject;
  });
  return { request: () => request, answer, refuse };
}
