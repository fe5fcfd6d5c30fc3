// TODO: not built yet.
export default function TasksPage() {
  return null;
}
