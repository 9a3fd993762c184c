"""Who lives in the camp. They wear what their figures wear in the world, whose colours are in people/cast.py."""
from lib.palette import LEATHER, TEAL, colour
from . import barber, hats
from .beasts import Beast, Muzzle
from .cast import person
from .clothes import wear_armour
from .hair import Groom, Style
from .head import Face
from .sitting import Sitter


@person('Cook')
def _():
    s = Sitter(
        Face(
            skin=1,
            age=0.5,
            weight=1,
            smile=0.75,
            nose=0.3,
            nose_width=0.8,
            hook=-0.5,
            ears=0.4,
            iris='#6d8590',
            lids=0.25,
            jaw=0.5,
            seed=2,
        ),
        'Blond',
        (3, 4, 15),
        1.15,
    )
    s.put_on(hats.bandana())
    s.groom.beard(0.42)
    s.groom.moustache(0.34, 0.4)
    s.bust.shirt(colour('#93402f'), neck=0.10)
    s.bust.apron(colour('#cdbf9f'))
    return s


@person('Mechanic')
def _():
    s = Sitter(
        Face(
            skin=3,
            woman=True,
            age=0.28,
            smirk=0.7,
            cheekbones=0.5,
            nose=0.1,
            brows=(0.2, 0.35),
            lids=0.15,
            grime=0.3,
            iris='#4a3420',
            lips=0.2,
            seed=3,
        ),
        'Dark',
        (-1, -3, 20),
    )
    s.put_on(hats.goggles())
    s.hair(Groom.towards((0, 0.55, 1.25)), Style(length=1.0, lift=0.045, weight=0, thick=0.011))
    s.groom.bun((0, 0.50, 1.22), (0.36, 0.33, 0.30))
    s.bust.shirt(colour('#cfc3a6'), neck=0.12)
    s.bust.apron(colour('#5f4230'))
    return s


@person('Guard')
def _():
    s = Sitter(
        Face(
            skin=5,
            age=0.42,
            jaw=0.9,
            chin=0.5,
            ridge=0.7,
            brows=(-0.3, 0.8),
            lids=0.3,
            nose_width=0.8,
            lips=0.4,
            scar=(0.30, 0.42, 0.52, -0.22),
            iris='#3a281a',
            stubble=0.5,
            seed=4,
        ),
        'Dark',
        (2, 0, 16),
        1.1,
    )
    s.put_on(hats.helmet())
    wear_armour(s)
    return s


@person('Sentry')
def _():
    s = Sitter(
        Face(skin=3, age=0.5, long=0.7, weight=-0.5, nose=0.6, lids=0.7, brows=(0.3, 0.1), smile=-0.4, iris='#5d6a50', seed=21),
        'Brown',
        (4, -4, 20),
        1.08,
    )
    s.put_on(hats.cap())
    barber.cut(s, 'UniqueShort')
    barber.shave(s, 'ShortBeard')
    wear_armour(s)
    return s


@person('Trader')
def _():
    s = Sitter(
        Face(
            skin=2,
            age=0.55,
            long=0.9,
            weight=-0.8,
            nose=0.9,
            hook=0.7,
            cheekbones=0.6,
            smirk=-0.6,
            lids=0.45,
            freckles=0.7,
            stubble=0.5,
            iris='#4f7a70',
            brows=(0.4, 0),
            ears=0.7,
            seed=5,
        ),
        'Foxy',
        (1, 4, 21),
        0.94,
    )
    s.put_on(hats.hat())
    barber.cut(s, 'UniqueShort')
    s.groom.moustache(0.42, 0.9)
    s.bust.shirt(colour('#c0ad86'), neck=0.12)
    s.bust.jacket(colour('#8a4a30'), leather=True)
    s.bust.scarf(TEAL, turns=2)
    return s


