"""Blows, shots, and what they do to people. `Attack` is where the blow lands, `Shot` where the muzzle flashes."""
from .base import CALM, KNEEL, LYING, PRONE, clip, posture
from .sets import MACHINE_GUN, MELEE, MELEE_SHIELD, PISTOL, PISTOL_SHIELD, RIFLE, SETS, UNARMED, UNARMED_SHIELD


def ready(kit):
    return {**CALM, **kit.stance, **kit.ready}


def blow(kit, name, load, strike, hit=.30, seconds=.9, after=None):
    """Draw back, strike, hold for a moment, and back on guard. A strike goes straight ahead, however the chest turns."""
    straight = dict(world=1, level=1)
    keys = [(hit * .5, dict(world=0, **load)), (hit, {**straight, **strike}), (hit + .11, {**straight, **(after or strike)})]
    return clip(kit.clip(name), seconds, keys, [(hit * .4, 'PreAttack'), (hit, 'Attack'), (seconds, 'AnimReady')], start=ready(kit))


def punches(kit):
    back = dict(turn=(2, -40, 0), spine=(8, -14, 0), hips=(0, -.18, -.08), right_hand=(-.40, 2.40, .10))
    cross = dict(turn=(5, 18, 0), spine=(14, 28, 0), hips=(.03, -.20, .18), right_hand=(-.06, 2.66, 1.80), right_palm=(0, -1, 0), right_step=(40, -20, 0))
    if kit is UNARMED_SHIELD:
        return [blow(kit, 'Punch', back, cross)]
    return [
        blow(kit, 'Punch', back, cross),
        blow(kit, 'Punch_2', dict(turn=(2, -8, 0), left_hand=(.34, 2.46, .26)),
             dict(turn=(6, -46, 0), spine=(12, -10, 0), hips=(.02, -.17, .12), left_hand=(.06, 2.70, 1.74), left_palm=(0, -1, 0)), hit=.22, seconds=.75),
        blow(kit, 'Punch_3', dict(turn=(2, -48, 0), spine=(10, -18, 6), right_hand=(-.86, 2.42, .02), right_elbow=(-1, .1, -.4)),
             dict(turn=(4, 30, 0), spine=(10, 34, -4), hips=(.06, -.18, .12), right_hand=(.10, 2.80, 1.05), right_elbow=(-1, .2, .2), right_step=(46, -10, 0)), hit=.34),
        blow(kit, 'Punch_4', dict(hips=(0, -.42, -.02), turn=(8, -36, 0), spine=(22, -10, 0), right_hand=(-.32, 1.90, .24)),
             dict(hips=(.02, .0, .12), turn=(-4, 16, 0), spine=(-4, 20, 0), right_hand=(-.04, 3.02, .92), right_palm=(0, 0, -1), right_elbow=(-.5, -1, .2),
                  right_step=(44, -14, 0)), hit=.36, seconds=1.0),
        blow(kit, 'Punch_5', dict(turn=(2, -44, 0), right_hand=(-.42, 2.62, .16), right_elbow=(-1, .3, 0)),
             dict(turn=(6, 44, 0), spine=(10, 30, 0), hips=(.04, -.16, .26), right_hand=(.34, 2.58, .66), right_elbow=(-.3, .3, 1), right_step=(48, 0, 0)), hit=.32),
        clip(kit.clip('Punch_6'), 1.2, [
            (.10, dict(left_hand=(.34, 2.46, .26))),
            (.20, dict(world=1, turn=(6, -46, 0), spine=(12, -10, 0), left_hand=(.06, 2.70, 1.74), left_palm=(0, -1, 0))),
            (.34, dict(world=0, turn=(2, -36, 0), left_hand=(.24, 2.50, .44), right_hand=(-.40, 2.40, .10))),
            (.50, dict(cross, world=1)), (.62, dict(cross, world=1)), (.9, dict(world=0))],
            [(.08, 'PreAttack'), (.50, 'Attack'), (1.2, 'AnimReady')], start=ready(kit)),
    ]


