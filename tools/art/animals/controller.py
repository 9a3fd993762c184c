#!/usr/bin/env python3
"""Writes which clip dogs and wolves play when: Canine.controller, and Wolf.overrides for those with a low head."""
import os
import sys

sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..'))
from people.controller import text, way

FOLDER = os.path.normpath(os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../../content/Animations/Canine'))
# A state, and the order that leads to it.
ACTS = {'Attack': ('Punch', 'Kick', 'Melee'), 'Hit': ('Hit',), 'Dodge': ('Dodge',)}
POSES = ['Howl', 'Sit', 'SitDown', 'Lie', 'LieDown', 'GetUp']


def clip(name):
    return f'Animations/Canine/{name}'


def controller():
    orders = [order for found in ACTS.values() for order in found]
    parameters = [{'name': n} for n in ('Speed', 'DestinationDistance', 'Panic', 'InBattle')]
    parameters += [{'name': n, 'kind': 'Bool'} for n in ('BattleMode', 'HasPath')]
    parameters += [{'name': n, 'kind': 'Int'} for n in ('RandomInt', 'AttackDirection')]
    parameters += [
        {'name': n, 'kind': 'Trigger'} for n in (*orders, 'RandomIdle', 'WaitAnimation', 'StopAnimation', 'Stun', 'Wakeup')
    ]
    states = [
        {
            'name': 'Idle',
            'tag': 'Idle',
            'blendBy': 'InBattle',
            'blend': [{'at': 0, 'clip': clip('Idle')}, {'at': 1, 'clip': clip('Ready')}],
            'behaviours': [{'type': 'StateIdle'}],
            'transitions': [
                way('Movement', 'Speed > 0.3', fade=0.15),
                way('Idle_Random0', 'RandomIdle', 'RandomInt == 0', fade=0.25),
                way('Idle_Random1', 'RandomIdle', fade=0.25),
            ],
        },
        {
            'name': 'Movement',
            'tag': 'Movement',
            'blendBy': 'Speed',
            'keepPace': True,
            'blend': [{'at': 2.6, 'clip': clip('Walk')}, {'at': 9, 'clip': clip('Run')}],
            'transitions': [way('Idle', 'Speed < 0.25', fade=0.2)],
        },
        *[{'name': name, 'machine': 'Looks', 'clip': clip(name)} for name in ('Idle_Random0', 'Idle_Random1')],
        *[{'name': name, 'machine': 'Acts', 'clip': clip(name)} for name in ACTS],
        *[{'name': name, 'machine': 'Poses', 'clip': clip(name)} for name in POSES],
        {'name': 'Stun', 'clip': clip('Stun'), 'transitions': [way('Stun_Idle', after=0.95, fade=0.2)]},
        {'name': 'Stun_Idle', 'tag': 'Idle', 'clip': clip('Stun_Idle'), 'transitions': [way('Wakeup', 'Wakeup', fade=0.2)]},
        {'name': 'Wakeup', 'clip': clip('Wakeup'), 'transitions': [way('Idle', after=0.9, fade=0.2)]},
        *[{'name': name, 'tag': 'Dead', 'final': True, 'clip': clip(name)} for name in ('Die', 'Stun_Death')],
    ]
    always = [dict(way(name, order, fade=0.08), toSelf=True) for name, found in ACTS.items() for order in found] + [
        way('Stun', 'Stun', fade=0.12)
    ]
    machines = [
        {'name': 'Acts', 'transitions': [way('Idle', after=1, fade=0.2)]},
        {
            'name': 'Looks',
            'transitions': [
                way('Movement', 'Speed > 0.3', fade=0.15),
                way('Idle', 'WaitAnimation', fade=0.1),
                way('Idle', after=0.95, fade=0.25),
            ],
        },
        {'name': 'Poses', 'transitions': [way('Movement', 'Speed > 0.3', fade=0.25), way('Idle', 'StopAnimation', fade=0.3)]},
    ]
    return {'parameters': parameters, 'layers': [{'name': 'Base', 'always': always, 'machines': machines, 'states': states}]}


def write(name, value):
    with open(os.path.join(FOLDER, name), 'w') as file:
        file.write('// Written by tools/art/animals/controller.py.\n' + text(value) + '\n')


if __name__ == '__main__':
    write('Canine.controller', controller())
    write(
        'Wolf.overrides',
        {'controller': clip('Canine'), 'clips': {name: clip('Wolf_' + name) for name in ('Idle', 'Walk', 'Run')}},
    )
