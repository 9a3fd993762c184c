"""How people hold what they carry: at ease, ready for a fight, and while walking and running."""

FISTS = dict(left_hand=(.20, 2.70, .62), right_hand=(-.24, 2.62, .42), left_elbow=(.6, -.8, -.1), right_elbow=(-.6, -.8, -.1),
             left_palm=(-.7, 0, -.7), right_palm=(.7, 0, -.7))
SHIELD = dict(left_hand=(.06, 2.02, .60), left_elbow=(1, -.6, .1), left_palm=(0, -.5, -1), guard=(4, 12, 0))

# Left foot ahead, knees soft, the body a little sideways.
CROUCH = dict(hips=(0, -.16, 0), turn=(2, -22, 0), spine=(8, 4, 0), left_foot=(.22, 0, .34), right_foot=(-.28, 0, -.34), left_step=(0, 6, 0),
              right_step=(8, -42, 0))
SQUARE = dict(hips=(0, -.14, -.02), turn=(2, -30, 0), spine=(9, 8, 0), left_foot=(.22, 0, .36), right_foot=(-.26, 0, -.32), left_step=(0, 4, 0),
              right_step=(6, -48, 0))


class Set:
    """`rest` is how the hands hang at ease, `move` on the way, `ready` in a fight."""

    def __init__(self, name, rest, move, ready, stance=CROUCH):
        self.name, self.rest, self.move, self.ready, self.stance = name, rest, move, ready, stance

    def clip(self, name):
        return f'{self.name}_{name}' if self.name else name


_BLADE = dict(weapon=(-.58, 1.42, .26), aim=(35, 4, 0), grip=50)
_BLADE_UP = dict(weapon=(-.40, 2.14, .52), aim=(-58, 14, 0), grip=55, right_elbow=(-.8, -.7, -.2))
_PISTOL = dict(weapon=(-.56, 1.38, .20), aim=(62, 0, 0), grip=8)
_PISTOL_UP = dict(weapon=(-.06, 2.70, 1.02), aim=(0, 0, 0), grip=4, right_elbow=(-.6, -1, 0), level=1)
_LONG = dict(weapon=(-.28, 1.90, .30), aim=(34, 38, 0), grip=25, support=(0, -.03, .56), hold=1, right_elbow=(-.9, -.4, -.5), left_elbow=(.8, -.8, 0))
_LONG_MOVE = dict(_LONG, weapon=(-.26, 2.00, .34), aim=(14, 48, 0))
_LONG_UP = dict(weapon=(-.17, 2.62, .38), aim=(0, 0, 0), grip=28, support=(0, -.05, .56), hold=1, right_elbow=(-1, -.55, -.3), left_elbow=(.5, -1, 0), level=1)
_HEAVY = dict(weapon=(-.34, 1.74, .20), aim=(16, 30, 0), grip=25, support=(0, .06, .60), hold=1, right_elbow=(-.9, -.2, -.9), left_elbow=(.9, -.7, 0))
_HEAVY_UP = dict(weapon=(-.36, 1.86, .16), aim=(2, 0, 0), grip=20, support=(0, .06, .60), hold=1, right_elbow=(-.8, -.1, -1), left_elbow=(.8, -.8, 0), level=1)

UNARMED = Set('', {}, {}, FISTS)
UNARMED_SHIELD = Set('Shield', dict(SHIELD, left_hand=(.42, 1.66, .36), guard=(6, 50, 0)), SHIELD, dict(FISTS, **SHIELD))
MELEE = Set('Melee', _BLADE, _BLADE, dict(_BLADE_UP, left_hand=(.34, 2.0, .44), left_palm=(-.6, -.4, -.5)))
MELEE_SHIELD = Set('MeleeShield', dict(_BLADE, **UNARMED_SHIELD.rest), dict(_BLADE, **SHIELD), dict(_BLADE_UP, **SHIELD))
PISTOL = Set('Pistol', _PISTOL, _PISTOL, dict(_PISTOL_UP, support=(.03, -.10, -.03), hold=1, left_elbow=(.6, -1, 0)), SQUARE)
PISTOL_SHIELD = Set('PistolShield', dict(_PISTOL, **UNARMED_SHIELD.rest), dict(_PISTOL, **SHIELD), dict(_PISTOL_UP, weapon=(-.26, 2.70, .98), **SHIELD))
RIFLE = Set('Rifle', _LONG, _LONG_MOVE, _LONG_UP, SQUARE)
MACHINE_GUN = Set('MachineGun', _HEAVY, dict(_HEAVY, weapon=(-.32, 1.86, .24)), _HEAVY_UP, SQUARE)
SETS = [UNARMED, UNARMED_SHIELD, MELEE, MELEE_SHIELD, PISTOL, PISTOL_SHIELD, RIFLE, MACHINE_GUN]
