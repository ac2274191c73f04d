import { useContext, type PropsWithChildren } from 'react';
import { KeyboardContext } from 'react-native-keyboard-controller';

/** What the library itself has for pages without its provider can't be called. */
const update = async () => undefined;

/** A browser moves its page by itself, and starts sooner without all that this takes on a phone. */
export function KeyboardProvider({ children }: PropsWithChildren) {
  const still = useContext(KeyboardContext);
  return (
    <KeyboardContext.Provider value={{ ...still, update }}>{children}</KeyboardContext.Provider>
  );
}
