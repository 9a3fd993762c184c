"""What years do to things: rust, dust, and the dark in corners."""
import math
import numpy as np
from .flaking import Mottled
from .noise import noise, patches, smoothstep
from .palette import DRY_GRASS, EARTH, LEATHER, RUST, WOOD, colour, mix

_RUST_DEEP, _RUST_BRIGHT, _DUST = colour('#4b3329'), colour('#8a5535'), colour('#85796a')

# How wide the rims of rust are, in its own measure.
_RIM = 0.05


def wood(rng, tint=1.0):
    """No two boards are alike."""
    return (mix(WOOD, LEATHER, rng.random()) * rng.uniform(0.85, 1.3) + 0.012) * tint


def rusty(paint, amount=0.5, seed=0, grain=1.0):
    """Paint that gives way to rust at sharp edges, in runs from top to bottom."""
    paint = np.asarray(paint, float)

    def shade(points):
        p = np.asarray(points, float) * grain + seed * 3.17
        large = patches(p * [1, 1, 0.35], 0.9, seed)
        small = patches(p, 3.5, seed + 5, 2)[:, None]
        rust = smoothstep(0.97 - amount, 1.05 - amount, large * 0.66 + small[:, 0] * 0.34 + 0.10)[:, None]
        iron = mix(_RUST_DEEP, _RUST_BRIGHT, smoothstep(0.25, 0.75, small)) * (0.8 + 0.3 * large[:, None])
        return paint * (0.82 + 0.36 * small) * (1 - rust) + iron * rust

    return shade


def weathered(paint, seed, low=1.0, high=2.2, above=0.33, below=0.55, grain=1.7):
    """Rust in small flakes, more of it below `low` than above `high`, all under a film of dust."""
    upper, lower = rusty(paint, above, seed, grain), rusty(paint, below, seed + 3, grain * 0.9)

    def shade(points):
        points = np.asarray(points, float)
        worn = mix(upper(points), lower(points), smoothstep(high, low, points[:, 2])[:, None] * 0.85)
        return mix(worn, _DUST, 0.12 + 0.26 * patches(points, 0.9, seed + 8, 2)[:, None])

    return shade


def flaking(paint, seed, amount=0.4, low=1.9, ends=None, step=0.38):
    """Paint that has worn down to the rust, more of it below `low` and beyond `ends` along y, all under dust."""
    painted = paint if callable(paint) else lambda p: np.asarray(paint, float)

    def bare(p):
        more = smoothstep(low, low * 0.4, p[:, 2]) * 0.16
        if ends:
            more = more + smoothstep(ends, ends * 1.35, np.abs(p[:, 1])) * 0.1
        ragged = (patches(p * [1, 1, 0.6], 2.5, seed + 17, 2) - 0.5) * 1.15
        return patches(p * [1, 1, 0.7], 0.62, seed, 2) + ragged + more + amount - 1

    def shade(p):
        large, middle, small = (patches(p, grain, seed + n, 2)[:, None] for grain, n in ((0.9, 8), (1.1, 5), (1.1, 2)))
        iron = mix(_RUST_DEEP, _RUST_BRIGHT, 0.3 + 0.7 * small)
        worn = mix(painted(p) * (0.86 + 0.26 * middle), iron, smoothstep(-_RIM, _RIM, bare(p))[:, None] * 0.9)
        return mix(worn, _DUST, 0.1 + 0.24 * large)

    # Cut along both sides of each rim: across whole faces it would flow in steps.
    return Mottled(shade, step, [lambda p: bare(p) + _RIM, lambda p: bare(p) - _RIM])


def settle_dust(height, strength):
    """Things take the colour of the earth towards their feet."""
    earth = mix(EARTH, DRY_GRASS, 0.35) * 0.8

    def change(points, colours):
        cover = (1 - smoothstep(0, height, points[:, 2])) * strength * (0.5 + 0.9 * noise(points, 1.3, 3))
        cover = np.clip(cover, 0, 0.85)[:, None]
        return colours * (1 - cover) + earth * cover

    return change


def _hemisphere(count):
    """Directions around +z, denser towards it, spread evenly."""
    i = np.arange(count) + 0.5
    height = np.sqrt(1 - i / count)
    angle = i * math.pi * (3 - 5**0.5)
    radius = np.sqrt(1 - height**2)
    return np.stack([np.cos(angle) * radius, np.sin(angle) * radius, height], -1)


def openness(tree, points, normals, reach=1.1, rays=40, ground=True):
    """How much sky each point sees within `reach`, 0 to 1. `tree` is a BVHTree; the ground is the plane z = 0."""
    fan = _hemisphere(rays)
    helper = np.where(np.abs(normals[:, 2:]) < 0.9, [[0.0, 0.0, 1.0]], [[1.0, 0.0, 0.0]])
    side = np.cross(helper, normals)
    side /= np.maximum(np.linalg.norm(side, axis=1, keepdims=True), 1e-9)  # a face without area has none
    other = np.cross(normals, side)
    seen = np.zeros(len(points))
    start = points + normals * 0.012
    for ray in fan:
        directions = side * ray[0] + other * ray[1] + normals * ray[2]
        hits = np.full(len(points), reach)
        for i, (origin, direction) in enumerate(zip(start.tolist(), directions.tolist())):
            distance = tree.ray_cast(origin, direction, reach)[3]
            if distance is not None:
                hits[i] = distance
        if ground:
            falling = directions[:, 2] < -0.01
            hits[falling] = np.minimum(hits[falling], np.maximum(start[falling, 2], 0) / -directions[falling, 2])
        seen += np.clip(hits / reach, 0, 1) ** 0.7
    return seen / rays


def shadow(seen):
    """Occlusion never goes darker than half."""
    return 0.5 + 0.5 * smoothstep(0.12, 0.92, seen)
