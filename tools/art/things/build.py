import os
import sys

sys.path.insert(0, os.path.join(os.path.dirname(os.path.abspath(__file__)), '..'))
sys.dont_write_bytecode = True
from lib.catalogue import build
from things import ammunition, doors, explosives, fallbacks, fire, food, furniture, keepsakes, medicine, papers, rooms, stores, tools

build(__file__)
