"""Thin things: corrugated iron and hanging cloth. Both can be given a back, since only fronts are drawn."""
import math
import numpy as np
from .noise import noise, patches, smoothstep
from .space import unit
from .wear import rusty


def grid(rows, columns):
    i, j = np.arange(rows)[:, None], np.arange(columns)[None, :]
    k = columns + 1
    return np.stack([i * k + j, i * k + j + 1, (i + 1) * k + j + 1, (i + 1) * k + j], -1).reshape(-1, 4)


def corrugated(
    m, corner, across, along, width, length, paint, at=None, rust=0.45, wave=0.055, pitch=0.30, sag=0, curl=0, back=False, row=0.9
):
    """Waves run `along`; the front looks towards across x along. Ridges are brighter, grooves darker."""
    seed = m.rng.randrange(999)
    across, along = unit(across), unit(along)
    out = np.cross(across, along)
    waves = max(2, round(width / pitch))
    rows = max(1, round(length / row))
    a, t = np.meshgrid(np.linspace(0, width, waves * 4 + 1), np.linspace(0, 1, rows + 1))
    crest = np.array([1, 1, -1, -1])[np.arange(waves * 4 + 1) % 4]
    lift = crest * wave - sag * np.sin(t * math.pi) * (0.6 + 0.4 * np.sin(a / width * math.pi))
    if curl:
        lift = lift + curl * np.clip(t - 0.7, 0, 1) ** 2 * 11 * np.clip(a / width - 0.4, 0, 1)
    reach = length * t + (noise(np.stack([a * 3 + seed, t * 0], -1), 1, seed) - 0.5) * 0.12 * (t > 0.99)
    points = np.asarray(corner, float) + a[..., None] * across + reach[..., None] * along + lift[..., None] * out
    flat = np.stack([a, 0 * a, t * length], -1).reshape(-1, 3)
    shade = np.broadcast_to(np.where(crest > 0, 1.1, 0.80), a.shape).reshape(-1, 1)
    end = (np.minimum(t, 1 - t) * length).reshape(-1, 1)
    colours = rusty(paint, rust, seed)(flat) * shade * (1 - 0.22 * (1 - smoothstep(0, 0.35, end)))
    two_sided(m, points, grid(rows, waves * 4), colours, at, out if back else None, smooth=False)


def cloth(m, corners, colour, at=None, sag=0.3, cells=10, fold=0.08, stripes=None, back=True, drop=(0, 0, -1)):
    """Hangs between four corners a, b, c, d in a ring. `stripes` is (second colour, count)."""
    seed = m.rng.randrange(99)
    a, b, c, d = [np.asarray(q, float) for q in corners]
    columns = cells if np.isscalar(cells) else cells[0]
    rows = cells if np.isscalar(cells) else cells[1]
    u, v = np.meshgrid(np.linspace(0, 1, columns + 1), np.linspace(0, 1, rows + 1))
    u, v = u[..., None], v[..., None]
    points = (a * (1 - u) + b * u) * (1 - v) + (d * (1 - u) + c * u) * v
    ripple = noise(np.concatenate([u * 6, v * 2.5, 0 * u + seed], -1), 1, seed)[..., None]
    belly = sag * 9.6 * u * (1 - u) * v * (1 - v) + sag * 0.5 * np.sin(u * math.pi) * (1 - 4 * v * (1 - v))
    points = points + np.asarray(drop, float) * (belly - (ripple - 0.5) * fold * 2)
    worn = patches(np.concatenate([u * 3, v * 3, 0 * u], -1), 1, seed + 3)[..., None]
    colours = np.asarray(colour) * (0.7 + 0.3 * ripple + 0.4 * worn)
    if stripes is not None:
        colours = np.where(np.floor(u * stripes[1]) % 2 == 0, colours, np.asarray(stripes[0]) * (0.75 + 0.5 * worn))
    out = unit(np.cross(c - a, d - b))
    two_sided(m, points, grid(rows, columns), colours.reshape(-1, 3), at, out if back else None, smooth=True)


def two_sided(m, points, faces, colours, at, out, smooth):
    """The back lies just behind the front, so that the two never fight."""
    m.add(points.reshape(-1, 3), faces, colours, at=at, smooth=smooth)
    if out is not None:
        m.add(points.reshape(-1, 3) - out * 0.004, faces[:, [0, 3, 2, 1]], colours * 0.7, at=at, smooth=smooth)
