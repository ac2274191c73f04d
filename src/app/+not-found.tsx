import { Redirect } from 'expo-router';

/** An address the app doesn't know, as old links may hold. */
export default function NotFound() {
  return <Redirect href="/" />;
}
