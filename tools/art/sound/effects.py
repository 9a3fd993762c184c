"""Steps, shots, blows, doors, clicks, voices and weather."""
import numpy as np
from scipy import signal

from output import write
from synth import (RATE, band, bell, decay, echo, mix, noise, ring, room, round_drift, round_noise, saw, seconds,
                   string, sweep, swell)


def rng(name):
    return np.random.default_rng(sum(ord(c) * (i + 1) for i, c in enumerate(name)))


def steps():
    grounds = {
        # low and high of the scuff, its length, weight of the heel, grains
        "Dirt": (180, 2400, 0.055, 0.9, 14),
        "Concrete": (500, 5200, 0.028, 0.6, 5),
        "Metal": (700, 6500, 0.03, 0.5, 3),
        "Wood": (160, 2600, 0.03, 1.0, 2),
        "Grass": (900, 7500, 0.08, 0.4, 26),
    }
    for ground, (low, high, fall, heel, grains) in grounds.items():
        for take in range(1, 5):
            r = rng(f"step {ground} {take}")
            tune = r.uniform(0.88, 1.14)
            scuff = band(noise(0.3, r), low * tune, high * tune) * decay(0.3, fall, 0.004)
            thud = sweep(0.3, 130 * tune, 52 * tune, 0.03) * decay(0.3, 0.04, 0.003) * heel * 0.5
            x = mix(0.34, (0.0, 1, thud), (0.006, 0.5, scuff), (0.075 + r.uniform(0, 0.02), 0.3, scuff))
            for _ in range(grains):
                grain = band(noise(0.02, r), 1500, 8000) * decay(0.02, 0.003, 0.0005)
                x += mix(0.34, (r.uniform(0.0, 0.13), r.uniform(0.05, 0.3), grain))
            if ground == "Metal":
                for pitch in (412, 683, 1190, 1730):
                    x += mix(0.34, (0.004, 0.14, ring(noise(0.3, r) * decay(0.3, 0.006), pitch * tune, 60)))
            if ground == "Wood":
                for pitch in (148, 263, 410):
                    x += mix(0.34, (0.002, 0.5, ring(noise(0.3, r) * decay(0.3, 0.004), pitch * tune, 14)))
            write(f"Sounds/Steps/{ground}_{take}", x, -27)


def shot(name, body, crack, power, tail, dark, level=-14.0):
    r = rng(name)
    one = np.zeros(int(0.5 * RATE))
    one += noise(0.5, r) * decay(0.5, 0.004, 0.0002) * crack
    one += band(noise(0.5, r), 90, 3000 * dark) * decay(0.5, 0.035 * power, 0.0008) * 1.6
    one += sweep(0.5, body * 3.2, body, 0.018) * decay(0.5, 0.06 * power, 0.0008) * 1.9
    one = np.tanh(one * 1.7)
    dry = mix(0.59, (0, r.uniform(0.9, 1), one))
    # Open ground: a short slap from nearby walls, then the valley answers late and dull.
    wet = echo(dry, room(tail, tail / 4.5, r, 2600 * dark), 0.5)
    far = band(wet, high=900, order=1)
    write(f"Sounds/Weapons/{name}", mix(0.59 + tail, (0, 1, wet), (0.19, 0.22, far)), level)


