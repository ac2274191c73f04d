/*
 * Shows a staff member's photo, either as a plain picture with an activity dot or as a button for
 * replacing it. A change goes from the picker to the upload as one job, which supplies the busy
 * state and reports a failure.
 */
import { StyleSheet, View } from 'react-native';

import { httpStatus } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { pickPictures } from '@/core/device/pictures';
import { personIdOf } from '@/core/session/person';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useIsSuperAdmin } from '@/corvane/kit/session/roles';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { colors } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ChangeablePhoto } from '@/corvane/kit/ui/changeable-photo';
import { ActiveDot } from '@/corvane/people/active-dot';
import { part } from '@/corvane/records/files/pick-files';

import { sendPhoto } from './api';
import { isActive, memberPicture, memberTitle, type TeamMember } from './member';

/** A staff member's photo. The person themselves and super admins can change it. */
export function UserPhoto({ member }: { member: TeamMember }) {
  const me = personIdOf(useAuth().user);
  const superAdmin = useIsSuperAdmin();
  const { busy, run } = useJobs(`photo of ${member.id}`, memberTitle(member));
  const picture = (
    <Avatar name={memberTitle(member)} imageUrl={memberPicture(member)} size={96} filled />
  );
  // Both ids are compared as strings, so 7 and '7' are the same person. The return has to stay
  // below the hooks, which must run on every render.
  if (!superAdmin && String(me) !== String(member.id)) {
    return (
      <View>
        {picture}
        <ActiveDot active={isActive(member)} ring={colors.bg} style={styles.dot} />
      </View>
    );
  }

  const changePhoto = async () => {
    // Wrapped before the picker opens, so that the upload belongs to the workstation that was
    // active at the tap, even if another is active by the time a picture is chosen.
    const send = inThisSpace(sendPhoto);
    const picked = await pickPictures({ crop: [1, 1], quality: 0.8 });
    if (picked === 'denied') {
      return showAlert('Permission needed', 'Allow photo access to set a profile picture.');
    }
    // Without a picked picture `file` is undefined, and the job ends without a request or a
    // message.
    const [file] = picked;
    if (file) await send(member, part(file, 'profile.jpg', 'image/jpeg'));
  };

  return (
    <ChangeablePhoto
      label="Change photo"
      busy={busy}
      onPress={() => void run('photo', changePhoto, 'Could not update photo', { whyNot })}
    >
      {picture}
    </ChangeablePhoto>
  );
}

/**
 * A 403 is a refusal that trying again won't change, so it gets its own words.
 */
const whyNot = (failure: unknown) =>
  httpStatus(failure) === 403
    ? 'Only admins can change profile photos right now.'
    : 'Please try again.';

const styles = StyleSheet.create({ dot: { position: 'absolute', right: 6, bottom: 6 } });
