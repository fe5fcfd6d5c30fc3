// TODO: not built yet.
export default function ModalsUseCreditsForSms() {
  return null;
}
