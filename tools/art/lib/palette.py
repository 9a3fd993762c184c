"""The colours of the world, as linear values ready for vertex colours."""
import numpy as np


def linear(srgb):
    srgb = np.asarray(srgb, float)
    return np.where(srgb <= 0.04045, srgb / 12.92, ((srgb + 0.055) / 1.055) ** 2.4)


def colour(code):
    code = code.lstrip('#')
    return linear([int(code[i : i + 2], 16) / 255 for i in (0, 2, 4)])


def mix(a, b, t):
    a, b = np.asarray(a, float), np.asarray(b, float)
    return a + (b - a) * t


EARTH, DRY_GRASS, STRAW, OLIVE = map(colour, ('#6b5a41', '#8c7a55', '#a79a6b', '#4a4a33'))
CONCRETE, STEEL, RUST, RUST_LIGHT = map(colour, ('#8a8780', '#5d6468', '#8f4e2c', '#b5703c'))
WOOD, LEATHER, CLOTH_GREEN, CLOTH_BLUE = map(colour, ('#5b4330', '#7d6648', '#56604a', '#3f4a55'))
RADIATION, TOXIN, ANOMALY = map(colour, ('#c9d94a', '#5fae5a', '#8a6bd1'))
LAMP, FIRE = map(colour, ('#ffb257', '#ff7a33'))
NIGHT, SHADOW, FOG = map(colour, ('#1b2430', '#2e3b4a', '#9fb0b5'))

BONE, DARK, RUBBER = map(colour, ('#cfc6a8', '#15171a', '#2a2a2b'))
RED, TEAL, OCHRE, BRASS = map(colour, ('#8e3b32', '#45696a', '#b08238', '#a8853f'))
GLASS, SKY_GLASS, PAPER, SACKING = map(colour, ('#2a3438', '#93a5a8', '#cdbf96', '#a3946c'))

# Faded paint that sheets, drums and boards come in.
PAINTS = [colour(c) for c in ('#6f8288', '#8a8780', '#7c6a52', '#8b6b4a', '#5e7068', '#9a8f78', '#7a5a48')]
