"""All clips of people. Every file here that has a list `CLIPS` adds to them."""
import importlib
import os

CLIPS = []
for file in sorted(os.listdir(os.path.dirname(__file__))):
    if file.endswith('.py') and not file.startswith('__'):
        CLIPS += getattr(importlib.import_module(f'{__name__}.{file[:-3]}'), 'CLIPS', [])
