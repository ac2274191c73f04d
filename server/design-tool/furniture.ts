/**
 * Describes furniture as lists of boxes and writes such lists as binary glTF files. `modelFile`
 * stores the geometry of a single cube, and each box is a node that moves and stretches it. There
 * is one mesh per entry of `MATERIALS`, so a box gets its colour through the choice of its mesh.
 * `chunk` and `numbers` then pack the JSON description and the geometry into the binary layout.
 */
type Triple = [x: number, y: number, z: number];
/** A box of a 3D model. `at` is its centre, in metres. Y points up. */
export type Part = { at: Triple; size: Triple; material: keyof typeof MATERIALS };

/** The materials' colours in glTF format: red, green, blue and opacity, from 0 to 1. */
export const MATERIALS = { wood: [0.36, 0.2, 0.1, 1], cloth: [0.1, 0.27, 0.26, 1] };

/**
 * Puts a leg in each corner, standing on the floor at y = 0. Half the thickness is taken off on
 * each side to keep the legs within the given size: a width of 0.4 puts their centres at x = ±0.18
 * and their outer faces at ±0.2.
 */
const legs = (width: number, height: number, depth: number, thick = 0.04): Part[] =>
  [-1, 1].flatMap((x) =>
    [-1, 1].map((z): Part => ({
      at: [(x * (width - thick)) / 2, height / 2, (z * (depth - thick)) / 2],
      size: [thick, height, thick],
      material: 'wood',
    })),
  );

/** The firm's sample furniture designs, keyed by the prefix of their file names. */
export const FURNITURE: Record<string, Part[]> = {
  silla: [
    ...legs(0.4, 0.42, 0.41),
    { at: [0, 0.46, 0], size: [0.47, 0.08, 0.48], material: 'cloth' },
    { at: [0, 0.72, -0.21], size: [0.45, 0.36, 0.06], material: 'cloth' },
    { at: [-0.2, 0.52, -0.21], size: [0.04, 0.12, 0.04], material: 'wood' },
    { at: [0.2, 0.52, -0.21], size: [0.04, 0.12, 0.04], material: 'wood' },
  ],
  taburete: [
    ...legs(0.35, 0.695, 0.35),
    { at: [0, 0.25, 0.155], size: [0.27, 0.03, 0.03], material: 'wood' },
    { at: [0, 0.25, -0.155], size: [0.27, 0.03, 0.03], material: 'wood' },
    { at: [0, 0.74, 0], size: [0.42, 0.09, 0.42], material: 'cloth' },
  ],
};

/** Vertices, normals and triangle indices of a cube with edges of 1 m. */
function cube() {
  const positions: number[] = [];
  const normals: number[] = [];
  const indices: number[] = [];
  for (const axis of [0, 1, 2]) {
    for (const sign of [1, -1]) {
      // Each face has four vertices of its own, 24 in all, because a corner needs a different
      // normal for each face that it belongs to.
      const first = positions.length / 3;
      for (const [u, v] of [
        [-1, -1],
        [1, -1],
        [1, 1],
        [-1, 1],
      ] as const) {
        const corner = [0, 0, 0];
        corner[axis] = sign / 2;
        // Multiplying by `sign` mirrors the opposite face, so that its triangles also run
        // counterclockwise when seen from outside. Without it, viewers that hide back faces would
        // leave out three sides.
        corner[(axis + 1) % 3] = (u * sign) / 2;
        corner[(axis + 2) % 3] = v / 2;
        positions.push(...corner);
        normals.push(...[0, 1, 2].map((one) => (one === axis ? sign : 0)));
      }
      // Splits the face into two triangles. The second face starts at vertex 4 and gives 4, 5, 6
      // and 4, 6, 7.
      indices.push(...[0, 1, 2, 0, 2, 3].map((corner) => first + corner));
    }
  }
  return { positions, normals, indices };
}

/** Creates a 3D model that consists of the given boxes, as a binary glTF file. */
export function modelFile(parts: Part[]): Buffer {
  const { positions, normals, indices } = cube();
  // The order must match the buffer views below, whose offsets are sums of these lengths: 288
  // bytes of positions, 288 of normals and 72 of indices.
  const blocks = [new Float32Array(positions), new Float32Array(normals), new Uint16Array(indices)];
  const content = Buffer.concat(blocks.map(({ buffer }) => Buffer.from(buffer)));
  const [corners, looks, sides] = blocks.map(({ byteLength }) => byteLength) as Triple;
  const materials = Object.entries(MATERIALS);

  // Meshes and materials share the order of `MATERIALS`, so a mesh's index is also that of its
  // material. All meshes refer to the same three accessors, and `scale` turns the 1 m cube into a
  // box of the wanted size.
  const gltf = {
    asset: { version: '2.0' },
    scene: 0,
    scenes: [{ nodes: parts.map((_, i) => i) }],
    nodes: parts.map(({ at, size, material }) => ({
      mesh: materials.findIndex(([name]) => name === material),
      translation: at,
      scale: size,
    })),
    meshes: materials.map((_, material) => ({
      primitives: [{ attributes: { POSITION: 0, NORMAL: 1 }, indices: 2, material }],
    })),
    materials: materials.map(([name, baseColorFactor]) => ({
      name,
      pbrMetallicRoughness: { baseColorFactor, metallicFactor: 0, roughnessFactor: 0.8 },
    })),
    accessors: [
      {
        bufferView: 0,
        componentType: 5126,
        count: positions.length / 3,
        type: 'VEC3',
        min: [-0.5, -0.5, -0.5],
        max: [0.5, 0.5, 0.5],
      },
      { bufferView: 1, componentType: 5126, count: normals.length / 3, type: 'VEC3' },
      { bufferView: 2, componentType: 5123, count: indices.length, type: 'SCALAR' },
    ],
    bufferViews: [
      { buffer: 0, byteOffset: 0, byteLength: corners, target: 34962 },
      { buffer: 0, byteOffset: corners, byteLength: looks, target: 34962 },
      { buffer: 0, byteOffset: corners + looks, byteLength: sides, target: 34963 },
    ],
    buffers: [{ byteLength: content.length }],
  };
  const text = Buffer.from(JSON.stringify(gltf));
  // The JSON chunk has to come first. It is padded with spaces, which keep it valid JSON, and the
  // binary chunk with zero bytes.
  const chunks = [chunk('JSON', text, ' '), chunk('BIN\0', content, '\0')];
  // The 12 bytes are the file header: the word `glTF`, the version and this total size, at 4 bytes
  // each.
  const size = 12 + chunks.reduce((sum, { length }) => sum + length, 0);
  return Buffer.concat([Buffer.from('glTF'), numbers(2, size), ...chunks]);
}

const numbers = (...values: number[]) => Buffer.from(new Uint32Array(values).buffer);

/** A chunk of a binary glTF file, padded to a multiple of four bytes. */
function chunk(type: string, content: Buffer, filler: string) {
  // Gives the number of bytes up to the next multiple of four: 10 bytes need 2 more, and 12 need
  // none. The length written in front includes this padding.
  const rest = Buffer.from(filler.repeat(-content.length & 3));
  return Buffer.concat([numbers(content.length + rest.length), Buffer.from(type), content, rest]);
}
