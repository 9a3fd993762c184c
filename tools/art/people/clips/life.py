"""What people do when nobody shoots."""
import math
from .base import CALM, KNEEL, LYING, SIT, clip, other_side, posture

# Where people rest in bed: it stands a cell to their left, the pillow behind them.
BED = posture(LYING, hips=(1.98, -.46, .02), left_foot=(2.22, .96, 1.34), right_foot=(1.76, .96, 1.32), left_hand=(.30, 2.06, .26), right_hand=(-.74, 1.66, -.10),
              left_palm=(0, 0, -1), head=(-74, 16, 0))
_EDGE = posture(SIT, hips=(1.12, -.50, .02), turn=(4, -90, 0), head=(8, -90, 0), left_foot=(.62, 0, .27), right_foot=(.62, 0, -.25), left_step=(0, -84, 0), right_step=(0, -96, 0))


def standing(name, changes, seconds=4.0, keys=(), **sway):
    """A way to stand about; the chest breathes and the weight shifts."""
    pose = posture(**changes)
    hips, spine, turn, head = (tuple(map(float, pose[k])) for k in ('hips', 'spine', 'turn', 'head'))

    def wave(t, times=1, shift=0.0):
        return math.sin(2 * math.pi * (t * times / seconds - shift))
    curves = dict(
        hips=lambda t: (hips[0] + .03 * wave(t), hips[1] - .01 * wave(t, 2), hips[2]),
        spine=lambda t: (spine[0] - 1.4 * wave(t, 2), spine[1], spine[2] - wave(t)),
        turn=lambda t: (turn[0], turn[1], turn[2] + 1.2 * wave(t)),
        head=lambda t: (head[0] + wave(t, 2, .15), head[1] + 7 * wave(t, 1, .1), head[2]))
    named = {k for _, p in keys for k in p}
    return clip(name, seconds, list(keys), start=pose, loop=True, **{k: f for k, f in {**curves, **sway}.items() if k not in named})


_ON_HIPS = dict(left_hand=(.40, 1.83, .10), left_elbow=(1, -.1, -.5), left_palm=(-.6, 0, .8))
_ON_HIPS_RIGHT = dict(right_hand=(-.40, 1.83, .10), right_elbow=(-1, -.1, -.5), right_palm=(.6, 0, .8))
_SMOKE = dict(right_hand=(-.08, 2.82, .42), right_elbow=(-.5, -1, 0), right_palm=(.3, 0, -1))
_FIRE = dict(hips=(0, -.12, -.06), spine=(14, 0, 0), head=(20, 0, 0), left_hand=(.20, 2.16, .78), right_hand=(-.20, 2.12, .80), left_palm=(0, -1, .3), right_palm=(0, -1, .3))
_SITTING_DOWN = [(.45, dict(hips=(0, -.36, -.04), turn=(20, 0, 0), spine=(18, 0, 0), left_foot=(.25, 0, .3), right_foot=(-.24, .08, .24)))]
_PICKING = posture(KNEEL, head=(22, 0, 0), left_hand=(.12, 2.30, .62), right_hand=(-.06, 2.26, .64), left_palm=(-1, 0, 0), right_palm=(0, -1, 0))