def kicks(kit):
    """The left leg carries the weight."""
    over = dict(left_foot=(.14, 0, .10), left_step=(0, 24, 0))
    lifted = dict(over, hips=(.14, -.06, .04), turn=(-4, -10, 0), spine=(4, 4, 0), right_foot=(-.12, .92, .40), right_step=(20, 0, 0))

    def kick(name, load, strike, hit=.36, seconds=1.05):
        return blow(kit, name, {**lifted, **load}, {**over, 'hips': (.14, -.03, .08), **strike}, hit, seconds)
    return [
        kick('Kick', {}, dict(turn=(-20, -8, 0), spine=(-2, 6, 0), right_foot=(-.06, 1.42, 1.22), right_step=(-62, 0, 0))),
        kick('Kick_2', dict(turn=(-4, -40, 0), right_foot=(-.66, .9, -.1)),
             dict(turn=(-8, 52, -26), spine=(6, -20, -14), left_hand=(.3, 2.7, .2), right_foot=(-.02, 1.62, 1.10), right_step=(-10, 60, 70), left_step=(6, 70, 0)), hit=.40),
        kick('Kick_3', dict(right_foot=(-.2, .34, -.3)), dict(turn=(-6, 14, 4), right_foot=(-.02, .34, 1.10), right_step=(-30, 20, 0)), hit=.28, seconds=.85),
        kick('Kick_4', dict(turn=(0, 60, 4), right_foot=(-.10, 1.0, .34)),
             dict(turn=(0, 80, -40), spine=(4, -26, -16), left_hand=(.1, 2.7, -.2), right_foot=(-.02, 1.70, 1.16), right_step=(0, 90, 40), left_step=(0, 100, 0), left_foot=(.10, 0, .04)), hit=.42),
        kick('Kick_5', dict(right_foot=(-.2, .2, -.4)),
             dict(turn=(10, 12, 0), spine=(26, 6, 0), hips=(.14, -.02, .20), right_foot=(-.06, .98, .34), right_step=(56, 0, 0), left_step=(24, 10, 0), left_hand=(.22, 2.2, .5),
                  right_hand=(-.2, 2.2, .5)), hit=.30),
        clip(kit.clip('Kick_6'), 1.25, [
            (.18, dict(hips=(0, -.42, 0), turn=(10, -30, 0), spine=(18, 0, 0))),
            (.40, dict(hips=(0, .45, .20), turn=(-16, -4, 0), spine=(6, 0, 0), left_foot=(.2, .70, .10), left_step=(40, 0, 0), right_foot=(-.04, 1.78, 1.32),
                       right_step=(-50, 0, 0))),
            (.52, dict(hips=(0, .34, .26), right_foot=(-.04, 1.60, 1.34), left_foot=(.2, .50, .16))),
            (.72, dict(hips=(0, -.40, .12), turn=(8, -10, 0), spine=(18, 0, 0), left_foot=(.2, 0, .12), right_foot=(-.18, 0, .44), left_step=(0, 0, 0), right_step=(0, -10, 0))),
            (1.0, dict(hips=(0, -.22, .0), right_foot=(-.26, .08, -.1)))],
            [(.12, 'PreAttack'), (.40, 'Attack'), (.72, 'Step', 0), (1.25, 'AnimReady')], start=ready(kit)),
        clip('Nindzutsu_Leg', 1.4, [
            (.16, dict(hips=(0, -.36, 0), turn=(6, 30, 0), spine=(16, 10, 0))),
            (.36, dict(hips=(0, .30, .08), turn=(0, -160, 0), spine=(6, -10, 0), left_foot=(.1, .50, .02), left_step=(20, -160, 0), right_foot=(-.1, .9, -.2),
                       right_step=(20, -160, 0))),
            (.54, dict(hips=(0, .36, .14), turn=(0, -310, -20), spine=(0, 0, -10), left_foot=(.1, .46, .04), right_foot=(-.02, 1.76, 1.24), right_step=(0, -280, -50),
                       left_step=(10, -330, 0))),
            (.78, dict(hips=(0, -.38, .04), turn=(8, -372, 0), spine=(16, 0, 0), left_foot=(.2, 0, .24), right_foot=(-.24, 0, -.1), left_step=(0, -354, 0), right_step=(0, -390, 0))),
            (1.4, dict(turn=(2, -382, 0), left_step=(0, -354, 0), right_step=(8, -402, 0)))],
            [(.10, 'PreAttack'), (.54, 'Attack'), (.78, 'Step', 0), (1.4, 'AnimReady')], start=ready(kit)),
        clip('Nindzutsu_hand', 1.2, [
            (.20, dict(turn=(2, -60, 0), hips=(0, -.34, -.1), spine=(10, -20, 0), right_hand=(-.5, 2.2, -.05), left_hand=(.1, 2.7, .8), left_palm=(0, 0, 1))),
            (.34, dict(world=1, turn=(6, 30, 0), hips=(.04, -.30, .34), spine=(16, 30, 0), right_hand=(-.02, 2.40, 1.95), right_palm=(0, 0, 1), left_hand=(.42, 2.1, .1), right_step=(52, 0, 0))),
            (.50, dict(world=1, hips=(.04, -.30, .32), right_hand=(-.02, 2.40, 1.90)))],
            [(.14, 'PreAttack'), (.34, 'Attack'), (1.2, 'AnimReady')], start=ready(kit)),
        blow(kit, 'Stomp', dict(over, hips=(.14, -.04, .0), turn=(-4, 0, 0), right_foot=(-.10, 1.00, .48), right_step=(-10, 0, 0)),
             dict(over, hips=(.04, -.20, .14), turn=(8, 0, 0), spine=(18, 0, 0), right_foot=(-.08, .16, .62), right_step=(0, 0, 0)), hit=.40, seconds=1.0),
        blow(kit, 'Punch_Stomp', dict(hips=(0, -.2, -.04), turn=(4, -30, 0), right_hand=(-.5, 3.1, -.1), right_elbow=(-1, 0, -.3)),
             dict(hips=(0, -.86, .10), turn=(34, 10, 0), spine=(34, 20, 0), head=(50, 0, 0), left_hand=(.4, 1.6, .9), right_hand=(-.05, .62, .98), right_palm=(0, 0, 1), left_step=(0, 6, 0), right_step=(64, -20, 0)),
             hit=.42, seconds=1.15),
    ]


