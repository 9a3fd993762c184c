import os
import sys

sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..'))
sys.dont_write_bytecode = True
from lib.catalogue import build, gather, wanted
from ground import camp, dam, last_water, street, wayside, world

for place in (camp, street, world, dam.dam, last_water, *wayside.PLACES):
    if not wanted() or place.plan().name in wanted():
        place.write()
gather(__file__)
build(__file__)
