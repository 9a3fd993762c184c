"""Standing, walking, running and turning, for every way of being armed."""
import math
import numpy as np
from lib.motion import Clip
from lib.noise import smoothstep
from .sets import SETS

WALK, RUN = 2.6, 9.0  # units a second, as people move in the game


def _wave(t, period, shift=0.0):
    return math.sin(2 * math.pi * (t / period - shift))


def _breathing(pose, name, length=4.0):
    """The weight goes slowly from foot to foot while the chest rises."""
    spine, hips = np.array(pose.get('spine', (3, 0, 0)), float), np.array(pose.get('hips', (0, -0.05, 0)), float)
    turn = np.array(pose.get('turn', (0, 0, 0)), float)
    return Clip(
        name,
        length,
        [(0, pose)],
        loop=True,
        spine=lambda t: spine + (-1.6 * _wave(t, length / 2), 0, -1.2 * _wave(t, length)),
        hips=lambda t: hips + (0.035 * _wave(t, length), -0.012 * (1 + _wave(t, length / 2, 0.1)), 0),
        turn=lambda t: turn + (0, 0, 1.4 * _wave(t, length)),
        head=lambda t: (2 + 1.0 * _wave(t, length / 2, 0.15), 3 * _wave(t, length, 0.1), 0),
    )


class Gait:
    """Feet that stay where they land while the figure moves on."""

    def __init__(self, speed, seconds, contact, behind, lift, width, toes, heel, kick):
        self.speed, self.seconds, self.contact, self.lift = speed, seconds, contact, lift
        self.half, self.behind, self.width = speed * seconds * contact / 2, behind, width
        self.toes, self.heel, self.kick = toes, heel, kick

    def _phase(self, t, side):
        return (t / self.seconds + (0 if side > 0 else 0.5)) % 1

    def foot(self, side):
        def at(t):
            phase = self._phase(t, side)
            if phase < self.contact:
                return side * self.width, 0, self.behind + self.half * (1 - 2 * phase / self.contact)
            u = (phase - self.contact) / (1 - self.contact)
            # It leaves and lands with the speed of the ground.
            drag = -2 * self.half * (1 - self.contact) / self.contact
            z = (
                (2 * u**3 - 3 * u**2 + 1) * -self.half
                + (u**3 - 2 * u**2 + u) * drag
                + (3 * u**2 - 2 * u**3) * self.half
                + (u**3 - u**2) * drag
            )
            return side * self.width, self.lift * math.sin(math.pi * u**0.85) ** 1.3, self.behind + z

        return at

    def step(self, side):
        def at(t):
            phase = self._phase(t, side)
            if phase < self.contact:
                u = phase / self.contact
                pitch = -self.toes * (1 - smoothstep(0, 0.22, u)) + self.heel * smoothstep(0.5, 1, u) ** 1.3
            else:
                u = (phase - self.contact) / (1 - self.contact)
                pitch = np.interp(u, [0, 0.3, 0.75, 1], [self.heel, self.kick, self.kick * 0.15, -self.toes])
            return pitch, side * 4, 0

        return at

    def marks(self, kind):
        return [(0.02, 'Step', kind), (self.seconds / 2 + 0.02, 'Step', kind)]


def _walk(kit):
    g = Gait(WALK, 0.88, 0.60, -0.14, 0.17, 0.13, toes=18, heel=48, kick=52)
    T = g.seconds
    pose = dict(kit.move, head=(2, 0, 0))
    curves = dict(
        left_foot=g.foot(1),
        right_foot=g.foot(-1),
        left_step=g.step(1),
        right_step=g.step(-1),
        hips=lambda t: (0.045 * _wave(t, T, 0.03), -0.115 - 0.035 * math.cos(4 * math.pi * (t / T - 0.04)), 0),
        turn=lambda t: (2, -7 * math.cos(2 * math.pi * t / T), 2.5 * _wave(t, T)),
        spine=lambda t: (4, 13 * math.cos(2 * math.pi * t / T), -3 * _wave(t, T)),
    )
    _swing_arms(curves, kit.move, T, reach=0.34, height=1.47, bend=0.06, sway=0.204)
    return Clip(kit.clip('Walk'), T, [(0, pose)], True, g.marks(1), **curves)


