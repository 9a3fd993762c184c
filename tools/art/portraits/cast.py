"""Who can be talked to, by the names of their pictures."""
_people = {}


def person(name):
    """Marks a function that seats one of those who talk."""

    def keep(pose):
        _people[name] = pose
        return pose

    return keep


def sit(name):
    return _people[name]()


def names():
    return list(_people)
