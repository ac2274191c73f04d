/*
 * Runs the members' feed from posts held in memory, newest first. The starting posts are generated
 * from an index, with likes and comments by other members, and the handlers then add, remove and
 * change posts in that same list. Stored posts hold only person ids; names, avatars and the
 * visitor's own like are looked up when a record is sent. If reactions are switched on, one member
 * answers likes and comments on his posts a few seconds later.
 */
import type { Comentario, Publicacion } from '@/community/feed/api';

import { nextId, pageOf, refuse, remove } from '../answers';
import { COMMENTS, ENDINGS, GLIMPSES, LONG_CAPTIONS, PIECES, QUESTIONS } from './feed-texts';
import { imageAddress, keepImage } from './images';
import { ago, DAY, MINUTE } from '../clock';
import { luckOf, type Luck } from '../luck';
import type { Api, Ctx, World } from '../types';
import { memberOf, seed as seedMembers } from './members';

/** A comment on a post. `author` is a person id. */
type Comment = { id: number; author: number; body: string; created_at: string };
type Post = {
  id: number;
  author: number;
  /** File name of the picture. Posts that ask a question may have none. */
  image: string | null;
  caption: string | null;
  created_at: string;
  /**
   * Person ids of those who like the post. Being a set, it counts a member once, however often
   * they like it.
   */
  likes: Set<number>;
  /** The post's comments, oldest first. The app gets them newest first. */
  comments: Comment[];
};

/** Id of a member who returns likes: he likes a post of anyone who likes or comments on his. */
const GRATEFUL = 107;
/** Id of a new member who has no posts, comments or likes yet. */
const NEWCOMER = 160;

export function seed() {
  return {
    /** All posts, newest first. */
    posts: makePosts(400),
  };
}

/** Generates posts, always the same ones: a few from today, the others from the past years. */
export function makePosts(count: number): Post[] {
  // Authors, likes and comments are all drawn from this list, so replacing the id here keeps the
  // newcomer out of all three.
  const people = seedMembers().map(({ person_id: id }) => (id === NEWCOMER ? 161 : id));
  return Array.from({ length: count }, (_, i) => {
    const luck = luckOf(`post-${i}`);
    // Some members post often and some rarely. Marta (id 101) has a post near the top.
    const author = i === 2 ? 101 : i === 4 ? GRATEFUL : people[skewed(luck, people.length)]!;
    // The power packs posts towards today: index 0 is 7 to 47 minutes old, index 200 about 308
    // days, index 399 about 996. The smallest step, from index 0 to 1, is about 54 minutes, more
    // than the random 40, so the list stays newest first.
    const age = 7 * MINUTE + (i / 400) ** 1.7 * 1000 * DAY + luck.between(0, 40) * MINUTE;
    const others = people.filter((id) => id !== author);
    // Squaring favours small numbers: a draw of 0.9 gives no comments, 2 gives 4, and the most is
    // 6.
    const few = Math.floor(luck.between(0, 2.6) ** 2);
    const appeal = luck.between(0, 0.75) ** 1.6;
    // Ids fall as posts get older, so the newest has the highest. Indexes 5, 95, 185 and so on get
    // 47 comments, for a long thread.
    return {
      id: count - i,
      author,
      ...content(i, luck),
      created_at: ago(age),
      likes: new Set(others.filter(() => luck.happens(appeal))),
      comments: makeComments(count - i, i % 90 === 5 ? 47 : few, age, others, luck),
    };
  });
}

/**
 * Favours the front of the list: with 100 members, a draw of 0.5 gives index 35 rather than 50.
 */
const skewed = (luck: Luck, length: number) => Math.floor(luck.between(0, 1) ** 1.5 * length);

function content(i: number, luck: Luck): Pick<Post, 'image' | 'caption'> {
  if (i % 23 === 8) return { image: null, caption: luck.pick(QUESTIONS) };
  // `4x5` is listed twice to make it twice as likely as each other shape.
  const shape = luck.pick(['1x1', '4x5', '4x5', '3x2', 'pano']);
  const glimpse = luck.happens(0.35) && luck.pick(Object.keys(GLIMPSES));
  const subject = glimpse || luck.pick(Object.keys(PIECES));
  const image = `${subject}-${i + 1}-${shape}.svg`;
  if (luck.happens(0.15)) return { image, caption: null };
  if (glimpse) return { image, caption: luck.pick(GLIMPSES[glimpse]!) };
  const caption =
    i % 11 === 3 ? luck.pick(LONG_CAPTIONS) : luck.pick(PIECES[subject]!) + luck.pick(ENDINGS);
  return { image, caption };
}