@person('Listener')
def _():
    s = Sitter(Face(skin=2, woman=True, seed=6), 'Brown', (2, -3, 18))
    s.masked = True
    s.put_on(hats.gas_mask())
    s.put_on(hats.hood(colour('#8c8452')))
    s.bust.shirt(colour('#8c8452'), neck=0.05)
    s.bust.scarf(colour('#736c42'), turns=2, end=False)
    s.bust.strap([(0.95, -0.5, -2.8), (0.62, -0.4, -2.2), (0.5, 0.3, -1.7)], LEATHER * 0.6)
    return s


@person('Youth')
def _():
    s = Sitter(
        Face(
            skin=5,
            age=0.0,
            weight=-0.5,
            smile=0.7,
            eyes=0.6,
            ears=1,
            brows=(0.6, 0),
            nose=-0.5,
            hook=-0.4,
            chin=-0.4,
            jaw=-0.5,
            lids=-0.1,
            iris='#4a2e18',
            lips=0.4,
            seed=7,
        ),
        'Dark',
        (-3, 6, 17),
        0.84,
    )
    barber.cut(s, 'Facon')
    s.bust.shirt(colour('#c08a30'), neck=0.10)
    s.bust.jacket(colour('#64496c'))
    return s


@person('Scout')
def _():
    s = Sitter(
        Face(
            skin=2,
            age=0.3,
            weight=-0.5,
            jaw=0.3,
            cheekbones=0.7,
            lids=0.5,
            brows=(-0.2, 0.3),
            stubble=0.8,
            scar=(-0.50, -0.16, -0.24, -0.44),
            iris='#7b8a5c',
            nose=0.2,
            seed=8,
        ),
        'Brown',
        (2, -2, 20),
    )
    s.put_on(hats.cap())
    barber.cut(s, 'UniqueShort')
    s.bust.shirt(colour('#b3a27a'), neck=0.10)
    s.bust.jacket(colour('#56684c'))
    s.bust.strap([(-1.0, -0.5, -2.9), (-0.72, -0.45, -2.3), (-0.58, 0.3, -1.75)], LEATHER * 0.6, studs=colour('#b08a40'))
    return s


@person('Trainer')
def _():
    s = Sitter(
        Face(
            skin=4, age=0.72, jaw=0.6, ridge=0.4, weight=0.2, brows=(-0.1, 0.5), nose=0.2, nose_width=0.6, iris='#3d2a1a', seed=9
        ),
        'DarkGray',
        (2, 1, 15),
        1.1,
    )
    s.put_on(hats.glasses(s.head, colour('#4a4a48'), square=True))
    s.hair(barber.CROWN, Style(length=0.18, lift=0.05), receding=0.5)
    s.groom.beard(0.13)
    s.groom.moustache(0.22, 0.3)
    s.bust.shirt(colour('#3f5066'), neck=0.10, collar=True)
    s.bust.jacket(colour('#5d5236'), sleeves=False, collar=False)
    return s


@person('Lidia')
def _():
    s = Sitter(
        Face(
            skin=3,
            woman=True,
            age=0.3,
            weight=-0.4,
            cheekbones=0.9,
            jaw=0.3,
            lids=0.35,
            brows=(-0.2, 0.6),
            smile=-0.15,
            freckles=1,
            iris='#6f8a4c',
            nose=0.2,
            scar=(0.20, 0.30, 0.34, 0.12),
            seed=14,
        ),
        'Foxy',
        (1, -3, 21),
    )
    barber.cut(s, 'Girl_Braids')
    s.bust.shirt(colour('#8a3b30'), neck=0.10)
    s.bust.jacket(colour('#4a302a'), leather=True)
    s.bust.scarf(colour('#a83a30'), turns=2)
    return s


@person('Dog')
def _():
    return Beast(Muzzle(colour('#9a6a38'), colour('#d8b888'), colour('#5a3a22'), '#4a2c14', 0.20), colour('#3f7a7c'), (-2, 7, 28))
