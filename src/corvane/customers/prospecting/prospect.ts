type Count = number | null;
type Text = string | null;

/** A review of a restaurant, from the web or added by hand. */
export type ProspectReview = {
  /** A review without an id can't be removed. */
  id?: Count;
  author_name?: Text;
  /** The rating in stars, from 1 to 5. */
  rating?: Count;
  /** The age of the review in the source's own words, such as "2 months ago". */
  relative_time?: Text;
  published_at?: Text;
  /** The source of the review: "manual" if a user added it. */
  source?: Text;
  text?: Text;
};

/** A person at a restaurant who was found by an online search. */
export type ProspectContact = {
  id: number;
  /** The id of the firm's contact that this person is linked to. */
  person_id?: Count;
  name?: Text;
  headline?: Text;
  photo_url?: Text;
  role?: Text;
  is_primary?: boolean | null;
  is_decision_maker?: boolean | null;
  seniority?: Text;
  email?: Text;
  phone?: Text;
  linkedin?: Text;
  twitter_url?: Text;
  city?: Text;
  state?: Text;
  country?: Text;
  departments?: string[] | null;
  employment_history?:
    { title?: Text; organization_name?: Text; current?: boolean | null }[] | null;
  education?: { school_name?: Text; degree?: Text; field_of_study?: Text }[] | null;
};

export type ProspectArticle = {
  id: number;
  title?: Text;
  body?: Text;
  image_url?: Text;
  /** The article's date, as a text that is shown unchanged. */
  published_at?: Text;
  /** The source of the article: "manual" if a user added it. */
  source?: Text;
  source_url?: Text;
};

/** A restaurant that may become a customer. Lists contain only some of these fields. */
export type ProspectLead = {
  id: number;
  company_name?: Text;
  contact_name?: Text;
  address?: Text;
  city?: Text;
  state?: Text;
  zip?: Text;
  lat?: Count;
  lng?: Count;
  phone?: Text;
  website?: Text;
  /** The average rating on Google, up to 5 stars. */
  rating?: number | string | null;
  reviews_count?: Count;
  price_level?: Count;
  google_types?: string[] | null;
  google_maps_url?: Text;
  photos?: string[] | null;
  /** The URLs of photos that users added. Only these can be removed. */
  custom_photos?: string[] | null;
  reviews?: ProspectReview[] | null;
  review_summary?: Text;
  news?: ProspectArticle[] | null;
  news_summary?: Text;
  yelp_url?: Text;
  yelp_rating?: Count;
  yelp_reviews?: Count;
  tripadvisor_rank?: Text;
  instagram_followers?: Count;
  facebook_followers?: Count;
  /** The lead's status with the firm; "new" if nobody has worked on it yet. */
  corvane_status?: Text;
  corvane_order_count?: Count;
  corvane_quote_count?: Count;
  /** The restaurant's total revenue for the firm, in US dollars. */
  corvane_total_revenue?: Count;
  corvane_last_contact?: Text;
  corvane_contact_notes?: Text;
  /** Null until the server has scored the lead. */
  score?: number | string | null;
  /** The name of the staff member who claimed the lead. */
  project_manager_name?: Text;
  contacts_count?: Count;
  contacts?: ProspectContact[] | null;
  /** AI research, in this and the next six fields: a text, or a list of texts or records. */
  pain_relevance?: unknown;
  sales_strategy?: unknown;
  talking_points?: unknown;
  objections?: unknown;
  known_events?: unknown;
  awards?: unknown;
  media_mentions?: unknown;
  /** The lead's name and status, in the fields that the CRM's list uses. */
  business?: Text;
  company?: Text;
  name?: Text;
  status?: Text;
};