function makeComments(
  id: number,
  count: number,
  age: number,
  people: number[],
  luck: Luck,
): Comment[] {
  // Spreads the comments evenly between the post and now, oldest first: three comments on a post 8
  // days old are 6, 4 and 2 days old.
  return Array.from({ length: count }, (_, n) => ({
    id: id * 1000 + n,
    author: luck.pick(people),
    body: COMMENTS[(id * 5 + n * 3) % COMMENTS.length]!,
    created_at: ago(age * (1 - (n + 1) / (count + 1))),
  }));
}

/** Likes the newest post of member `to` that member `from` hasn't liked yet. */
function likeBack({ feed }: World, from: number, to: number) {
  feed.posts.find((post) => post.author === to && !post.likes.has(from))?.likes.add(from);
}

function react(c: Ctx, post: Post) {
  const [world, visitor] = [c.get('world'), c.get('account').personId];
  if (!world.peopleReact || post.author !== GRATEFUL || visitor === GRATEFUL) return;
  // The delay lets the visitor's own request finish first. The world is read beforehand, so the
  // timer doesn't need the request.
  setTimeout(() => likeBack(world, GRATEFUL, visitor), 4000);
}

export function paths(api: Api) {
  api.get('/admin/feed', (c) => {
    // Without a person id this is `NaN`, which counts as no filter.
    const author = Number(c.req.query('person_id'));
    const { posts } = c.get('world').feed;
    const chosen = author ? posts.filter((post) => post.author === author) : posts;
    const { data, meta } = pageOf(c, chosen);
    return c.json({ data: data.map((post) => postRecord(c, post)), meta });
  });

  api.post('/admin/feed', async (c) => {
    const world = c.get('world');
    const { image: sent, caption } = c.get('body');
    const image = await keepImage(world, sent);
    if (!image) refuse(422, 'El archivo debe ser una imagen.');
    const post: Post = {
      id: nextId(world.feed.posts),
      author: c.get('account').personId,
      image,
      caption: typeof caption === 'string' ? caption : null,
      created_at: ago(),
      likes: new Set(),
      comments: [],
    };
    world.feed.posts.unshift(post);
    return c.json({ data: postRecord(c, post) }, 201);
  });

  api.delete('/admin/feed/:id', (c) => {
    const post = askedPost(c);
    if (post.author !== c.get('account').personId) {
      refuse(403, 'Solo puedes borrar tus publicaciones.');
    }
    remove(c.get('world').feed.posts, post);
    return c.json({ success: true });
  });

  api.post('/admin/feed/:id/like', (c) => {
    const post = askedPost(c);
    const me = c.get('account').personId;
    // `delete` tells whether the like was there. If it was, this request has taken it back; if
    // not, it is added below.
    const liked = !post.likes.delete(me);
    if (liked) {
      post.likes.add(me);
      react(c, post);
    }
    return c.json({ data: { liked, likes_count: post.likes.size } });
  });

  api.get('/admin/feed/:id/comments', (c) => {
    const post = askedPost(c);
    // Copied first, because `reverse` would turn round the stored comments themselves.
    const { data, meta } = pageOf(c, [...post.comments].reverse());
    return c.json({ data: data.map((comment) => commentRecord(c, comment)), meta });
  });

  api.post('/admin/feed/:id/comments', (c) => {
    const post = askedPost(c);
    const { body } = c.get('body');
    if (!body?.trim()) refuse(422, 'Escribe un comentario.');
    // Follows the numbering of the generated comments: the tenth comment on post 12 gets id 12009.
    const comment: Comment = {
      id: post.id * 1000 + post.comments.length,
      author: c.get('account').personId,
      body,
      created_at: ago(),
    };
    post.comments.push(comment);
    react(c, post);
    return c.json({ data: commentRecord(c, comment) }, 201);
  });
}

const askedPost = (c: Ctx): Post =>
  c.get('world').feed.posts.find(({ id }) => id === Number(c.req.param('id'))) ??
  refuse(404, 'Esta publicación ya no existe.');

function postRecord(c: Ctx, post: Post): Publicacion {
  const { name, slug, avatar } = memberOf(c, post.author);
  return {
    id: post.id,
    image_url: imageAddress(c, post.image),
    caption: post.caption,
    created_at: post.created_at,
    likes_count: post.likes.size,
    liked_by_me: post.likes.has(c.get('account').personId),
    comments_count: post.comments.length,
    author: { person_id: post.author, name, slug, avatar_url: avatar },
  };
}

function commentRecord(c: Ctx, { id, author, body, created_at }: Comment): Comentario {
  const { name, avatar } = memberOf(c, author);
  return { id, body, created_at, author: { name, avatar_url: avatar } };
}
