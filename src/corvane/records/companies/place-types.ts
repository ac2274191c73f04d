/*
 * Turns Google's place types into a short category label. The order of the given list decides, not
 * the order of the table: with "point_of_interest", "food" and "bar", the first has no label, so
 * the result is "Restaurant". Several types may share one label.
 */
import type { PlaceType } from './company';

/** The app's labels for Google's place types. */
const PLACE_TYPE_LABELS = new Map(
  Object.entries({
    lodging: 'Hotel',
    hotel: 'Hotel',
    resort_hotel: 'Resort',
    motel: 'Motel',
    bed_and_breakfast: 'B&B',
    bar: 'Bar',
    wine_bar: 'Wine Bar',
    pub: 'Pub',
    night_club: 'Night Club',
    nightclub: 'Night Club',
    cafe: 'Café',
    coffee_shop: 'Coffee Shop',
    bakery: 'Bakery',
    ice_cream_shop: 'Ice Cream',
    sushi_restaurant: 'Sushi Bar',
    pizza_restaurant: 'Pizza',
    mexican_restaurant: 'Mexican',
    chinese_restaurant: 'Chinese',
    japanese_restaurant: 'Japanese',
    korean_restaurant: 'Korean',
    thai_restaurant: 'Thai',
    italian_restaurant: 'Italian',
    french_restaurant: 'French',
    mediterranean_restaurant: 'Mediterranean',
    greek_restaurant: 'Greek',
    american_restaurant: 'American',
    seafood_restaurant: 'Seafood',
    steak_house: 'Steakhouse',
    steakhouse: 'Steakhouse',
    barbecue_restaurant: 'BBQ',
    hamburger_restaurant: 'Burgers',
    fast_food_restaurant: 'Fast Food',
    fine_dining_restaurant: 'Fine Dining',
    buffet_restaurant: 'Buffet',
    catering_service: 'Catering',
    food_court: 'Food Court',
    spa: 'Spa',
    gym: 'Gym',
    store: 'Retail',
    shopping_mall: 'Mall',
    banquet_hall: 'Banquet Hall',
    event_venue: 'Event Venue',
    country_club: 'Country Club',
    restaurant: 'Restaurant',
    food: 'Restaurant',
  }),
);

/** A venue's category: the label of the first of its Google place types that has one. */
export function categoryFromPlaceTypes(types: PlaceType[] | null | undefined): string | null {
  // A null or missing list is treated as an empty one.
  for (const entry of types ?? []) {
    // An entry is either the type itself or a record that holds it.
    const type = typeof entry === 'string' ? entry : entry?.place_type;
    // The table's keys are in lower case, so " Night_Club " is found as "night_club". The fallback
    // keeps `toLowerCase` from being called on null.
    const label = PLACE_TYPE_LABELS.get((type ?? '').toLowerCase().trim());
    if (label) return label;
  }
  // Null lets `companyCategory` go on to its next source.
  return null;
}
