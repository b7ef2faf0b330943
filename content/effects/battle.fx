# Effects of the street. Those on the ground have their origin at the foot point.

effect hit
  emit fx-hit
    life 180
    size 0.62
    turn 0 360
    grow 0:0.6 33:1.1/out
    alpha 33:1 100:0/in
  emit fx-streak
    count 6
    life 160 240
    speed 900 1300
    drag 8
    aim
    size 0.6 0.9
    grow 0:1 100:0.2
    color #FFFBEF #FFE97A

effect crit
  emit fx-halo
    life 240
    grow 0:0.4 100:1.5/out
    alpha 20:1 100:0
    color #FFE97A
  emit fx-hit
    life 240
    size 0.8
    turn 0 360
    grow 0:0.6 25:1.1/out
    alpha 40:1 100:0/in
  emit fx-streak
    count 7
    life 200 300
    speed 1000 1500
    drag 7
    aim
    size 0.9 1.3
    grow 0:1 100:0.2
    color #FFFBEF #FFC93C
  emit icon-star
    count 2
    life 420 520
    angle 200 340
    speed 500 800
    gravity 2200
    size 0.3 0.42
    spin -500 500
    grow 70:1 100:0

effect crack
  emit fx-crack
    life 1500
    grow 0:0.7 4:1/out
    alpha 80:1 100:0

effect ring
  emit fx-ring
    life 260
    grow 0:0.3 100:1.3/out
    alpha 30:1 100:0

effect dust
  emit fx-dust
    count 2
    life 400
    angle 135 405
    speed 260
    flat 0.3
    drag 3
    pivot 0.5 0.9
    size 0.7
    grow 0:0.4 100:1.2/out
    alpha 35:1 100:0

effect step
  emit fx-puff
    count 4
    life 300 420
    angle 150 390
    speed 160 260
    flat 0.3
    drag 4
    size 0.3 0.45
    turn 0 360
    grow 0:0.4 30:1/out 100:0

effect debris
  emit fx-debris/brick-1 fx-debris/brick-2 fx-debris/brick-3 fx-debris/brick-4 fx-debris/brick-5 fx-debris/brick-6
    count 6
    life 900 1100
    angle 225 315
    speed 600 1000
    gravity 2400
    floor 40 110
    size 0.6 0.9
    spin -360 360
    grow 80:1 100:0

effect puff
  emit fx-puff
    count 7
    life 320 480
    speed 220 360
    drag 6
    gravity -300
    size 0.5 0.8
    turn -30 30
    grow 0:0.4 25:1/out 100:0/in

effect stomp
  use crack
  use ring
  emit fx-puff
    count 10
    life 380 560
    angle 0 360
    speed 900 1200
    flat 0.22
    drag 5
    gravity -260
    size 0.6 1
    grow 0:0.4 25:1/out 100:0/in
  emit fx-dust
    count 2
    life 400
    angle 90 450
    speed 700
    flat 0.1
    drag 3
    pivot 0.5 0.9
    grow 0:0.4 100:1.2/out
    alpha 35:1 100:0
  emit fx-debris/brick-1 fx-debris/brick-2 fx-debris/brick-3 fx-debris/brick-4 fx-debris/brick-5 fx-debris/brick-6
    count 4
    life 900 1000
    angle 220 320
    speed 700 1000
    gravity 2400
    floor 0 50
    size 0.6 0.9
    spin -360 360
    grow 80:1 100:0

effect collapse
  emit fx-puff
    count 16
    over 260
    life 600 900
    x -140 140
    y -160 0
    speed 200 420
    flat 0.5
    drag 3
    gravity -200
    size 1 1.7
    turn -30 30
    grow 0:0.3 25:1/out 100:0/in
  emit fx-debris/brick-1 fx-debris/brick-2 fx-debris/brick-3 fx-debris/brick-4 fx-debris/brick-5 fx-debris/brick-6
    count 14
    over 200
    life 1200 1500
    x -100 100
    y -300
    angle 205 335
    speed 500 1000
    gravity 2400
    floor 300 400
    size 0.7 1.1
    spin -360 360
    grow 85:1 100:0

