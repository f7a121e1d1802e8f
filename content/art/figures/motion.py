"""Clips: keyed poses and what happens between them."""
from bisect import bisect_right


class Clip:
    """keys: (time, pose) or (time, pose, how); how it gets there: "fall" speeds up, "snap" slows down, "even" does
    neither.

    Otherwise the way through the keys is smooth and overshoots none. A foot that stays on the ground from one key to
    the next moves evenly, so it keeps to the ground when the figure travels `stride` px in the time of the clip. Loops
    end where they began. show: {slot: [(time, what it shows from then on, or "")]}
    """

    def __init__(self, figure, keys, loop=False, stride=0, events=(), show=None):
        self.figure, self.loop, self.stride, self.events, self.show = figure, loop, stride, events, show or {}
        self.times, self.poses = [k[0] for k in keys], [k[1] for k in keys]
        self.how = [k[2] if len(k) > 2 else "" for k in keys]
        self.time, self.known = self.times[-1], {}
        if loop:
            self.poses[-1] = self.poses[0]

    def slow(self, k):
        """The same, k times as long."""
        self.times, self.time, self.events, self.known = (
            [t * k for t in self.times],
            self.time * k,
            [(t * k, e) for t, e in self.events],
            {},
        )

    def value(self, k, name):
        """Place and angle at key k, also when its pose does not name them."""
        last = len(self.times) - 1
        k = k % last if self.loop else min(max(k, 0), last)
        if (k, name) not in self.known:
            given, (x, y, a) = self.poses[k].get(name), self.figure.read(name, self.poses[k])
            if isinstance(given, tuple):
                x, y, a = *given[:2], given[2] if len(given) > 2 else a
            self.known[k, name] = x, y, a if given is None or isinstance(given, tuple) else given
        return self.known[k, name]

    def slope(self, k, name, c):
        """Speed of component c at key k."""
        if (k, name, c) not in self.known:
            self.known[k, name, c] = self.speed(k, name, c)
        return self.known[k, name, c]

    def speed(self, k, name, c):
        last = len(self.times) - 1
        if not self.loop and k in (0, last):
            return 0
        span = lambda j: self.times[j % last + 1] - self.times[j % last]
        pace = lambda j: (self.value(j + 1, name)[c] - self.value(j, name)[c]) / span(j)
        stands = (
            lambda j: name[:4] in ("sole", "foot", "hand")
            and c < 2
            and not self.how[j % last + 1]
            and abs(pace_y(j)) < 0.01
        )
        pace_y = lambda j: self.value(j + 1, name)[1] - self.value(j, name)[1]
        before, after = pace(k - 1), pace(k)
        if stands(k) or stands(k - 1):
            return after if stands(k) else before
        if self.how[k % last + 1] or self.how[k if k else last] or before * after <= 0:
            return 0
        a, b = span(k - 1), span(k)
        return 3 * (a + b) / ((2 * b + a) / before + (b + 2 * a) / after)

    def at(self, t):
        """The pose at time t."""
        t = t % self.time if self.loop else min(t, self.time)
        k = min(bisect_right(self.times, t), len(self.times) - 1) - 1
        a, b, how, pose = self.poses[k], self.poses[k + 1], self.how[k + 1], {}
        h = self.times[k + 1] - self.times[k]
        u = (t - self.times[k]) / h
        for name in {*a, *b}:
            given = [v for v in (a.get(name), b.get(name)) if v is not None]
            out, p, q = [], self.value(k, name), self.value(k + 1, name)
            for c in range(3):
                if how:
                    w = {"fall": u * u, "snap": u * (2 - u), "even": u}[how]
                    out.append(p[c] + (q[c] - p[c]) * w)
                else:
                    m, n = self.slope(k, name, c) * h, self.slope(k + 1, name, c) * h
                    out.append(p[c] + u * (m + u * (3 * (q[c] - p[c]) - 2 * m - n + u * (m + n - 2 * (q[c] - p[c])))))
            places, turns = any(isinstance(v, tuple) for v in given), any(
                not isinstance(v, tuple) or len(v) > 2 for v in given
            )
            pose[name] = tuple(out if turns else out[:2]) if places else out[2]
        return pose
