"""What is too fine for the corners of a ground: blades, pebbles, cracks and ruts, in a picture that is laid over it."""
import os
import numpy as np
import bpy
from lib.catalogue import CONTENT
from lib.noise import noise, patches, smoothstep

PIXELS = 2048
FINER = 2  # drawn in more pixels than are kept

HAY, STRAW, SHADE, OLIVE = (np.array(c, np.float32) for c in ((1.95, 1.8, 1.35), (1.68, 1.5, 1.05), (0.6, 0.62, 0.55), (0.74, 0.86, 0.6)))
PALE, GREY = (np.array(c, np.float32) for c in ((1.35, 1.45, 1.95), (0.95, 1.05, 1.5)))


class Detail:
    """Factors for the colours below: 1 changes nothing, 2 is the most. Later things lie on those before."""

    def __init__(self, seed, reach=32, pale=None):
        """`reach` is how far the picture goes from the middle, in metres, as the level's `GroundDetail` says too.

        `pale` says where the ground is light, so that grass shows darker there.
        """
        self.seed, self.reach, self.pale = seed, reach, pale
        self.side = PIXELS * FINER
        self.pixel = 2 * reach / self.side
        self.random = np.random.RandomState(seed)
        self.pixels = np.ones((self.side, self.side, 3), np.float32)

    def shade(self, factor):
        """`factor` takes (x, z) points and gives one number for each."""
        across = np.linspace(self.reach, -self.reach, PIXELS)
        for rows in np.array_split(np.arange(PIXELS), 32):
            points = np.stack(np.meshgrid(across, across[rows]), -1)
            part = np.repeat(np.repeat(factor(points), FINER, 0), FINER, 1)
            self.pixels[rows[0] * FINER:(rows[-1] + 1) * FINER] *= part[..., None]

    def _put(self, points, tints):
        # The picture lies as the ground does in its own space: turned half round.
        at = np.rint((self.reach - points) / self.pixel).astype(int)
        inside = ((at >= 0) & (at < self.side)).all(-1)
        self.pixels[at[inside][:, 1], at[inside][:, 0]] = tints[inside]

    def blades(self, roots, length, tints, lean=0.9):
        """Thin at the tip and bent; most of them point away from who looks."""
        count, r = len(roots), self.random
        turned = np.pi / 2 + r.normal(0, lean, count)
        long = length * r.uniform(0.5, 1.3, count)
        bend = r.normal(0, 0.5, count)
        shade = tints[r.randint(len(tints), size=count)] * r.uniform(0.85, 1.15, (count, 1)).astype(np.float32)
        for t in np.linspace(0, 1, int(length * 1.3 / self.pixel) + 2):
            angle = turned + bend * t
            spots = roots + np.stack([np.cos(angle), np.sin(angle)], -1) * (long * t)[:, None]
            colour = shade * np.float32(0.6 + 0.42 * t)
            if self.pale is not None:
                colour = colour * np.where(self.pale(spots), 0.6, 1)[:, None].astype(np.float32)
            if t < 0.75:
                self._put(spots + [self.pixel, 0], colour * 0.8)
            if t < 0.4:
                self._put(spots - [self.pixel, 0], colour)
            self._put(spots, colour)

    def tufts(self, middles, spread, each, length, tints):
        """Several blades from one foot, which is dark."""
        for reach in np.linspace(0, spread, 4):
            around = self.random.uniform(0, 2 * np.pi, (6, len(middles)))
            for a in around:
                self._put(middles + np.stack([np.cos(a), np.sin(a) * 0.6], -1) * reach + [0.03, -0.02], np.tile(SHADE, (len(middles), 1)))
        roots = np.repeat(middles, each, 0)
        self.blades(roots + self.random.normal(0, spread * 0.5, roots.shape), length, tints)

    def pebbles(self, middles, size=(0.025, 0.1)):
        """Lit from the upper left."""
        r = self.random
        wide = size[0] + (size[1] - size[0]) * r.rand(len(middles)) ** 4
        tint = np.array([PALE, GREY])[r.randint(2, size=len(middles))] * r.uniform(0.8, 1.1, (len(middles), 1)).astype(np.float32)
        steps = np.arange(-size[1], size[1] + self.pixel, self.pixel)
        for shadow in (True, False):
            for dz in steps:
                for dx in steps:
                    inside = np.hypot(dx, dz * 1.25) <= wide
                    if not inside.any():
                        continue
                    lit = np.clip(0.86 + (dz - dx) / wide[inside] * 0.26, 0.5, 1.2)[:, None].astype(np.float32)
                    if shadow:
                        self._put(middles[inside] + [dx + 0.035, dz - 0.03], np.tile(SHADE, (inside.sum(), 1)))
                    else:
                        self._put(middles[inside] + [dx, dz], tint[inside] * lit)

    def scattered(self, count, density):
        """Points where `density` (0 to 1) wants them."""
        points = self.random.uniform(-self.reach, self.reach, (int(count * (self.reach / 32) ** 2), 2))
        return points[self.random.rand(len(points)) < density(points)]

    def overgrow(self, grass, verge, bare):
        """Pebbles, single blades, and tufts: all over where `grass` is 1, along a `verge`, and hardly where the ground is `bare`."""
        drift = lambda p: smoothstep(0.62, 0.8, patches(p, 0.33, self.seed + 61, 2))
        thick = lambda p: smoothstep(0.35, 0.75, patches(p, 0.3, self.seed + 76, 2)) * (1 - bare(p))
        self.pebbles(self.scattered(60000, lambda p: 0.06 + 0.4 * verge(p) + 0.3 * drift(p)))
        self.blades(self.scattered(260000, lambda p: grass(p) * (0.12 + 0.6 * thick(p))), 0.13, np.array([SHADE, OLIVE, STRAW, HAY]), 1.4)
        self.tufts(self.scattered(26000, lambda p: grass(p) * (0.03 + 0.4 * thick(p)) + verge(p)), 0.08, 10, 0.36, np.array([OLIVE, STRAW, HAY, HAY]))

    def factors(self):
        return self.pixels.reshape(PIXELS, FINER, PIXELS, FINER, 3).mean((1, 3))

    def write(self, name):
        small = self.factors()
        # Beyond its edge the picture goes on as it ends: with nothing.
        far = np.abs(np.linspace(-1, 1, PIXELS))
        fade = smoothstep(0.995, 0.93, np.maximum(far[:, None], far[None, :]))[..., None]
        save(name, np.clip((1 + (small - 1) * fade) / 2, 0, 1), 78)


