"""What people do when nobody shoots."""
from lib.motion import Clip
from lib.noise import smoothstep

CALM = dict(hips=(0, -.05, 0), turn=(0, 0, 0), spine=(3, 0, 0), head=(2, 0, 0), left_hand=(.56, 1.46, .10), right_hand=(-.56, 1.46, .10),
            left_palm=(-1, 0, -.35), right_palm=(1, 0, -.35), left_step=(0, 12, 0), right_step=(0, -12, 0))

CLIPS = [
    Clip('Use', 1.1, [
        (0, CALM),
        (.32, dict(hips=(0, -.08, .05), spine=(14, 12, 0), head=(18, 0, 0), right_hand=(-.14, 2.10, .92), right_palm=(0, -1, 0))),
        (.50, dict(right_hand=(-.10, 2.06, .98), right_palm=(.6, -1, 0), spine=(15, 14, 0))),
        (.70, dict(right_hand=(-.14, 2.10, .92), right_palm=(0, -1, 0), spine=(13, 10, 0))),
        (1.1, CALM)],
        events=[(.50, 'Use'), (1.1, 'AnimReady')]),
    Clip('Pickup', 1.3, [
        (0, CALM),
        (.40, dict(hips=(0, -.72, -.10), turn=(24, 0, 0), spine=(34, 10, 0), head=(50, -6, 0), right_hand=(-.20, 1.50, .60), left_hand=(.42, 1.80, .42),
                   right_palm=(.3, -.6, -.6), right_step=(34, -12, 0))),
        (.58, dict(hips=(0, -.78, -.10), right_hand=(-.16, 1.36, .58))),
        (.72, dict(hips=(0, -.70, -.10), right_hand=(-.2, 1.60, .50))),
        (1.3, CALM)],
        events=[(.58, 'Use'), (1.3, 'AnimReady')]),
]
