"""All clips of people. A new file is named here."""
from . import battle, life, moves

CLIPS = [*moves.CLIPS, *battle.CLIPS, *life.CLIPS]