def save(name, factors, quality):
    """Writes the picture beside the level's layout."""
    pixels = np.ones((PIXELS, PIXELS, 4), np.float32)
    pixels[..., :3] = factors
    image = bpy.data.images.new(name, PIXELS, PIXELS)
    image.colorspace_settings.name = 'Non-Color'
    image.pixels.foreach_set(pixels.ravel())
    image.filepath_raw = os.path.join(CONTENT, 'Levels', name, 'ground.jpg')
    image.file_format = 'JPEG'
    bpy.context.scene.render.image_settings.quality = quality
    image.save()
    print(f'{name}: a picture of {os.path.getsize(image.filepath_raw) // 1024} KB')


def grit(points, seed):
    return 0.93 + 0.14 * noise(points, 11, seed) + 0.10 * (noise(points, 4.3, seed + 1) - 0.5)


def hairlines(points, seed, cell=1.9):
    """1 in the fine cracks of tar and concrete: nets in patches, whose meshes are about a `cell` wide."""
    bent = points + np.stack([noise(points, 0.7, seed + 74 + i) for i in range(2)], -1) - 0.5
    return cracked(bent, cell, seed + 72, 0.035) * smoothstep(0.45, 0.62, patches(points, 0.2, seed + 73, 2))


def crack(random, start, steps, long=0.6):
    """A long one: it keeps its heading, turns little by little, and wavers."""
    path, heading = [np.asarray(start, float)], random.rand() * 6.28
    for _ in range(steps):
        heading += random.uniform(-0.15, 0.15)
        turned = heading + random.uniform(-0.8, 0.8)
        path.append(path[-1] + [np.cos(turned) * long, np.sin(turned) * long])
    return path


def cracked(points, cell, seed, wide=0.06):
    """1 in the joints of dried mud."""
    p = points / cell
    base = np.floor(p)
    first = np.full(p.shape[:-1], 9.0)
    second = first.copy()
    for i in (-1, 0, 1):
        for j in (-1, 0, 1):
            corner = base + (i, j)
            n = corner[..., 0] * 127.1 + corner[..., 1] * 311.7 + seed
            spot = corner + np.stack([np.sin(n) * 43758.5 % 1, np.sin(n * 1.7 + 3) * 24634.6 % 1], -1)
            far = np.linalg.norm(spot - p, axis=-1)
            second = np.minimum(second, np.maximum(first, far))
            first = np.minimum(first, far)
    return smoothstep(wide, wide * 0.3, second - first)
