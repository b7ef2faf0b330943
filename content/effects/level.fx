# The shows of a level: the walk to the next block, the change of heroes, growth and victory.

effect ef_srteet_feng01 loop
  emit fx-streak
    count 7
    over 420
    life 420
    x 300 700
    y -520 120
    speed 2200 3000
    angle 180
    aim
    size 1.6 2.6
    alpha 0:0 25:0.55 100:0

effect ef_tibujuese_liang
  emit fx-column
    life 500
    pivot 0.5 1
    size 1.5
    grow-x 0:0.3 25:1/out 100:0.2
    alpha 0:0 20:0.9 100:0
    color #FFE97A
    additive
  emit fx-puff
    count 10
    life 420 620
    x -160 160
    speed 260 480
    angle 180 360
    flat 0.4
    drag 5
    alpha 50:1 100:0

effect ef_colossus_buff01
  emit fx-arrow
    count 3
    over 160
    life 520 680
    x -190 190
    y -380 -80
    speed 260 380
    angle 270
    size 0.8 1.2
    alpha 0:0 20:1 70:1 100:0
    color #FFE97A

effect ef_victory_01
  emit fx-bit
    count 60
    life 1300 2000
    x -80 80
    angle 190 350
    speed 700 2100
    drag 3.5
    gravity 900
    turn 0 360
    spin -300 300
    flutter 2
    alpha 75:1 100:0
    color #FFC531 #FF88AB #52B9F7 #82DB58 #BE94FF

effect ef_Rocket_02 loop
  emit fx-puff
    count 4
    over 1200
    life 1200
    speed 40 120
    angle 160 380
    size 0.4 0.7
    alpha 0:0 20:0.8 100:0

effect ef_Rocket_01 loop
  emit fx-flame
    count 8
    over 320
    life 320
    speed 500 800
    angle 80 100
    size 1 1.6
    alpha 50:1 100:0
  emit fx-puff
    count 10
    over 700
    life 700
    speed 400 700
    angle 65 115
    grow 0:0.5 100:1.4
    alpha 40:0.9 100:0

effect auto-sparkle loop
  emit fx-spark
    count 2
    over 1600
    life 1600
    x -52 52
    y -40 -30
    size 0.3 0.42
    spin 90
    grow 0:0 15:1/out 40:0/in
    color #FFFBEF
