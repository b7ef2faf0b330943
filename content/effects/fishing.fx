effect fishing-splash
  emit fx-dot
    count 18
    life 450 750
    x -30 30
    speed 350 820
    angle 235 305
    gravity 2200
    size 0.5 1.2
    grow 0:1 70:1 100:0/in
    color #FFFFFF #A5E4FF

effect fishing-bubbles loop
  emit fx-bubble
    count 9
    over 4000
    sway 14
    life 3000 4500
    x -500 500
    speed 110 190
    angle 264 276
    size 0.12 0.3
    grow 0:0 10:1 85:1 100:0/in

effect fishing-ripple loop
  emit fx-ring
    count 2
    over 1600
    life 1600
    size 0.5
    grow-x 0:0.2 100:1.3/out
    grow-y 0:0.06 100:0.4/out
    alpha 0:0 20:0.8 100:0
    color #D8F6FF

effect fishing-struggle loop
  emit fx-dot
    count 8
    over 420
    life 320 480
    x -40 40
    speed 240 480
    angle 225 315
    gravity 2200
    size 0.4 0.9
    grow 0:1 100:0/in
    color #FFFFFF #A5E4FF
  emit fx-ring
    life 600
    size 0.6
    grow-x 0:0.3 100:1.2/out
    grow-y 0:0.1 100:0.4/out
    alpha 0:0.8 100:0
    color #D8F6FF

effect fishing-struggle-king loop
  use fishing-struggle
  emit fx-spark
    count 6
    over 500
    life 500 700
    x -60 60
    speed 200 420
    angle 235 305
    gravity 900
    size 0.4 0.8
    grow 0:0 20:1 100:0/in
    color #FFE97A #FFC93C
