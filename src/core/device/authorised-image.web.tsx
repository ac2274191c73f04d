/*
 * Downloads a picture with its headers and shows it from an object URL, which lasts until the
 * address or the headers change or the component unmounts.
 */
import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';

import type { AuthorisedImageProps } from './authorised-image';

/** A browser's `<img>` can't send headers, so the image is fetched and shown from an object URL. */
export function AuthorisedImage({ uri, headers, ...props }: AuthorisedImageProps) {
  const [address, setAddress] = useState<string>();
  const fail = useEffectEvent((failure: unknown) => props.onError?.({ error: String(failure) }));
  // Compared as text: a caller may pass a new but equal object on each render, which would
  // otherwise restart the download.
  const asked = JSON.stringify(headers);

  useEffect(() => {
    const stop = new AbortController();
    let made: string | undefined;
    fetchPicture(uri, JSON.parse(asked), stop.signal).then(
      (picture) => {
        // The cleanup has already run by then, so nothing would revoke a URL made now.
        if (stop.signal.aborted) return;
        made = URL.createObjectURL(picture);
        setAddress(made);
      },
      (failure) => !stop.signal.aborted && fail(failure),
    );
    return () => {
      stop.abort();
      setAddress(undefined);
      if (made) URL.revokeObjectURL(made);
    };
  }, [uri, asked]);

  return <Image {...props} source={address ? { uri: address } : null} />;
}

async function fetchPicture(uri: string, headers: Record<string, string>, signal: AbortSignal) {
  const answer = await fetch(uri, { headers, signal });
  // `fetch` also resolves for statuses such as 404, so they are turned into a failure for
  // `onError`.
  if (!answer.ok) throw new Error(`The server answered ${answer.status}`);
  return answer.blob();
}