def blade(kit):
    stab = blow(kit, 'Stab', dict(turn=(2, -48, 0), spine=(8, -18, 0), hips=(0, -.2, -.1), weapon=(-.52, 2.24, .08), aim=(0, 46, 0), grip=30),
                dict(turn=(6, 22, 0), spine=(16, 26, 0), hips=(.03, -.26, .30), weapon=(-.04, 2.46, 1.86), aim=(2, 0, 0), grip=14, right_step=(48, -10, 0)), hit=.34, seconds=1.0)
    swing = blow(kit, 'Swing', dict(turn=(-2, -52, 0), spine=(-4, -22, 0), hips=(0, -.12, -.10), weapon=(-.62, 3.02, .02), aim=(-128, 10, 0), grip=62, right_elbow=(-1, .2, -.3)),
                 dict(turn=(8, 26, 0), spine=(24, 30, 0), hips=(.03, -.30, .24), weapon=(.0, 2.30, 1.50), aim=(24, 0, 0), grip=34, right_step=(48, -10, 0)),
                 hit=.38, seconds=1.1, after=dict(weapon=(.36, 1.84, 1.20), aim=(58, 30, 0), spine=(28, 36, 0)))
    return [stab, swing]


def shoot(kit, name='Shoot', kick=.14, shots=1, rate=.11, low=False, aimed=False):
    """The gun jumps with each shot; the first belongs to `Attack`, and each `Shot` tells of the one before it.
    `aimed` takes its time, `low` fires from the hip at what is too near."""
    x, y, z = kit.ready['weapon']
    calm = ready(kit)
    held = dict(weapon=(x, y, z), aim=(0, 0, 0))
    if low:
        held = dict(weapon=(x - .10, y - .42, z * .75), aim=(-3, 0, 0), spine=(4, 0, 0), head=(6, 0, 0))
    first = .62 if aimed else .24
    if aimed:
        held.update(head=(6, 0, -8), spine=(12, 8, 0), hips=(0, -.20, 0))
    keys, events = [(first * .6, held)], [(first * .4, 'PreAttack'), (first, 'Attack')]
    for shot in range(shots):
        t = first + shot * rate
        wx, wy, wz = held['weapon']
        pitch = held['aim'][0]
        keys += [(t, held), (t + min(.04, rate * .4), dict(weapon=(wx, wy + kick * .25, wz - kick), aim=(pitch - kick * 62, kick * 8 * (-1) ** shot, 0), spine=(8 - kick * 50, 6, 0)))]
        events.append((t + (rate if shots > 1 else .03), 'Shot'))
    end = first + (shots - 1) * rate + .60
    keys.append((end - .38, held))
    return clip(kit.clip(name), end, keys, events + [(end, 'AnimReady')], start=calm)


