// TODO: not built yet.
export default function PlaybookDetailPage() {
  return null;
}
