/**
 * A script that makes the 3D viewer use the decoders embedded in the page, instead of downloading and
 * running remote ones. 3D models that need any other decoder can't be shown.
 */
export const shippedDecoders = `
  const shipped = 'https://decoders.invalid/';
  self.ModelViewerElement = {
    dracoDecoderLocation: shipped,
    ktx2TranscoderLocation: shipped,
    // The 3D viewer has its own meshopt decoder, but only starts it if this URL is set.
    meshoptDecoderLocation: URL.createObjectURL(new Blob([])),
  };
  const load = self.fetch;
  self.fetch = async (asked, options) => {
    const address = String(asked.url ?? asked);
    if (!address.startsWith(shipped)) return load(asked, options);
    const decoder = document.getElementById(address.slice(shipped.length));
    return decoder ? load('data:;base64,' + decoder.textContent) : Response.error();
  };`;
