"""The small things of the day with a weapon in the right hand or a shield on the left arm."""
from . import hands
from .base import CALM, clip, mirrored
from .sets import MACHINE_GUN, MELEE, MELEE_SHIELD, PISTOL, PISTOL_SHIELD, RIFLE, UNARMED_SHIELD

_ONE_HAND = [MELEE, PISTOL, RIFLE, MACHINE_GUN]
_SHIELDS = [UNARMED_SHIELD, MELEE_SHIELD, PISTOL_SHIELD]
# A long gun hangs beside the leg while the left hand is busy.
_ASIDE = dict(weapon=(-0.56, 1.62, 0.16), aim=(42, -12, 0), grip=30, right_elbow=(-0.8, 0, -1), hold=0)


def calm(kit):
    return {**CALM, **kit.rest, 'head': (2, 0, 0)}


def with_the_left(kit, name):
    """The same as with bare hands, by the other hand."""
    source = next(c for c in hands.CLIPS if c.name == name)
    carried = _ASIDE if kit in (RIFLE, MACHINE_GUN) else {k: v for k, v in kit.rest.items() if not k.startswith('left')}
    keys = [
        (t, {k: v for k, v in mirrored(p).items() if not k.startswith('right_') or 'foot' in k or 'step' in k})
        for t, p in source.keys
    ]
    inner = [(t, {**p, **carried}) for t, p in keys if 0 < t < source.length]
    return clip(kit.clip(name), source.length, inner, [e if e[2] is not None else e[:2] for e in source.events], start=calm(kit))


def behind_the_shield(kit, name):
    """The right hand puts its weapon away for it."""
    source = next(c for c in hands.CLIPS if c.name == name)
    keys = [(t, {k: v for k, v in p.items() if not k.startswith('left_') or 'foot' in k or 'step' in k}) for t, p in source.keys]
    start = {**CALM, **UNARMED_SHIELD.rest, 'head': (2, 0, 0)}
    inner = [k for k in keys if 0 < k[0] < source.length]
    return clip(kit.clip(name), source.length, inner, [e if e[2] is not None else e[:2] for e in source.events], start=start)


def glance(kit):
    """Looks round, the weapon where it was."""
    return clip(
        kit.clip('Idle_Random0'),
        3.6,
        [
            (0.7, dict(head=(2, 44, 0), spine=(3, 12, 0), hips=(0.06, -0.06, 0))),
            (1.5, dict(head=(0, 40, 0), spine=(3, 10, 0))),
            (2.3, dict(head=(4, -46, 0), spine=(3, -12, 0), hips=(-0.06, -0.06, 0))),
            (3.0, dict(head=(2, -40, 0), spine=(3, -10, 0))),
        ],
        start=calm(kit),
    )


def shrug(kit):
    """Shifts the weight and looks down at what it carries."""
    return clip(
        kit.clip('Idle_Random1'),
        2.8,
        [
            (0.6, dict(hips=(-0.09, -0.08, 0), turn=(0, 0, -4), head=(26, -10, 0), spine=(7, -4, 0))),
            (1.5, dict(hips=(-0.09, -0.08, 0), head=(24, -8, 6))),
            (2.1, dict(hips=(0.07, -0.05, 0), turn=(0, 0, 3), head=(-4, 12, 0), spine=(-2, 4, 0))),
        ],
        start=calm(kit),
    )


CLIPS = [with_the_left(kit, name) for kit in _ONE_HAND for name in ('Use', 'Pickup', 'Steal')]
CLIPS += [behind_the_shield(kit, name) for kit in _SHIELDS for name in ('Use', 'Pickup', 'Steal')]
CLIPS += [make(kit) for kit in _ONE_HAND + _SHIELDS for make in (glance, shrug)]