effect explosion
  emit fx-puff
    count 9
    life 450 700
    speed 500 760
    drag 6
    gravity -400
    size 0.9 1.4
    turn -30 30
    grow 0:0.4 25:1/out 100:0/in
  emit fx-puff
    count 6
    life 260 380
    speed 300 480
    drag 6
    size 0.9 1.3
    grow 0:0.5 25:1/out 100:0/in
    color #FF9F2E #FFD94A #FF6E50
  use hit

effect muzzle
  emit fx-puff
    count 3
    life 200 280
    speed 100 200
    drag 5
    size 0.2 0.32
    grow 0:0.5 30:1/out 100:0
  emit fx-hit
    life 90
    size 0.2
    turn 0 360

effect swoosh
  emit fx-swoosh
    life 150
    turn -20
    spin 320
    grow 0:0.8 100:1.1/out
    alpha 30:1 100:0

effect shockwave
  emit fx-halo
    count 3
    over 330
    life 420
    grow 0:0.3 100:3.2/out
    alpha 10:0.9 100:0

effect coins
  emit icon-gold
    count 7
    life 950 1100
    angle 240 300
    speed 600 900
    gravity 2600
    floor 10 60
    size 0.36
    flutter 2
    grow 85:1 100:0

# The bolt stands long and steadily, so that the five strikes a second of a storm make one light and no flicker.
effect lightning
  emit fx-ring
    life 260
    size 0.6
    grow 0:0.3 100:1.3/out
    alpha 30:1 100:0
  emit fx-bolt
    life 420
    pivot 0.5 0.98
    grow-x 50:1 100:0.6
    alpha 55:1 100:0
  emit fx-streak
    count 8
    life 220 320
    angle 190 350
    speed 800 1300
    drag 6
    aim
    grow 0:1 100:0.2
    color #FFE97A #FFFBEF

effect fire
  emit fx-glow
    life 400
    size 2.6
    alpha 0:0.8 100:0
    color #FF9F2E
  emit fx-flame
    count 10
    over 160
    life 380 560
    x -60 60
    angle 200 340
    speed 150 380
    drag 3
    gravity -700
    size 0.9 1.5
    grow 0:0.3 25:1/out 100:0/in

effect frost
  emit fx-halo
    life 300
    grow 0:0.3 100:1.6/out
    alpha 20:1 100:0
    color #A5E4FF
  emit fx-shard
    count 10
    life 320 480
    speed 700 1100
    drag 6
    aim
    size 0.8 1.3
    grow 60:1 100:0
  emit fx-spark
    count 6
    over 250
    life 360
    x -110 110
    y -110 80
    size 0.5 0.9
    grow 0:0 40:1 100:0

effect splash
  emit fx-ring
    life 320
    size 0.6
    grow 0:0.3 100:1.2/out
    alpha 30:1 100:0
    color #A5E4FF
  emit fx-dot
    count 16
    life 450 650
    angle 215 325
    speed 450 950
    gravity 2600
    size 0.5 1.1
    grow 60:1 100:0
    color #52B9F7 #A5E4FF #FFFFFF

effect leaves
  emit fx-leaf
    count 12
    life 600 900
    speed 500 900
    drag 5
    gravity 400
    sway 14
    turn 0 360
    spin -300 300
    size 0.7 1.1
    grow 70:1 100:0

effect bubbles
  emit fx-bubble
    count 10
    over 400
    life 600 900
    x -110 110
    y -40 40
    angle 250 290
    speed 120 280
    sway 14
    size 0.25 0.6
    grow 0:0.2 25:1/out 92:1 100:1.4
    alpha 90:1 100:0

effect notes
  emit fx-note
    count 6
    over 450
    life 700 900
    x -70 70
    angle 225 315
    speed 200 320
    sway 14
    turn -20 20
    grow 0:0 20:1/back 75:1 100:0
    color #FFC93C #FF88AB #52B9F7