IDLES = [
    clip('Idle_Random0', 3.6, [
        (.7, dict(head=(2, 44, 0), spine=(3, 14, 0), hips=(.06, -.06, 0))), (1.5, dict(head=(0, 40, 0), spine=(3, 12, 0))),
        (2.3, dict(head=(4, -46, 0), spine=(3, -16, 0), hips=(-.06, -.06, 0))), (3.0, dict(head=(2, -40, 0), spine=(3, -12, 0)))]),
    clip('Idle_Random1', 3.2, [
        (.6, dict(right_hand=(-.14, 3.22, -.06), right_elbow=(-1, .3, .2), right_palm=(1, -.3, .3), head=(12, -8, 10), hips=(.06, -.06, 0))),
        (.8, dict(right_hand=(-.14, 3.28, -.10))), (1.0, dict(right_hand=(-.14, 3.21, -.06))), (1.2, dict(right_hand=(-.14, 3.28, -.10))),
        (1.4, dict(right_hand=(-.14, 3.21, -.06), head=(12, -8, 10))), (2.1, dict(right_hand=(-.5, 1.7, .3), right_palm=(1, 0, -.2), head=(2, 10, 0)))]),
    clip('Idle_Stretch', 3.4, [
        (.9, dict(left_hand=(.46, 3.92, -.05), right_hand=(-.46, 3.92, -.05), left_elbow=(1, .2, 0), right_elbow=(-1, .2, 0), spine=(-12, 0, 0), head=(-24, 0, 0), left_step=(16, 12, 0),
                  right_step=(16, -12, 0), hips=(0, -.02, .02))),
        (1.6, dict(spine=(-14, 0, 10), head=(-26, 0, 8), hips=(.04, -.02, .02))), (2.5, dict(left_hand=(.8, 2.2, .2), right_hand=(-.8, 2.2, .2), spine=(6, 0, 0), head=(8, 0, 0)))]),
    standing('Idle_Fold', dict(left_hand=(-.20, 2.28, .44), right_hand=(.16, 2.16, .50), left_elbow=(1, -.4, .1), right_elbow=(-1, -.4, .1), left_palm=(0, 0, -1), right_palm=(0, 0, -1),
                               spine=(-1, 0, 0), hips=(.03, -.05, 0))),
    standing('Idle_Hips', dict(_ON_HIPS, **_ON_HIPS_RIGHT, spine=(0, 0, 0))),
    standing('Idle_Hip', dict(_ON_HIPS_RIGHT, hips=(-.06, -.06, 0), turn=(0, 0, -3))),
    standing('Idle_Think', dict(right_hand=(-.04, 2.70, .40), right_elbow=(-.5, -1, .2), right_palm=(.4, 0, -1), left_hand=(-.12, 2.08, .42), left_elbow=(1, -.6, .2), left_palm=(0, 0, -1),
                                head=(10, -8, 6))),
    clip('Idle_Greet', 2.0, [
        (.4, dict(right_hand=(-.70, 3.74, .20), right_elbow=(-1, -1, 0), right_palm=(0, 0, 1), head=(-4, -6, 0), hips=(.04, -.05, 0))),
        (.65, dict(right_hand=(-.98, 3.62, .20))), (.9, dict(right_hand=(-.62, 3.78, .20))), (1.15, dict(right_hand=(-.98, 3.62, .20))), (1.4, dict(right_hand=(-.70, 3.74, .20), right_palm=(0, 0, 1)))]),
    standing('Idle_Smoke', dict(_ON_HIPS, right_hand=(-.40, 2.10, .46), right_elbow=(-.8, -1, 0)), 6.0, [
        (1.4, dict(_SMOKE, head=(4, 0, 0))), (2.2, dict(_SMOKE, head=(2, 0, 0))), (3.0, dict(right_hand=(-.42, 2.10, .46), head=(-12, 10, 0))), (4.4, dict(head=(4, -16, 0)))]),
    standing('Idle_Warm', _FIRE, 2.4, left_hand=lambda t: (.20 + .03 * math.sin(t * 5.236), 2.16, .78), right_hand=lambda t: (-.20 + .03 * math.sin(t * 5.236), 2.12, .80)),
    standing('Idle_Narcomaniac', dict(spine=(16, 0, 0), head=(30, 0, 10), left_hand=(.46, 1.56, .30), right_hand=(-.44, 1.50, .26)), 5.0,
             spine=lambda t: (14 + 10 * math.sin(t * 1.2566), 6 * math.sin(t * 1.2566 + 1), 10 * math.sin(t * 1.2566 + .6)),
             hips=lambda t: (.12 * math.sin(t * 1.2566), -.10 - .04 * math.sin(t * 2.5133), .06 * math.cos(t * 1.2566))),
    standing('Idle_Panic', dict(hips=(0, -.52, -.06), turn=(16, 0, 0), spine=(28, 0, 0), head=(26, 0, 0), left_hand=(.22, 3.14, .26), right_hand=(-.22, 3.14, .26), left_elbow=(1, -.2, .5),
                                right_elbow=(-1, -.2, .5), left_palm=(-1, 0, -.2), right_palm=(1, 0, -.2)), 1.0,
             head=lambda t: (26, 24 * math.sin(t * 6.2832), 0)),
]

