"""Who there is. Each body is one model; hair, beard and what is worn come on top."""
from lib.palette import DARK, LEATHER, RED, RUBBER, RUST, TEAL, colour
from .body import Body
from .clothes import apron, coat, goggles, holster, hood, jacket, pads, plates, poncho, pouches, scarf, skirt, strap, tanks, vest

_makers = {}


def body(name, **build):
    """`width`, `depth` and `limbs` make people thin or stout."""

    def keep(dress):
        _makers[name] = (dress, build)
        return dress

    return keep


def make(name):
    dress, build = _makers[name]
    figure = Body(name, **build)
    dress(figure)
    return figure


def names():
    return list(_makers)


@body('Man')
def _(b):
    b.trunk(colour('#9a8a64'), colour('#4d4f3a'), loose=True)
    b.legs(colour('#4d4f3a'), LEATHER * 0.5)
    b.arms(colour('#9a8a64'))
    b.head()


@body('Woman', woman=True)
def _(b):
    b.trunk(colour('#3b665f'), colour('#4a5560'), loose=True)
    b.legs(colour('#4a5560'), LEATHER * 0.5)
    b.arms(colour('#3b665f'))
    b.head(smile=0.3)


@body('Settler_Man', width=1.1, depth=1.1, limbs=1.06)
def _(b):
    blue, sand = colour('#3f5066'), colour('#7d7352')
    b.trunk(blue, sand)
    b.legs(sand, colour('#4a3a2a'))
    b.arms(blue, short=True, armband=colour('#c08a30'))
    b.head(jaw=1.08, age=0.5, frown=0.3)
    vest(b, colour('#5d5236'))
    holster(b)


@body('Settler_Woman', woman=True)
def _(b):
    green, cream = colour('#5d6f52'), colour('#c9bb94')
    b.trunk(cream, green)
    b.legs(colour('#4a4538'), colour('#5b3a2a'), slim=0.8)
    b.arms(cream)
    b.head(cheeks=1.05, smile=0.4)
    skirt(b, green)
    jacket(b, colour('#8a6a3c'), low=0.12, gap=26, pockets=False)


@body('Scout', limbs=0.98)
def _(b):
    olive = colour('#56684c')
    b.trunk(colour('#b3a27a'), colour('#4d4f3a'))
    b.legs(colour('#4d4f3a'), LEATHER * 0.5)
    b.arms(olive)
    b.head(cheeks=1.04, lids=0.6, frown=0.3, scar=True)
    jacket(b, olive)
    strap(b, LEATHER * 0.6, shots=True)
    pouches(b, (95, 240))


@body('Listener', width=1.08, depth=1.1, limbs=1.12)
def _(b):
    suit = colour('#8c8452')
    b.trunk(suit, colour('#6d683f'))
    b.legs(colour('#6d683f'), RUBBER * 1.3, baggy=1.25, patch=False)
    b.arms(suit, gloves=colour('#3b2f26'))
    b.head()
    b.band(-0.10, 0.10, 0.05, suit * 0.85)
    hood(b, suit)
    tanks(b, colour('#5f8288'))
    strap(b, LEATHER * 0.4)
    pouches(b, (60, 275))


@body('Ferryman', width=0.96, depth=0.95, limbs=0.97)
def _(b):
    brown = colour('#8a4a30')
    b.trunk(colour('#c0ad86'), colour('#6a4a34'))
    b.legs(colour('#6a4a34'), colour('#3c2a1f'))
    b.arms(brown)
    b.head(jaw=0.92, nose=1.35, lids=0.5, smile=0.4)
    coat(b, brown)
    scarf(b, TEAL)


@body('Warden', width=1.06, depth=1.06, limbs=1.06)
def _(b):
    blue = colour('#47525a')
    b.trunk(blue, colour('#3f5064'))
    b.legs(colour('#3f5064'), DARK * 2.2, knees=colour('#7b8a94'))
    b.arms(blue, gloves=colour('#2e2a26'))
    b.head(jaw=1.12, frown=0.8, nose=1.1)
    plates(b, colour('#8d8b80'))
    pouches(b, (70, 100, 240))
    pads(b, colour('#93a0a0'))


@body('Cook', width=1.22, depth=1.42, limbs=1.12)
def _(b):
    red = colour('#93402f')
    b.trunk(red, colour('#4a4a48'))
    b.legs(colour('#4a4a48'), LEATHER * 0.55, slim=0.88)
    b.arms(red, short=True)
    b.head(jaw=1.12, cheeks=1.08, nose=1.25, smile=0.9)
    apron(b, colour('#cdbf9f'))


