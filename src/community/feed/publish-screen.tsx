import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGoBack } from '@/community/use-go-back';
import { showAlert } from '@/core/device/dialogs';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { pickPictures, takePicture } from '@/core/device/pictures';
import { useLostPicture } from '@/core/device/use-lost-picture';
import { useAuth } from '@/core/session/auth-provider';
import { personIdOf } from '@/core/session/person';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { useKeptForm } from '@/core/session/use-kept-form';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { FormBar } from '@/core/ui/form-bar';
import { Input } from '@/core/ui/input';
import { tellNotSaved } from '@/core/ui/use-form';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { createPost, type Publicacion } from './api';
import { showPublished } from './feed-pages';
import { newPostForm, postOnce, whyNotPublished } from './publish';

const TITLE = 'Nueva publicación';

type Source = 'camera' | 'library';

const NO_ACCESS: Record<Source, string> = {
  camera: 'Activa la cámara para tomar la foto.',
  library: 'Activa el acceso a tus fotos.',
};

/** The screen for publishing a post: a photo with an optional caption. */
export function Publicar() {
  const { st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  const goBack = useGoBack();
  const { isFocused } = useNavigation();
  const { user } = useAuth();
  // Go back only if this screen is still in front: the user may have left it during the save.
  const close = () => (isFocused() ? goBack() : undefined);
  const { fields, set, saving: publishing, save } = useKeptForm(newPostForm(close));
  // Discards the draft without navigating. `forgetsOnLeave` only discards a draft that no other
  // screen uses, and the feed uses this one.
  const { close: discard, failure } = useKeptForm(newPostForm());
  // After a lost response, an alert tells the user to check the feed, and "Cancelar" is the visible
  // way there. So leaving right after a failure keeps the draft for one more opening.
  const [failureOnOpening] = useState(failure);
  useForgetOnLeave(() => {
    if (!failure || failure === failureOnOpening) discard();
  });
  // Keeps the sent post visible while the screen closes, after the draft is cleared.
  const [sent, setSent] = useState<typeof fields>();
  const { photo, text } = sent ?? fields;
  const choice = useOneAtATime();
  useLostPicture('post', ({ uri }) => set('photo', uri));

  const choose = (source: Source) =>
    choice.run(async () => {
      const options = { crop: true, quality: 0.8 };
      try {
        const chosen = await (source === 'camera' ? takePicture(options) : pickPictures(options));
        if (chosen === 'denied') return showAlert('Permiso necesario', NO_ACCESS[source]);
        const [picture] = [chosen].flat();
        if (picture) set('photo', picture.uri);
      } catch {
        showAlert('No se pudo abrir la foto', 'Intenta de nuevo.');
      }
    });

  const publish = async () => {
    if (!photo) return;
    setSent(fields);
    let published: Partial<Publicacion> | undefined;
    const { saved, failure, left } = await save(async ({ photo, text }) => {
      const make = () => createPost(photo!, text);
      published = await postOnce(text.trim(), Number(personIdOf(user)), make);
    });
    if (saved) showPublished(published);
    else setSent(undefined);
    // `left` isn't enough to tell whether the user left this screen: it can be false just because
    // the feed uses the same draft.
    const isGone = left || !isFocused();
    if (failure) tellNotSaved('Error al publicar', whyNotPublished(failure), isGone && TITLE);
  };

  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <FormBar
        title={TITLE}
        cancel="Cancelar"
        onCancel={goBack}
        action="Publicar"
        onAction={publish}
        busy={publishing}
        disabled={!photo}
      />

      <KeyboardAwareScrollView
        bottomOffset={24}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[st.content, { paddingBottom: bottom + 24 }]}
      >
        {photo ? (
          <Pressable
            role="button"
            aria-label="Tocar para cambiar la foto"
            disabled={publishing}
            onPress={() => choose('library')}
            style={st.chosen}
          >
            <Image source={photo} contentFit="cover" style={st.preview} />
            <Text style={st.hint}>Tocar para cambiar la foto</Text>
          </Pressable>
        ) : (
          <View style={st.tiles}>
            <Tile icon="camera-outline" text="Tomar foto" onPress={() => choose('camera')} />
            <Tile
              icon="images-outline"
              text="Elegir de la galería"
              onPress={() => choose('library')}
            />
          </View>
        )}
        <Input
          style={st.words}
          value={text}
          onChangeText={(text) => set('text', text)}
          placeholder="Cuenta del trabajo: material, técnica, cliente…"
          aria-label="Texto de la publicación"
          multiline
          readOnly={publishing}
        />
      </KeyboardAwareScrollView>
    </View>
  );
}

type TileProps = {
  icon: 'camera-outline' | 'images-outline';
  text: string;
  onPress: () => void;
};

function Tile({ icon, text, onPress }: TileProps) {
  const { C, st } = useThemeStyles(styles);
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [st.tile, pressed && st.pressedTile]}
    >
      <Ionicons name={icon} size={32} color={C.accent} />
      <Text style={st.tileText}>{text}</Text>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    content: { gap: 16, padding: 16 },
    tiles: { flexDirection: 'row', gap: 12 },
    tile: {
      flex: 1,
      aspectRatio: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 12,
      padding: 12,
      borderWidth: 1,
      borderColor: C.border,
      borderRadius: 16,
      backgroundColor: C.card,
    },
    pressedTile: { backgroundColor: C.accentSoft },
    tileText: { fontSize: 15, fontWeight: '500', textAlign: 'center', color: C.text },
    chosen: { gap: 8 },
    preview: { width: '100%', aspectRatio: 1, borderRadius: 16, backgroundColor: C.card },
    hint: { fontSize: 13, textAlign: 'center', color: C.muted },
    words: { minHeight: 110 },
  }) as const;
