// TODO: not built yet.
export default function ModalsNewThread() {
  return null;
}