effect heal
  emit fx-ring
    life 420
    size 0.6
    grow 0:0.4 100:1.1/out
    alpha 30:1 100:0
    color #B4EE78
  emit fx-plus
    count 8
    over 420
    life 600 750
    x -120 120
    y -220 -40
    angle 270 270
    speed 180 280
    size 0.7 1.2
    grow 0:0 25:1/back 70:1 100:0

effect buff
  emit fx-ring
    life 420
    size 0.6
    grow 0:1.2 100:0.5/out
    alpha 0:0 30:1 100:0
    color #FFE97A
  emit fx-arrow
    count 7
    over 400
    life 480 600
    x -130 130
    y -200 -20
    angle 270 270
    speed 340 480
    size 0.7 1.1
    grow 0:0 25:1/out
    alpha 60:1 100:0
    color #FFD94A #FF9F2E

effect summon
  use ring
  emit fx-puff
    count 12
    life 420 620
    y -160 -20
    speed 380 560
    drag 6
    gravity -300
    size 0.9 1.3
    turn -30 30
    grow 0:0.4 25:1/out 100:0/in
  emit fx-spark
    count 8
    over 300
    life 400
    x -150 150
    y -300 0
    size 0.6 1.1
    grow 0:0 40:1 100:0
    color #FFE97A #FFFFFF

effect level-up
  emit fx-column
    life 620
    size 1.5
    pivot 0.5 0.94
    grow-x 0:0.2 22:1/back 70:0.95 100:0.1/in
    grow-y 0:0.4 25:1/out
    alpha 70:1 100:0
    color #FFE97A
  emit fx-ring
    count 2
    over 300
    life 380
    grow 0:0.3 100:1.1/out
    alpha 30:1 100:0
  emit fx-spark
    count 14
    over 420
    life 480 640
    x -170 170
    y -300 0
    angle 270 270
    speed 400 800
    size 0.5 1.1
    grow 0:0 25:1 100:0
    color #FFFFFF #FFE97A
  emit fx-bit
    count 30
    delay 100
    life 900 1300
    y -420
    angle 190 350
    speed 600 1400
    drag 4
    gravity 1100
    sway 12
    turn 0 360
    spin -300 300
    flutter 2.5
    alpha 80:1 100:0
    color #FF6E50 #FFC93C #82DB58 #52B9F7 #BE94FF #FF88AB #FFFBEF

effect stars loop
  emit icon-star
    count 3
    life 1200
    orbit 80 20 300
    size 0.34
    spin 300

effect sleep loop
  emit fx-sleep
    count 3
    over 1500
    life 1500
    angle 295 305
    speed 90
    sway 8
    grow 0:0.2 70:1
    alpha 60:1 100:0

effect burning loop
  emit fx-flame
    count 7
    over 560
    life 460 560
    x -45 45
    y -30 10
    angle 260 280
    speed 120 220
    size 0.6 1
    grow 0:0.3 25:1/out 100:0/in

effect smoke loop
  emit fx-puff
    count 5
    over 900
    life 900
    x -10 10
    angle 275 300
    speed 130 190
    size 0.4 0.65
    turn 0 360
    grow 0:0.2 40:1/out 100:0/in
    color #B9AECF

effect poison loop
  emit fx-dot
    count 7
    over 900
    life 700 900
    x -55 55
    y -60 10
    angle 270 270
    speed 80 150
    sway 8
    size 0.5 0.9
    grow 0:0 30:1 85:1 100:0
    color #9160F2 #82DB58

effect shield loop
  emit fx-bubble
    life 1200
    size 4
    grow-x 0:1 50:1.03 100:1
    grow-y 0:1.03 50:1 100:1.03

effect aura loop
  emit fx-ring
    count 2
    over 1200
    life 1200
    size 0.7
    grow 0:0.6 100:1.1/out
    alpha 0:0 30:0.9 100:0
  emit fx-spark
    count 6
    over 1000
    life 1000
    x -140 140
    y -60 10
    angle 270 270
    speed 160 260
    size 0.4 0.7
    grow 0:0 30:1 100:0
