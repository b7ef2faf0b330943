effect mine-soil
  emit mine-crumb
    count 9
    life 450 700
    x -40 40
    y -40 40
    speed 250 620
    angle 200 340
    gravity 2400
    size 0.6 1.2
    spin -360 360
    grow 0:1 70:1 100:0/in
    color #E6AE78 #C1824F

effect mine-stone
  emit mine-crumb
    count 9
    life 450 700
    x -40 40
    y -40 40
    speed 250 620
    angle 200 340
    gravity 2400
    size 0.6 1.2
    spin -360 360
    grow 0:1 70:1 100:0/in
    color #D6DDF2 #9DA9CE

effect mine-blast
  emit fx-puff
    count 5
    life 300 460
    speed 120 300
    drag 6
    size 0.7 1.1
    grow 0:0.4 25:1/out 100:0/in
    color #FFE97A #FF9E6E
