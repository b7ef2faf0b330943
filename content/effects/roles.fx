# Light that streams into a hero who is about to be promoted.

effect power-up loop
  emit fx-halo
    count 3
    over 540
    life 540
    grow 0:4.5 100:0.4/in
    alpha 0:0 50:0.8 100:0.2
    color #FFE97A
  emit fx-spark
    count 22
    over 600
    life 450 650
    x -300 300
    y 120 300
    angle 270 270
    speed 700 1300
    size 0.5 1.2
    grow 0:0 25:1 100:0
    color #FFFFFF #FFE97A

# Rises from a hero who wears what a fallen friend has left.

effect farewell loop
  emit icon-heart
    count 3
    over 1200
    life 1200
    x -150 150
    y -40 60
    angle 262 278
    speed 150 220
    sway 12
    size 0.35 0.5
    grow 0:0 20:1/back 75:1 100:0
