import { Redirect } from 'expo-router';

/** Redirects unknown routes, such as those in old links, to the start screen. */
export default function NotFound() {
  return <Redirect href="/" />;
}
