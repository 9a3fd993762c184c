"""Timelines of poses, and the clips made from them."""
import json
import os
import numpy as np
from .catalogue import CONTENT
from .skinned import File, quaternion

RATE = 30


def turned(pitch=0, yaw=0, roll=0):
    """Degrees: bend forward, turn to the left, lean to the right."""
    p, y, r = np.radians([pitch, yaw, roll])
    rx = np.array([[1, 0, 0], [0, np.cos(p), -np.sin(p)], [0, np.sin(p), np.cos(p)]])
    ry = np.array([[np.cos(y), 0, np.sin(y)], [0, 1, 0], [-np.sin(y), 0, np.cos(y)]])
    rz = np.array([[np.cos(r), -np.sin(r), 0], [np.sin(r), np.cos(r), 0], [0, 0, 1]])
    return ry @ rx @ rz


def swing(start, end):
    """The shortest turn from one direction to another."""
    v, c = np.cross(start, end), start @ end
    if c < -0.9999:
        axis = np.cross(start, [1.0, 0, 0] if abs(start[0]) < 0.9 else [0, 1.0, 0])
        axis /= np.linalg.norm(axis)
        return 2 * np.outer(axis, axis) - np.eye(3)
    k = np.array([[0, -v[2], v[1]], [v[2], 0, -v[0]], [-v[1], v[0], 0]])
    return np.eye(3) + k + k @ k / (1 + c)


def reach(start, target, first, second, pole):
    """The middle and end joints of two bones that reach for a target, bent towards `pole`."""
    way = target - start
    distance = np.linalg.norm(way)
    length = np.clip(distance, abs(first - second) + 0.02, (first + second) * 0.999)
    way = way / max(distance, 1e-6)
    along = (first**2 - second**2 + length**2) / (2 * length)
    pole = np.asarray(pole, float) - way * (way @ np.asarray(pole, float))
    pole /= max(np.linalg.norm(pole), 1e-6)
    return start + way * along + pole * np.sqrt(max(first**2 - along**2, 0)), start + way * length


class Track:
    """A value over time that passes through its keys without overshooting."""

    def __init__(self, keys, length, loop):
        if callable(keys):
            self.at = lambda t: np.asarray(keys(t), float)
            return
        times = np.array([t for t, _ in keys], float)
        values = np.array([np.atleast_1d(v) for _, v in keys], float)
        if loop and len(times) > 1:
            if length - times[-1] < 1e-6:
                times, values = times[:-1], values[:-1]
            n = len(times)
            times = np.concatenate([times - length, times, times + length])
            values = np.concatenate([values] * 3)
        self.at = _curve(times, values)


def _curve(x, y):
    if len(x) == 1:
        return lambda t: y[0]
    h = np.diff(x)[:, None]
    d = np.diff(y, axis=0) / h
    m = np.zeros_like(y)
    same = d[1:] * d[:-1] > 0
    w1, w2 = 2 * h[1:] + h[:-1], h[1:] + 2 * h[:-1]
    with np.errstate(divide='ignore', invalid='ignore'):
        m[1:-1] = np.where(same, (w1 + w2) / (w1 / d[:-1] + w2 / d[1:]), 0)

    def at(t):
        i = int(np.clip(np.searchsorted(x, t, 'right') - 1, 0, len(x) - 2))
        s = np.clip((t - x[i]) / h[i, 0], 0, 1)
        a, b = s * s * (3 - 2 * s), s * (1 - s)
        return y[i] * (1 - a) + y[i + 1] * a + h[i] * b * (m[i] * (1 - s) - m[i + 1] * s)

    return at


class Clip:
    def __init__(self, name, length, keys, loop=False, events=(), **curves):
        """`keys` are (seconds, pose); what a pose leaves out flows on to the next that names it. `curves` are functions of time."""
        self.name, self.length, self.loop, self.keys = name, length, loop, keys
        self.events = sorted(_event(e, length) for e in events)
        named = dict.fromkeys(p for _, pose in keys for p in pose)
        self.tracks = {p: Track([(t, pose[p]) for t, pose in keys if p in pose], length, loop) for p in named}
        self.tracks.update({p: Track(f, length, loop) for p, f in curves.items()})

    def pose(self, time):
        return {p: t.at(time) for p, t in self.tracks.items()}


def _event(event, length):
    time, call, *argument = event
    return min(time, length), call, argument[0] if argument else None


def write_clips(skeleton, clips, solve):
    """One file with the skeleton and every animation, and a .clip beside it for each."""
    folder = os.path.join(CONTENT, 'Animations', skeleton.name)
    out = File(skeleton.name)
    nodes = out.skeleton(skeleton)
    names = set()
    for clip in clips:
        assert clip.name not in names, f'two clips are called {clip.name}'
        names.add(clip.name)
        _animation(out, nodes, skeleton, clip, solve)
        with open(os.path.join(folder, clip.name + '.clip') if os.path.isdir(folder) else _made(folder, clip.name), 'w') as file:
            file.write(_text(skeleton, clip))
    out.save(os.path.join(folder, skeleton.name + '.glb'))
    for old in os.listdir(folder):
        if old.endswith('.clip') and old[:-5] not in names:
            os.remove(os.path.join(folder, old))


def _made(folder, name):
    os.makedirs(folder)
    return os.path.join(folder, name + '.clip')


def _animation(out, nodes, skeleton, clip, solve):
    frames = max(1, round(clip.length * RATE))
    times = np.linspace(0, clip.length, frames + 1)
    poses = [solve(clip.pose(t), clip.name) for t in times]
    if clip.loop:
        poses[-1] = poses[0]
    end = float(np.float32(clip.length))
    channels, samplers = [], []

    def add(bone, path, kind, values, rest):
        steady = np.ptp(values, axis=0).max() < 1e-5
        if steady and np.abs(values[0] - rest).max() < 1e-4:
            return
        which = [0, -1] if steady else slice(None)
        time = out.curve(times[which], 'SCALAR', min=[0.0], max=[end])
        samplers.append({'input': time, 'output': out.curve(values[which], kind)})
        channels.append({'sampler': len(samplers) - 1, 'target': {'node': nodes[bone], 'path': path}})

    for bone in poses[0][0]:
        turns = quaternion(np.array([p[0][bone] for p in poses]))
        for i in range(1, len(turns)):
            if turns[i] @ turns[i - 1] < 0:
                turns[i] = -turns[i]
        rest = quaternion(skeleton[bone].local()[0])
        add(bone, 'rotation', 'VEC4', np.round(turns, 5), rest * np.sign(rest @ turns[0]))
    for bone in poses[0][1]:
        add(bone, 'translation', 'VEC3', np.round([p[1][bone] for p in poses], 4), np.inf)
    out.animations.append({'name': clip.name, 'channels': channels, 'samplers': samplers})


def _text(skeleton, clip):
    lines = []
    for time, call, argument in clip.events:
        values = argument if isinstance(argument, dict) else {'text' if isinstance(argument, str) else 'int': argument} if argument is not None else {}
        extra = ''.join(f', "{key}": {json.dumps(value)}' for key, value in values.items())
        lines.append(f'    {{ "time": {round(time, 3):g}, "call": "{call}"{extra} }}')
    events = '\n' + ',\n'.join(lines) + '\n  ' if lines else ''
    return (
        f'{{\n  "source": "Animations/{skeleton.name}/{skeleton.name}.glb",\n  "animation": "{clip.name}",\n'
        f'  "loop": {str(clip.loop).lower()},\n  "events": [{events}]\n}}\n'
    )
