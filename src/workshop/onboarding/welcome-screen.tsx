/*
 * Leads the owner of a new workshop from a short intro through the setup steps to a closing page.
 * The intro covers the loading of the business record and the draft, and the steps are mounted
 * once both are there. From then on `useSetup` holds the state, and this code turns it into
 * titles, buttons and fields inside the common frame. The ways out share one function that opens
 * the workshop; leaving in the middle stores the draft first.
 */
import { useRouter } from 'expo-router';
import { useEffect, useState, type PropsWithChildren } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { useSettled } from '@/core/device/use-settled';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useTallerPropio } from '@/core/spaces/own-workshop';
import { useAppTheme } from '@/core/theme/theme-provider';
import { AppText } from '@/core/ui/app-text';
import { workshopHome } from '@/core/ui/back-route';
import { Button } from '@/core/ui/button';
import { SavingContext } from '@/core/ui/saving-context';
import { useBusiness } from '@/workshop/business/business';
import type { DatosNegocio } from '@/workshop/business/types';

import { Nacimiento } from './emblem';
import type { SetupDraft } from './setup-draft';
import { SetupFrame } from './setup-frame';
import { StepFields } from './step-fields';
import { STEPS } from './steps';
import { draftQuery, useSetup } from './use-setup';

/**
 * Milliseconds that the intro stays after loading has ended.
 */
const INTRO = 3600;

/** The guided setup of a new workshop. */
export function BienvenidaNegocio() {
  const { user } = useAuth();
  const { data: business, isError, isFetching, refetch } = useBusiness();
  const { data: draft } = useQuery(draftQuery(user?.id));
  const [introIsOver, setIntroIsOver] = useState(false);
  const isLoaded = !!business && !!draft;
  const enterWorkshop = useWorkshopDoor();

  // Depends on the flag and not on the data, so a refetch of the business record doesn't restart
  // the intro.
  useEffect(() => {
    if (!isLoaded) return;
    const timer = setTimeout(() => setIntroIsOver(true), INTRO);
    return () => clearTimeout(timer);
  }, [isLoaded]);

  // Skip the intro for a user who returns to a draft, since they have already seen it.
  if (isLoaded && (introIsOver || draft.paso !== undefined)) {
    // `useSetup` copies the draft into its state on its first render, so this must not be mounted
    // before the draft is loaded.
    return <Steps draft={draft} business={business} />;
  }

  // A failed refetch doesn't count while an earlier record is present. During a retry the error
  // gives way to the loading indicator again.
  const failed = isError && !business && !isFetching;
  return (
    <SetupFrame
      onBack={enterWorkshop}
      error={failed ? 'No pudimos preparar tu espacio. Intenta de nuevo.' : ''}
      footer={failed && <Button title="Reintentar" onPress={() => void refetch()} />}
    >
      <Emblem
        title="Tu negocio está tomando forma."
        subtitle="Tú pones el talento. Aquí empieza el espacio para hacerlo crecer."
      />
      {!failed && <Preparing />}
    </SetupFrame>
  );
}

type StepsProps = { draft: SetupDraft; business: DatosNegocio };

/**
 * Shows the current step, or the closing page once the setup is finished. Both come from the same
 * `setup`, so the closing page can use the name just entered.
 */
