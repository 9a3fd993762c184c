"""How every blow is written. `Attack` is where it lands."""
from .base import CALM, clip


def ready(kit):
    return {**CALM, **kit.stance, **kit.ready}


def blow(kit, name, load, strike, hit=0.30, seconds=0.9, after=None):
    """Draw back, strike, hold for a moment, and back on guard. A strike goes straight ahead, however the chest turns."""
    straight = dict(world=1, level=1)
    keys = [(hit * 0.5, dict(world=0, **load)), (hit, {**straight, **strike}), (hit + 0.11, {**straight, **(after or strike)})]
    return clip(
        kit.clip(name), seconds, keys, [(hit * 0.4, 'PreAttack'), (hit, 'Attack'), (seconds, 'AnimReady')], start=ready(kit)
    )
