# What skills throw, flying right. A picture's spin is whole turns in one life, so that the loop has no seam.

effect shot-cork loop
  emit fx-cork
    life 1000
    size 0.9

effect shot-cork-big loop
  emit fx-cork
    life 1000
    size 1.7

effect shot-cannonball loop
  emit fx-puff
    count 6
    over 240
    life 240
    y -4 4
    angle 172 188
    speed 450 700
    size 0.18 0.3
    grow 0:1 100:0
  emit icon-sk-ball
    life 1000
    size 0.42
    spin 720

effect shot-ball loop
  emit icon-sk-ball
    life 1000
    size 0.4
    spin 720

effect shot-beam loop
  emit fx-spark
    count 6
    over 240
    life 240
    y -12 12
    angle 172 188
    speed 450 700
    size 0.54 0.9
    grow 0:1 100:0
    color #FFE97A #FFFFFF
  emit fx-streak
    life 1000
    size 2.6
    color #FFE97A

effect shot-shirt loop
  emit fx-shirt
    life 1000
    size 1
    spin 720

effect shot-bubble loop
  emit fx-bubble
    count 6
    over 240
    life 240
    y -4 4
    angle 172 188
    speed 450 700
    size 0.21 0.35
    grow 0:1 100:0
  emit fx-bubble
    life 1000
    size 1

effect shot-bubble-small loop
  emit fx-bubble
    life 1000
    size 0.45

effect shot-bolt loop
  emit fx-spark
    count 6
    over 240
    life 240
    y -11 11
    angle 172 188
    speed 450 700
    size 0.48 0.8
    grow 0:1 100:0
    color #FFE97A #A5E4FF
  emit icon-sk-bolt
    life 1000
    size 0.95
    turn -100

effect shot-blast loop
  emit fx-note
    count 6
    over 240
    life 240
    y -12 12
    angle 172 188
    speed 450 700
    size 0.54 0.9
    grow 0:1 100:0
    color #FFC93C #FF88AB
  emit fx-halo
    life 1000
    size 0.75
    color #FFC93C
    grow-x 0:0.5 100:0.5

effect shot-song loop
  emit fx-note
    count 6
    over 240
    life 240
    y -11 11
    angle 172 188
    speed 450 700
    size 0.48 0.8
    grow 0:1 100:0
    color #FF88AB #BE94FF
  emit fx-note
    life 1000
    size 1.6
    color #FF6FC0

effect shot-boot loop
  emit icon-boots
    life 1000
    size 0.8
    spin 720

effect shot-boulder loop
  emit icon-sk-boulder
    life 1000
    size 1.2
    spin 360

effect shot-horse loop
  emit fx-spark
    count 6
    over 240
    life 240
    y -11 11
    angle 172 188
    speed 450 700
    size 0.48 0.8
    grow 0:1 100:0
    color #FFE97A #FF88AB
  emit hero-merigo/horse-front
    life 1000
    size 1.1

effect shot-leaf loop
  emit fx-leaf
    life 1000
    size 0.9
    spin 1080

effect shot-spark loop
  emit icon-sk-bolt
    life 1000
    size 0.4
    spin 720

effect shot-heart loop
  emit icon-heart
    life 1000
    size 0.34

effect shot-berry loop
  emit fx-berry
    life 1000
    size 1
    spin 720

effect shot-note loop
  emit fx-note
    life 1000
    size 0.8
    color #FFC93C

effect shot-helmet loop
  emit icon-helmet
    life 1000
    size 0.4
    spin 720

effect shot-shell loop
  emit icon-cur-pearl
    life 1000
    size 0.36
    spin 720

effect shot-drop loop
  emit icon-sk-drop
    life 1000
    size 0.36

effect shot-flame loop
  emit fx-flame
    life 1000
    size 0.6

effect shot-moon loop
  emit icon-sk-moon
    life 1000
    size 0.38
    spin 360