function Steps({ draft, business }: StepsProps) {
  const setup = useSetup(draft, business);
  const { paso, busy, finished, datos, error } = setup;
  const enterWorkshop = useWorkshopDoor();
  // The assertion relies on the step staying within 0 to 5: `parseDraft` limits a stored one,
  // `goOn` stops at the last, and the back button below calls `goBack` only above 0.
  const step = STEPS[paso]!;

  // Without `step` the frame hides the progress and centres the content. Going back leads into the
  // workshop too, as there is no step to return to.
  if (finished) {
    return (
      <SetupFrame
        onBack={enterWorkshop}
        footer={<Button title="Entrar a mi negocio" onPress={enterWorkshop} />}
      >
        <Emblem
          finished
          title="Tu negocio está listo."
          subtitle={`${datos.nombre}. Tu oficio, con espacio para crecer.`}
        />
      </SetupFrame>
    );
  }

  // The delayed write may be up to 350 ms behind, so the draft is stored before the screen goes. A
  // storage failure is swallowed in `writeDraft` and doesn't keep the owner here.
  const leave = async () => {
    await setup.keepDraft();
    enterWorkshop();
  };

  // Steps 0 to 4 have a main button, whose title on step 4 announces the domain. The skip button
  // calls the same `goOn`, so values already typed in an optional step are kept, not discarded.
  return (
    <SetupFrame
      step={paso}
      onBack={paso ? setup.goBack : () => void leave()}
      error={error}
      footer={
        <StepButtons key={paso}>
          {paso < STEPS.length - 1 && (
            <Button
              title={paso === STEPS.length - 2 ? 'Elegir mi dominio' : 'Continuar'}
              busy={busy}
              onPress={setup.goOn}
            />
          )}
          {step.optional && (
            <Button kind="quiet" title="Ahora no" disabled={busy} onPress={setup.goOn} />
          )}
          <Button
            kind="quiet"
            title="Entrar a mi negocio · terminar después"
            disabled={busy}
            onPress={() => void leave()}
          />
        </StepButtons>
      }
    >
      <View style={{ gap: 6 }}>
        <AppText kind="detail">
          PASO {paso + 1} DE {STEPS.length}
          {step.optional && ' · OPCIONAL'}
        </AppText>
        <AppText kind="pageTitle">{step.title}</AppText>
        <AppText kind="muted">{step.subtitle}</AppText>
      </View>
      <SavingContext value={busy}>
        <StepFields setup={setup} />
      </SavingContext>
    </SetupFrame>
  );
}

/**
 * The buttons of one setup step. They ignore taps for a moment, so that a double tap on the
 * previous step's button doesn't skip this step.
 */
function StepButtons({ children }: PropsWithChildren) {
  // Relies on a fresh mount for each step, which `key={paso}` in `Steps` provides. Without the key
  // the buttons would count as settled from the first step on.
  const settled = useSettled();
  return <View style={[styles.buttons, !settled && styles.untouchable]}>{children}</View>;
}

/** Returns a function that leaves the setup and opens the user's own workshop. */
function useWorkshopDoor() {
  const router = useRouter();
  // Undefined until the own workshop is loaded; `workshopHome` receives it as it is.
  const workshop = useTallerPropio().data?.workstation_id;
  // `dismissTo` returns to the workshop if it is already in the stack and otherwise replaces the
  // current screen, so the setup isn't left underneath.
  return () => router.dismissTo(workshopHome(workshop));
}

type EmblemProps = { finished?: boolean; title: string; subtitle: string };

/**
 * Returns a fragment, so that the frame's gap and centring apply to the illustration and both
 * texts directly.
 */
function Emblem({ finished, title, subtitle }: EmblemProps) {
  return (
    <>
      <Nacimiento finished={finished} />
      <AppText kind="pageTitle" style={styles.centred}>
        {title}
      </AppText>
      <AppText kind="muted" style={styles.centred}>
        {subtitle}
      </AppText>
    </>
  );
}

/**
 * Shown while loading and for the rest of the intro, but not beside an error.
 */
function Preparing() {
  const { accent } = useAppTheme();
  return (
    <View style={styles.preparing}>
      <ActivityIndicator color={accent} />
      <AppText kind="muted">Preparando tu espacio…</AppText>
    </View>
  );
}

/**
 * A plain object instead of a function of the theme, because none of these styles has a colour.
 */
const styles = {
  buttons: { gap: 4 },
  untouchable: { pointerEvents: 'none' },
  centred: { textAlign: 'center' },
  preparing: { flexDirection: 'row', alignItems: 'center', gap: 10 },
} as const;
