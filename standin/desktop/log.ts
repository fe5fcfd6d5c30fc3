/** The log file's place is taken by the console. */
export default console;
