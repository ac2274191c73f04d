/*
 * Shows the business record as collapsible sections, followed by the messages, the save button and
 * the theme section. `useSettings` holds the values, errors and saving, while this component
 * decides which section is open and where the page scrolls. Edits go from a field to `edit` and
 * come back as `values`. On a save, errors found on the phone return through a callback that opens
 * a section and scrolls, whereas errors from the server only appear in the state.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from '@/core/device/keyboard';
import { useRouteTexts } from '@/core/navigation/route-params';
import { useTextos } from '@/core/preferences/texts';
import { SelectorTema } from '@/core/theme/theme-selector';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { SavingContext } from '@/core/ui/saving-context';
import { Cargando, RetryMessage } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { BusinessField } from './business-field';
import { LogoButton } from './logo-button';
import { SectionCard } from './section-card';
import { IDENTITY, SECTIONS, textsOf } from './sections';
import { useSettings } from './use-settings';

/**
 * Shares the `open` state with the names in `SECTIONS`, so it must differ from all of them, or two
 * cards would open together.
 */
const THEME = 'Theme';

/** The workshop's settings: its business record and the app's theme. */
export function Configuracion() {
  const { bottom } = useSafeAreaInsets();
  const textos = useTextos();
  const router = useRouter();
  // Route parameters are texts, so this compares with '1'. During the first setup the title
  // differs, the business section starts open and the link to the quote design is hidden.
  const first = useRouteTexts().inicial === '1';
  const page = useRef<KeyboardAwareScrollViewRef>(null);
  // The name of the one open section, or an empty text when all are closed.
  const [open, setOpen] = useState(first ? IDENTITY.name : '');
  const settings = useSettings({ first });
  const { business, values, edit, errors, message, busy } = settings;

  const save = () =>
    settings.save((wrong) => {
      // Fields are mounted only in an open section, so the name field has to be opened before the
      // user can correct it. This closes any other section, and the scroll waits a frame to give
      // the new layout a chance to settle.
      setOpen(IDENTITY.name);
      // Scroll to the error. The name is at the top; errors of fields that can't be edited here are
      // shown next to the save button.
      requestAnimationFrame(() =>
        wrong.nombre ? page.current?.scrollTo({ y: 0 }) : page.current?.scrollToEnd(),
      );
    });

  // Leaves a gap of 8 above the card: one at 300 scrolls the page to 292.
  const bringUp = (y: number) => page.current?.scrollTo({ y: y - 8 });

  // The props that tie a card to the shared `open` state. Since that state holds a single name,
  // opening one section closes the other.
  const frame = (name: string) => ({
    name,
    open: open === name,
    // Tapping the open section stores the empty text, which closes it without opening another.
    onToggle: () => setOpen(open === name ? '' : name),
  });

  // Empty when no section is open and also for the theme, which isn't in `SECTIONS`.
  const inView = SECTIONS.find(({ name }) => name === open)?.fields ?? [];
  // Errors whose field isn't on the screen right now. With the contact section open, an error of
  // `email` stays at its field while one of `nombre` is listed by the save button. With all
  // sections closed, every error is listed there, so none goes unseen.
  const elsewhere = Object.entries(errors).filter(([field]) => !inView.some((f) => f === field));

  return (
    <PantallaTaller titulo={first ? 'Configura tu negocio' : 'Configuración'}>
      {business.isLoading ? (
        <Cargando />
      ) : !business.data ? (
        <RetryMessage
          texto="No se pudieron cargar los datos del negocio."
          onRetry={business.refetch}
        />
      ) : (
        <KeyboardAwareScrollView
          ref={page}
          bottomOffset={24}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.column, { paddingBottom: bottom + 28 }]}
        >
          <SavingContext value={busy}>
            {SECTIONS.map(({ name, detail, icon, fields }) => (
              <SectionCard
                key={name}
                detail={detail}
                icon={icon}
                {...frame(name)}
                onOpened={bringUp}
              >
                {name === IDENTITY.name && (
                  <LogoButton
                    logo={business.data.logo_url}
                    busy={busy}
                    onPress={settings.uploadLogo}
                  />
                )}
                {fields.map((field) => (
                  <BusinessField
                    key={field}
                    field={field}
                    value={values[field]}
                    onChange={(value) => edit(field, value)}
                    error={errors[field]}
                    business={business.data}
                  />
                ))}
              </SectionCard>
            ))}
          </SavingContext>

          {!!message && (
            <AppText kind="strong" accessibilityLiveRegion="polite">
              {textos(message)}
            </AppText>
          )}
          {elsewhere.map(([field, error]) => (
            <AppText key={field} kind="error">
              {[textos(textsOf(field).label).replace(' *', ''), textos(error!)]
                .filter(Boolean)
                .join(': ')}
            </AppText>
          ))}
          {!!errors.moneda && (
            // An invalid currency can only be corrected in the workshop's setup, which this button
            // opens.
            <Button
              kind="secondary"
              title="Completar datos del negocio →"
              onPress={() => router.push('/taller/bienvenida')}
            />
          )}
          {settings.changed && (
            <Button title={textos('Guardar datos del negocio')} busy={busy} onPress={save} />
          )}

          <SectionCard
            detail="Colores, tipografía y estilo de la app"
            icon="color-palette-outline"
            {...frame(THEME)}
            onOpened={bringUp}
          >
            <SelectorTema onFailure={() => page.current?.scrollToEnd()} />
          </SectionCard>
          {!first && (
            <Button
              kind="secondary"
              title="Portada y diseño de cotizaciones →"
              onPress={() => router.push('/taller/perfil')}
            />
          )}
        </KeyboardAwareScrollView>
      )}
    </PantallaTaller>
  );
}

const styles = {
  column: { gap: 12, paddingHorizontal: 16, paddingTop: 8 },
} as const;
