/** The server's online research about a company, with its conclusions for the sales staff. */
export type ProspectingDetail = {
  /** The status of the research: "processing" while it is still running. */
  enrichment_status?: string | null;
  photo_url?: string | null;
  photos?: string[] | null;
  custom_photos?: string[] | null;
  google_types?: string[] | null;
  business_type?: string | null;
  website?: string | null;
  rating?: number | string | null;
  reviews_count?: number | null;
  reviews?: CompanyReview[] | null;
  review_summary?: string | null;
  editorial_summary?: string | null;
  news_summary?: string | null;
  founded_year?: number | string | null;
  main_person?: string | null;
  main_person_role?: string | null;
  locations_count?: number | null;
  awards?: string | null;
  talking_points?: string[] | null;
  sales_strategy?: string | null;
  pain_relevance?: string | null;
};

export type CompanyReview = {
  id?: number;
  author_name?: string | null;
  rating?: number | string | null;
  text?: string | null;
};
