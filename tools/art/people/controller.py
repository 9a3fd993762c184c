#!/usr/bin/env python3
"""Writes which clip people play when: Human.controller and one .overrides for each way of being armed.

Run it after clips were added (it needs no Blender). A state takes the first of its clips that exists, so that every
order the game gives has an answer from the start, and a better one as soon as its clip is drawn.
"""
import json
import os

FOLDER = os.path.normpath(os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../../content/Animations/Human'))
HAVE = {name[:-5] for name in os.listdir(FOLDER) if name.endswith('.clip')}
SETS = ['Shield', 'Melee', 'MeleeShield', 'Pistol', 'PistolShield', 'Rifle', 'MachineGun']

# A state, its trigger, and the clips that serve for it, the best first. All end with the clip.
ACTS = {
    'Punch': ['Punch'],
    **{f'Punch_{n}': [f'Punch_{n}', 'Punch'] for n in range(2, 7)},
    'Kick': ['Kick', 'Punch'],
    **{f'Kick_{n}': [f'Kick_{n}', 'Kick', 'Punch'] for n in range(2, 7)},
    'Stomp': ['Stomp', 'Kick', 'Punch'],
    'Punch_Stomp': ['Punch_Stomp', 'Stomp', 'Punch'],
    'Nindzutsu_hand': ['Nindzutsu_hand', 'Punch'],
    'Nindzutsu_Leg': ['Nindzutsu_Leg', 'Kick', 'Punch'],
    'Melee': ['Melee_Stab'],
    'Melee_2': ['Melee_Swing'],
    'Shoot': ['Shoot', 'Rifle_Shoot'],
    'Shoot_2': ['Shoot_2', 'Rifle_Shoot_2', 'Shoot', 'Rifle_Shoot'],
    'Throw': ['Throw', 'Melee_Throw', 'Punch'],
    'Reload': ['Reload', 'Rifle_Reload', 'Use'],
    'Hit': ['Hit'],
    'Dodge': ['Dodge'],
    'Use': ['Use'],
    'Pickup': ['Pickup'],
    'Steal': ['Steal', 'Use'],
    'Lockpick': ['Lockpick', 'Use'],
    'Fishing': ['Fishing', 'Use'],
    'UseConsumable': ['UseConsumable', 'Consume'],
    'WeaponSwitch': ['WeaponSwitch'],
}
# Deaths are asked for by name; those that are not here look like "Die".
DEATHS = {
    **{name: name for name in ('Die', 'DieHand', 'DieLeg', 'Stun_Death')},
    **{name: name for name in ('DieHeadshot0', 'DieHeadshot1', 'DieTorso0', 'DieTorso1')},
    **{f'DieBurst{n}': name for n, name in enumerate(('DieBurst0', 'DieBurst0', 'DieBurst0', 'DieTorso0'))},
    # Whoever dies of a hit there falls as if that were gone.
    **{f'Die{aim}{n}': f'DieHeadshot{n}' for aim in ('Eyes', 'Head') for n in range(2)},
    **{f'DieHands{n}': name for n, name in enumerate(('DieHand', 'DieTorso1', 'DieHand'))},
    **{f'DieLegs{n}': name for n, name in enumerate(('DieLeg', 'DieTorso1', 'DieLeg'))},
}
# What an order looks like in special cases, which are tried before the order's own state.
CASES = [
    ('Shoot_Aimed', 'Rifle_Shoot_Aimed', ['Shoot', 'ShotType == 1']),
    ('Shoot_Burst', 'Rifle_Shoot_Burst', ['Shoot', 'ShootCount > 1']),
    ('Shoot_2_Burst', 'Rifle_Shoot_2_Burst', ['Shoot_2', 'ShootCount > 1']),
    ('Hit_Left', 'Hit_Left', ['Hit', 'AttackDirection == 1']),
    ('Hit_Right', 'Hit_Right', ['Hit', 'AttackDirection == 2']),
    ('Hit_Back', 'Hit_Back', ['Hit', 'AttackDirection == 3']),
]
# How far the body has come round at each moment, as the feet step: in a quarter turn, and in half a turn, which lasts longer
# than the clip.
TURNING = {
    'type': 'RotateCurve',
    'curve90': [[0, 0], [0.15, 0.02], [0.42, 0.5], [0.6, 0.56], [0.85, 1], [1, 1]],
    'curve180': [[0, 0], [0.1, 0.02], [0.28, 0.5], [0.4, 0.56], [0.57, 1], [1, 1]],
}
# Whoever sleeps or lies stunned looks at nobody.
BLIND = {'type': 'HeadLookOverride', 'state': False}
LOOKS = ['Idle_Random0', 'Idle_Random1']
BATTLE_LOOKS = ['Ready_Random0', 'Ready_Random1']
# Asked for by name: gestures end by themselves, the rest goes on until the person walks or is told to stop.
GESTURES = sorted(
    name
    for name in HAVE
    if name.startswith(('Talk_', 'Idle_Greet', 'Idle_Stretch', 'Idle_Vomit', 'SitDown', 'StandUp', 'ShowWeapon', 'HideWeapon'))
)
POSES = sorted(name for name in HAVE - set(LOOKS) - set(GESTURES) if name.startswith(('Idle_', 'Work_', 'Sit', 'Kneel')))


def clip(*names):
    return next((f'Animations/Human/{name}' for name in names if name in HAVE), None)


def way(to, *when, after=None, fade=None):
    made = {'to': to}
    if when:
        made['when'] = list(when)
    if after is not None:
        made['after'] = after
    if fade is not None:
        made['fade'] = fade
    return made


def controller():
    acts = {name: clip(*clips) for name, clips in ACTS.items() if clip(*clips)}
    looks = [name for name in LOOKS if name in HAVE]
    triggers = [*acts, 'Stun', 'Wakeup', 'ToBed', 'ToBed2', 'StartRotate', 'BattleOut', 'StopAnimation', 'PathChanged', 'LoopExit', 'TalkEnd']
    if looks:
        triggers += ['RandomIdle', 'WaitAnimation']
    parameters = [{'name': n} for n in ('Speed', 'DestinationDistance', 'RotationSpeed', 'Panic', 'InBattle')]
    parameters += [{'name': n, 'kind': 'Bool'} for n in ('BattleMode', 'HasPath', 'JoyMovement', 'HasShield')]
    parameters += [
        {'name': n, 'kind': 'Int'}
        for n in ('WeaponType', 'NextWeaponType', 'RandomInt', 'ShootCount', 'ShotType', 'AttackDirection')
    ]
    parameters += [{'name': n, 'kind': 'Trigger'} for n in triggers]

    states = [
        {
            'name': 'Idle',
            'tag': 'Idle',
            'blendBy': 'InBattle',
            'blend': [{'at': 0, 'clip': clip('Idle')}, {'at': 1, 'clip': clip('Ready')}],
            'behaviours': [{'type': 'StateIdle'}],
            'transitions': [
                way('Movement', 'Speed > 0.3', fade=0.18),
                way('BattleOut', 'BattleOut', fade=0.2),
                way('TurnLeft', 'StartRotate', 'RotationSpeed < 0', fade=0.12),
                way('TurnRight', 'StartRotate', fade=0.12),
                way('Idle_Panic', 'Panic > 0.5', 'BattleMode', fade=0.25),
                *[
                    way(name, 'RandomIdle', 'InBattle > 0.5', f'RandomInt == {i}', fade=0.3)
                    for i, name in enumerate(BATTLE_LOOKS)
                ],
                *[
                    way(name, 'RandomIdle', *([f'RandomInt == {i}'] if i < len(looks) - 1 else []), fade=0.3)
                    for i, name in enumerate(looks)
                ],
            ],
        },
        # The points are the speeds at which the feet of each clip keep to the ground.
        {
            'name': 'Movement',
            'tag': 'Movement',
            'blendBy': 'Speed',
            'keepPace': True,
            'blend': [{'at': 2.6, 'clip': clip('Walk')}, {'at': 9, 'clip': clip('Run')}],
            'transitions': [
                way('Idle', 'Speed < 0.25', fade=0.2),
                way('Stopping', 'HasPath', 'DestinationDistance < 2', 'Speed > 6', fade=0.1),
            ],
        },
        # Whoever runs takes the last steps slower, unless the way goes on.
        {
            'name': 'Stopping',
            'tag': 'Movement',
            'blendBy': 'Speed',
            'keepPace': True,
            'blend': [{'at': 2.6, 'clip': clip('Walk')}, {'at': 9, 'clip': clip('Run')}],
            'behaviours': [{'type': 'StopToRun', 'stopCurve': [[0, 1.6], [0.35, 0.8], [1, 0.6]]}],
            'transitions': [way('Idle', 'Speed < 0.25', fade=0.2), way('Movement', 'PathChanged', fade=0.15)],
        },
        {
            # As slow as the stance itself fades from the state that follows.
            'name': 'BattleOut',
            'clip': clip('BattleOut', 'Idle'),
            'speed': 0.4,
            'behaviours': [{'type': 'AimToIdle'}],
            'transitions': [way('Idle', 'StopAnimation', fade=0.15), way('Idle', after=0.95, fade=0.2)],
        },
        {
            'name': 'TurnLeft',
            'tag': 'Idle',
            'clip': clip('TurnLeft'),
            'behaviours': [TURNING],
            'transitions': [way('Movement', 'Speed > 0.3', fade=0.15), way('Idle', after=0.9, fade=0.15)],
        },
        {
            'name': 'TurnRight',
            'tag': 'Idle',
            'clip': clip('TurnRight'),
            'behaviours': [TURNING],
            'transitions': [way('Movement', 'Speed > 0.3', fade=0.15), way('Idle', after=0.9, fade=0.15)],
        },
    ]
    states += [{'name': name, 'machine': 'Looks', 'clip': clip(name)} for name in looks + BATTLE_LOOKS + GESTURES]
    poses = [{'name': name, 'machine': 'Poses', 'clip': clip(name)} for name in POSES if name != 'Idle_Panic']
    # What these hold in place of a weapon goes with them.
    for pose in poses:
        if pose['name'] in ('Idle_Smoke', 'Sit_Eat'):
            pose['behaviours'] = [{'type': 'StateShowWeapon'}]
    states += poses
    states.append(
        {
            'name': 'Idle_Panic',
            'tag': 'Idle',
            'clip': clip('Idle_Panic'),
            # The timid are so all day long; they cower only when there is fighting.
            'transitions': [
                way('Movement', 'Speed > 0.3', fade=0.15),
                way('Idle', 'Panic < 0.5', fade=0.3),
                way('Idle', '!BattleMode', fade=0.3),
            ],
        }
    )
    states += [{'name': name, 'machine': 'Acts', 'clip': clip(own)} for name, own, _ in CASES]
    states += [{'name': name, 'machine': 'Acts', 'clip': path} for name, path in acts.items()]
    states += [
        {'name': 'Stun', 'clip': clip('Stun', 'Hit'), 'transitions': [way('Stun_Idle', after=0.9, fade=0.2)]},
        {
            'name': 'Stun_Idle',
            'tag': 'Idle',
            'clip': clip('Stun_Idle', 'Ready'),
            'behaviours': [BLIND],
            'transitions': [way('Wakeup', 'Wakeup', fade=0.2)],
        },
        {
            'name': 'Wakeup',
            'clip': clip('Wakeup', 'Stun_Wakeup', 'Wake', 'Ready'),
            'transitions': [way('Idle', after=0.9, fade=0.2)],
        },
    ]
    for side in ('', '2'):
        states += [
            {
                'name': 'ToBed' + side,
                'clip': clip('ToBed' + side, 'ToBed', 'Idle'),
                'transitions': [way('Bed' + side, after=0.95, fade=0.2)],
            },
            {
                'name': 'Bed' + side,
                'clip': clip('Bed' + side, 'Bed', 'Sleep', 'Idle'),
                'behaviours': [BLIND],
                'transitions': [way('FromBed' + side, 'Wakeup', fade=0.2)],
            },
            {
                'name': 'FromBed' + side,
                'clip': clip('FromBed' + side, 'FromBed', 'Idle'),
                'transitions': [way('Idle', after=0.95, fade=0.2)],
            },
        ]
    states += [{'name': name, 'tag': 'Dead', 'final': True, 'clip': clip(shown)} for name, shown in DEATHS.items()]

    always = [dict(way(name, *when, fade=0.1), toSelf=True) for name, _, when in CASES]
    always += [dict(way(name, name, fade=0.1), toSelf=True) for name in acts]
    always += [way(name, name, fade=0.15) for name in ('Stun', 'ToBed', 'ToBed2')]
    machines = [
        {'name': 'Acts', 'transitions': [way('Idle', after=1, fade=0.2)]},
        {
            'name': 'Looks',
            'transitions': [
                way('Movement', 'Speed > 0.3', fade=0.2),
                *([way('Idle', 'WaitAnimation', fade=0.1)] if looks else []),
                way('Idle', after=0.95, fade=0.3),
            ],
        },
        {
            'name': 'Poses',
            'transitions': [
                way('Movement', 'Speed > 0.3', fade=0.25),
                way('Idle', 'StopAnimation', fade=0.3),
                way('Idle', 'TalkEnd', fade=0.3),
            ],
        },
    ]
    return {'parameters': parameters, 'layers': [{'name': 'Base', 'always': always, 'machines': machines, 'states': states}]}


def overrides(kit, base):
    """Where the kit has a clip of the same name as one the controller plays, it plays that."""
    played = {path.rsplit('/', 1)[1] for path in walk(base)}
    clips = {}
    for name in sorted(played):
        plain = next((name[len(s) + 1 :] for s in sorted(SETS, key=len, reverse=True) if name.startswith(s + '_')), name)
        own = clip(f'{kit}_{plain}', *([f'{kit[:-6]}_{plain}'] if kit.endswith('Shield') and kit != 'Shield' else []))
        if own and not own.endswith('/' + name):
            clips[name] = own
    return {'controller': 'Animations/Human/Human', 'clips': clips}


def walk(node):
    if isinstance(node, dict):
        for key, value in node.items():
            if key == 'clip':
                yield value
            else:
                yield from walk(value)
    elif isinstance(node, list):
        for value in node:
            yield from walk(value)


def text(value, depth=0):
    """One state or transition a line, as people would write it."""
    flat = json.dumps(value, ensure_ascii=False)
    if len(flat) + depth * 2 < 150 or not isinstance(value, (dict, list)):
        return flat.replace('{"', '{ "').replace('"}', '" }') if isinstance(value, dict) else flat
    pad = '  ' * (depth + 1)
    if isinstance(value, dict):
        inner = [f'{json.dumps(k)}: {text(v, depth + 1)}' for k, v in value.items()]
        return '{\n' + ',\n'.join(pad + x for x in inner) + '\n' + '  ' * depth + '}'
    return '[\n' + ',\n'.join(pad + text(x, depth + 1) for x in value) + '\n' + '  ' * depth + ']'


def write(name, value):
    with open(os.path.join(FOLDER, name), 'w') as file:
        file.write('// Written by tools/art/people/controller.py from the clips in this folder.\n' + text(value) + '\n')


if __name__ == '__main__':
    human = controller()
    write('Human.controller', human)
    for kit in SETS:
        write(kit + '.overrides', overrides(kit, human))
    print(f'{len(human["layers"][0]["states"])} states, {len(human["parameters"])} parameters, {len(SETS)} ways of being armed')
