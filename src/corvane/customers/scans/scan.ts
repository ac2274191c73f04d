/** A room or a single object, scanned in 3D. All lengths are metres. */
export type Scan = {
  id: number;
  name?: string | null;
  /** The server's processing status, such as "processing" or "ready". */
  status?: string | null;
  device_model?: string | null;
  captured_at?: string | null;
  notes?: string | null;
  preview_url?: string | null;
  model_url?: string | null;
  stats?: ScanStats | null;
  dimensions?: ScanDimensions | null;
};

type ScanStats = {
  room_area_sqm?: number | string | null;
  walls_count?: number | null;
  windows_count?: number | null;
  doors_count?: number | null;
  objects_count?: number | null;
};

type ScanDimensions = {
  width_m?: number | string | null;
  length_m?: number | string | null;
  height_m?: number | string | null;
};

/** A 3D scan with all its details, as returned by the endpoint for a single scan. */
export type ScanDetail = Partial<Scan> & {
  photos?: { url?: string | null }[] | null;
  designer_files?: DesignerFile[] | null;
  floor_plan?: ScanFloorPlan | null;
};

export type DesignerFile = {
  id: number;
  name?: string | null;
  url?: string | null;
  /** The file's size in bytes. */
  size?: number | null;
};

/** A room seen from above. Coordinates are in metres: x points right, and z points down. */
export type ScanFloorPlan = {
  bounds?: { min_x: number; min_z: number; max_x: number; max_z: number } | null;
  walls?: PlanSegment[] | null;
  doors?: PlanSegment[] | null;
  windows?: PlanSegment[] | null;
  objects?: PlanObject[] | null;
};

export type PlanSegment = { x1: number; z1: number; x2: number; z2: number };

/** A piece of furniture: its centre, its unrotated size, and its rotation in degrees. */
export type PlanObject = {
  cx: number;
  cz: number;
  w: number;
  d: number;
  angle?: number | null;
  category?: string | null;
};

/** A 3D model that a capture left on the phone. */
export type ScanModel = {
  /** What was captured: "roomplan" for a room, "photogrammetry" for an object. */
  kind: string;
  uri: string;
  /** The file's format: "glb". Anything else counts as USDZ. */
  format?: string | null;
};

export type RoomCaptureResult = {
  deviceModel?: string | null;
  /** The capture's own description of the room, as JSON. */
  rawJson?: string | null;
  models?: ScanModel[] | null;
  /** The path of the only 3D model, if `models` is missing. */
  modelUri?: string | null;
  previewUri: string;
};

export type ObjectCaptureResult = {
  deviceModel?: string | null;
  uri: string;
  format?: string | null;
  previewUri?: string | null;
};
