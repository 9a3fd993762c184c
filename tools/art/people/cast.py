"""Who there is. Each body is one model; hair, beard and what is worn come on top."""
from lib.palette import LEATHER, colour
from .body import Body

_makers = {}


def body(name, **build):
    def keep(dress):
        _makers[name] = (dress, build)
        return dress
    return keep


def make(name):
    dress, build = _makers[name]
    figure = Body(name, **build)
    dress(figure)
    return figure


def names():
    return list(_makers)


@body('Man')
def _(b):
    b.trunk(colour('#8a7c5c'), colour('#4d4f3a'))
    b.legs(colour('#4d4f3a'), LEATHER * .5)
    b.arms(colour('#8a7c5c'))
    b.head()


@body('Woman', woman=True)
def _(b):
    b.trunk(colour('#7a5a4a'), colour('#4a5560'))
    b.legs(colour('#4a5560'), LEATHER * .5)
    b.arms(colour('#7a5a4a'))
    b.head()