HANDS = [
    clip('Use', 1.1, [
        (.32, dict(hips=(0, -.08, .05), spine=(14, 12, 0), head=(18, 0, 0), right_hand=(-.14, 2.10, .92), right_palm=(0, -1, 0))),
        (.50, dict(right_hand=(-.10, 2.06, .98), right_palm=(.6, -1, 0), spine=(15, 14, 0))),
        (.70, dict(right_hand=(-.14, 2.10, .92), right_palm=(0, -1, 0)))],
        [(.50, 'Use'), (1.1, 'AnimReady')]),
    clip('Pickup', 1.3, [
        (.42, dict(hips=(0, -.86, -.10), turn=(34, 0, 0), spine=(36, 14, 0), head=(56, -6, 0), right_hand=(-.20, 1.80, .62), left_hand=(.42, 1.86, .42), right_palm=(.3, -.4, -.6),
                   right_step=(48, -12, 0), right_foot=(-.23, 0, -.22), left_foot=(.23, 0, .16), right_elbow=(-.6, 0, -1))),
        (.58, dict(right_hand=(-.18, 1.66, .66), hips=(0, -.90, -.10))), (.74, dict(right_hand=(-.2, 1.90, .50), hips=(0, -.80, -.10)))],
        [(.58, 'Use'), (1.3, 'AnimReady')]),
    clip('Steal', 1.5, [
        (.45, dict(hips=(0, -.30, -.02), turn=(10, 0, 0), spine=(22, 10, 0), head=(16, -12, 0), right_hand=(-.22, 2.00, .80), right_palm=(0, -.6, -.6))),
        (.70, dict(right_hand=(-.14, 1.98, 1.00), head=(12, 22, 0))), (1.0, dict(right_hand=(-.40, 1.90, .50), hips=(0, -.24, -.04)))],
        [(.72, 'Use'), (1.5, 'AnimReady')]),
    clip('Lockpick', 2.6, [
        (.5, _PICKING), (.9, dict(right_hand=(-.08, 2.30, .62), head=(22, 8, 6))), (1.3, dict(right_hand=(-.04, 2.24, .66))), (1.7, dict(right_hand=(-.08, 2.30, .62), head=(22, -6, -4))),
        (2.0, _PICKING)],
        [(1.95, 'Use'), (2.6, 'AnimReady')]),
    clip('UseConsumable', 1.9, [
        (.35, dict(right_hand=(-.34, 1.84, .10), right_palm=(1, 0, 0), head=(16, -10, 0))),
        (.75, dict(right_hand=(-.07, 2.86, .46), right_elbow=(-.8, -.8, .2), right_palm=(.4, 0, -1), head=(-6, 0, 0))),
        (1.05, dict(right_hand=(-.06, 2.95, .44), head=(-26, 0, 0), spine=(-6, 0, 0))), (1.3, dict(right_hand=(-.08, 2.82, .46), head=(-10, 0, 0)))],
        [(.95, 'Use'), (1.7, 'ShowWeapon'), (1.9, 'AnimReady')]),
    clip('WeaponSwitch', 1.0, [
        (.40, dict(right_hand=(-.30, 2.86, -.22), right_elbow=(-1, .5, -.2), right_palm=(1, 0, .2), spine=(2, -14, 0), head=(4, -20, 0))), (.56, dict(right_hand=(-.34, 2.92, -.16)))],
        [(.44, 'SwitchWeapon'), (.50, 'InvalidateShield', 0), (1.0, 'AnimReady')]),
    clip('ShowWeapon', .7, [(.30, dict(right_hand=(-.36, 1.72, -.06), right_palm=(1, 0, 0), right_elbow=(-.6, .2, -1)))], [(.32, 'ShowWeapon'), (.7, 'AnimReady')]),
    clip('HideWeapon', .7, [(.30, dict(right_hand=(-.36, 1.72, -.06), right_palm=(1, 0, 0), right_elbow=(-.6, .2, -1)))], [(.34, 'HideWeapon'), (.7, 'AnimReady')]),
    clip('Fishing', 5.2, [
        (.5, dict(right_hand=(-.42, 3.00, -.10), right_elbow=(-1, 0, -.2), spine=(-6, -16, 0), left_hand=(.1, 2.6, .3))),
        (.85, dict(right_hand=(-.10, 2.20, .90), left_hand=(.02, 2.04, .74), spine=(12, 8, 0), left_palm=(0, 0, -1))),
        (1.3, dict(right_hand=(-.12, 2.10, .72), left_hand=(.02, 1.94, .56), spine=(5, 2, 0), head=(14, 0, 0))), (3.6, dict(right_hand=(-.12, 2.10, .72), spine=(6, 0, 0))),
        (4.0, dict(right_hand=(-.10, 2.76, .46), left_hand=(.04, 2.54, .34), spine=(-12, 0, 0), hips=(0, -.14, -.10))), (4.5, dict(right_hand=(-.2, 2.3, .5), head=(14, 0, 0)))],
        [(4.2, 'Use'), (5.2, 'AnimReady')]),
    clip('Vomit', 2.6, [
        (.4, dict(hips=(0, -.16, -.08), turn=(16, 0, 0), spine=(30, 0, 0), head=(44, 0, 0), left_hand=(.30, 2.00, .36), right_hand=(-.30, 2.00, .36), left_palm=(0, 0, -1), right_palm=(0, 0, -1))),
        (.7, dict(spine=(40, 0, 0), head=(62, 0, 0))), (.95, dict(spine=(30, 0, 0), head=(46, 0, 0))), (1.2, dict(spine=(44, 0, 0), head=(66, 0, 0))), (1.7, dict(spine=(30, 0, 0), head=(40, 8, 0)))],
        [(2.6, 'AnimReady')]),
    clip('Work_Hammer', 1.1, [
        (.35, dict(right_hand=(-.34, 3.02, .10), right_elbow=(-1, .2, 0), spine=(6, -12, 0), head=(24, 0, 0))),
        (.58, dict(right_hand=(-.12, 2.12, .76), spine=(20, 10, 0), head=(28, 0, 0))), (.70, dict(right_hand=(-.14, 2.20, .74)))],
        [(.58, 'PlaySound', 'hammer')], start=posture(spine=(14, 0, 0), head=(26, 0, 0), left_hand=(.20, 2.00, .70), left_palm=(0, -1, 0), right_hand=(-.2, 2.3, .60)), loop=True),
    clip('Work_Stir', 1.8, [], start=posture(hips=(0, -.10, -.04), spine=(16, 0, 0), head=(28, 0, 0), right_palm=(1, -.4, 0), **_ON_HIPS), loop=True,
         right_hand=lambda t: (-.12 + .13 * math.cos(t * 3.4907), 2.10, .76 + .13 * math.sin(t * 3.4907))),
    clip('Work_Bench', 3.0, [
        (.7, dict(left_hand=(.30, 2.06, .66), right_hand=(-.08, 2.04, .72))), (1.5, dict(left_hand=(.16, 2.02, .76), right_hand=(-.26, 2.08, .60), head=(34, 8, 0))),
        (2.2, dict(left_hand=(.26, 2.08, .60), right_hand=(-.06, 2.02, .76)))],
        start=posture(spine=(18, 0, 0), head=(32, 0, 0), left_hand=(.20, 2.02, .70), right_hand=(-.20, 2.02, .70), left_palm=(0, -1, 0), right_palm=(0, -1, 0)), loop=True),
]

