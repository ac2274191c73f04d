/*
 * Ranks the members by the response that others give to their photos. Each request computes the
 * scores afresh from the feed, so nothing has to be kept up to date when someone likes or
 * comments. The full standings are built first; the page, the ranks and the user's own place are
 * all taken from them.
 */
import type { PuestoRanking } from '@/community/ranking/api';

import { pageOf } from '../answers';
import type { Api, Ctx, World } from '../types';
import { ownMember, type Member } from './members';

type Score = { likes: number; comments: number; points: number };
type Standing = Score & { member: Member; rank: number | null };

/** A member's score for their photos: one point per like and two per comment by other members. */
function scoreOf(person: number, { feed }: World): Score {
  // Posts without an image earn nothing.
  const photos = feed.posts.filter(({ author, image }) => author === person && image);
  // Takes the ids of the people behind each like or comment and leaves out the author. People
  // aren't deduplicated, so two comments by one person count twice.
  const count = (people: (post: (typeof photos)[number]) => number[]) =>
    photos.flatMap(people).filter((id) => id !== person).length;
  const likes = count((post) => [...post.likes]);
  const comments = count((post) => post.comments.map(({ author }) => author));
  // For example, 3 likes and 2 comments make 7 points.
  return { likes, comments, points: likes + 2 * comments };
}

/**
 * The members by score, highest first. Equal scores share a rank; members without points have none.
 */
function standings(world: World, country?: string): Standing[] {
  // The country filter runs before ranking, so with a country set, ranks count within that
  // country.
  const scored = world.members
    .filter(({ country_code }) => !country || country_code === country)
    .map((member) => ({ member, ...scoreOf(member.person_id, world) }))
    .sort((a, b) => b.points - a.points);
  // The rank is the position of the first member with the same points. Points of 10, 7, 7 and 3
  // give ranks 1, 2, 2 and 4. This relies on the sort above.
  return scored.map((one) => ({
    ...one,
    rank: one.points ? scored.findIndex(({ points }) => points === one.points) + 1 : null,
  }));
}

function entry({ member, rank, points }: Standing): PuestoRanking {
  const { person_id, name, slug, avatar, country_code, country } = member;
  return { person_id, rank, name, slug, avatar_url: avatar, points, country_code, country };
}

/**
 * Searches the full standings and not the page, so users see their rank wherever they stand. The
 * result is null when the country filter leaves them out.
 */
function ownStanding(c: Ctx, all: Standing[]) {
  const own = all.find(({ member }) => member.person_id === c.get('account').personId);
  if (!own) return null;
  const { member, rank, points, likes, comments } = own;
  return { person_id: member.person_id, rank, points, likes, comments };
}

function countriesOf({ members }: World) {
  // The map keeps one name per code, and members who lack a code or name are dropped below.
  const names = new Map(members.map(({ country_code, country }) => [country_code, country]));
  return [...names]
    .flatMap(([code, name]) => (code && name ? [{ code, name }] : []))
    .sort((a, b) => a.name.localeCompare(b.name, 'es'));
}

export function paths(api: Api) {
  api.get('/admin/feed/leaderboard', (c) => {
    const world = c.get('world');
    const all = standings(world, c.req.query('country'));
    const { data, meta } = pageOf(c, all, 30);
    return c.json({
      data: data.map(entry),
      meta: {
        ...meta,
        countries: countriesOf(world),
        my_country: ownMember(c).country_code,
        me: ownStanding(c, all),
      },
    });
  });
}