effect shot-puff loop
  emit fx-puff
    life 1000
    size 0.4
    spin 360

effect shot-ring loop
  emit icon-sk-donut
    life 1000
    size 0.36
    spin 720

effect shot-lasso loop
  emit fx-halo
    life 1000
    size 0.6
    color #C1824F
    flutter 3

effect shot-snow loop
  emit icon-sk-frost
    life 1000
    size 0.42
    spin 360

effect shot-key loop
  emit icon-cur-windup
    life 1000
    size 0.38
    spin 720

effect shot-seed loop
  emit icon-sk-seed
    life 1000
    size 0.38
    spin 720

effect shot-pebble loop
  emit icon-sk-boulder
    life 1000
    size 0.36
    spin 720

effect shot-net loop
  emit fx-net
    life 1000
    size 0.6
    spin 360

effect shot-water loop
  emit fx-dot
    count 6
    over 240
    life 240
    y -9 9
    angle 172 188
    speed 450 700
    size 0.42 0.7
    grow 0:1 100:0
    color #A5E4FF #FFFFFF
  emit fx-dot
    life 1000
    size 1.1
    color #52B9F7

effect shot-pie loop
  emit icon-sk-pie
    life 1000
    size 0.7
    spin 360

effect shot-water-balloon loop
  emit icon-sk-drop
    life 1000
    size 0.6

effect shot-sweet loop
  emit icon-cur-theme-sweet
    life 1000
    size 0.6
    spin 720

effect shot-anchor loop
  emit icon-sk-anchor
    life 1000
    size 1.1
    spin 720

effect shot-anchor-falling loop
  emit icon-sk-anchor
    life 1000
    size 2

effect shot-fist loop
  emit fx-streak
    count 6
    over 240
    life 240
    y -12 12
    angle 172 188
    speed 450 700
    size 0.54 0.9
    grow 0:1 100:0
  emit icon-sk-punch
    life 1000
    size 1.3

effect shot-banana loop
  emit icon-sk-banana
    life 1000
    size 0.9
    spin 1080

effect shot-car loop
  emit foe-car-bus
    life 1000
    size 0.6
    spin 360

effect shot-rocket loop
  emit fx-puff
    count 6
    over 240
    life 240
    y -6 6
    angle 172 188
    speed 450 700
    size 0.27 0.45
    grow 0:1 100:0
    color #FFD94A #FF9F2E #FFFFFF
  emit icon-sk-rocket
    life 1000
    size 0.9
    turn 45

# These sweep along the road, with their origin on it.
effect shot-boulder-rolling loop
  emit fx-puff
    count 6
    over 240
    life 240
    y -11 11
    angle 172 188
    speed 450 700
    size 0.48 0.8
    grow 0:1 100:0
  emit icon-sk-boulder
    life 1000
    size 1.7
    spin 720
    y -90

effect shot-wave loop
  emit fx-bubble
    count 6
    over 240
    life 240
    y -11 11
    angle 172 188
    speed 450 700
    size 0.48 0.8
    grow 0:1 100:0
  emit fx-wave
    life 500
    pivot 0.5 0.94
    grow-y 0:1 50:1.08 100:1

effect shot-gust loop
  emit fx-flame
    count 16
    over 200
    life 320 420
    x -30 70
    y -230 0
    angle 180 215
    speed 250 650
    size 1.2 2
    grow 0:0.4 25:1/out 100:0/in

effect shot-foam loop
  emit fx-bubble
    count 16
    over 200
    life 320 420
    x -30 70
    y -230 0
    angle 180 215
    speed 250 650
    size 0.6 1.3
    grow 0:0.4 25:1/out 100:0/in

effect shot-steam loop
  emit fx-puff
    count 16
    over 200
    life 320 420
    x -30 70
    y -230 0
    angle 180 215
    speed 250 650
    size 1 1.7
    grow 0:0.4 25:1/out 100:0/in
