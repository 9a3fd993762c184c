"""Who lives in the street, by the water, on the road and under the dam."""
from lib.palette import TEAL, colour
from . import barber, hats
from .cast import person
from .clothes import wear_armour, wear_poncho
from .hair import Groom, Style
from .head import Face
from .sitting import Sitter


@person('Keeper')
def _():
    s = Sitter(
        Face(
            skin=1,
            age=1.0,
            weight=-0.4,
            long=0.3,
            nose=0.6,
            hook=0.3,
            lids=0.5,
            brows=(0.5, -0.3),
            ears=0.9,
            iris='#7fa0b0',
            freckles=0.3,
            seed=10,
        ),
        'Gray',
        (3, 3, 16),
    )
    s.hair(barber.CROWN, Style(length=0.42, lift=0.09, mess=0.2), receding=0.9)
    s.groom.beard(0.75)
    s.groom.moustache(0.42, 0.8)
    wear_poncho(s)
    return s


@person('Osip')
def _():
    s = Sitter(
        Face(
            skin=1, age=0.95, weight=0.1, nose=0.8, nose_width=0.7, lids=0.3, smile=0.25, brows=(0.3, 0), iris='#6d8590', seed=11
        ),
        'Gray',
        (4, -3, 22),
    )
    s.put_on(hats.glasses(s.head))
    s.hair(Groom.away_from((0, 0.1, 1.1), 0.5), Style(length=0.75, lift=0.12, mess=0.22), receding=1.25)
    s.groom.beard(0.55)
    s.groom.moustache(0.36, 0.6)
    wear_poncho(s)
    return s


@person('Danek')
def _():
    s = Sitter(
        Face(
            skin=2,
            age=0.9,
            weight=-0.7,
            cheekbones=0.8,
            nose=0.4,
            long=0.5,
            lids=0.55,
            brows=(0.9, -0.5),
            smile=-0.4,
            iris='#5d6a70',
            seed=12,
        ),
        'Gray',
        (5, 2, 14),
        0.95,
    )
    s.put_on(hats.hat())
    barber.cut(s, 'UniqueShort')
    s.groom.beard(0.13)
    s.groom.moustache(0.24, 0.3)
    wear_poncho(s)
    return s


@person('Rosa')
def _():
    s = Sitter(
        Face(skin=1, woman=True, age=0.9, weight=0.7, smile=0.3, nose=0.2, lids=0.2, brows=(0.2, 0), iris='#5d7a8c', seed=13),
        'Gray',
        (2, 3, 18),
    )
    s.put_on(hats.glasses(s.head, colour('#8c4a3a'), 0.215))
    s.hair(Groom.towards((0, 0.5, 1.2)), Style(length=0.95, lift=0.07, weight=0, mess=0.12))
    s.groom.bun((0, 0.42, 1.20), (0.40, 0.36, 0.30))
    s.bust.shirt(colour('#c9bb94'), neck=0.10, collar=True)
    s.bust.jacket(colour('#8a6a3c'))
    return s


@person('Twelfth')
def _():
    s = Sitter(
        Face(
            skin=1,
            age=0.6,
            weight=-1,
            long=0.6,
            cheekbones=0.9,
            eyes=0.8,
            lids=-0.6,
            brows=(0.9, -0.9),
            iris='#b8c8cc',
            ears=0.2,
            lips=-0.6,
            seed=15,
        ),
        'Gray',
        (0, 0, 6),
        0.92,
    )
    s.hair(barber.CROWN, Style(length=0.22, lift=0.05), receding=0.4)
    s.bust.shirt(colour('#9a8a64'), neck=0.12)
    return s


@person('Settler')
def _():
    s = Sitter(
        Face(
            skin=3,
            woman=True,
            age=0.45,
            weight=0.5,
            smile=0.2,
            lids=0.2,
            nose=0.3,
            nose_width=0.5,
            brows=(0.2, 0.1),
            lips=0.4,
            iris='#4a3018',
            seed=17,
        ),
        'Dark',
        (2, 3, 16),
    )
    barber.cut(s, 'Girl_PonyTail')
    s.bust.shirt(colour('#c9bb94'), neck=0.10)
    s.bust.jacket(colour('#8a6a3c'))
    return s


@person('Ferryman')
def _():
    s = Sitter(
        Face(
            skin=4,
            age=0.15,
            weight=-0.4,
            long=0.5,
            cheekbones=0.5,
            smirk=0.7,
            nose=0.5,
            hook=-0.3,
            ears=0.8,
            iris='#3f6a5c',
            seed=18,
        ),
        'Brown',
        (0, 5, 19),
        0.94,
    )
    s.put_on(hats.bandana())
    s.bust.shirt(colour('#c0ad86'), neck=0.14)
    s.bust.jacket(colour('#8a4a30'), leather=True)
    s.bust.scarf(TEAL, turns=1)
    return s


