/** True if the text begins with "http://" or "https://". Only such an address from outside may become a link. */
export const isHttpUrl = (text: string) => /^https?:\/\//i.test(text);