@body('Mechanic', woman=True, limbs=1.05)
def _(b):
    white, blue = colour('#cfc3a6'), colour('#47637c')
    b.trunk(white, blue)
    b.legs(blue, colour('#33291f'), slim=0.88)
    b.arms(white, short=True, gloves=colour('#8a5a30'))
    b.head(cheeks=1.04, smile=0.5, frown=0.2)
    apron(b, colour('#5f4230'), low=-0.55)
    pouches(b, (100, 235))
    goggles(b, colour('#e08a30'))


@body('Elder', width=0.98, limbs=0.97)
def _(b):
    b.trunk(colour('#5b4330'), colour('#4a4538'))
    b.legs(colour('#4a4538'), colour('#50402e'))
    b.arms(colour('#6b4a34'))
    b.head(brows=colour('#8a857a'), cheeks=0.95, nose=1.3, lids=0.5, age=1)
    poncho(b, colour('#8c3a2c'), colour('#d0ae62'))


@body('Youth', width=0.9, depth=0.9, limbs=0.92)
def _(b):
    plum = colour('#64496c')
    b.trunk(colour('#c08a30'), colour('#56704a'))
    b.legs(colour('#56704a'), colour('#7d3a2c'), knees=colour('#a9825a'))
    b.arms(plum)
    b.head(brows=DARK, jaw=0.92, nose=0.8, smile=0.9)
    jacket(b, plum, low=-0.05, gap=22)


@body('Medic', woman=True)
def _(b):
    white = colour('#cdc8b4')
    b.trunk(colour('#a9a48f'), colour('#4f6884'))
    b.legs(colour('#4f6884'), colour('#4a3a2c'))
    b.arms(white, armband=RED)
    b.head(nose=0.85, smile=0.3)
    jacket(b, white, low=-0.40, gap=13)
    strap(b, RED)
    pouches(b, (85,))


@body('Trader', width=1.14, depth=1.22, limbs=1.04)
def _(b):
    ochre, teal = colour('#b08238'), colour('#3f6a6c')
    b.trunk(colour('#cfc6a8'), colour('#5a4636'))
    b.legs(colour('#5a4636'), colour('#3a2a20'))
    b.arms(colour('#cfc6a8'))
    b.head(jaw=1.1, cheeks=1.08, nose=1.1, smile=0.3)
    coat(b, teal, low=-0.62)
    b.band(-0.02, 0.22, 0.085, ochre)
    strap(b, LEATHER * 0.7)
    pouches(b, (60, 110, 250))


@body('Stray', width=1.08, limbs=1.06)
def _(b):
    b.trunk(colour('#6a2f28'), colour('#35302c'))
    b.legs(colour('#35302c'), DARK * 1.8, knees=RUST)
    b.arms(colour('#6a2f28'), short=True, gloves=DARK * 2)
    b.head(jaw=1.08, frown=1, lids=0.4, scar=True)
    plates(b, colour('#8a4a30'), seed=9)
    strap(b, DARK * 2, shots=True)
    pads(b, colour('#a8452e'), sides=('Right',))


@body('Stray_Woman', woman=True, limbs=1.02)
def _(b):
    b.trunk(colour('#8a3b30'), colour('#2f2c2a'))
    b.legs(colour('#2f2c2a'), DARK * 2)
    b.arms(colour('#4a302a'))
    b.head(brows=DARK, cheeks=1.05, frown=0.9)
    coat(b, colour('#4a302a'), low=-0.7)
    scarf(b, colour('#a83a30'))


def operator(b):
    """The player's own past: nobody else wears this."""
    slate, ochre = colour('#3f4a55'), colour('#c08a30')
    b.trunk(colour('#8a8780'), colour('#4a4538'))
    b.legs(colour('#4a4538'), LEATHER * 0.5)
    b.arms(slate)
    b.head(frown=0.3)
    coat(b, slate, low=-0.7)
    scarf(b, ochre)


body('Operator_Man', width=1.03)(operator)
body('Operator_Woman', woman=True)(operator)


def sealed(b):
    """One piece from boots to crown, in the yellow of the machine's crew."""
    yellow, black = colour('#b58a2c'), RUBBER * 1.2
    b.trunk(yellow, yellow * 0.9)
    b.legs(yellow * 0.9, black, baggy=1.3, patch=False)
    b.arms(yellow, gloves=black)
    b.head()
    b.band(-0.10, 0.08, 0.07, black)
    b.band(0.62, 0.70, 0.05, colour('#d8d2bd'))
    hood(b, yellow)
    tanks(b, colour('#8d8b80'))


body('Sealed_Man', width=1.06, depth=1.08, limbs=1.08)(sealed)
body('Sealed_Woman', woman=True, width=1.04, depth=1.06, limbs=1.06)(sealed)
