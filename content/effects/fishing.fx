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
