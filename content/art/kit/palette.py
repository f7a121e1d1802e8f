"""The colours of the game. Nothing in the pictures uses others."""

# Ramps are (light, base, shade).
RAMPS = {
    "bone": ("#F1E8D2", "#CDC2A8", "#8F877B"),  # squad armour, UI text
    "slate": ("#5F7A83", "#3E545F", "#283642"),  # squad cloth
    "cyan": ("#7DF0E6", "#1FBBC0", "#13737F"),  # squad accent
    "plum": ("#CF6F8B", "#94416A", "#4C244B"),  # Briars: skin
    "crust": ("#75657F", "#463B53", "#2B2637"),  # Briars: shell
    "lime": ("#EBFF8A", "#B5DB2E", "#6C8A2B"),  # Briars: accent
    "hide": ("#CFA272", "#98694A", "#5B3D39"),  # leather, wood, crates
    "rust": ("#FF8C52", "#DD4B27", "#8A2A28"),  # Tally: accent
    "apex": ("#FF8DB4", "#E2356F", "#86204C"),  # Sable: accent
    "gun": ("#98A4AF", "#5D6775", "#343A47"),  # metal, weapons
    "skin": ("#F2B990", "#CC8967", "#8A5249"),
    "umber": ("#A56C50", "#76483A", "#4A2C2E"),  # dark skin, brown hair
    "rock": ("#A19187", "#74676A", "#4B4351"),  # stone, concrete
    "grass": ("#8B8F62", "#646B52", "#474C48"),
    "soil": ("#8F7969", "#6E5D5B", "#554850"),  # path, ground, ground in shade
    # The country is muted, so that the colours of the factions stay the loudest.
    "moss": ("#84955F", "#5A6E50", "#3F5146"),
    "pine": ("#55806C", "#365951", "#253B3F"),
    "straw": ("#C9AE6E", "#94825A", "#6E6249"),
    "amber": ("#DDA559", "#AE7040", "#70463B"),
    "heather": ("#A48DB4", "#726489", "#524867"),
    "water": ("#86B5B0", "#3E6C75", "#2E5060"),
    "sand": ("#C7B08A", "#A08A6C", "#786551"),
    "ash": ("#5E525B", "#433B49", "#2F2A39"),
    "clay": ("#C28E68", "#98664F", "#6A474A"),
    "salt": ("#E2D8C6", "#BDB0A0", "#918488"),
    "snow": ("#DDE4EC", "#A7B4C8", "#7683A1"),
    "fog": ("#A9B7B4", "#778786", "#545F68"),
    "lamp": ("#FFE3A8", "#F4BC6A", "#C9803F"),
}
INK = "#17181F"  # deepest dark: eyes, gaps, fog
NIGHT = "#2C2736"  # cast shadow, fog edge
RIM = {
    "squad": "#E2FFF6",
    "wilder": "#F6FFC4",
    "scav": "#FFE3A8",
    "apex": "#E4ECFF",
    "tl": "#EBDDFF",
    "prop": "#D9B99A",
}
UI = {
    "case": "#2A2F35",
    "panel": "#1C1F24",
    "well": "#121419",
    "key": "#2C3138",
    "tray": "#3A4149",
    "edge": "#4A525C",
    "text": "#F1E8D2",
    "mute": "#A9A99E",
    "signal": "#FFB627",
    "signal_dk": "#8F5E12",
    "shield": "#7FB2D6",
    "better": "#70AD47",
    "worse": "#C00000",
}
GRADE = {"common": "#8C9296", "solid": "#6FA05A", "rare": "#4A8FD0", "elite": "#A765D6", "relic": "#E88A2A"}


def ramps(names):
    """The ramps of these names, which are parted by spaces."""
    return [RAMPS[name] for name in names.split()]


def mix(a, b, share=0.5):
    """The colour that lies `share` of the way from a to b."""
    channels = (int(a[k : k + 2], 16) * (1 - share) + int(b[k : k + 2], 16) * share for k in (1, 3, 5))
    return "#" + "".join(f"{round(channel):02X}" for channel in channels)


def dim(ramp, towards, share):
    """A ramp with all its tones moved towards a colour."""
    return tuple(mix(tone, towards, share) for tone in ramp)
