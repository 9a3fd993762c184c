"""Legs, arms and hands. They are drawn on the left and mirrored."""
import numpy as np
from lib.palette import mix
from lib.shapes import box, loft, tube
from lib.space import move
from .colours import SKIN, cloth
from .skeleton import ARM, ELBOW, HAND, SHOULDER


class Limbs:
    def legs(self, trousers, boots, baggy=1.0, knees=None, patch=True, cuff=True, slim=1.0):
        """`slim` thins the thighs that a skirt hides, so that it covers them at a run."""
        boots = np.asarray(boots, float)
        for side, at in self.sides:
            hip, knee, ankle = np.array([0.18, 0, 1.56]), np.array([0.18, 0, 0.87]), np.array([0.18, 0, 0.19])
            w = self.limbs * (1.06 if self.woman else 1) * slim
            path = [
                hip + (0, 0, 0.08),
                mix(hip, knee, 0.2),
                mix(hip, knee, 0.5),
                mix(hip, knee, 0.80),
                mix(hip, knee, 0.92),
                mix(knee, ankle, 0.08),
                mix(knee, ankle, 0.18),
                mix(knee, ankle, 0.4),
                mix(knee, ankle, 0.72),
                mix(knee, ankle, 0.9),
            ]
            mesh = self.mesh(side + 'Leg')
            radii = [0.20 * w, 0.212 * w, 0.192 * w, 0.168 * slim, 0.164, 0.160, 0.158]
            radii += [0.16 * baggy, 0.135 * baggy, 0.128 * baggy]
            tube(mesh, path, radii, cloth(trousers, 0.3, 1), at=at, sides=9, up=(0, 1, 0), smooth=False, vary=0.05)
            if cuff:
                tube(
                    mesh,
                    [mix(knee, ankle, 0.60), mix(knee, ankle, 0.73)],
                    [0.152 * baggy, 0.146 * baggy],
                    np.asarray(trousers) * 0.78,
                    at=at,
                    sides=9,
                    up=(0, 1, 0),
                    smooth=False,
                )
            if knees is not None:
                box(mesh, (0.23, 0.10, 0.27), knees, at=_either(at, move(0.18, -0.14, 0.88)), bevel=0.04)
            elif patch and side == 'Left':
                box(mesh, (0.18, 0.05, 0.2), np.asarray(trousers) * 0.72, at=move(0.18, -0.155, 1.08), bevel=0.02)
            tube(
                mesh,
                [mix(ankle, knee, t) for t in (0.42, 0.38, 0.1, -0.02)],
                [0.125, 0.154, 0.136, 0.125],
                boots,
                at=at,
                sides=9,
                up=(0, 1, 0),
            )
            foot = self.mesh(side + 'Foot')
            sole = [
                [(x, -y, z) for x, z in ((w, 0.05), (w, h * 0.6), (w * 0.6, h), (-w * 0.6, h), (-w, h * 0.6), (-w, 0.05))]
                for y, w, h in (
                    (-0.17, 0.08, 0.16),
                    (-0.14, 0.115, 0.22),
                    (0.01, 0.12, 0.26),
                    (0.15, 0.125, 0.20),
                    (0.29, 0.14, 0.165),
                    (0.39, 0.125, 0.14),
                    (0.44, 0.07, 0.09),
                )
            ]
            place = move(0.18, 0, 0) if at is None else at @ move(0.18, 0, 0)
            loft(foot, sole, boots, at=place)
            sole = [
                [(x, -y, z) for x, z in ((w, 0), (w, 0.055), (-w, 0.055), (-w, 0))]
                for y, w in ((-0.19, 0.08), (-0.15, 0.13), (0.11, 0.125), (0.29, 0.155), (0.41, 0.13), (0.46, 0.07))
            ]
            loft(foot, sole, boots * 0.45, at=place, smooth=False)

    def arms(self, sleeve, short=False, gloves=None, armband=None):
        """Down the arm: `t` in units from the shoulder."""
        fat = self.limbs
        shoulder = np.array([SHOULDER[0] - (0.05 if self.woman else 0), 0.01, SHOULDER[1]])
        way = np.array([ARM[0], 0, ARM[1]])
        at_arm = lambda t: shoulder + way * t
        for side, at in self.sides:
            mesh = self.mesh(side + 'Arm')
            # A ball about the joint, so that the shoulder stays round wherever the arm points.
            rings = [
                (-0.145, 0.04),
                (-0.11, 0.10),
                (-0.06, 0.14),
                (0, 0.158),
                (0.18, 0.160),
                (0.36, 0.148),
                (0.49, 0.138),
                (0.58, 0.134),
            ]
            rings += [(0.64, 0.13)] if short else [(0.63, 0.137), (0.72, 0.140), (0.88, 0.130), (1.07, 0.117)]
            path = [at_arm(t) for t, _ in rings]
            tube(
                mesh,
                path,
                np.array([r for _, r in rings]) * fat,
                cloth(sleeve, 0.3, 2),
                at=at,
                sides=8,
                up=(0, 1, 0),
                smooth=False,
                vary=0.05,
            )
            if armband is not None and side == 'Left':
                tube(
                    mesh,
                    [at_arm(0.25), at_arm(0.40)],
                    np.array([0.176, 0.163]) * fat,
                    armband,
                    at=at,
                    sides=9,
                    up=(0, 1, 0),
                    caps=(False, False),
                )
            if short:
                skin = self.mesh(side + 'Arm', 'Skin')
                tube(
                    skin,
                    [at_arm(t) for t in (0.5, 0.58, 0.66, 0.78, 0.98, 1.15)],
                    np.array([0.104, 0.106, 0.108, 0.106, 0.086, 0.072]) * fat,
                    SKIN,
                    at=at,
                    sides=8,
                    up=(0, 1, 0),
                )
            else:
                tube(
                    mesh,
                    [at_arm(1.0), at_arm(1.09)],
                    np.array([0.127, 0.124]) * fat,
                    np.asarray(sleeve) * 0.75,
                    at=at,
                    sides=9,
                    up=(0, 1, 0),
                )
            self._hand(side, at, shoulder + way * (ELBOW + HAND), way, gloves)

    def _hand(self, side, at, wrist, way, gloves):
        """Half closed, so that it looks right at rest and around a handle. The thumb is in front."""
        mesh = self.mesh(side + 'Hand', 'Skin' if gloves is None else 'Cloth')
        shade = SKIN if gloves is None else np.asarray(gloves)
        own = np.eye(4)
        palm = np.array([way[2], 0, -way[0]])  # towards the thigh
        own[:3, 0], own[:3, 1], own[:3, 2], own[:3, 3] = palm, way, (0, -1, 0), wrist
        own = own if at is None else at @ own
        size = 1.1 if not self.woman else 1.0
        # x is towards the palm, y along the fingers, z towards the thumb
        across_palm = {'at': own, 'up': (1, 0, 0), 'flat': 0.52}
        tube(
            mesh,
            np.array([(0, -0.06, 0), (0, 0.04, 0), (0.005, 0.13, 0), (0.012, 0.19, 0)]) * size,
            np.array([0.062, 0.100, 0.112, 0.102]) * size,
            shade,
            sides=8,
            **across_palm
        )
        tube(
            mesh,
            np.array([(0.005, 0.14, 0), (0.02, 0.205, 0), (0.06, 0.25, 0), (0.115, 0.255, 0), (0.155, 0.215, 0), (0.16, 0.17, 0)])
            * size,
            np.array([0.104, 0.104, 0.100, 0.095, 0.088, 0.078]) * size,
            shade,
            sides=8,
            **{**across_palm, 'flat': 0.30}
        )
        tube(
            mesh,
            np.array([(0.01, 0.03, 0.07), (0.05, 0.10, 0.125), (0.10, 0.165, 0.115), (0.13, 0.20, 0.085)]) * size,
            np.array([0.034, 0.038, 0.033, 0.022]) * size,
            shade,
            at=own,
            sides=6,
        )


def _either(at, place):
    return place if at is None else at @ place
