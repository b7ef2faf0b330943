# Houses under the fist: what a blow chips off, what a room does as it breaks, and the fall.

effect house-chips
  emit fx-debris/brick-1 fx-debris/brick-2 fx-debris/brick-3 fx-debris/brick-4 fx-debris/brick-5 fx-debris/brick-6
    count 4
    life 520 700
    angle 215 340
    speed 380 760
    gravity 2400
    size 0.32 0.5
    spin -540 540
    grow 75:1 100:0

effect house-chips-ground
  emit fx-puff
    count 3
    life 260 380
    speed 160 280
    drag 5
    size 0.35 0.55
    grow 0:0.4 25:1/out 100:0/in

effect glass-burst
  emit fx-shard
    count 6
    life 420 600
    angle 170 370
    speed 260 520
    gravity 2000
    size 0.3 0.5
    turn 0 360
    spin -720 720
    grow 70:1 100:0

# A burning room.
effect ef_fire_01 loop
  emit fx-puff
    count 3
    over 1100
    life 1100
    y -40
    angle 278 300
    speed 110 160
    size 0.35 0.55
    turn 0 360
    grow 0:0.2 40:1/out 100:0/in
    color #B9AECF
  emit fx-flame
    count 4
    over 520
    life 440 520
    x -14 14
    y 4 16
    angle 262 282
    speed 70 130
    size 0.5 0.72
    grow 0:0.3 25:1/out 100:0/in

# A room goes bang.
effect ef_boon_00
  emit fx-hit
    life 150
    size 0.5
    turn 0 360
    grow 0:0.5 40:1.1/out 100:0.2

effect ef_boon_00-ground
  emit fx-puff
    count 6
    life 300 440
    speed 320 480
    drag 6
    gravity -300
    size 0.55 0.85
    grow 0:0.4 25:1/out 100:0/in
    color #FFE97A #FFB86B #FFF8E8

# A block bursts.
effect ef_boon_3d4df
  emit fx-debris/brick-1 fx-debris/brick-2 fx-debris/brick-3 fx-debris/brick-4 fx-debris/brick-5 fx-debris/brick-6
    count 3
    life 480 620
    angle 225 315
    speed 380 640
    gravity 2400
    size 0.36 0.54
    spin -480 480
    grow 70:1 100:0

effect ef_boon_3d4df-ground
  emit fx-puff
    count 5
    life 300 440
    x -26 26
    y -26 26
    speed 200 340
    drag 6
    gravity -260
    size 0.65 1
    turn -30 30
    grow 0:0.7 20:1/out 100:0/in

# The dust rolls out low, so that it does not hide the flying blocks.
effect house-fall
  emit fx-debris/brick-1 fx-debris/brick-2 fx-debris/brick-3 fx-debris/brick-4 fx-debris/brick-5 fx-debris/brick-6
    count 9
    over 160
    life 1000 1300
    x -100 100
    y -240
    angle 205 335
    speed 520 1050
    gravity 2400
    floor 260 340
    size 0.5 0.8
    spin -420 420
    grow 85:1 100:0

effect house-fall-ground
  emit fx-puff
    count 12
    over 320
    life 560 860
    x -150 150
    y -24 6
    speed 320 620
    flat 0.16
    drag 3
    gravity -90
    size 0.8 1.3
    turn -30 30
    grow 0:0.3 25:1/out 100:0/in


# A block lands; the hero may stand before it.
effect house-thud
  emit fx-debris/brick-2 fx-debris/brick-5
    count 1
    life 380 460
    angle 225 315
    speed 260 420
    gravity 2400
    size 0.25 0.35
    spin -480 480
    grow 70:1 100:0

effect house-thud-ground
  emit fx-puff
    count 4
    life 300 420
    angle 150 390
    speed 160 260
    flat 0.3
    drag 4
    size 0.3 0.45
    grow 0:0.4 30:1/out 100:0