def reload(kit, seconds=1.9):
    x, y, z = kit.ready['weapon']
    two = kit.ready.get('hold')
    up = dict(weapon=(x - .06, y - .30, z * .8 + .06), aim=(-32, 14, 18), level=0, head=(24, 6, 0), spine=(8, 4, 0))
    away = dict(hold=0, left_hand=(.34, 1.66, .26), left_elbow=(.8, -.5, -.5)) if two else {}
    near = dict(hold=0, left_hand=(.02, 2.00, .50)) if two else {}
    pull = dict(hold=1, support=(-.03, .02, .20)) if two else {}
    return clip(kit.clip('Reload'), seconds, [
        (.30, up), (.55, {**up, **near}), (.85, {**up, **away}), (1.15, {**up, **near}), (1.22, dict(up, weapon=(x - .06, y - .24, z * .8 + .06))),
        (1.45, {**up, **pull}), (1.56, dict(up, aim=(-26, 10, 10)))],
        [(.5, 'Reload'), (seconds, 'AnimReady')], start=ready(kit))


def throw():
    calm = {**CALM, **UNARMED.stance, **UNARMED.ready}
    return clip('Throw', 1.2, [
        (.26, dict(turn=(-8, -62, 0), spine=(-8, -20, 0), hips=(0, -.14, -.14), right_hand=(-.72, 2.86, -.40), right_elbow=(-1, 0, -.4), right_palm=(0, 0, 1),
                   left_hand=(.30, 2.90, .80), left_palm=(0, -1, 0), left_foot=(.22, .16, .40))),
        (.42, dict(turn=(8, 24, 0), spine=(20, 30, 0), hips=(.03, -.2, .22), right_hand=(-.10, 2.86, .98), right_elbow=(-1, -.2, 0), right_palm=(0, -1, .2), left_hand=(.50, 2.0, .1),
                   left_foot=(.22, 0, .46), right_step=(46, -10, 0))),
        (.56, dict(right_hand=(.16, 2.16, .78), spine=(28, 34, 0)))],
        [(.41, 'PreAttack'), (.44, 'Attack'), (1.0, 'ShowWeapon'), (1.2, 'AnimReady')], start=calm)


def hit(name, push, kit=UNARMED):
    """`push` is where the blow drives the body: ahead and to the left."""
    ahead, left = push
    start = posture(left_hand=(.5, 1.7, .34), right_hand=(-.5, 1.7, .32)) if kit is UNARMED else {**CALM, **kit.move}
    return clip(kit.clip(name), .6, [
        (.09, dict(spine=(18 * ahead, 14 * left, -16 * left), hips=(.10 * left, -.12, .13 * ahead), head=(22 * ahead, 18 * left, -14 * left),
                   left_hand=(.66, 2.0, .40), right_hand=(-.70, 1.95, .28))),
        (.24, dict(spine=(12 - 4 * ahead, 0, -6 * left), hips=(.07 * left, -.15, .08 * ahead), head=(14, 0, 0), left_hand=(.30, 2.0, .46), right_hand=(-.42, 1.8, .34)))],
        [(.6, 'AnimReady')], start=start)


def dodge(kit):
    return clip(kit.clip('Dodge'), .75, [
        (.16, dict(hips=(.30, -.42, -.10), turn=(4, -18, 10), spine=(14, -14, 24), head=(6, 10, 0), right_step=(30, -42, 0))),
        (.36, dict(hips=(.26, -.36, -.10), spine=(16, -10, 18)))],
        [(.75, 'AnimReady')], start=ready(kit))


def fall_back(name, first, seconds=1.35):
    """Off the feet and on the back."""
    return clip(name, seconds, [
        (.12, first),
        (.40, dict(hips=(0, -.62, -.30), turn=(-34, 6, 0), spine=(8, 0, 0), head=(-4, 0, 0), left_hand=(.80, 2.50, .30), right_hand=(-.84, 2.30, .25),
                   left_foot=(.26, 0, .34), right_foot=(-.26, .06, .30), left_step=(-20, 12, 0), right_step=(-28, -16, 0))),
        (.66, posture(LYING, hips=(0, -1.30, -.62), left_foot=(.30, .30, .74), right_foot=(-.30, .14, .72), left_hand=(.86, 2.10, .12), right_hand=(-.88, 2.0, .10))),
        (.80, dict(hips=(0, -1.30, -.66), head=(-66, 4, 0))),
        (seconds, posture(LYING, hips=(0, -1.36, -.66), left_foot=(.30, .02, .70), right_foot=(-.32, .02, .66), head=(-78, 24, 0)))],
        [(.50, 'Ragdoll'), (seconds - .1, 'Dead')], start=CALM, end=posture(LYING, hips=(0, -1.36, -.66), left_foot=(.30, .02, .70), right_foot=(-.32, .02, .66)))


