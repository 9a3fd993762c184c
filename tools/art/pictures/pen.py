"""The hand that draws items: 64 pixels, lit from the upper left, three-step gradients, a near-black brown outline."""
import re

INK = "#17140e"
RAMPS = {
    "st": ("#c3c5bb", "#82888a", "#464d4f"), "ds": ("#757c7b", "#454b4d", "#222628"), "bk": ("#57594f", "#33352d", "#181a14"),
    "wd": ("#ad7d50", "#7d5333", "#452b1a"), "le": ("#94694a", "#66452f", "#382418"), "br": ("#e6cd88", "#ab8440", "#5f441d"),
    "rd": ("#bf6a51", "#8c3b2c", "#4f1c16"), "ol": ("#8b9068", "#5c6243", "#343926"), "bo": ("#e9dfc2", "#beb18d", "#7d7255"),
    "gn": ("#94ab7d", "#557150", "#2b412b"), "bl": ("#9ab4ba", "#557380", "#2b424d"), "or": ("#dba35c", "#a96a33", "#64381c"),
    "tx": ("#d6de82", "#9aab3c", "#56631f"), "pu": ("#cbb6f0", "#7d62bd", "#3d2d6c"), "gy": ("#aaa798", "#7a776d", "#45433c"),
    "co": ("#d39573", "#a25d3b", "#5a2f1e"),
}


def fill(name):
    """A ramp's name lights it from above, ">name" rounds it from side to side; colours pass through."""
    if name[0] == "#" or name == "none":
        return name
    return f"url(#h-{name[1:]})" if name[0] == ">" else f"url(#g-{name})"


def edge(width):
    return f' stroke="{INK}" stroke-width="{width}" stroke-linejoin="round"' if width else ""


def path(d, colour, width=1.3):
    return f'<path d="{d}" fill="{fill(colour)}"{edge(width)}/>'


def line(d, colour="#fff", width=1, opacity=1):
    return (f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linecap="round" '
            f'stroke-linejoin="round" opacity="{opacity}"/>')


def wire(d, colour, width):
    """A line with its outline."""
    return line(d, INK, width + 2.2) + line(d, colour, width)


def box(x, y, w, h, corner, colour, width=1.3):
    return f'<rect x="{x}" y="{y}" width="{w}" height="{h}" rx="{corner}" fill="{fill(colour)}"{edge(width)}/>'


def disc(x, y, radius, colour, width=1.3):
    return f'<circle cx="{x}" cy="{y}" r="{radius}" fill="{fill(colour)}"{edge(width)}/>'


def oval(x, y, a, b, colour, width=1.3):
    return f'<ellipse cx="{x}" cy="{y}" rx="{a}" ry="{b}" fill="{fill(colour)}"{edge(width)}/>'


def turned(transform, *parts):
    return f'<g transform="{transform}">{"".join(parts)}</g>'


def ramp(kind, name):
    light, middle, dark = RAMPS[name]
    if kind == "g":
        stops, box_ = ((0, light), (0.45, middle), (1, dark)), 'x1="0" y1="0" x2=".25" y2="1"'
    else:
        stops, box_ = ((0, middle), (0.28, light), (0.6, middle), (1, dark)), 'x1="0" y1="0" x2="1" y2="0"'
    inner = "".join(f'<stop offset="{o:g}" stop-color="{c}"/>' for o, c in stops)
    return f'<linearGradient id="{kind}-{name}" {box_}>{inner}</linearGradient>'


def picture(*parts):
    body = "".join(parts)
    used = sorted(set(re.findall(r"url\(#([gh])-(\w+)\)", body)))
    return ('<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64" viewBox="0 0 64 64">'
            f'<defs>{"".join(ramp(*u) for u in used)}</defs>{body}</svg>\n')