TALK = [
    clip('Talk_0', 2.2, [(.5, dict(right_hand=(-.38, 2.16, .62), right_palm=(0, 1, .2), head=(0, 0, 6))), (.9, dict(right_hand=(-.46, 2.06, .66))), (1.3, dict(right_hand=(-.36, 2.18, .62), right_palm=(0, 1, .2)))]),
    clip('Talk_1', 2.6, [
        (.5, dict(left_hand=(.52, 2.10, .58), right_hand=(-.52, 2.10, .58), left_palm=(0, 1, 0), right_palm=(0, 1, 0), spine=(-2, 0, 0), head=(-4, 0, -6))),
        (1.0, dict(left_hand=(.66, 2.16, .50), right_hand=(-.66, 2.16, .50))), (1.6, dict(left_hand=(.50, 2.04, .58), right_hand=(-.50, 2.04, .58), left_palm=(0, 1, 0), right_palm=(0, 1, 0)))]),
    clip('Talk_2', 2.2, [
        (.4, dict(right_hand=(-.24, 2.50, .84), right_palm=(1, 0, 0), spine=(8, 10, 0), head=(6, 0, 0))), (.7, dict(right_hand=(-.24, 2.36, .88))), (1.0, dict(right_hand=(-.24, 2.54, .82))),
        (1.3, dict(right_hand=(-.24, 2.36, .88), right_palm=(1, 0, 0)))]),
    clip('Talk_No', 1.8, [(.35, dict(head=(4, 22, 0), **_ON_HIPS)), (.65, dict(head=(4, -22, 0))), (.95, dict(head=(4, 20, 0))), (1.25, dict(head=(4, -14, 0), left_hand=(.40, 1.83, .10)))]),
    clip('Talk_Yes', 1.5, [(.3, dict(head=(20, 0, 0))), (.5, dict(head=(-2, 0, 0))), (.75, dict(head=(18, 0, 0), spine=(6, 0, 0))), (1.0, dict(head=(0, 0, 0)))]),
]