@person('Pedlar')
def _():
    s = Sitter(
        Face(
            skin=1,
            age=0.8,
            weight=0.9,
            nose=0.9,
            nose_width=1,
            smile=0.8,
            lids=0.2,
            ears=0.5,
            iris='#5f8aa0',
            brows=(0.5, 0),
            seed=19,
        ),
        'Gray',
        (3, -3, 15),
        1.0,
    )
    s.put_on(hats.cap(badge=colour('#c79a3c')))
    barber.cut(s, 'UniqueShort')
    barber.shave(s, 'ShortBeard')
    s.bust.shirt(colour('#c0ad86'), neck=0.12, collar=True)
    s.bust.jacket(colour('#8a4a30'), leather=True)
    s.bust.scarf(TEAL, turns=1, stripes=colour('#cfc6a8'))
    return s


@person('Warden')
def _():
    s = Sitter(
        Face(skin=3, age=0.3, jaw=0.5, ridge=0.3, long=0.3, brows=(0.2, 0.2), iris='#5a4632', seed=20), 'Brown', (2, 2, 18), 1.08
    )
    s.put_on(hats.helmet())
    barber.shave(s, 'ShortBeard')
    wear_armour(s)
    return s


@person('Bruno')
def _():
    s = Sitter(
        Face(
            skin=3,
            age=0.6,
            weight=0.5,
            jaw=0.6,
            nose=0.8,
            hook=-0.4,
            lids=0.9,
            brows=(-0.2, 0.4),
            smile=0.2,
            iris='#51606a',
            seed=41,
        ),
        'Brown',
        (3, -3, -16),
        1.06,
    )
    s.put_on(hats.helmet())
    barber.shave(s, 'ShortBeard')
    wear_armour(s)
    return s


@person('Kamil')
def _():
    s = Sitter(
        Face(
            skin=5,
            age=0.1,
            eyes=0.8,
            lids=-0.5,
            brows=(1, -0.9),
            ears=0.7,
            weight=0.3,
            lips=0.4,
            smile=-0.5,
            iris='#3a281a',
            seed=22,
        ),
        'Dark',
        (-2, 3, 14),
        1.02,
    )
    s.put_on(hats.helmet())
    wear_armour(s)
    return s


@person('Juri')
def _():
    s = Sitter(
        Face(skin=3, age=0.45, weight=0.8, long=-0.4, nose=0.5, cheekbones=0.4, smile=0.9, lids=0.3, brows=(0.6, 0.1), iris='#3f3226', seed=43),
        'Dark',
        (2, 5, -20),
        1.04,
    )
    s.put_on(hats.hat())
    barber.cut(s, 'UniqueShort')
    s.bust.shirt(colour('#c0ad86'))
    s.bust.scarf(TEAL, turns=1, stripes=colour('#cfc6a8'))
    return s


@person('Drill')
def _():
    s = Sitter(
        Face(
            skin=4,
            woman=True,
            age=0.6,
            jaw=0.7,
            chin=0.4,
            cheekbones=0.6,
            lids=0.35,
            brows=(-0.2, 0.8),
            smile=-0.4,
            nose=0.4,
            iris='#4a3420',
            seed=23,
        ),
        'DarkGray',
        (-2, 0, 14),
    )
    s.put_on(hats.cap(colour('#5c6a46'), badge=colour('#c79a3c')))
    barber.cut(s, 'Girl_PonyTail')
    s.bust.shirt(colour('#c9bb94'), neck=0.08, collar=True)
    s.bust.jacket(colour('#5d6f52'))
    return s


@person('Recruit')
def _():
    s = Sitter(
        Face(
            skin=2,
            age=0.0,
            weight=0.6,
            eyes=0.5,
            freckles=1,
            ears=1,
            brows=(0.8, -0.4),
            hook=-0.6,
            chin=-0.6,
            jaw=-0.4,
            smile=0.2,
            iris='#6d8ea0',
            seed=24,
        ),
        'Foxy',
        (-3, 5, 18),
        0.95,
    )
    barber.cut(s, 'UniqueShort')
    s.bust.shirt(colour('#b3a27a'), neck=0.10)
    s.bust.jacket(colour('#56684c'))
    return s


@person('Havel')
def _():
    s = Sitter(
        Face(
            skin=2,
            age=0.6,
            weight=0.6,
            jaw=1,
            chin=0.6,
            ridge=0.7,
            nose=0.4,
            nose_width=1,
            hook=0.4,
            lids=0.3,
            smile=0.3,
            iris='#5f9aa8',
            scar=(-0.55, 0.02, -0.34, -0.30),
            seed=25,
        ),
        'Gray',
        (3, 2, 17),
        1.16,
    )
    barber.cut(s, 'Hairless')
    barber.shave(s, 'BeardAndMustache')
    wear_poncho(s)
    return s


@person('Runa')
def _():
    s = Sitter(
        Face(
            skin=4,
            woman=True,
            age=0.4,
            weight=-0.3,
            long=0.4,
            cheekbones=0.8,
            slant=0.4,
            brows=(0.3, 0),
            smirk=0.5,
            lids=0.25,
            iris='#7fa8a0',
            freckles=0.5,
            seed=26,
        ),
        'Blond',
        (2, 4, 20),
    )
    s.put_on(hats.cap())
    barber.cut(s, 'Girl_PonyTail')
    s.bust.shirt(colour('#c9bb94'), neck=0.10)
    s.bust.jacket(colour('#8a6a3c'))
    return s
