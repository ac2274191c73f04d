import { useEffect, useState } from 'react';

import { getEstimatePdfUrl } from './estimates-api';

const LOOKING = { url: null as string | null, loading: true };

/** Where the current PDF of an estimate is. What is found late no longer counts. */
export function useEstimatePdf(id: number) {
  const [found, setFound] = useState(LOOKING);
  const [run, setRun] = useState(0);
  useEffect(() => {
    let outdated = false;
    void getEstimatePdfUrl(id).then((url) => {
      if (!outdated) setFound({ url, loading: false });
    });
    return () => {
      outdated = true;
    };
  }, [id, run]);

  /** Looks again. What is shown stays until another one is found. */
  const reread = () => setRun((now) => now + 1);
  return {
    ...found,
    reread,
    retry: () => {
      setFound(LOOKING);
      reread();
    },
  };
}
