"""Reads map sources. A line is a verb and its words; content/maps/README.md explains them."""
import re
from dataclasses import dataclass, field

NUMBER = r"-?\d*\.?\d+"
POINT = re.compile(rf"({NUMBER}),({NUMBER})(<?)(?:\*({NUMBER}))?$")
SIZE = re.compile(rf"({NUMBER})x({NUMBER})$")


@dataclass
class Point:
    x: float
    y: float
    flip: bool = False
    scale: float = 1

    def within(self, origin):
        """The same point of a scene or piece that lies at `origin`."""
        x = origin.x + (-self.x if origin.flip else self.x)
        return Point(x, origin.y + self.y, self.flip != origin.flip, self.scale)


@dataclass
class Line:
    file: str
    number: int
    text: str
    verb: str
    parts: list  # words, points and sizes as they were written
    below: list = field(default_factory=list)  # the indented lines that follow

    def all(self, kind):
        return [part for part in self.parts if isinstance(part, kind)]

    def after(self, word):
        """The word that follows `word`, or an empty one."""
        return self.parts[self.parts.index(word) + 1] if word in self.parts else ""


@dataclass
class Fault(Exception):
    """Why a source can't become a map."""

    line: Line
    why: str

    def __str__(self):
        return f"{self.line.file}:{self.line.number}: {self.why}"


def part(word):
    if found := POINT.match(word):
        return Point(float(found[1]), float(found[2]), bool(found[3]), float(found[4] or 1))
    if found := SIZE.match(word):
        return float(found[1]), float(found[2])
    return word


def parse(text, file):
    """The lines that begin at the margin, each with those below it. A semicolon separates two orders in one line."""
    lines = []
    for number, raw in enumerate(text.splitlines(), 1):
        for order in filter(str.strip, re.sub(r"(^|\s)--.*", "", raw).split(";")):
            verb, *words = order.split()
            line = Line(file, number, " ".join(order.split()), verb, [part(word) for word in words])
            (lines[-1].below if raw[0] == " " and lines else lines).append(line)
    return lines
