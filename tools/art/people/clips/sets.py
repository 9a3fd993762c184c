"""How people hold what they carry: at ease, ready for a fight, and while walking and running."""

FISTS = dict(
    left_hand=(0.20, 2.70, 0.62),
    right_hand=(-0.24, 2.62, 0.42),
    left_elbow=(0.6, -0.8, -0.1),
    right_elbow=(-0.6, -0.8, -0.1),
    left_palm=(-0.7, 0, -0.7),
    right_palm=(0.7, 0, -0.7),
)
SHIELD = dict(left_hand=(0.06, 2.02, 0.60), left_elbow=(1, -0.6, 0.1), left_palm=(0, -0.5, -1), guard=(4, 12, 0))

# Left foot ahead, knees soft, the body a little sideways.
CROUCH = dict(
    hips=(0, -0.16, 0),
    turn=(2, -22, 0),
    spine=(8, 4, 0),
    left_foot=(0.22, 0, 0.34),
    right_foot=(-0.28, 0, -0.34),
    left_step=(0, 6, 0),
    right_step=(8, -42, 0),
)
SQUARE = dict(
    hips=(0, -0.14, -0.02),
    turn=(2, -30, 0),
    spine=(9, 8, 0),
    left_foot=(0.22, 0, 0.36),
    right_foot=(-0.26, 0, -0.32),
    left_step=(0, 4, 0),
    right_step=(6, -48, 0),
)


class Set:
    """`rest` is how the hands hang at ease, `move` on the way, `ready` in a fight."""

    def __init__(self, name, rest, move, ready, stance=CROUCH):
        self.name, self.rest, self.move, self.ready, self.stance = name, rest, move, ready, stance

    def clip(self, name):
        return f'{self.name}_{name}' if self.name else name


_BLADE = dict(weapon=(-0.58, 1.42, 0.26), aim=(35, 4, 0), grip=50)
_BLADE_UP = dict(weapon=(-0.40, 2.14, 0.52), aim=(-58, 14, 0), grip=55, right_elbow=(-0.8, -0.7, -0.2))
_PISTOL = dict(weapon=(-0.56, 1.38, 0.20), aim=(62, 0, 0), grip=8)
_PISTOL_UP = dict(weapon=(-0.06, 2.70, 1.02), aim=(0, 0, 0), grip=4, right_elbow=(-0.6, -1, 0), level=1)
_LONG = dict(
    weapon=(-0.28, 1.90, 0.30),
    aim=(34, 38, 0),
    grip=25,
    support=(0, -0.03, 0.56),
    hold=1,
    right_elbow=(-0.9, -0.4, -0.5),
    left_elbow=(0.8, -0.8, 0),
)
_LONG_MOVE = dict(_LONG, weapon=(-0.26, 2.00, 0.34), aim=(14, 48, 0))
_LONG_UP = dict(
    weapon=(-0.17, 2.62, 0.38),
    aim=(0, 0, 0),
    grip=28,
    support=(0, -0.05, 0.56),
    hold=1,
    right_elbow=(-1, -0.55, -0.3),
    left_elbow=(0.5, -1, 0),
    level=1,
)
_HEAVY = dict(
    weapon=(-0.34, 1.74, 0.20),
    aim=(16, 30, 0),
    grip=25,
    support=(0, 0.06, 0.60),
    hold=1,
    right_elbow=(-0.9, -0.2, -0.9),
    left_elbow=(0.9, -0.7, 0),
)
_HEAVY_UP = dict(
    weapon=(-0.36, 1.86, 0.16),
    aim=(2, 0, 0),
    grip=20,
    support=(0, 0.06, 0.60),
    hold=1,
    right_elbow=(-0.8, -0.1, -1),
    left_elbow=(0.8, -0.8, 0),
    level=1,
)

UNARMED = Set('', {}, {}, FISTS)
UNARMED_SHIELD = Set('Shield', dict(SHIELD, left_hand=(0.42, 1.66, 0.36), guard=(6, 50, 0)), SHIELD, dict(FISTS, **SHIELD))
MELEE = Set('Melee', _BLADE, _BLADE, dict(_BLADE_UP, left_hand=(0.34, 2.0, 0.44), left_palm=(-0.6, -0.4, -0.5)))
MELEE_SHIELD = Set('MeleeShield', dict(_BLADE, **UNARMED_SHIELD.rest), dict(_BLADE, **SHIELD), dict(_BLADE_UP, **SHIELD))
PISTOL = Set('Pistol', _PISTOL, _PISTOL, dict(_PISTOL_UP, support=(0.03, -0.10, -0.03), hold=1, left_elbow=(0.6, -1, 0)), SQUARE)
PISTOL_SHIELD = Set(
    'PistolShield',
    dict(_PISTOL, **UNARMED_SHIELD.rest),
    dict(_PISTOL, **SHIELD),
    dict(_PISTOL_UP, weapon=(-0.26, 2.70, 0.98), **SHIELD),
)
RIFLE = Set('Rifle', _LONG, _LONG_MOVE, _LONG_UP, SQUARE)
MACHINE_GUN = Set('MachineGun', _HEAVY, dict(_HEAVY, weapon=(-0.32, 1.86, 0.24)), _HEAVY_UP, SQUARE)
SETS = [UNARMED, UNARMED_SHIELD, MELEE, MELEE_SHIELD, PISTOL, PISTOL_SHIELD, RIFLE, MACHINE_GUN]
