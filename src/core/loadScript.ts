/**
 * Makes the function that loads an outside script and gives the global that the script defines. Callers share one
 * pending load, and after a failure the next call tries again.
 */
export function createScriptLoader<Global>(
  address: string,
  getGlobal: () => Global | undefined,
  attributes: Partial<HTMLScriptElement> = {},
) {
  let pending: Promise<Global> | undefined;

  const load = () =>
    new Promise<Global>((resolve, reject) => {
      const script = Object.assign(document.createElement('script'), { src: address, async: true, ...attributes });
      const settle = () => {
        pending = undefined;
        const loaded = getGlobal();
        if (loaded) return resolve(loaded);
        script.remove();
        reject(new Error(`The script ${address} did not load`));
      };
      script.addEventListener('load', settle);
      script.addEventListener('error', settle);
      document.body.append(script);
    });

  return async (): Promise<Global> => {
    const loaded = getGlobal();
    if (loaded) return loaded;
    if (!address) throw new Error('The settings name no address for this script');
    pending ??= load();
    return pending;
  };
}
