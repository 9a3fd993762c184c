"""The lie of the Verge, as the map of the world has it: a dry lake, a broken dam, and hills that nobody climbs."""
import numpy as np
from lib.noise import noise, patches, smoothstep
from lib.palette import colour, mix
from .terrain import along

SIZE = 64  # from the middle to the edge
LAKE = (-21, -3)
CAMP, STREET, LANDING, WATER = (-22, 17), (39, -9), (-33, -31), (9, -19)
# The wall of the dam, and the gap in it.
DAM = [(13, 40), (17, 26), (18.5, 12), (18.5, 7)], [(18.5, -5), (18, -18), (14, -33), (9, -44)]
ROAD = [(-70, 33), (-46, 27), (-31, 19.5), (-22, 13.6), (-6, 12), (8, 6.5), (19, 1), (29, -4), (39, -5.6), (50, -12), (70, -17)]
TRAILS = [
    [(-22, 14), (-29, 3), (-27, -12), (-33, -27)],
    [(-33, -28), (-14, -37), (2, -33), (10, -20), (17, 0)],
    [(27, -3), (33, 12), (30, 28), (36, 40)],
    [(41, -6), (37, -22), (28, -34)],
]
STREAM = [(-26, -10), (-12, -8), (4, -2), (16, 0.5), (24, 5), (30, 16), (44, 22), (70, 30)]
# Places stand level: x, z, reach.
BURNT = [(-47, 3, 7), (4, -17, 5), (46, 31, 8)]
LEVEL = [(*CAMP, 7), (*STREET, 10), (*LANDING, 6), *((x, z, 2) for x, z, _ in BURNT)]

MUD, SILT, CRUST, SHORE = map(colour, ('#8a7a5c', '#a3926e', '#c2b48e', '#6e6248'))
EARTH, MEADOW, HAY, MOSS = map(colour, ('#6f6046', '#807650', '#a1935f', '#5b5c3c'))
ROCK, CLIFF, SNOWY = map(colour, ('#7d7466', '#5b5449', '#a39a86'))
TRACK, WET, SICK = map(colour, ('#b7a27a', '#4d5a44', '#a9b548'))


def _rolling(points):
    return (patches(points, 0.045, 3, 2) - 0.5) * 2.2 + (patches(points, 0.2, 13, 2) - 0.5) * 0.5


def lake(points):
    """0 in the middle of the dry lake, 1 at its old shore, more outside."""
    x, z = (points[..., 0] - LAKE[0]) / 36, (points[..., 1] - LAKE[1]) / 27
    return np.hypot(x, z) + (patches(points, 0.05, 21, 2) - 0.5) * 0.35


def hills(points):
    """0 where people get about, 1 high up in the hills around."""
    far = np.maximum(np.abs(points[..., 0]), np.abs(points[..., 1])) * 0.55 + np.hypot(points[..., 0], points[..., 1]) * 0.45
    gate = np.minimum(along(points, ROAD), along(points, STREAM)) - 4
    return smoothstep(48, 63, far + (patches(points, 0.06, 33, 2) - 0.5) * 15) * smoothstep(0, 8, gate)


def height(points):
    points = np.asarray(points, float)
    high = hills(points)
    result = _rolling(points) - 1.6 * smoothstep(1.02, 0.55, lake(points))
    result = result + high * (11 + 9 * (patches(points, 0.11, 9, 3) - 0.3)) + high * np.abs(noise(points, 0.16, 5) - 0.5) * 7
    for x, z, reach in LEVEL:
        near = smoothstep(reach + 5, reach, np.hypot(points[..., 0] - x, points[..., 1] - z))
        result = result + (_rolling(np.array([[x, z]]))[0] * 0.4 - result) * near
    bed = smoothstep(2.6, 0.6, along(points, STREAM))
    return result - 0.55 * bed - 0.1 * smoothstep(1.8, 1.0, along(points, ROAD)) * (1 - high)


def trodden(points):
    """1 on roads and tracks."""
    ragged = (patches(points, 0.5, 6, 2) - 0.5) * 0.9
    track = smoothstep(0.95, 0.45, np.min([along(points, p) for p in TRAILS], 0) + ragged)
    return np.maximum(track, smoothstep(1.9, 1.3, along(points, ROAD) + ragged * 0.5))


def tints(points):
    """All that is soft. Whatever has a rim is drawn into the picture, which can darken as it likes but not lighten much."""
    large, middle, small = (patches(points, s, seed)[..., None] for s, seed in ((0.06, 11), (0.2, 5), (0.9, 8)))
    tint = mix(EARTH, MEADOW, smoothstep(0.35, 0.65, large))
    tint = mix(tint, HAY, smoothstep(0.55, 0.8, middle) * 0.7)
    tint = mix(tint, MOSS, smoothstep(0.5, 0.75, 1 - middle) * 0.6)
    # The lake went in steps, and each of them left a rim.
    depth = lake(points)[..., None]
    bed = smoothstep(1.03, 0.9, depth)
    dry = mix(mix(MUD, SILT, middle), CRUST, smoothstep(0.55, 0.8, small) * 0.3)
    rings = smoothstep(0.12, 0.02, np.abs((depth * 8 + middle * 0.5) % 1 - 0.5)) * smoothstep(0.25, 0.5, depth)
    tint = mix(tint, mix(dry, SHORE, rings * 0.45), bed)
    high = hills(points)[..., None]
    rock = mix(mix(CLIFF, ROCK, middle), SNOWY, smoothstep(0.55, 0.95, high) * small)
    tint = mix(tint, rock, smoothstep(0.12, 0.4, high))
    wet = smoothstep(2.4, 1.1, along(points, STREAM))[..., None] * (1 - 0.5 * high)
    tint = mix(tint, WET, wet * 0.75)
    for x, z, reach in BURNT:
        near = np.hypot(points[..., 0] - x, points[..., 1] - z)[..., None] + (middle - 0.5) * 6
        tint = mix(tint, SICK, smoothstep(reach, reach * 0.4, near) * (0.25 + 0.5 * small))
    # Dust lies under road and tracks, and is blown a little beyond.
    track = smoothstep(1.9, 0.7, np.min([along(points, p) for p in TRAILS], 0))[..., None]
    road = smoothstep(3.4, 2.0, along(points, ROAD))[..., None]
    tint = mix(tint, TRACK, np.maximum(track * 0.75, road))
    return tint * (0.84 + 0.32 * small * (1 - road) + 0.16 * road)
