"""Those who take a toll, and those who cannot be talked to."""
from lib.palette import RED, colour
from . import barber, hats
from .beasts import Beast, Muzzle
from .cast import person
from .hair import Groom, Style
from .head import Face
from .sitting import Sitter
from .things import Thing


@person('Stray')
def _():
    s = Sitter(
        Face(
            skin=4,
            age=0.3,
            brows=(-0.4, 1),
            lids=0.35,
            ridge=0.6,
            scar=(-0.16, 0.5, -0.42, -0.1),
            grime=0.8,
            iris='#8a6a30',
            seed=16,
        ),
        'Dark',
        (4, 2, 18),
        1.08,
    )
    s.put_on(hats.face_scarf(RED))
    s.hair(Groom.away_from((0, 0.3, 1.0), 0.2), Style(length=0.55, lift=0.14, mess=0.35))
    s.bust.shirt(colour('#6a2f28'), neck=0.12)
    s.bust.plates(colour('#8a4a30'), 9)
    s.bust.pad(1, colour('#a8452e'), spikes=True)
    return s


@person('Stray_Lanky')
def _():
    s = Sitter(
        Face(
            skin=2,
            age=0.4,
            long=1,
            weight=-1,
            nose=0.7,
            cheekbones=0.8,
            lids=0.5,
            brows=(0.2, 0.2),
            ears=0.6,
            grime=0.7,
            stubble=0.6,
            iris='#7a8a5c',
            seed=27,
        ),
        'Blond',
        (5, 3, 17),
        0.9,
    )
    s.put_on(hats.hard_hat())
    barber.cut(s, 'UniqueShort')
    _stray(s)
    return s


@person('Stray_Red')
def _():
    s = Sitter(
        Face(
            skin=1,
            woman=True,
            age=0.2,
            brows=(-0.1, 0.9),
            smirk=0.8,
            freckles=1,
            cheekbones=0.5,
            grime=0.6,
            iris='#5f9a50',
            seed=28,
        ),
        'Foxy',
        (2, -5, 19),
    )
    s.hair(barber.CROWN, Style(length=0.8, lift=0.22, mess=0.4, curl=0.06))
    _stray_coat(s)
    return s


@person('Stray_Limper')
def _():
    s = Sitter(
        Face(
            skin=4,
            age=0.75,
            weight=0.4,
            jaw=0.6,
            nose_width=1,
            nose=0.5,
            hook=0.6,
            lids=0.3,
            brows=(0, 0.7),
            grime=0.6,
            iris='#4a3420',
            scar=(-0.16, 0.6, -0.40, -0.35),
            seed=29,
        ),
        'DarkGray',
        (4, 4, 14),
        1.1,
    )
    s.put_on(hats.helmet(colour('#6d6a5c'), RED))
    barber.shave(s, 'BeardAndMustache')
    _stray(s, (-1, 1))
    return s


@person('Stray_Quiet')
def _():
    s = Sitter(
        Face(skin=3, woman=True, age=0.3, brows=(0.2, -0.1), lids=0.1, eyes=0.3, grime=0.5, iris='#9aa8a0', seed=30),
        'Dark',
        (3, 0, 12),
    )
    s.put_on(hats.face_scarf(RED))
    barber.cut(s, 'Girl_PartedBangs')
    s.bust.shirt(colour('#8a3b30'), neck=0.10)
    s.bust.jacket(colour('#4a302a'), leather=True)
    return s


@person('Stray_Lookout')
def _():
    s = Sitter(
        Face(skin=5, age=0.15, long=0.3, weight=-0.5, brows=(0.3, 0.4), ears=0.6, smirk=-0.5, grime=0.4, iris='#3a281a', seed=31),
        'Dark',
        (-4, 3, 22),
        0.95,
    )
    s.put_on(hats.cap())
    barber.cut(s, 'UniqueShort')
    _stray(s)
    return s


@person('Stray_Collector')
def _():
    s = Sitter(
        Face(
            skin=4,
            woman=True,
            age=0.6,
            weight=0.8,
            jaw=0.5,
            smile=0.6,
            lids=0.5,
            brows=(0.5, 0.4),
            lips=0.5,
            nose_width=0.6,
            iris='#6a4a20',
            seed=32,
        ),
        'Dark',
        (-1, -4, 16),
        1.08,
    )
    s.put_on(hats.hat(brim=0.60))
    barber.cut(s, 'Girl_Braids')
    _stray_coat(s)
    return s


@person('Stray_Knifeman')
def _():
    s = Sitter(
        Face(
            skin=2,
            age=0.35,
            weight=-0.4,
            cheekbones=0.7,
            ridge=0.6,
            smirk=0.9,
            lids=0.3,
            brows=(-0.3, 0.8),
            grime=0.4,
            scar=(-0.62, -0.2, -0.20, -0.5),
            iris='#7a9aa8',
            seed=33,
        ),
        'Dark',
        (3, -4, 20),
    )
    barber.cut(s, 'Facon')
    barber.shave(s, 'Whiskers')
    _stray(s)
    return s


@person('Wolf')
def _():
    return Beast(Muzzle(colour('#6a6a68'), colour('#b5ad9c'), colour('#35363a'), '#d0a030', 0.36, True), None, (3, -2, 28))


@person('Newt')
def _():
    return Thing('Animals/Newt', 60)


@person('Nest')
def _():
    return Thing('Nature/Nest')


@person('Third_Gate')
def _():
    return Thing('Furniture/Sluice_Wheel', 30)


@person('Pobeda')
def _():
    return Thing('Vehicles/Car', 25, 0.85)


def _stray(s, pads=(1,), shade='#8a4a30'):
    s.bust.shirt(colour('#6a2f28'), neck=0.12)
    s.bust.plates(colour(shade), 9)
    for side in pads:
        s.bust.pad(side, colour('#a8452e'), spikes=True)


def _stray_coat(s):
    s.bust.shirt(colour('#8a3b30'), neck=0.10)
    s.bust.jacket(colour('#4a302a'), leather=True)
    s.bust.scarf(colour('#a83a30'), turns=2)
