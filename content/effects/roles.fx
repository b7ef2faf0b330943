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
