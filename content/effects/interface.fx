# Effects of the interface, around the middle of what they adorn.

effect rays loop
  emit fx-rays
    glare
    life 30000
    size 2
    spin 12

effect glow loop
  emit fx-glow
    life 1600
    size 2
    grow 0:1 50:1.15 100:1
    alpha 0:0.6 50:0.9 100:0.6
    color #FFE97A

effect twinkle loop
  emit fx-spark
    count 4
    over 1400
    life 700 1400
    x -70 70
    y -70 70
    size 0.35 0.65
    spin 60
    grow 0:0 30:1 60:0
    color #FFFFFF #FFE97A

effect sparkle
  emit fx-halo
    life 280
    grow 0:0.3 100:1/out
    alpha 20:1 100:0
    color #FFE97A
  emit fx-spark
    count 9
    life 340 520
    speed 380 680
    drag 6
    size 0.45 0.8
    spin -200 200
    grow 0:0.5 25:1 100:0
    color #FFFFFF #FFE97A

effect tap
  emit fx-halo
    life 260
    grow 0:0.15 100:0.55/out
    alpha 20:0.8 100:0

effect flash
  emit fx-rays
    glare
    life 700
    spin 140
    grow 0:0.4 40:1.3/out
    alpha 40:1 100:0
  emit fx-glow
    glare
    life 320
    grow 0:1.5 30:3.2/out
    alpha 25:1 100:0
  use sparkle

effect confetti
  emit fx-bit
    count 70
    life 1500 2300
    x -60 60
    angle 180 360
    speed 700 2200
    drag 3.5
    gravity 900
    sway 20
    turn 0 360
    spin -260 260
    flutter 2
    size 0.8 1.3
    alpha 80:1 100:0
    color #FF6E50 #FFC93C #82DB58 #52B9F7 #BE94FF #FF88AB #FFFBEF

# Falls over the whole canvas from an origin in the middle of its top edge.
effect confetti-rain loop
  emit fx-bit
    count 70
    over 5000
    life 5000
    x -540 540
    y -30
    angle 90 90
    speed 220 320
    sway 20
    turn 0 360
    spin -160 160
    flutter 1.2
    size 0.8 1.3
    alpha 80:1 100:0
    color #FF6E50 #FFC93C #82DB58 #52B9F7 #BE94FF #FF88AB #FFFBEF

effect firework
  emit fx-glow
    life 260
    size 3
    alpha 0:0.9 100:0
  emit fx-streak
    count 18
    life 520 700
    speed 900 1150
    drag 4
    gravity 300
    aim
    grow 0:1 100:0.1/in
    color #FF6E50 #FFC93C #82DB58 #52B9F7 #BE94FF #FF88AB #FFFBEF
  emit fx-spark
    count 10
    delay 250
    over 300
    life 320
    x -220 220
    y -200 220
    size 0.4 0.8
    grow 0:0 40:1 100:0

effect brewing loop
  emit fx-bubble
    count 9
    over 2400
    life 1800 2400
    x -140 140
    angle 270 270
    speed 200 340
    sway 18
    size 0.3 0.9
    grow 0:0.2 20:1/out 94:1 100:1.4
    alpha 92:1 100:0
