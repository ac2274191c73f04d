/*
 * Pins down which pictures of a company are collected and which details count as reviews or as a
 * profile.
 */
import { companyPhotoUrls, hasAiProfile, hasReviews } from './found-online';

test('pictures come from three places, each once', () => {
  const [a, b, c] = ['a', 'b', 'c'].map((name) => `https://pictures.example/${name}.jpg`);
  const company = {
    id: 1,
    prospecting_detail: { photos: [a!, 'avatar.png', b!], custom_photos: [b!, c!] },
    files: [{ url: a }, { url: null }, { url: 'store/front.jpg' }],
  };
  // `a` and `b` each occur twice but keep their first place. The bare 'avatar.png' and the null
  // url vanish, and the stored file's path becomes a full image address.
  expect(companyPhotoUrls(company)).toEqual([
    a,
    b,
    c,
    expect.stringMatching(/\/admin\/image\/store\/front\.jpg$/),
  ]);
  expect(companyPhotoUrls(null)).toEqual([]);
});

// A rating of 0 counts as a review, whereas a founding year of 0 doesn't make a profile.
test.each([
  [null, false, false],
  [{ rating: 0 }, true, false],
  [{ reviews: [], review_summary: '', founded_year: 0, talking_points: [] }, false, false],
  [{ talking_points: ['Ask for the owner.'] }, false, true],
  [{ reviews: [{}], founded_year: '1990' }, true, true],
])('of %j there are reviews: %s, a profile: %s', (detail, reviews, profile) => {
  expect(hasReviews(detail)).toBe(reviews);
  expect(hasAiProfile(detail)).toBe(profile);
});
