"""The small pictures of the world maps, and the chart of the world missions. Each large map is an atlas of its own."""
from interface import routes


def sprites():
    maps = routes.near_side, routes.far_side, routes.stairfoot, routes.lantern
    return {draw.__name__: draw().card() for draw in maps} | {
        "far_rounds": routes.chart_card(),
        "chart": routes.chart(),
    }
