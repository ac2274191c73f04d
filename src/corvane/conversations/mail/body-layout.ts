/** A script for a mail's page that adjusts the layout and colours to keep the mail readable. */
export const LAY_OUT = `(() => {
  const INK = { light: ['#F2F2F2', '#9CC2FF'], dark: ['#1A1A1A', '#0B57D0'] };
  const partsOf = (colour) => (colour.match(/^rgb.*/) ? colour.match(/[\\d.]+/g).map(Number) : null);
  const brightness = (parts) => {
    const [red, green, blue] = parts.slice(0, 3).map((part) => (part / 255) ** 2.2);
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05;
  };

  // Mails assume a white background, and many set only a text colour or only a background colour.
  // Change the text colour where the contrast would be too low on this page's dark background.
  const makeReadable = (element, below = null) => {
    const style = getComputedStyle(element);
    const own = partsOf(style.backgroundColor);
    const ground = own && (own[3] ?? 1) > 0.5 ? own : style.backgroundImage === 'none' ? below : null;
    const ink = partsOf(style.color);
    const texts = [...element.childNodes].filter(({ nodeType }) => nodeType === 3);
    const text = texts.map(({ data }) => data).join(' ');
    // Break long words such as URLs, which would otherwise widen a table beyond the screen.
    if (/\\S{25}/.test(text)) element.style.overflowWrap = 'anywhere';
    if (text.trim() && ground && ink) {
      const [dim, bright] = [brightness(ground), brightness(ink)].sort((a, b) => a - b);
      const inks = brightness(ground) > 0.23 ? INK.dark : INK.light;
      if (bright / dim < 3) {
        element.style.setProperty('color', inks[element.closest('a') ? 1 : 0], 'important');
      }
    }
    for (const child of element.children) makeReadable(child, ground);
  };

  // Zooms out a wide mail to fit the screen, down to 60%. A wider one scrolls sideways.
  const fit = (content) => {
    content.style.zoom = 1;
    content.style.zoom = Math.max(0.6, content.clientWidth / content.scrollWidth);
  };

  return { makeReadable, fit };
})()`;