def weapons():
    shot("Pistol_Shot", 95, 1.0, 0.8, 1.1, 1.1)
    shot("Rifle_Shot", 70, 1.3, 1.3, 1.7, 1.0, -13)
    shot("Shotgun_Shot", 58, 0.8, 1.8, 1.5, 0.75, -13)
    shot("Assault_Shot", 88, 1.2, 0.9, 1.2, 1.2)
    shot("MachineGun_Shot", 66, 1.1, 1.1, 1.5, 0.9, -13)
    shot("Explosion", 38, 0.6, 5.5, 3.0, 0.6, -11)
    r = rng("Flame")
    roar = band(noise(1.3, r), 70, 900) * 1.5 + band(noise(1.3, r), 900, 4200) * 0.35
    flutter = 1 + 0.35 * np.sin(np.cumsum(r.uniform(8, 26, len(roar))) * 2 * np.pi / RATE)
    write("Sounds/Weapons/Flame", mix(1.3, (0, 1, roar * flutter * decay(1.3, 0.38, 0.05))), -17)
    for take in (1, 2, 3):
        r = rng(f"swing {take}")
        t = seconds(0.34)
        bow = np.exp(-((t - 0.15) / 0.055) ** 2)
        air = noise(0.34, r) * bow
        low, high = band(air, 300, 900), band(air, 900 + 250 * take, 3600)
        write(f"Sounds/Weapons/Swing_{take}", low * 0.6 + high * bow, -24)
        blade = sum(ring(noise(0.4, r) * decay(0.4, 0.004), p * r.uniform(0.95, 1.05), 90) * g
                    for p, g in ((2100, 0.5), (3350, 0.4), (5120, 0.3)))
        flesh = band(noise(0.4, r), 150, 1500) * decay(0.4, 0.045) + sweep(0.4, 170, 70, 0.02) * decay(0.4, 0.05)
        write(f"Sounds/Weapons/Blade_Hit_{take}", flesh + blade * 0.8, -18)
        wood = sum(ring(noise(0.4, r) * decay(0.4, 0.005), p * r.uniform(0.92, 1.08), 18) for p in (210, 460, 790))
        write(f"Sounds/Weapons/Blunt_Hit_{take}", flesh + wood * 1.4, -18)
        fist = sweep(0.25, 210, 75, 0.014) * decay(0.25, 0.035) + band(noise(0.25, r), 300, 2200) * decay(0.25, 0.014) * 0.8
        write(f"Sounds/Weapons/Punch_{take}", fist, -18)
        write(f"Sounds/Weapons/Kick_{take}", mix(0.3, (0, 1, fist), (0, 0.8, sweep(0.3, 120, 48, 0.03) * decay(0.3, 0.07))), -17)
    r = rng("throw")
    write("Sounds/Weapons/Throw", band(noise(0.4, r), 400, 2400) * swell(0.4, 0.16, 0.22, 2), -25)
    clicks("Sounds/Weapons/Pistol_Reload", [(0.0, 1900, 0.6), (0.28, 1250, 1.0), (0.62, 2300, 0.8), (0.7, 1400, 1.0)], 0.95)
    clicks("Sounds/Weapons/Rifle_Reload", [(0.0, 1500, 0.7), (0.16, 1050, 0.9), (0.5, 900, 1.0), (0.82, 1700, 0.9), (0.94, 1150, 1.1)], 1.3)
    clicks("Sounds/Weapons/Shotgun_Reload", [(0.0, 800, 1.0), (0.35, 1300, 0.5), (0.6, 1350, 0.5), (0.95, 750, 1.2)], 1.3)
    clicks("Sounds/Weapons/No_Ammo", [(0.0, 2600, 1.0)], 0.2)


def wounds():
    """What is torn off, and what flies past."""
    for take in (1, 2):
        r = rng(f"burst {take}")
        pop = sweep(0.5, 260, 60, 0.02) * decay(0.5, 0.05, 0.001) + band(noise(0.5, r), 200, 1900) * decay(0.5, 0.04, 0.001)
        wet = sum(sweep(0.5, p, p * 2.4, 0.05) * decay(0.5, 0.03) for p in r.uniform(160, 420, 4))
        drops = [(0.1 + r.uniform(0, 0.45), r.uniform(0.1, 0.35), band(noise(0.05, r), 500, 2600) * decay(0.05, 0.009)) for _ in range(16)]
        write(f"Sounds/People/Burst_Head_{take}", mix(0.75, (0, 1, pop), (0.03, 0.4, wet), *drops), -16)
        crack = sum(ring(noise(0.2, r) * decay(0.2, 0.003), p * r.uniform(0.9, 1.1), 9) for p in (340, 720, 1260))
        write(f"Sounds/People/Burst_Limb_{take}", mix(0.6, (0, 1.2, crack), (0.02, 0.7, pop), *drops[:9]), -17)
    for take in (1, 2, 3):
        r = rng(f"ricochet {take}")
        chip = band(noise(0.1, r), 1800, 8000) * decay(0.1, 0.006, 0.0003)
        t = seconds(0.8)
        pitch = r.uniform(2100, 2900) * (1 + 0.25 * np.exp(-t / 0.05)) * np.exp(-t * r.uniform(0.7, 1.3))
        whine = np.sin(2 * np.pi * np.cumsum(pitch) / RATE) * decay(0.8, 0.16, 0.004) * (0.7 + 0.3 * np.sin(2 * np.pi * 37 * t))
        write(f"Sounds/Weapons/Ricochet_{take}", mix(0.85, (0, 1, chip), (0.004, 0.35, whine)), -24)


