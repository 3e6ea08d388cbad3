"""Each champion's own clips, as key poses: "cast" for its skill and "entrance" for the menus.

Times are in seconds. A cast moves only the upper body, and its skill starts at 0.2. An entrance's particles burst at 0.6.
"""
from warriors import both, idle

CAST_SECONDS, ENTRANCE_SECONDS = 1.0, 1.5


def right(forward, out=0, elbow=0, wrist=0, cant=0):
    """Arm pose in degrees. A wrist of 80 lines a blade up with the arm; guns point along the arm at 0. cant tips a raised weapon upright."""
    return {'arm.R': (-forward, out, 0), 'forearm.R': (-elbow, 0, 0), 'hand.R': (wrist, cant, 0)}


def left(forward, out=0, elbow=0, wrist=0, cant=0):
    return {'arm.L': (-forward, -out, 0), 'forearm.L': (-elbow, 0, 0), 'hand.L': (wrist, -cant, 0)}


def arms(*pose):
    return right(*pose) | left(*pose)


def chest(bow=0, twist=0, lean=0, nod=0):
    """A positive twist brings the right shoulder forward."""
    return {'chest': (bow, lean, twist), 'head': (nod, 0, 0)}


def stand(x=0, up=0, turn=0, roll=0, flip=0, crouch=0, split=0):
    """Place of the whole body. crouch goes from 0 to 1; split spreads the legs by so many degrees."""
    return {'root@': (x, 0, up - .13 * crouch), 'root': (0, roll, turn), 'hips': (flip, 0, 0),
            **both('thigh', (-55 * crouch, -4 - split, 0)), **both('shin', (95 * crouch, 0, 0))}


RAISED, WIDE, THRUST = arms(10, 100, 0, 80, 50), arms(0, 65), arms(90, 0, 0, 60)
ALOFT, CHOP = right(10, 105, 0, 80, 55), right(70, 10, 0, 45)
SKYWARD, AIM, DRAWN = right(10, 105, 0, 0, 45), right(88, 0), left(90, -10) | right(70, 45, 100)
TUCKED, HANDS_ON_HIPS = arms(50, -25, 70), arms(-15, 30, 80)

