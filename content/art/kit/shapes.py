"""Shapes with cut corners, and sheets of paper with a rim of light.

Every picture is built from these few functions; standard library only.
A shape is written as a string of points, "x,y x,y,r ...": a closed outline whose
corners are cut round with radius r (default: the r given to the call).
"""
import math


def n(v):
    s = f"{v:.2f}".rstrip("0").rstrip(".")
    return "0" if s in ("-0", "") else s


def pts(spec):
    out = []
    for word in spec.split():
        v = [float(t) for t in word.split(",")]
        out.append((v[0], v[1], v[2] if len(v) > 2 else None))
    return out


def join(points):
    """Outline spec from points (x, y) or (x, y, corner radius)."""
    return " ".join(",".join(n(v) for v in p) for p in points)


def cut(spec, r=0.8, dx=0.0, dy=0.0, closed=True):
    """Path data of an outline with cut-round corners."""
    p = pts(spec) if isinstance(spec, str) else [(*q, None)[:3] for q in spec]
    m, d = len(p), []
    for i, (x, y, rr) in enumerate(p):
        if not closed and i in (0, m - 1):
            d.append(f"{'M' if i == 0 else 'L'}{n(x + dx)} {n(y + dy)}")
            continue
        rr = r if rr is None else rr
        ax, ay = p[i - 1][0] - x, p[i - 1][1] - y
        bx, by = p[(i + 1) % m][0] - x, p[(i + 1) % m][1] - y
        la, lb = math.hypot(ax, ay) or 1, math.hypot(bx, by) or 1
        c = min(rr, la / 2, lb / 2)
        if c < 0.05:
            d.append(f"{'L' if d else 'M'}{n(x + dx)} {n(y + dy)}")
            continue
        sx, sy = x + ax / la * c + dx, y + ay / la * c + dy
        ex, ey = x + bx / lb * c + dx, y + by / lb * c + dy
        d.append(f"{'L' if d else 'M'}{n(sx)} {n(sy)}Q{n(x + dx)} {n(y + dy)} {n(ex)} {n(ey)}")
    return "".join(d) + ("Z" if closed else "")


def shape(spec, fill, r=0.8, **kw):
    return f'<path d="{cut(spec, r)}" fill="{fill}"{attrs(kw)}/>'


def attrs(kw):
    return "".join(f' {k.replace("_", "-")}="{v}"' for k, v in kw.items())


def rect(x, y, w, h, fill=None, **kw):
    tone = f' fill="{fill}"' if fill else ""
    return f'<rect x="{n(x)}" y="{n(y)}" width="{n(w)}" height="{n(h)}"{tone}{attrs(kw)}/>'


def disc(x, y, rx, fill, ry=None, **kw):
    return f'<ellipse cx="{n(x)}" cy="{n(y)}" rx="{n(rx)}" ry="{n(ry or rx)}" fill="{fill}"{attrs(kw)}/>'


def group(body, id=None, **kw):
    name = f' id="{id}"' if id else ""
    return f"<g{name}{attrs(kw)}>{''.join(body) if isinstance(body, (list, tuple)) else body}</g>"


_serial = [0]


def layer(spec, base, tones=(), rim=None, light=(0.5, -0.87), w=1.4, r=0.8, over=""):
    """One sheet of paper: base tone, tone planes, then the rim on the lit edge.

    tones: (points, colour) or (points, colour, r); they may overshoot, the sheet clips them.
    The rim is the sheet minus the same sheet moved w away from the light.
    """
    _serial[0] += 1
    key = f"k{_serial[0]}"
    d = cut(spec, r)
    out = [
        f'<clipPath id="{key}"><path d="{d}"/></clipPath>',
        f'<g clip-path="url(#{key})">',
        f'<path d="{d}" fill="{base}"/>',
    ]
    for t in tones:
        out.append(shape(t[0], t[1], t[2] if len(t) > 2 else 0.6))
    out.append(over)
    if rim:
        out.append(f'<path d="{d}{cut(spec, r, -light[0] * w, -light[1] * w)}" ' f'fill-rule="evenodd" fill="{rim}"/>')
    out.append("</g>")
    return "".join(out)
