"""What stands where in a place, in the game's space: x right, y up, z away from the first camera.

A yaw of 0 looks along +z and 90 along +x. People who draw a model see its front at yaw 180.
"""
import json
import math
import os
import numpy as np
from lib.catalogue import CONTENT


class Layout:
    def __init__(self, name, height):
        """`height` gives the ground's y for (x, z) points."""
        self.name, self.height = name, height
        self.models, self.lights, self.people = [], [], []

    def height_at(self, x, z):
        return float(self.height(np.array([[x, z]]))[0])

    def beside(self, spot, right, front, up=0):
        """A point near a model's spot (x, z, yaw): `right` as one faces its front, `front` towards the viewer."""
        x, z, yaw = spot
        a = math.radians(yaw)
        return (
            x - right * math.cos(a) + front * math.sin(a),
            self.height_at(x, z) + up,
            z + right * math.sin(a) + front * math.cos(a),
        )

    def put(self, model, x, z, yaw=180, up=0, scale=1, y=None, **more):
        place = [round(x, 3), round((self.height_at(x, z) if y is None else y) + up, 3), round(z, 3)]
        self.models.append({'model': model, 'position': place, 'yaw': round(yaw % 360, 1), 'scale': scale, **more})

    def row(self, models, start, end, length=4):
        """Pieces side by side; their fronts look to the right of the way from start to end."""
        start, end = np.asarray(start, float), np.asarray(end, float)
        run = end - start
        count = max(1, math.ceil(np.linalg.norm(run) / length - 0.15))
        yaw = math.degrees(math.atan2(run[1], -run[0]))
        for i in range(count):
            x, z = start + run * (i + 0.5) / count
            self.put(models[i % len(models)], x, z, yaw)

    def light(self, position, colour, reach, intensity, flicker=0):
        place = [round(float(p), 3) for p in position]
        self.lights.append({'position': place, 'colour': colour, 'range': reach, 'intensity': intensity, 'flicker': flicker})

    def person(self, name, x, z, yaw, pose):
        place = [x, round(self.height_at(x, z), 3), z]
        self.people.append({'name': name, 'position': place, 'yaw': yaw % 360, 'pose': pose})

    def write(self, target, pitch, distance, field=40):
        """The rest tells where the first camera is: it looks along +z, down at `target`."""
        x, y, z = target
        pitch = math.radians(pitch)
        eye = [x, round(y + distance * math.sin(pitch), 3), round(z - distance * math.cos(pitch), 3)]
        camera = {'position': eye, 'lookAt': target, 'fieldOfView': field}
        sections = {'ground': 'Ground/' + self.name, 'grass': 'grass.json', 'camera': camera}
        lines = [f'  {json.dumps(k)}: {json.dumps(v)}' for k, v in sections.items()]
        for name, rows in (('models', self.models), ('lights', self.lights), ('people', self.people)):
            lines.append(f'  "{name}": [\n' + ',\n'.join('    ' + json.dumps(r) for r in rows) + '\n  ]')
        with open(self.file('layout.json'), 'w') as file:
            file.write('{\n' + ',\n'.join(lines) + '\n}\n')
        print(f'{self.name}: {len(self.models)} models, {len(self.lights)} lights, {len(self.people)} people')

    def file(self, name):
        folder = os.path.join(CONTENT, 'Levels', self.name)
        os.makedirs(folder, exist_ok=True)
        return os.path.join(folder, name)
