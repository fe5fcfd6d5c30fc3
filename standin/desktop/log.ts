/** The console stands in for the log file. */
export default console;
