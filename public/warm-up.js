// The first use of each of these reads the browser's tables of languages, some 50 ms in all. Done here, that happens
// while the main script is still being fetched and parsed.
new Intl.NumberFormat();
new Intl.DateTimeFormat();
