"""Shots and what comes between them. `Shot` is where the muzzle flashes."""
from .base import clip
from .sets import MACHINE_GUN, PISTOL, PISTOL_SHIELD, RIFLE
from .strikes import ready


def shoot(kit, name='Shoot', kick=0.14, shots=1, rate=0.11, low=False, aimed=False):
    """The gun jumps with each shot; the first belongs to `Attack`, and each `Shot` tells of a further one.
    `aimed` takes its time, `low` fires from the hip at what is too near."""
    x, y, z = kit.ready['weapon']
    calm = ready(kit)
    held = dict(weapon=(x, y, z), aim=(0, 0, 0))
    if low:
        held = dict(weapon=(x - 0.10, y - 0.42, z * 0.75), aim=(-3, 0, 0), spine=(4, 0, 0), head=(6, 0, 0))
    first = 0.62 if aimed else 0.24
    if aimed:
        held.update(head=(6, 0, -8), spine=(12, 8, 0), hips=(0, -0.20, 0))
    keys, events = [(first * 0.6, held)], [(first * 0.4, 'PreAttack'), (first, 'Attack')]
    for shot in range(shots):
        t = first + shot * rate
        wx, wy, wz = held['weapon']
        pitch = held['aim'][0]
        keys += [
            (t, held),
            (
                t + min(0.04, rate * 0.4),
                dict(
                    weapon=(wx, wy + kick * 0.25, wz - kick),
                    aim=(pitch - kick * 62, kick * 8 * (-1) ** shot, 0),
                    spine=(8 - kick * 50, 6, 0),
                ),
            ),
        ]
        if shot:
            events.append((t, 'Shot'))
    end = first + (shots - 1) * rate + 0.60
    keys.append((end - 0.38, held))
    return clip(kit.clip(name), end, keys, events + [(end, 'AnimReady')], start=calm)


def reload(kit, seconds=1.9):
    x, y, z = kit.ready['weapon']
    two = kit.ready.get('hold')
    up = dict(weapon=(x - 0.06, y - 0.30, z * 0.8 + 0.06), aim=(-32, 14, 18), level=0, head=(24, 6, 0), spine=(8, 4, 0))
    away = dict(hold=0, left_hand=(0.34, 1.66, 0.26), left_elbow=(0.8, -0.5, -0.5)) if two else {}
    near = dict(hold=0, left_hand=(0.02, 2.00, 0.50)) if two else {}
    pull = dict(hold=1, support=(-0.03, 0.02, 0.20)) if two else {}
    return clip(
        kit.clip('Reload'),
        seconds,
        [
            (0.30, up),
            (0.55, {**up, **near}),
            (0.85, {**up, **away}),
            (1.15, {**up, **near}),
            (1.22, dict(up, weapon=(x - 0.06, y - 0.24, z * 0.8 + 0.06))),
            (1.45, {**up, **pull}),
            (1.56, dict(up, aim=(-26, 10, 10))),
        ],
        [(0.5, 'Reload'), (seconds, 'AnimReady')],
        start=ready(kit),
    )


CLIPS = [
    shoot(PISTOL, kick=0.13),
    shoot(PISTOL, 'Shoot_2', 0.13, low=True),
    shoot(PISTOL, 'Shoot_Aimed', 0.11, aimed=True),
    shoot(PISTOL, 'Shoot_Burst', 0.10, 3, 0.16),
    shoot(PISTOL_SHIELD, kick=0.13),
    shoot(PISTOL_SHIELD, 'Shoot_2', 0.13, low=True),
    shoot(PISTOL_SHIELD, 'Shoot_Aimed', 0.11, aimed=True),
    shoot(PISTOL_SHIELD, 'Shoot_Burst', 0.10, 3, 0.16),
    shoot(RIFLE, kick=0.15),
    shoot(RIFLE, 'Shoot_2', 0.13, low=True),
    shoot(RIFLE, 'Shoot_Aimed', 0.14, aimed=True),
    shoot(RIFLE, 'Shoot_2_Burst', 0.13, 2, 0.14, low=True),
    shoot(RIFLE, 'Shoot_Burst', 0.08, 4, 0.10),
    shoot(MACHINE_GUN, kick=0.10),
    shoot(MACHINE_GUN, 'Shoot_2', 0.08),
    shoot(MACHINE_GUN, 'Shoot_2_Burst', 0.08, 7, 0.085),
    shoot(MACHINE_GUN, 'Shoot_Aimed', 0.07, 5, 0.12, aimed=True),
    shoot(MACHINE_GUN, 'Shoot_Burst', 0.08, 7, 0.085),
    reload(PISTOL),
    reload(PISTOL_SHIELD),
    reload(RIFLE, 2.1),
    reload(MACHINE_GUN, 2.4),
]
