import { asScript } from '@/core/device/page-rules';
import { mediaFrame } from '@/corvane/records/files/media-page';
import { shippedDecoders } from '@/corvane/records/files/model-decoders';

/**
 * A page with a scan's preview picture, which links to the 3D model. The page opens the link by
 * itself and shows the model in place of the picture. If it can't read the model's format, the user
 * can open the file in another app. Both URLs are passed in as data, not as HTML.
 */
export const launcherPage = (model: string, preview: string | null, library: string): string =>
  mediaFrame({
    library,
    styles: `
  body {
    display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 20px;
    color: #fff; font: 16px system-ui, sans-serif; -webkit-tap-highlight-color: transparent;
  }
  #ar { display: flex; flex-direction: column; align-items: center; gap: 20px; color: inherit; text-decoration: none; }
  img { max-width: 88vw; max-height: 64vh; border-radius: 18px; box-shadow: 0 18px 60px rgba(0,0,0,.6); }
  .blank {
    display: flex; align-items: center; justify-content: center; box-sizing: border-box;
    width: 80vw; height: 40vh; border: 1px solid rgba(255,255,255,.2); border-radius: 18px; color: rgba(255,255,255,.6);
  }
  .pill { padding: 14px 30px; border-radius: 999px; font-weight: 600; color: #000; background: #fff; }
  [hidden] { display: none !important; }
  #note { margin: 0 24px; text-align: center; font-size: 14px; color: rgba(255,255,255,.72); }
  model-viewer { position: fixed; inset: 0; pointer-events: none; }
  model-viewer.shown { pointer-events: auto; background: #000; }`,
    content: `
<a id="ar" rel="ar"><span class="pill">View in AR / 3D</span></a>
<p id="note" role="alert" hidden>This model can’t be shown here. Tap to open its file.</p>
<script>
  ${shippedDecoders}
  const link = document.getElementById('ar');
  link.href = ${asScript(model)};
  const preview = ${asScript(preview)};
  const picture = document.createElement(preview ? 'img' : 'span');
  if (preview) Object.assign(picture, { src: preview, alt: '3D scan' });
  else Object.assign(picture, { className: 'blank', textContent: 'Tap to view 3D model' });
  link.prepend(picture);

  let viewer;
  let isReadable = true;
  const leaveToOthers = () => {
    isReadable = false;
    viewer?.remove();
    link.hidden = document.getElementById('note').hidden = false;
  };
  link.addEventListener('click', (event) => {
    if (!isReadable) return;
    event.preventDefault();
    if (viewer) return;
    viewer = document.createElement('model-viewer');
    viewer.setAttribute('camera-controls', '');
    viewer.setAttribute('auto-rotate', '');
    // Start the camera high enough to look into a room.
    viewer.setAttribute('camera-orbit', '-20deg 55deg auto');
    viewer.addEventListener('load', () => {
      viewer.className = 'shown';
      link.hidden = true;
    });
    viewer.addEventListener('error', leaveToOthers);
    viewer.src = link.href;
    document.body.append(viewer);
  });
  if (!customElements.get('model-viewer')) leaveToOthers();
  setTimeout(() => link.click(), 350);
</script>`,
  });
