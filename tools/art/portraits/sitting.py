"""One sitter: a head, its hair, what is worn, and the picture of it."""
import numpy as np
from lib.palette import colour
from . import studio
from .clothes import Bust
from .hair import Groom, Style
from .head import Head

MADE_OF = {
    'Skin': dict(rough=0.5, shine=0.35),
    'Eyes': dict(rough=0.12, shine=0.5, clear_coat=1.0),
    'Hair': dict(rough=0.42, shine=0.45),
    'Cloth': dict(rough=0.9, shine=0.15, grain=0.35),
    'Wool': dict(rough=1.0, shine=0.05, grain=0.9),
    'Leather': dict(rough=0.5, shine=0.4, grain=0.25),
    'Rubber': dict(rough=0.45, shine=0.5),
    'Metal': dict(rough=0.48, shine=0.5, metal=0.55, grain=0.2),
    'Brass': dict(rough=0.3, shine=0.5, metal=0.85),
    'Glass': dict(rough=0.06, shine=0.7, clear_coat=1.0),
}
HAIR = {
    'Dark': '#1c1512',
    'Brown': '#4a3019',
    'Gray': '#938d82',
    'Blond': '#a07f52',
    'Blond_2': '#d9b06c',
    'Foxy': '#a8502a',
    'DarkGray': '#57534e',
}


class Sitter:
    def __init__(self, face, hair='Brown', turned=(1, 1, 17), broad=1.0, cell=0.016):
        self.face, self.turned = face, turned
        self.hair_shade = colour(HAIR[hair])
        self.head = Head(face)
        self.points, self.faces = self.head.mesh(cell)
        self.bust = Bust(face, broad)
        self.groom = Groom(self.head, self.points, self.hair_shade, face.seed + 1)
        body = self.bust.body
        self.groom.under = lambda p: np.minimum(self.head.flesh(p), body(p) - 0.16)
        self.worn, self.scalp, self.masked, self.finished = [], None, False, False

    def put_on(self, things):
        """Before hair is grown: there is none below a hat."""
        pieces, hides = things
        self.worn += pieces
        if hides is not None:
            self.groom.hide(hides)

    def hair(self, comb, style=None, cut=None, **line):
        where = self.groom.scalp(**line)
        if self.scalp is None:
            self.scalp = where(self.points)
        self.groom.grow(where, comb, style or Style(), cut)

    def show(self):
        """Puts all into the picture; the head turns a little away from the chest."""
        studio.clear()
        if not self.masked and not self.finished:
            self.finished = True
            self.groom.brows(self.hair_shade * (0.75 if self.hair_shade.mean() > 0.2 else 0.6))
            self.groom.lashes(colour('#1a110d') * 0.6)
        shade = self.head.shade(self.points, self.hair_shade, self.scalp)
        turning = [] if self.masked else [(self.points, self.faces, shade, 'Skin'), (*self.head.eyeballs(), 'Eyes')]
        turning += [(*piece, 'Hair') for piece in self.groom.pieces] + self.worn
        self.bust.skin(self.head)
        shown = [studio.show(*piece[:3], studio.material(piece[3], **MADE_OF[piece[3]])) for piece in turning]
        for piece in self.bust.pieces:
            studio.show(*piece[:3], studio.material(piece[3], **MADE_OF[piece[3]]))
        studio.turn(shown, *self.turned)

    def take(self, path, size, samples, ground=False):
        self.show()
        studio.take(path, size, samples, ground)