_bed = clip('ToBed', 2.4, [(.7, _EDGE), (1.0, _EDGE), (1.6, posture(BED, hips=(1.70, -.42, 0), turn=(-50, -34, 0), head=(-40, -20, 0), left_foot=(2.0, 1.02, 1.20), right_foot=(1.5, .90, 1.16)))],
            [(2.4, 'AnimReady')], end=BED)
_rise = clip('FromBed', 2.2, [(.7, posture(BED, hips=(1.70, -.42, 0), turn=(-46, -34, 0), head=(-30, -20, 0), left_foot=(1.9, 1.02, 1.16), right_foot=(1.4, .84, 1.10))), (1.25, _EDGE), (1.5, _EDGE)],
             [(2.2, 'AnimReady')], start=BED, end=CALM)
_asleep = clip('Bed', 4.0, [(2.0, dict(spine=(-3, 0, 0), left_hand=(.30, 2.06, .30)))], start=BED, loop=True)

REST = [
    clip('SitDown', 1.1, _SITTING_DOWN, end=SIT), clip('StandUp', 1.0, _SITTING_DOWN, [(1.0, 'AnimReady')], start=SIT, end=CALM),
    clip('Sit', 4.0, [(1.2, dict(head=(8, 16, 0), spine=(10, 3, 0))), (2.6, dict(head=(14, -12, 0), spine=(14, -2, 0)))], start=SIT, loop=True),
    clip('Sit_Eat', 3.6, [(.9, dict(right_hand=(-.08, 2.78, .48), right_palm=(.3, 0, -1), head=(8, 0, 0))), (1.4, dict(right_hand=(-.08, 2.78, .48))), (2.2, dict(right_hand=(-.18, 2.10, .60), head=(22, 0, 0)))],
         start=posture(SIT, left_hand=(.18, 2.06, .60), right_hand=(-.18, 2.10, .60), left_palm=(0, 1, 0)), loop=True),
    clip('Kneel', 3.0, [(1.5, dict(spine=(13, 0, 0), head=(18, 10, 0)))], start=posture(KNEEL, head=(18, 0, 0), left_hand=(.26, 1.96, .52), right_hand=(-.2, 1.9, .50)), loop=True),
    _bed, _asleep, _rise, other_side('ToBed2', _bed), other_side('Bed2', _asleep), other_side('FromBed2', _rise),
]
CLIPS = IDLES + HANDS + TALK + REST