def fall_ahead(name, first, seconds=1.5):
    """To the knees, then on the face."""
    return clip(name, seconds, [
        (.12, first),
        (.42, dict(hips=(0, -.50, -.04), turn=(10, 8, 0), spine=(26, 0, 0), head=(34, 0, 0), left_hand=(.16, 2.10, .34), right_hand=(-.16, 2.0, .32), right_step=(40, -12, 0),
                   left_step=(30, 12, 0))),
        (.72, dict(hips=(0, -.98, .12), turn=(16, 10, 0), spine=(30, 0, 6), head=(46, 10, 0), left_foot=(.23, .04, -.50), right_foot=(-.23, .04, -.54), left_step=(76, 8, 0), right_step=(76, -8, 0))),
        (1.10, posture(PRONE, hips=(0, -1.38, .84), left_foot=(.26, -.03, -.92), right_foot=(-.30, -.03, -.88))),
        (1.20, dict(hips=(0, -1.36, .86)))],
        [(.74, 'Ragdoll'), (seconds - .1, 'Dead')], start=CALM, end=posture(PRONE, hips=(0, -1.40, .86), left_foot=(.26, -.03, -.92), right_foot=(-.30, -.03, -.88)))


_DOWN = posture(LYING, hips=(0, -1.36, -.66), left_foot=(.30, .02, .70), right_foot=(-.32, .02, .66))
_STRUCK = dict(spine=(-22, 8, 0), hips=(0, -.1, -.12), head=(-26, 8, 0), left_hand=(.80, 2.3, .35), right_hand=(-.75, 2.4, .25))


def shaken(name):
    """Several hits, each from a little to the side."""
    jolts = [(.08 + i * .12, dict(spine=(-18, 26 * (-1) ** i, 8 * (-1) ** i), hips=(.05 * (-1) ** i, -.12, -.08 - .05 * i), head=(-20 + 24 * (i % 2), 20 * (-1) ** i, 0),
                                  left_hand=(.76, 2.2 + .2 * (i % 2), .35), right_hand=(-.76, 2.4 - .2 * (i % 2), .3))) for i in range(4)]
    last = fall_back(name, _STRUCK)
    shift = .44
    keys = jolts + [(t + shift, pose) for t, pose in last.keys[1:]]
    return clip(name, last.length + shift, keys, [(t + shift, call, x) if x is not None else (t + shift, call) for t, call, x in last.events], start=CALM, end=_DOWN)