def clicks(name, hits, length, level=-22.0):
    """Small steel parts that meet."""
    r = rng(name)
    x = np.zeros(int(length * RATE))
    for start, pitch, strength in hits:
        hit = sum(ring(noise(0.2, r) * decay(0.2, 0.0025), pitch * k * r.uniform(0.98, 1.02), 28) / k ** 0.6 for k in (1, 1.72, 2.61, 3.9))
        slide = band(noise(0.12, r), 1800, 7000) * swell(0.12, 0.05, 0.06) * 0.08
        x += mix(length, (start, strength, hit), (max(0, start - 0.1), strength, slide))
    write(name, x, level)


def things():
    r = rng("door")
    t = seconds(1.1)
    creak = saw(1.1, 70 + 45 * np.sin(2 * np.pi * 0.7 * t) + 14 * np.cumsum(r.standard_normal(len(t))) / np.sqrt(RATE))
    creak = sum(ring(creak, p, 9) for p in (520, 910, 1480)) * swell(1.1, 0.2, 0.5) * (0.6 + 0.4 * np.sin(2 * np.pi * 9 * t))
    latch = sum(ring(noise(0.2, r) * decay(0.2, 0.003), p, 22) for p in (640, 1350, 2200))
    bang = sweep(0.4, 130, 58, 0.03) * decay(0.4, 0.08) + band(noise(0.4, r), 120, 900) * decay(0.4, 0.05)
    small = room(0.5, 0.09, r)
    write("Sounds/Things/Door_Open", echo(mix(1.25, (0, 0.9, latch), (0.1, 0.22, creak)), small, 0.3), -22)
    write("Sounds/Things/Door_Close", echo(mix(1.2, (0, 0.14, creak[: RATE // 2]), (0.42, 1.2, bang), (0.46, 0.5, latch)), small, 0.3), -20)
    steel = sum(ring(noise(1.4, r) * decay(1.4, 0.006), p, 190) * g for p, g in ((196, 1), (317, 0.8), (539, 0.6), (871, 0.4), (1403, 0.3)))
    write("Sounds/Things/SteelDoor_Open", echo(mix(1.6, (0, 0.8, latch), (0.16, 0.16, creak * 0.8), (0.9, 1.3, steel)), small, 0.4), -21)
    write("Sounds/Things/SteelDoor_Close", echo(mix(1.6, (0, 1.6, steel), (0, 1, bang)), small, 0.4), -19)
    write("Sounds/Things/Box_Open", echo(mix(0.7, (0, 0.7, latch), (0.07, 0.16, creak[: RATE // 3]), (0.34, 0.5, bang)), small, 0.2), -23)
    clicks("Sounds/Things/Locked", [(0, 900, 1), (0.09, 850, 0.8), (0.2, 920, 1)], 0.4)
    clicks("Sounds/Things/Unlock", [(0, 2400, 0.4), (0.16, 2100, 0.5), (0.34, 950, 1.2)], 0.6)
    cloth = band(noise(0.3, r), 700, 5200) * swell(0.3, 0.07, 0.2) * (0.5 + 0.5 * band(noise(0.3, r), high=60) * 8)
    write("Sounds/Things/Take", mix(0.34, (0, 0.5, cloth), (0.09, 0.5, sweep(0.2, 300, 170, 0.03) * decay(0.2, 0.035))), -25)
    write("Sounds/Things/Drop", mix(0.4, (0, 0.3, cloth), (0.06, 1, bang)), -24)
    coins = [(0.03 * i + r.uniform(0, 0.02), r.uniform(0.3, 0.9), bell(0.35, r.uniform(3300, 5200), 1.41, 0.8, 0.09)) for i in range(7)]
    write("Sounds/Things/Tokens", mix(0.65, *coins), -26)
    geiger = [(t0, r.uniform(0.6, 1), band(noise(0.006, r), 1500, 9000) * decay(0.006, 0.0012, 0.0001)) for t0 in np.cumsum(r.exponential(0.12, 40)) if t0 < 3.9]
    write("Sounds/Things/Geiger", mix(4, *geiger), -26, loop=True)
    glug = [(0.24 * i, 1, sweep(0.16, 240 + 40 * i, 420 + 50 * i, 0.05) * swell(0.16, 0.03, 0.1)) for i in range(3)]
    write("Sounds/Things/Drink", mix(0.85, *glug), -24)
    bites = [(0.21 * i + r.uniform(0, 0.04), 1, band(noise(0.12, r), 900, 5200) * decay(0.12, 0.028, 0.01) * (1 + band(noise(0.12, r), high=180) * 6)) for i in range(4)]
    write("Sounds/Things/Eat", mix(1, *bites), -25)
    # A ship's horn from half a mile away: two reeds that aren't quite in tune, and the whole valley behind them.
    reeds = sum(saw(3.2, p * (1 - 0.03 * np.exp(-seconds(3.2) / 0.12))) for p in (87, 87.6, 130.4))
    horn = band(sum(ring(reeds, p, 5) for p in (175, 262, 437)), high=900) * swell(3.2, 0.25, 0.5)
    write("Sounds/Things/Horn", echo(horn, room(4, 1.1, r, 700), 1.2), -24)
    write("Sounds/Things/Bandage", mix(0.8, *[(0.2 * i, 0.8, cloth) for i in range(3)]), -26)


def interface():
    """An old field instrument: relays, dials and a small speaker."""
    r = rng("interface")

    def relay(pitch, level=1.0):
        return (sum(ring(noise(0.07, r) * decay(0.07, 0.0012), pitch * k, 12) for k in (1, 2.3)) + sweep(0.07, 320, 150, 0.008) * decay(0.07, 0.011) * 0.5) * level

    def tone(pitch, length=0.18):
        return band(bell(length, pitch, 2.0, 0.6, length / 3), 300, 4500, order=1)

    write("Sounds/Interface/Click", relay(1500), -27)
    write("Sounds/Interface/Hover", relay(2900, 0.6), -36)
    write("Sounds/Interface/Switch", mix(0.16, (0, 1, relay(1300)), (0.06, 0.8, relay(1750))), -27)
    write("Sounds/Interface/Open", mix(0.3, (0, 1, relay(1000)), (0.05, 0.35, band(noise(0.2, r), 500, 3000) * swell(0.2, 0.09, 0.1))), -28)
    write("Sounds/Interface/Close", mix(0.25, (0, 0.35, band(noise(0.15, r), 400, 2200) * swell(0.15, 0.03, 0.11)), (0.11, 1, relay(850))), -28)
    write("Sounds/Interface/Message", mix(0.5, (0, 0.6, tone(660)), (0.1, 0.6, tone(880, 0.3))), -28)
    write("Sounds/Interface/Refused", mix(0.4, (0, 0.8, tone(220)), (0.13, 0.8, tone(196, 0.25))), -27)
    write("Sounds/Interface/Level_Up", mix(1.6, *[(0.11 * i, 0.6, tone(p, 1.0 if i == 3 else 0.4)) for i, p in enumerate((392, 494, 587, 784))]), -24)
    write("Sounds/Interface/Quest", mix(1.2, *[(0.16 * i, 0.6, tone(p, 0.7)) for i, p in enumerate((440, 659, 587))]), -26)
    page = band(noise(0.35, r), 1800, 8500) * swell(0.35, 0.12, 0.18) * (0.5 + 0.5 * np.abs(band(noise(0.35, r), high=40)) * 9)
    write("Sounds/Interface/Page", page, -29)
    write("Sounds/Interface/Turn", mix(0.6, (0, 1, relay(700)), (0.04, 0.5, tone(330, 0.5))), -26)


def voice(name, start, end, length, vowels, rough, seed, level=-20.0):
    """A throat: pulses through the resonances of an open mouth that changes its shape."""
    r = rng(name + str(seed))
    t = seconds(length)
    pitch = end + (start - end) * np.exp(-t / (length * 0.45))
    pitch = pitch * (1 + rough * 0.05 * band(r.standard_normal(len(t)), high=70) * 12)
    source = saw(length, pitch) * (1 - rough * 0.4) + noise(length, r) * (0.16 + 0.45 * rough)
    source = band(source, high=2600, order=1)
    out = np.zeros(len(t))
    for part, formants in enumerate(vowels):
        share = np.clip(1 - np.abs(t / length * (len(vowels) - 1 or 1) - part), 0, 1) if len(vowels) > 1 else 1
        out += share * sum(ring(source, f, f / w) * g for f, w, g in formants)
    out *= swell(length, 0.018, length * 0.55, 1.4)
    write(name, np.tanh(out / np.abs(out).max() * 1.6), level)


def voices():
    a, u, e, o = (
        [(730, 110, 1), (1150, 120, 0.6), (2500, 190, 0.3)],
        [(330, 80, 1), (820, 110, 0.4), (2300, 200, 0.12)],
        [(540, 90, 1), (1750, 150, 0.5), (2550, 190, 0.3)],
        [(480, 90, 1), (880, 110, 0.6), (2450, 190, 0.15)],
    )
    higher = [[(f * 1.17, w * 1.1, g) for f, w, g in v] for v in (a, u, e, o)]
    for take, (start, end, length, vowels) in enumerate([(175, 118, 0.24, (a, u)), (150, 108, 0.3, (o, u)), (196, 128, 0.2, (e, a))], 1):
        voice(f"Sounds/People/Man_Hit_{take}", start, end, length, vowels, 0.6, take)
        raised = [higher[(a, u, e, o).index(v)] for v in vowels]
        voice(f"Sounds/People/Woman_Hit_{take}", start * 1.75, end * 1.7, length * 0.95, raised, 0.45, take)
    for take, (start, end, length) in enumerate([(205, 82, 1.0), (180, 70, 1.25)], 1):
        voice(f"Sounds/People/Man_Death_{take}", start, end, length, (a, o, u), 0.75, take)
        voice(f"Sounds/People/Woman_Death_{take}", start * 1.8, end * 1.9, length, (higher[0], higher[3], higher[1]), 0.55, take)
    voice("Sounds/People/Stun", 120, 92, 0.7, (o, u), 0.7, 1, -23)
    for take in (1, 2):
        voice(f"Sounds/Animals/Dog_Bark_{take}", 520 - 60 * take, 230, 0.17, ([(620, 160, 1), (1350, 240, 0.7)],), 0.8, take, -19)
    voice("Sounds/Animals/Dog_Whine", 1150, 720, 0.55, ([(900, 200, 1), (1900, 300, 0.4)],), 0.1, 1, -24)
    voice("Sounds/Animals/Wolf_Growl", 68, 58, 1.3, ([(310, 110, 1), (760, 200, 0.6)],), 1.0, 1, -21)
    voice("Sounds/Animals/Wolf_Death", 640, 210, 0.7, ([(700, 180, 1), (1400, 250, 0.5)],), 0.5, 1, -21)
    t = seconds(4.2)
    rise = 290 + 170 * np.clip(t / 0.9, 0, 1) ** 0.7 - 110 * np.clip((t - 3) / 1.2, 0, 1) + 5 * np.sin(2 * np.pi * 5.2 * t)
    howl = ring(saw(4.2, rise), 520, 4) * swell(4.2, 0.5, 1.6)
    r = rng("howl")
    write("Sounds/Animals/Wolf_Howl", echo(howl, room(3, 0.8, r, 1800), 0.9), -25)


def weather():
    r = rng("weather")
    wide = 24.0
    gust = round_drift(wide, 0.05, 0.5, r)
    low = round_noise(wide, lambda f: 1 / (1 + (f / 320) ** 1.6), r)
    whistle = round_noise(wide, lambda f: np.exp(-((np.log(f / 690)) / 0.16) ** 2), r)
    write("Sounds/Weather/Wind", low * (0.35 + gust) + whistle * gust ** 3 * 0.5, -27, loop=True)
    rain = round_noise(16, lambda f: np.clip(f / 900, 0, 1) / (1 + (f / 7000) ** 2), r)
    drops = np.zeros(len(rain))
    for at in r.integers(0, len(rain), 900):
        drop = sweep(0.03, r.uniform(1500, 4200), r.uniform(900, 1500), 0.006) * decay(0.03, 0.006) * r.uniform(0.2, 1.2)
        drops[(at + np.arange(len(drop))) % len(drops)] += drop
    write("Sounds/Weather/Rain", rain * 0.5 + drops, -27, loop=True)
    fire = round_noise(12, lambda f: 1 / (1 + (f / 180) ** 1.3), r) * (0.5 + 0.7 * round_drift(12, 1, 9, r))
    for at, strength in zip(r.integers(0, len(fire), 170), r.pareto(2.2, 170)):
        crack = band(noise(0.05, r), 900, 7000) * decay(0.05, 0.004, 0.0003) * min(strength, 5) * 1.2
        fire[(at + np.arange(len(crack))) % len(fire)] += crack
    write("Sounds/Weather/Fire", fire, -28, loop=True)
    crickets = np.zeros(int(16 * RATE))
    t = seconds(16)
    for pitch, rate, place in ((4150, 2, 0.0), (4480, 1.75, 0.3), (3900, 2.25, 0.7)):
        chirp = np.clip(np.sin(2 * np.pi * rate * t + place * 6), 0.55, 1) - 0.55
        crickets += np.sin(2 * np.pi * pitch * t) * chirp * (0.5 + 0.5 * signal.square(2 * np.pi * 32 * t, 0.5))
    write("Sounds/Weather/Night", band(crickets, 2500, 7000) + 0.05 * round_noise(16, lambda f: 1 / np.maximum(f, 40), r), -36, loop=True)
    hum = sum(np.sin(2 * np.pi * 50 * k * seconds(8)) / k ** 1.2 for k in (1, 2, 3, 4, 6, 8))
    write("Sounds/Things/Generator", hum * (0.8 + 0.2 * np.sin(2 * np.pi * 6 * seconds(8))) + 0.3 * round_noise(8, lambda f: 1 / (1 + f / 300), r), -28, loop=True)
    leak = rng("gas")
    # A leak that never quite seals, and what it stirs up.
    hiss = round_noise(10, lambda f: np.clip(f / 2600, 0, 1) ** 2 / (1 + (f / 8200) ** 4), leak) * (0.45 + 0.55 * round_drift(10, 0.3, 2.2, leak))
    for at in leak.integers(0, len(hiss), 34):
        start = leak.uniform(150, 330)
        bubble = sweep(0.12, start, start * leak.uniform(1.5, 2.2), 0.05) * swell(0.12, 0.015, 0.09) * leak.uniform(0.15, 0.5) * np.abs(hiss).max()
        hiss[(at + np.arange(len(bubble))) % len(hiss)] += bubble
    write("Sounds/Things/Gas", hiss, -28, loop=True)
    thunder = band(noise(5, r), high=160) * decay(5, 1.1, 0.08) * (0.5 + np.abs(band(noise(5, r), high=5)) * 30)
    write("Sounds/Weather/Thunder", echo(thunder, room(3, 0.9, r, 500), 0.8), -19)


def around():
    """What is heard now and then: birds, loose sheets, water that isn't there yet."""
    r = rng("around")
    far = room(2.2, 0.6, r, 2200)
    for take, calls in enumerate([(0, 0.42, 0.8), (0, 0.5)], 1):
        crow = np.zeros(int(1.6 * RATE))
        for at in calls:
            t = seconds(0.3)
            throat = saw(0.3, 520 - 190 * t / 0.3 + 30 * np.sin(2 * np.pi * 70 * t)) + 0.7 * noise(0.3, r)
            caw = (ring(throat, 1150, 5) + 0.6 * ring(throat, 1900, 7)) * swell(0.3, 0.02, 0.14)
            crow += mix(1.6, (at, 1, caw))
        write(f"Sounds/Around/Crow_{take}", echo(crow, far, 0.5), -31)
    owl = mix(2.4, *[(at, level, sweep(length, 395, 340) * swell(length, 0.05, length * 0.6)) for at, level, length in ((0, 0.8, 0.45), (0.75, 0.5, 0.16), (1.0, 1, 0.75))])
    write("Sounds/Around/Owl", echo(owl, far, 0.9), -32)
    for take in (1, 2):
        t = seconds(1.4)
        stick = np.zeros(len(t))
        stick[np.cumsum(r.uniform(0.006, 0.02, 90) * RATE).astype(int) % len(t)] = 1
        sheet = sum(ring(stick, pitch * (1 + 0.1 * take), 45) for pitch in (310, 530, 845, 1390))
        write(f"Sounds/Around/Creak_{take}", echo(sheet * swell(1.4, 0.4, 0.7), far, 0.35), -33)
    cave = room(2.5, 0.7, r, 3500)
    for take, pitch in enumerate((900, 1150, 760), 1):
        drop = sweep(0.12, pitch, pitch * 1.9, 0.05) * decay(0.12, 0.025, 0.002)
        write(f"Sounds/Around/Drip_{take}", echo(drop, cave, 0.8), -30)


if __name__ == "__main__":
    for part in (steps, weapons, wounds, things, interface, voices, weather, around):
        part()
