import { useRef, useState } from 'react';

/**
 * For a row that is drawn aside to uncover its buttons. A mouse also clicks on the row that it has
 * drawn: `press` doesn't take that for a press.
 *
 * Most rows are never drawn, and a list without their buttons scrolls better: they can wait until the row
 * is `touched`. A quick swipe would be over before they are there if they came with the drawing.
 */
export function useDrawnAside(onPress: () => void) {
  const drawn = useRef(false);
  const [touched, setTouched] = useState(false);
  const touch = () => setTouched(true);
  const draw = () => {
    drawn.current = true;
    touch();
  };
  const release = () => void setTimeout(() => (drawn.current = false));
  return {
    touched,
    draw,
    release,
    press: {
      onPressIn: touch,
      onPress: () => {
        if (!drawn.current) onPress();
      },
    },
  };
}
