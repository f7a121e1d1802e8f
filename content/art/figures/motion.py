"""Clips: keyed poses and what happens between them."""
from bisect import bisect_right

EASINGS = {"fall": lambda share: share * share, "snap": lambda share: share * (2 - share), "even": lambda share: share}
X, Y, ANGLE = range(3)  # the channels of a bone


class Clip:
    """A movement of a figure.

    keys    (time, pose) or (time, pose, how it gets there): "fall" speeds up, "snap" slows down, "even" does neither.
            Otherwise the way through the keys is smooth and overshoots none.
    loop    it ends where it began
    stride  how many points the figure travels meanwhile. A foot that stays on the ground from one key to the next
            moves evenly, so that it keeps its place there.
    events  (time, name), for the game
    show    {slot: [(time, what it shows from then on, or "")]}
    aims    how far the figure turns to its target meanwhile, from 0 to 1
    only    the bones that it holds, if not all

    `spin` can be set to {bone: whole turns}: these go round at an even speed, whatever the keys say.
    """

    def __init__(self, figure, keys, loop=False, stride=0, events=(), show=None, aims=1, only=None):
        self.figure, self.loop, self.stride, self.aims, self.only = figure, loop, stride, aims, only
        self.events, self.show = list(events), show or {}
        self.times, self.poses = [key[0] for key in keys], [key[1] for key in keys]
        self.how = [key[2] if len(key) > 2 else "" for key in keys]
        self.time, self.known, self.spin = self.times[-1], {}, {}
        if loop:
            self.poses[-1] = self.poses[0]

    def slow(self, factor):
        """Makes it take `factor` times as long."""
        self.times, self.time = [time * factor for time in self.times], self.time * factor
        self.events, self.known = [(time * factor, name) for time, name in self.events], {}
        self.show = {slot: [(time * factor, name) for time, name in keys] for slot, keys in self.show.items()}

    def value(self, key, name):
        """Place and angle of a bone at a key, also when its pose does not name them."""
        last = len(self.times) - 1
        key = key % last if self.loop else min(max(key, 0), last)
        if (key, name) not in self.known:
            given, (x, y, angle) = self.poses[key].get(name), self.figure.read(name, self.poses[key])
            if isinstance(given, tuple):
                x, y, angle = *given[:2], given[2] if len(given) > 2 else angle
            self.known[key, name] = x, y, angle if given is None or isinstance(given, tuple) else given
        return self.known[key, name]

    def slope(self, key, name, channel):
        """How fast a channel changes while it passes a key."""
        if (key, name, channel) not in self.known:
            self.known[key, name, channel] = self.work_out_slope(key, name, channel)
        return self.known[key, name, channel]

    def work_out_slope(self, key, name, channel):
        last = len(self.times) - 1
        if not self.loop and key in (0, last):
            return 0

        def span(start):
            return self.times[start % last + 1] - self.times[start % last]

        def change(start, of):
            return self.value(start + 1, name)[of] - self.value(start, name)[of]

        def stands(start):
            can_stand = name.startswith(("sole", "foot", "hand")) and channel != ANGLE
            return can_stand and not self.how[start % last + 1] and abs(change(start, Y)) < 0.01

        before, after = (change(start, channel) / span(start) for start in (key - 1, key))
        if stands(key) or stands(key - 1):
            return after if stands(key) else before
        if self.how[key % last + 1] or self.how[key or last] or before * after <= 0:
            return 0
        earlier, later = span(key - 1), span(key)
        return 3 * (earlier + later) / ((2 * later + earlier) / before + (later + 2 * earlier) / after)

    def between(self, key, name, channel, share):
        """A channel on its way from a key to the next."""
        start, how = self.value(key, name)[channel], self.how[key + 1]
        way, span = self.value(key + 1, name)[channel] - start, self.times[key + 1] - self.times[key]
        if how:
            return start + way * EASINGS[how](share)
        leaving, arriving = (self.slope(end, name, channel) * span for end in (key, key + 1))
        cubic = leaving + arriving - 2 * way
        return start + share * (leaving + share * (3 * way - 2 * leaving - arriving + share * cubic))

    def at(self, time):
        """The pose at a time."""
        time = time % self.time if self.loop else min(time, self.time)
        key = min(bisect_right(self.times, time), len(self.times) - 1) - 1
        share = (time - self.times[key]) / (self.times[key + 1] - self.times[key])
        ends, pose = self.poses[key : key + 2], {}
        for name in {*ends[0], *ends[1]}:
            given = [end[name] for end in ends if name in end]
            places = any(isinstance(value, tuple) for value in given)
            turns = any(not isinstance(value, tuple) or len(value) > 2 for value in given)
            x, y, angle = (self.between(key, name, channel, share) for channel in (X, Y, ANGLE))
            pose[name] = angle if not places else (x, y, angle) if turns else (x, y)
        return pose | {bone: 360 * turns * time / self.time for bone, turns in self.spin.items()}


class ClipAboveGround(Clip):
    """A clip in which the hip rises wherever something that the figure wears would go through the ground."""

    GROUND = 2  # things may stand a little in front of the feet

    def at(self, time):
        pose = super().at(time)
        x, y, *angle = pose["hip"]
        return pose | {"hip": (x, y - max(0, self.figure.lowest(pose) - self.GROUND), *angle)}
