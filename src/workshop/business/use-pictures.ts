import { usePreferencias } from '@/core/preferences/use-preferences';
import { subirImagen, type ChosenImage } from '@/core/profile/upload-image';
import { useJobs } from '@/core/ui/use-jobs';

import { negocio } from './business';

type Picture = 'logo' | 'portada';
const SHAPES: Record<Picture, [width: number, height: number]> = { logo: [1, 1], portada: [3, 1] };

/**
 * Uploads the logo and the cover of the business, one at a time. All screens share the state of the
 * upload.
 */
export function usePictures() {
  const { t } = usePreferencias();
  const { running, run } = useJobs('own business pictures', ['Tu negocio', 'Your business']);

  return {
    uploading: running,
    /**
     * Resolves to whether a new picture was uploaded. On failure, `inline` is called in place of an
     * alert.
     */
    change: async (which: Picture, inline?: () => void): Promise<boolean> => {
      const chosen: ChosenImage = {};
      const look = async () => (await negocio.ver())[`${which}_url`];
      const upload = () => subirImagen(`/taller/negocio/${which}`, SHAPES[which], look, chosen);
      const isDone = await run(
        which,
        upload,
        t('No se pudo guardar la imagen', 'Could not save image'),
        {
          inline,
          whyNot: t(
            'Intenta de nuevo con una imagen JPG o PNG de menos de 10 MB.',
            'Try again with a JPG or PNG image under 10 MB.',
          ),
        },
      );
      return isDone && !!chosen.image;
    },
  };
}