CASTS = {
    'viking': [(.17, RAISED | chest(-22, -45)), (.3, RAISED | chest(-26, -10)), (.46, CHOP | left(-30, 40) | chest(38, 35)), (.75, CHOP | left(-30, 40) | chest(30, 30))],
    'archer': [(.17, DRAWN | chest(-34, -35)), (.24, DRAWN | chest(-38, -35)), (.32, left(100, -10) | right(-20, 80) | chest(-30, -50)), (.7, left(100, -10) | right(-20, 75) | chest(-24, -45))],
    'cowboy': [(.12, SKYWARD | left(0, 50) | chest(-10, -30)),
               *((.2 + k * .1, right(88 + 35 * (k % 2)) | left(60, 45 - 70 * (k % 2), 40) | chest(-12 * (k % 2), 25)) for k in range(7))],
    'magician': [(.15, TUCKED | chest(18, nod=10)), (.3, RAISED | chest(-16, nod=-14)), (.62, RAISED | chest(-22, nod=-16)), (.76, THRUST | chest(26)), (.86, THRUST | chest(22))],
    'jungle': [(.15, right(0, 90, 0, 80) | left(60) | chest(0, -55, -14)), (.28, CHOP | left(-20, 60) | chest(20, 40)),
               (.5, RAISED | chest(0, 0, 20)), (.66, RAISED | chest(0, 0, -20)), (.82, RAISED | chest(0, 0, 16))],
    'egypt': [(.16, TUCKED | chest(-16)), (.28, arms(20, 80, 0, 60, 60) | chest(-8)), (.44, THRUST | chest(20, 18)), (.6, THRUST | chest(20, -18)), (.78, THRUST | chest(16, 10))],
    'mafia': [(.16, SKYWARD | left(0, 60) | chest(-14, -25)), *((.25 + k * .1, AIM | left(70, -30, 30) | chest(-6 - 9 * (k % 2), 32 - k * 10)) for k in range(7))],
    'ninja': [(.16, right(70, -50, 60, 40) | left(60, -30, 70) | chest(24, 60)), (.28, right(10, 75, 0, 85) | left(-40, 50) | chest(26, -55)),
              (.6, right(10, 75, 0, 85) | left(-40, 50) | chest(22, -50)), (.78, ALOFT | left(60, -30, 70) | chest(0, 10))],
    'futuristic': [(.16, arms(-35, 35) | chest(26, nod=-18)), *((.25 + k * .1, arms(-20, 50) | chest(-16 + 14 * (k % 2), 0, 9 - 18 * (k // 2 % 2))) for k in range(6))],
    'pirate': [(.16, SKYWARD | left(-30, 70) | chest(-20, 40)), (.3, left(95, 5) | right(-20, 60) | chest(24, -45)), (.55, left(95, 5) | SKYWARD | chest(14, -40)), (.78, left(90, 5) | SKYWARD | chest(18, -35))],
    'robot': [(.15, arms(0, 60, 90) | chest(nod=-25)), *((.25 + k * .15, arms(0, 110) | chest(-8) | {'head': (-22, 0, 90 * (k + 1))}) for k in range(4)),
              (.85, AIM | left(0, 40) | chest(12) | {'head': (0, 0, 360)})],
    'ice': [(.16, ALOFT | left(0, 60) | chest(-20, -20)), (.28, right(45, 0, 0, 95) | left(-20, 60) | chest(36, 50)),
            (.8, right(35, 55, 0, 95) | left(30, 60) | chest(30, -50))],
    'space': [(.16, arms(20, 75, 110) | chest(10, nod=12)), (.32, arms(25, 85) | chest(-10, 0, 14)), (.55, arms(45, 70) | chest(-6, 0, -14)), (.78, THRUST | AIM | chest(10, 0, 8))],
}

ENTRANCES = {
    # Leaps, slams the axe down and roars.
    'viking': [(.15, stand(crouch=1) | arms(-30, 20)), (.42, stand(up=.25, split=20) | RAISED | chest(-18)), (.6, stand(crouch=1, split=18) | CHOP | left(-30, 40) | chest(30, 20, nod=-20)),
               (.85, stand(crouch=.9, split=18) | CHOP | left(-30, 40) | chest(26, 20, nod=-20)), (1.1, stand(split=12) | RAISED | chest(-14, nod=-12)), (1.25, stand(split=12) | RAISED | chest(-14, nod=-12))],
    # Pirouettes and shoots at the sky.
    'archer': [(.1, stand(crouch=.6) | TUCKED), (.3, stand(up=.18, turn=200) | WIDE), (.5, stand(turn=420, split=14) | DRAWN | chest(-30, -25)), (.6, stand(turn=420, split=14) | DRAWN | chest(-34, -25)),
               (.68, stand(turn=420, split=14) | left(105) | right(-20, 80) | chest(-28, -35)), (1.15, stand(turn=400, split=14) | left(100) | right(-20, 75) | chest(-20, -35))],
    # Waits with his back turned, whirls round, fires and twirls the gun.
    'cowboy': [(0, stand(turn=180, split=14) | arms(0, 25)), (.35, stand(turn=180, split=16, crouch=.3) | arms(0, 35, 30)), (.55, stand(turn=380, split=18, crouch=.5) | AIM | left(0, 50)),
               (.66, stand(turn=380, split=18, crouch=.3) | right(125, 20) | left(0, 50) | chest(-12)), (.8, stand(turn=370, split=10) | right(40, 60, 40) | left(-15, 30, 80)),
               (1.25, stand(turn=360, split=10) | right(40, 60, 40, -720) | left(-15, 30, 80))],
    # Twirls in his cape, presents himself and bows.
    'magician': [(0, stand(turn=-360, crouch=.8) | TUCKED), (.45, stand(up=.15) | TUCKED), (.6, stand(up=.2, split=10) | RAISED | chest(-14, nod=-10)), (.8, stand() | RAISED | chest(-10)),
                 (1.05, stand() | right(-10, 75, 0, 80) | left(50, -35, 70) | chest(38, nod=10)), (1.2, stand() | right(-10, 75, 0, 80) | left(50, -35, 70) | chest(38, nod=10))],
    # A war dance from foot to foot.
    'jungle': [key for k, side in enumerate((1, -1, 1, -1)) for key in (
        (.15 + .3 * k, stand(up=.22, split=25) | WIDE),
        (.3 + .3 * k, stand(x=.16 * side, roll=14 * side, crouch=.6, split=25) | right(10, 70 + 40 * side, 0, 80, 60 - 25 * side) | left(10, 70 - 40 * side) | chest(0, 0, -16 * side)))],
    # Rises stiffly from the tomb and lurches.
    'egypt': [(0, stand(flip=-85, up=-.2) | TUCKED), (.2, stand(flip=-85, up=-.2) | TUCKED), (.55, stand(flip=6) | TUCKED), (.68, stand(up=.12) | arms(10, 85, 0, 70, 60) | chest(-12)),
              (.95, stand(roll=9) | arms(90) | chest(6, 12)), (1.22, stand(roll=-9) | arms(90) | chest(6, -12))],
    # Swaggers up and empties the drum into the air.
    'mafia': [(0, stand(turn=-130)), (.22, stand(turn=-70, roll=8) | HANDS_ON_HIPS), (.45, stand(turn=-10, roll=-8) | HANDS_ON_HIPS),
              *((.6 + k * .1, stand(up=.05 * (k % 2), split=14, turn=k * 5 - 10) | right(10, 95 + 16 * (k % 2), 0, 0, 40) | left(-15, 30, 80) | chest(-16 + 8 * (k % 2), nod=-12)) for k in range(7))],
    # Somersaults in, lands low and slashes twice.
    'ninja': [(0, stand(up=.3, flip=-360, crouch=1) | TUCKED), (.25, stand(up=.95, flip=-180, crouch=1) | TUCKED), (.5, stand(crouch=1, split=35) | right(70, -50, 60, 40) | left(-30, 60) | chest(20, 45, nod=-18)),
              (.62, stand(crouch=1, split=35) | right(10, 75, 0, 85) | left(-30, 60) | chest(18, -35, nod=-16)), (.85, stand(crouch=.4, split=20) | ALOFT | left(60, -30, 70) | chest(-6, -20)),
              (.97, stand(crouch=.9, split=30) | CHOP | left(-30, 60) | chest(20, 35, nod=-18)), (1.2, stand(crouch=.9, split=30) | CHOP | left(-30, 60) | chest(18, 35, nod=-18))],
    # Hovers on thrusters, drops onto one fist and takes aim.
    'futuristic': [(0, stand(up=.12) | arms(-25, 30)), (.4, stand(up=.24, roll=5) | arms(-25, 45) | chest(-8)), (.58, stand(crouch=1.3, split=25) | left(45, -10) | right(-45, 50) | chest(32, -15)),
                   (.9, stand(crouch=1.3, split=25) | left(45, -10) | right(-45, 50) | chest(28, -15, nod=-28)), (1.2, stand(split=14, turn=-25) | AIM | left(-15, 30, 80))],
    # Reels as on a deck, fires the cannon and is thrown back by it.
    'pirate': [(0, stand(x=.2, roll=18, split=14) | WIDE), (.28, stand(x=-.15, roll=-16, split=14) | WIDE | chest(0, 0, 14)), (.55, stand(turn=-45, split=16, crouch=.4) | AIM | left(0, 50) | chest(10)),
               (.72, stand(x=.25, up=.22, turn=-45, flip=-28, split=20) | SKYWARD | left(20, 100)), (.95, stand(x=.2, turn=-20, crouch=.7, split=18) | WIDE), (1.2, stand(split=10) | SKYWARD | left(-15, 30, 80) | chest(-14, nod=-12))],
    # Boots up in jerks and scans the sky.
    'robot': [(0, stand(crouch=1) | arms(20) | chest(35, nod=25)), (.2, stand(crouch=1) | arms(20) | chest(35, nod=25)), (.26, stand() | arms(20) | chest(35, nod=25)), (.38, stand() | arms(20) | chest(35, nod=25)),
              (.44, stand() | arms(0, 60, 90) | chest()), (.54, stand() | arms(0, 60, 90) | chest()), (.6, stand(split=12) | arms(0, 110) | chest()),
              (1.2, stand(split=12) | arms(0, 110) | {'head': (0, 0, 720)})],
    # Glides through a skater's spin and lifts the sword.
    'ice': [(0, stand(x=-.3, turn=-540, roll=10, crouch=.6) | arms(0, 65, 0, 80)), (.6, stand(split=10) | ALOFT | left(0, 55) | chest(-12)), (.9, stand(split=10) | ALOFT | left(0, 55) | chest(-14, nod=-10)),
            (1.05, stand(crouch=.7, split=16) | right(45, 0, 0, 95) | left(-20, 60) | chest(18, 25, nod=-14)), (1.25, stand(crouch=.7, split=16) | right(45, 0, 0, 95) | left(-20, 60) | chest(16, 25, nod=-14))],
    # Drifts down weightless and waves.
    'space': [(0, stand(up=.2, roll=-24, split=20) | WIDE), (.3, stand(up=.26, roll=18, split=25) | WIDE), (.6, stand(up=.2, roll=-10, split=15) | arms(0, 90)),
              *((.8 + k * .15, stand(up=.15 - .05 * k) | left(10, 80 + 35 * (k % 2), 20) | right(30, 20, 40) | chest(0, 0, -8)) for k in range(4))],
}


def keyed(keys, seconds, rest):
    """Eases from the rest pose through the keys and back. A bone that has made whole turns doesn't unwind them."""
    keys = [(time, rest | pose) for time, pose in keys]
    last = {bone: tuple(angle + 360 * round((turned - angle) / 360) for angle, turned in zip(rest.get(bone, (0, 0, 0)), keys[-1][1][bone])) for bone in keys[-1][1]}
    keys = [*([(0, rest)] if keys[0][0] > 0 else []), *keys, (seconds, last)]
    bones = {bone for _, pose in keys for bone in pose}

    def pose(t):
        (start, before), (end, after) = next(pair for pair in zip(keys, keys[1:]) if t * seconds <= pair[1][0] + 1e-6)
        share = (t * seconds - start) / (end - start)
        share *= share * (3 - 2 * share)
        return {bone: tuple(a + (b - a) * share for a, b in zip(before.get(bone, (0, 0, 0)), after.get(bone, (0, 0, 0)))) for bone in bones}
    return seconds, pose


def clips(name, stance):
    rest = idle(stance)(0)
    return {'cast': keyed(CASTS[name], CAST_SECONDS, rest), 'entrance': keyed(ENTRANCES[name], ENTRANCE_SECONDS, rest)}
