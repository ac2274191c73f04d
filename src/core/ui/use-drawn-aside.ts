import { useRef, useState } from 'react';

/**
 * For a row that is swiped aside to uncover its buttons. A mouse drag also fires a click, which
 * `press` ignores.
 *
 * Most rows are never swiped, and a list scrolls better without their buttons, so render those once
 * the row is `touched`. Rendering them when the swipe starts would be too late for a quick one.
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