def _run(kit):
    g = Gait(RUN, 0.58, 0.23, -0.13, 0.58, 0.10, toes=6, heel=48, kick=98)
    T = g.seconds
    pose = {'left_elbow': (0.5, -0.4, -1), 'right_elbow': (-0.5, -0.4, -1), **kit.move, 'head': (4, 0, 0)}
    curves = dict(
        left_foot=g.foot(1),
        right_foot=g.foot(-1),
        left_step=g.step(1),
        right_step=g.step(-1),
        hips=lambda t: (0.03 * _wave(t, T), -0.15 - 0.075 * math.cos(4 * math.pi * (t / T - 0.13)), 0),
        turn=lambda t: (14, -11 * math.cos(2 * math.pi * (t / T - 0.03)), 3 * _wave(t, T)),
        spine=lambda t: (17, 20 * math.cos(2 * math.pi * (t / T - 0.03)), -3 * _wave(t, T)),
    )
    _swing_arms(curves, kit.move, T, reach=0.28, height=1.88, bend=0.23, sway=0.264, ahead=0.28)
    return Clip(kit.clip('Run'), T, [(0, pose)], True, g.marks(2), **curves)


def _swing_arms(curves, carry, period, reach, height, bend, sway, ahead=0.12):
    """Free hands swing against the legs; what is carried only sways."""

    def free(side):
        return lambda t: (
            side * (0.50 - 0.12 * max(0, -side * math.cos(2 * math.pi * t / period)) * (bend > 0.1)),
            height + bend * (0.4 - side * math.cos(2 * math.pi * t / period)) + 0.04,
            ahead - side * reach * math.cos(2 * math.pi * t / period),
        )

    if 'left_hand' not in carry and not carry.get('hold'):
        curves['left_hand'] = free(1)
    if 'weapon' not in carry and 'right_hand' not in carry:
        curves['right_hand'] = free(-1)
    elif 'weapon' in carry:
        place, sway = np.array(carry['weapon'], float), 0.02 if carry.get('hold') else sway
        curves['weapon'] = lambda t: place + (0, 0.02 * _wave(t, period / 2), sway * math.cos(2 * math.pi * t / period))


def _turn(kit, name, way, seconds=1.333):
    """On the spot: the game turns the figure while the feet step round one after the other."""
    first, second = ('left', 'right') if way > 0 else ('right', 'left')
    x = {'left': 0.23, 'right': -0.23}
    s, keys = seconds, dict(kit.rest)

    def foot(side, z, y=0.0):
        return {side + '_foot': (x[side], y, z)}

    return Clip(
        kit.clip(name),
        s,
        [
            (0, dict(keys, hips=(0, -0.05, 0), spine=(3, 0, 0), head=(2, 0, 0), **foot(first, 0.0), **foot(second, 0.0))),
            (
                s * 0.18,
                dict(
                    hips=(x[second] * 0.35, -0.08, 0),
                    spine=(4, way * 16, 0),
                    head=(4, way * 34, 0),
                    **foot(first, 0.05, 0.14),
                    **foot(second, 0)
                ),
            ),
            (s * 0.40, dict(hips=(0, -0.09, 0), **foot(first, 0.08), **foot(second, -0.06))),
            (
                s * 0.62,
                dict(
                    hips=(x[first] * 0.35, -0.08, 0),
                    spine=(4, way * 8, 0),
                    head=(3, way * 12, 0),
                    **foot(first, 0.02),
                    **foot(second, 0.05, 0.14)
                ),
            ),
            (s * 0.84, dict(hips=(0, -0.06, 0), **foot(first, 0), **foot(second, 0))),
            (s, dict(hips=(0, -0.05, 0), spine=(3, 0, 0), head=(2, 0, 0), **foot(first, 0), **foot(second, 0))),
        ],
        events=[(s * 0.38, 'Step', 1), (s * 0.82, 'Step', 1), (s, 'AnimReady')],
    )


CLIPS = []
for kit in SETS:
    CLIPS += [
        _breathing(kit.rest, kit.clip('Idle')),
        _breathing({**kit.stance, **kit.ready}, kit.clip('Ready'), 2.4),
        _walk(kit),
        _run(kit),
    ]
CLIPS += [_turn(kit, name, way) for kit in SETS for name, way in (('TurnLeft', 1), ('TurnRight', -1))]