CLIPS = [
    *punches(UNARMED), *punches(UNARMED_SHIELD), *kicks(UNARMED), *blade(MELEE), *blade(MELEE_SHIELD), throw(),
    shoot(PISTOL, kick=.13), shoot(PISTOL, 'Shoot_2', .13, low=True), shoot(PISTOL, 'Shoot_Aimed', .11, aimed=True), shoot(PISTOL, 'Shoot_Burst', .10, 3, .16),
    shoot(PISTOL_SHIELD, kick=.13), shoot(PISTOL_SHIELD, 'Shoot_2', .13, low=True), shoot(PISTOL_SHIELD, 'Shoot_Aimed', .11, aimed=True), shoot(PISTOL_SHIELD, 'Shoot_Burst', .10, 3, .16),
    shoot(RIFLE, kick=.15), shoot(RIFLE, 'Shoot_2', .13, low=True), shoot(RIFLE, 'Shoot_Aimed', .14, aimed=True), shoot(RIFLE, 'Shoot_Burst', .08, 3, .10),
    shoot(MACHINE_GUN, kick=.10), shoot(MACHINE_GUN, 'Shoot_2', .08, 8, .085), shoot(MACHINE_GUN, 'Shoot_Aimed', .07, 5, .12, aimed=True),
    shoot(MACHINE_GUN, 'Shoot_Burst', .08, 8, .085),
    reload(PISTOL), reload(PISTOL_SHIELD), reload(RIFLE, 2.1), reload(MACHINE_GUN, 2.4),
    hit('Hit', (-1, 0)), hit('Hit_Left', (-.2, -1)), hit('Hit_Right', (-.2, 1)), hit('Hit_Back', (1, 0)),
    hit('Hit', (-1, 0), RIFLE), hit('Hit', (-1, 0), MACHINE_GUN), *[dodge(kit) for kit in SETS],
    fall_ahead('Die', _STRUCK),
    fall_back('DieTorso0', dict(_STRUCK, spine=(10, 0, 0), hips=(0, -.14, -.22), head=(24, 0, 0), left_hand=(.3, 2.3, .9), right_hand=(-.3, 2.3, .9))),
    fall_ahead('DieTorso1', dict(spine=(34, 8, 0), hips=(0, -.2, -.12), head=(44, 0, 0), left_hand=(.1, 2.0, .36), right_hand=(-.12, 1.95, .36))),
    shaken('DieBurst0'),
    fall_back('DieHeadshot0', dict(_STRUCK, spine=(-30, 0, 6), head=(-52, 10, 10), hips=(0, -.1, -.2)), 1.2),
    fall_ahead('DieLeg', dict(spine=(20, 0, -14), hips=(-.12, -.42, 0), head=(20, 0, 0), right_hand=(-.3, 1.5, .3)), 1.6),
    fall_back('DieHand', dict(_STRUCK, spine=(-10, -44, 0), turn=(0, -24, 0), right_hand=(-.8, 2.5, -.4))),
    clip('Stun', 1.35, [(.12, _STRUCK)] + fall_back('Stun', _STRUCK).keys[2:], [(1.3, 'AnimReady')], end=_DOWN),
    clip('Stun_Idle', 3.2, [(1.0, dict(head=(-74, -26, 0), left_hand=(.66, 1.62, -.10))), (2.1, dict(head=(-80, 22, 0), right_hand=(-.6, 1.9, .10), right_foot=(-.32, .02, .62)))],
         start=_DOWN, loop=True),
    clip('Wakeup', 1.9, [
        (.40, dict(turn=(-52, 0, 0), spine=(20, 0, 0), head=(-10, 0, 0), hips=(0, -1.34, -.62), left_hand=(.60, 1.70, -.30), right_hand=(-.62, 1.70, -.30))),
        (.85, posture(KNEEL, hips=(.05, -1.05, -.30), turn=(24, 0, 0), spine=(26, 0, 0), left_foot=(.24, 0, .10), right_foot=(-.24, .02, -.70), left_hand=(.36, 1.76, .50),
                      right_hand=(-.50, 1.60, .30))),
        (1.30, dict(hips=(.03, -.52, -.05), turn=(22, 0, 0), spine=(24, 0, 0), head=(20, 0, 0), right_foot=(-.23, .10, -.30), right_step=(40, -12, 0), left_foot=(.23, 0, .06)))],
        [(1.9, 'AnimReady')], start=_DOWN, end=CALM),
    clip('Stun_Death', .9, [(.12, dict(spine=(16, 0, 0), head=(-50, 0, 0), left_hand=(.5, 2.1, .30), right_hand=(-.5, 2.0, .30))), (.34, dict(spine=(-4, 0, 0), head=(-84, 30, 0)))],
         [(.40, 'Ragdoll'), (.8, 'Dead')], start=_DOWN),
    # A fight begins and ends.
    clip('BattleOut', .7, [(.3, dict(hips=(0, -.10, 0)))], [(.7, 'AnimReady')], start=ready(UNARMED), end=CALM),
    clip('Ready_Random0', 1.8, [(.5, dict(head=(2, 34, 0), spine=(8, 14, 0))), (1.1, dict(head=(2, -30, 0), spine=(8, -8, 0)))], start=ready(UNARMED)),
    clip('Ready_Random1', 1.4, [(.3, dict(hips=(.06, -.02, 0), left_hand=(.30, 2.5, .5))), (.55, dict(hips=(-.06, -.20, 0))), (.8, dict(hips=(.06, -.04, 0))), (1.1, dict(hips=(-.04, -.18, 0)))],
         start=ready(UNARMED)),
]
