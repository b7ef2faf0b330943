# What units and their skills show. An effect "NAME-ground" plays along with NAME, below the figures.

effect hit-light
  emit fx-hit
    life 150
    size 0.28
    turn 0 360
    grow 0:0.6 33:1.1/out
    alpha 33:1 100:0/in

effect puff-big
  emit fx-puff
    count 18
    life 450 700
    x -110 110
    y -170 170
    speed 300 520
    drag 5
    gravity -300
    size 1.2 1.9
    turn -30 30
    grow 0:0.5 20:1/out 100:0/in

effect stars-burst
  emit icon-star
    count 3
    life 800
    orbit 80 20 300
    size 0.34
    spin 300
    alpha 70:1 100:0

effect ef_buff_xuanyun loop
  emit icon-star
    count 3
    life 1200
    orbit 56 14 300
    size 0.3
    spin 300

effect ui_role_01
  emit fx-column
    life 700
    size 1.3
    pivot 0.5 0.94
    grow-x 0:0.2 22:1.3/back 70:1.2 100:0.1/in
    alpha 70:1 100:0
    color #A5E4FF
  emit fx-spark
    count 12
    over 400
    life 500
    x -170 170
    y -400 0
    size 0.6 1.1
    grow 0:0 30:1 100:0

effect wreck
  emit fx-puff
    count 6
    life 380 560
    y -70
    speed 300 480
    drag 6
    gravity -400
    size 0.6 0.95
    grow 0:0.4 25:1/out 100:0/in
    color #FFFFFF #B9AECF
  emit ui-glyph-cog icon-cur-windup
    count 4
    life 750 900
    y -70
    angle 225 325
    speed 600 900
    gravity 2400
    floor 60 90
    size 0.28 0.4
    spin -500 500
    grow 80:1 100:0

effect muzzle-big
  emit fx-puff
    count 4
    life 260 380
    speed 140 280
    drag 5
    size 0.35 0.55
    grow 0:0.5 30:1/out 100:0
  emit fx-hit
    life 110
    size 0.36
    turn 0 360

effect quake
  emit fx-puff
    count 12
    life 380 560
    speed 1200 1700
    flat 0.18
    drag 5
    gravity -260
    size 0.6 1.1
    grow 0:0.4 25:1/out 100:0/in
  emit fx-debris/brick-1 fx-debris/brick-2 fx-debris/brick-3 fx-debris/brick-4
    count 4
    life 900 1000
    x 60 200
    angle 250 330
    speed 700 1000
    gravity 2400
    floor 0 50
    size 0.6 0.9
    spin -360 360
    grow 80:1 100:0

effect quake-ground
  emit fx-crack
    life 1500
    size 1.25
    grow 0:0.7 4:1/out
    alpha 80:1 100:0
  emit fx-ring
    count 2
    over 160
    life 320
    grow 0:0.4 100:2.6/out
    alpha 40:1 100:0

effect explosion-big
  emit fx-puff
    count 14
    life 500 750
    y -70
    speed 700 1100
    drag 6
    gravity -500
    size 1.1 1.8
    grow 0:0.4 25:1/out 100:0/in
  emit fx-puff
    count 9
    life 300 440
    y -80
    speed 400 700
    drag 6
    size 1.2 1.8
    grow 0:0.5 25:1/out 100:0/in
    color #FF9F2E #FFD94A #FF6E50
  emit fx-hit
    life 200
    y -80
    size 1.5
    grow 0:0.5 33:1.1/out
    alpha 33:1 100:0/in

effect explosion-big-ground
  use quake-ground

effect rock-burst
  emit fx-puff
    count 6
    life 320 480
    speed 300 520
    drag 6
    size 0.6 0.9
    grow 0:0.4 25:1/out 100:0/in
  emit icon-sk-boulder
    count 5
    life 550 700
    angle 215 325
    speed 500 850
    gravity 2400
    size 0.2 0.34
    spin -400 400
    grow 75:1 100:0

effect berry-burst
  emit fx-dot
    count 9
    life 300 420
    speed 300 560
    gravity 1800
    size 0.4 0.8
    grow 60:1 100:0
    color #F2495F #FF88AB

effect cream
  emit fx-puff
    count 10
    life 420 620
    speed 260 560
    drag 3
    gravity 1500
    size 0.3 0.6
    grow 0:0.6 20:1 100:0/in
    color #FFFBEF #FFC0D2

effect splash-small
  emit fx-dot
    count 5
    life 260 380
    speed 260 480
    gravity 2200
    size 0.4 0.7
    grow 60:1 100:0
    color #52B9F7 #A5E4FF

effect frost-small
  emit fx-shard
    count 5
    life 220 320
    speed 500 750
    drag 6
    aim
    size 0.5 0.8
    grow 60:1 100:0

effect heal-small
  emit fx-plus
    count 3
    over 300
    life 600
    x -40 40
    angle 270 270
    speed 130 190
    size 0.5 0.8
    grow 0:0 25:1/back 70:1 100:0

effect hearts
  emit icon-heart
    count 5
    over 300
    life 600 800
    x -50 50
    y -90 -30
    angle 245 295
    speed 160 260
    sway 10
    size 0.25 0.4
    grow 0:0 25:1/back 70:1 100:0

effect feathers
  emit fx-puff
    count 9
    life 700 1000
    y -60
    angle 190 350
    speed 400 800
    drag 5
    gravity 300
    sway 14
    size 0.25 0.45
    grow 70:1 100:0
    color #FFFFFF #FFC0D2

effect snip
  emit fx-streak
    count 2
    life 160
    y -70
    turn -60 60
    size 1.6
    grow 0:0.4 40:1/out
    alpha 40:1 100:0

effect scuffle
  emit fx-puff icon-star fx-puff icon-fist
    count 8
    life 260 380
    x -60 60
    y -130 -20
    speed 200 420
    drag 5
    size 0.4 0.7
    spin -300 300
    grow 0:0.4 25:1/out 100:0/in

effect doze
  emit fx-sleep
    count 4
    over 1600
    life 1000
    y -130
    angle 290 305
    speed 100
    sway 8
    grow 0:0.2 70:1
    alpha 60:1 100:0

effect net
  emit fx-net
    life 900
    size 2
    angle 90 90
    speed 40
    grow 0:0.3 20:1/back
    alpha 70:1 100:0

effect magnet
  emit icon-sk-magnet
    life 600
    y -40
    size 0.6
    grow 0:0 25:1/back 80:1 100:0

effect steam-cloud
  emit fx-puff
    count 14
    over 500
    life 1300 1900
    y -140 -30
    angle 345 360
    speed 500 1500
    drag 2
    size 0.7 1.2
    grow 0:0.2 25:1/out 100:1.2
    alpha 0:0.8 60:0.6 100:0

effect icicles
  emit icon-sk-icicles
    life 900
    size 1.3
    pivot 0.5 0.88
    grow-y 0:0 14:1/back 80:1 100:0/in

effect spotlight
  emit fx-column
    life 600
    size 0.9
    pivot 0.5 0.94
    grow-x 0:0.2 20:1/out 100:0.1/in
    alpha 0:0.9 100:0
    color #FFE97A

effect dash
  emit fx-streak
    count 14
    delay 250
    over 400
    life 260
    x -100 300
    y -380 -20
    angle 0 0
    speed 1400 2200
    size 1.4 2.4
    alpha 0:0 30:0.9 100:0

effect roar-wave
  emit fx-halo
    count 4
    over 420
    life 480
    angle 0 0
    speed 1100
    grow-x 0:0.2 100:1.5/out
    grow-y 0:0.4 100:3.4/out
    alpha 10:0.95 100:0

effect fanfare
  use roar-wave
  emit fx-note
    count 14
    over 450
    life 650 850
    angle 320 390
    speed 600 1100
    drag 1.5
    size 1 1.5
    turn -20 20
    grow 0:0 20:1/back 75:1 100:0
    color #FFC93C #FF88AB #52B9F7

effect dazzle
  emit fx-rays
    glare
    life 700
    size 2
    spin 140
    grow 0:0.3 40:1.3/out
    alpha 40:1 100:0
  emit fx-glow
    life 450
    grow 0:2 30:7/out
    alpha 25:1 100:0
    color #FFE97A

effect cuckoo
  emit icon-clock
    life 500
    x -90 30
    angle 230 270
    speed 260
    size 0.6
    grow 0:0 25:1/back 75:1 100:0

effect moonrise
  emit icon-sk-moon
    life 900
    angle 270 270
    speed 130
    size 1.4
    grow 0:0 25:1/back 80:1 100:0

# A white bit blown up far beyond the view tints the whole street.
effect lights-out
  emit fx-dot
    life 420
    size 110
    alpha 0:0 50:0.72 90:0.72 100:0
    color #241544

effect lights-on
  use dazzle
  emit fx-dot
    life 380
    size 110
    alpha 0:0.7 100:0
    color #FFF8E8

effect curtain
  emit fx-dot
    life 1100
    size 110
    alpha 0:0 30:0.42 70:0.42 100:0
    color #D23F5C
  emit fx-note icon-star
    count 16
    delay 300
    over 300
    life 800
    x 0 700
    y -500 -200
    angle 90 90
    speed 300 500
    sway 16
    size 0.4 0.7
    grow 0:0 20:1 80:1 100:0

effect downpour
  emit fx-storm
    count 3
    over 150
    life 1500
    x 200 680
    y -760 -700
    size 0.9 1.15
    grow 0:0 14:1/back 86:1 100:0
  emit fx-streak
    count 44
    delay 200
    over 1000
    life 380
    x 130 780
    y -660
    angle 98 98
    speed 1700
    aim
    size 0.5 0.8
    alpha 0:0.9 80:0.9 100:0
    color #A5E4FF #52B9F7

effect fountain
  emit fx-dot
    count 36
    delay 250
    over 600
    life 600 800
    angle 258 290
    speed 1000 1500
    gravity 2200
    size 0.8 1.6
    grow 70:1 100:0
    color #52B9F7 #A5E4FF #FFFFFF

effect spin-dry
  emit fx-shirt
    count 7
    delay 200
    life 950
    orbit 470 130 800
    size 0.9 1.1
    spin 400
    grow 0:0 15:1/out 85:1 100:0

effect bomb-drop
  emit icon-sk-bomb
    life 800
    y -620
    angle 90 90
    speed 500
    gravity 7000
    floor 570
    size 1
    grow 60:1 80:1.15 88:1 100:1.5

effect meteor-fall
  emit icon-sk-meteor
    life 600
    x 840
    y -1080
    angle 130 130
    speed 2180
    size 2.6

effect house-drop
  emit house-inn
    life 560
    y -1300
    angle 90 90
    speed 900
    gravity 5100
    pivot 0.5 0.96
    size 0.7

# What stays while a buff, a guard or a summon lasts.

effect mine loop
  emit icon-cur-bomb-small
    life 300
    y -26
    size 0.5
    grow 0:1 50:1.15 100:1

effect guard-bubble loop
  emit fx-bubble
    life 1200
    y -250
    size 4.7
    grow-x 0:1 50:1.03 100:1
    grow-y 0:1.03 50:1 100:1.03
    alpha 0:0.65 100:0.65

effect pillows loop
  emit icon-sk-pillow
    count 4
    life 2400
    y -170
    orbit 230 50 150
    size 0.8

effect picnic loop
  emit icon-cur-basket icon-sk-donut icon-sk-roast
    count 3
    life 3000
    y -90
    orbit 260 46 120
    size 0.65

effect umbrella loop
  emit icon-sk-umbrella
    life 1200
    y -20
    size 2
    grow-y 0:1 50:1.05 100:1

effect tempo loop
  emit fx-note
    count 4
    over 1000
    life 1000
    x -130 130
    y -160 -40
    angle 262 278
    speed 180 260
    sway 12
    size 0.6 0.9
    grow 0:0 20:1/back 75:1 100:0
    color #FFC93C #FF88AB #52B9F7

effect tempo-small loop
  emit fx-note
    count 2
    over 900
    life 900
    y -110
    angle 245 295
    speed 90
    size 0.5
    grow 0:0 20:1/back 75:1 100:0
    color #C2F582

effect steaming loop
  emit fx-puff
    count 6
    over 800
    life 800
    x -120 120
    y -480 -380
    angle 260 280
    speed 160 260
    size 0.45 0.75
    grow 0:0.2 35:1/out 100:0/in

effect stolen-coins loop
  emit icon-gold
    count 3
    over 900
    life 900
    x -30 30
    y 260
    angle 270 270
    speed 200
    size 0.28
    flutter 2
    grow 0:0 20:1 85:1 100:0

effect fire-wall loop
  emit fx-flame
    count 20
    over 560
    life 460 600
    x -170 170
    y -20 20
    angle 262 278
    speed 200 420
    size 1 1.9
    grow 0:0.3 25:1/out 100:0/in

effect whirl loop
  emit fx-whirl
    life 300
    size 1.15
    pivot 0.5 0.98
    grow-x 0:1 50:0.86 100:1
  emit fx-leaf icon-helmet fx-leaf
    count 6
    life 1000
    y -300 -80
    orbit 170 36 720
    size 0.4 0.6
    spin 720

effect whirl-suds loop
  emit fx-whirl
    life 300
    size 0.9
    pivot 0.5 0.98
    grow-x 0:1 50:0.86 100:1
  emit fx-bubble fx-shirt fx-bubble
    count 7
    life 1000
    y -250 -60
    orbit 150 32 720
    size 0.45 0.65
    spin 360

effect put-out
  emit fx-puff
    count 8
    over 260
    life 520 760
    x -60 60
    y -30
    angle 255 285
    speed 180 320
    size 0.45 0.85
    grow 0:0.3 30:1/out 100:0/in
    color #FFFFFF #D6DDF2

effect drizzle
  emit fx-storm
    count 2
    life 3000
    x 480 820
    y -640 -600
    size 0.6 0.7
    grow 0:0 8:1/back 92:1 100:0
  emit fx-streak
    count 130
    delay 200
    over 2400
    life 380
    x 380 900
    y -570
    angle 96 96
    speed 1400
    aim
    size 0.5 0.8
    alpha 0:0.9 80:0.9 100:0
    color #FFFFFF #52B9F7

# What holds a stunned unit, drawn round the middle of a soldier; see the table stun_look.

effect held-sleep loop
  emit fx-sleep
    count 3
    over 1500
    life 1500
    y -60
    angle 295 305
    speed 80
    sway 8
    size 0.8
    grow 0:0.2 70:1
    alpha 60:1 100:0

effect held-net loop
  emit fx-net
    life 500
    size 0.62
    grow-x 0:1 50:1.05 100:1

effect held-shirt loop
  emit fx-shirt
    life 400
    y 8
    size 1.05
    grow-x 0:1 50:1.1 100:1

effect held-hearts loop
  emit icon-heart
    count 3
    over 900
    life 900
    x -40 40
    y -50
    angle 255 285
    speed 110
    size 0.28
    grow 0:0 25:1/back 70:1 100:0

effect held-bubble loop
  emit fx-bubble
    life 900
    size 1.5
    grow-x 0:1 50:1.06 100:1
    grow-y 0:1.06 50:1 100:1.06
    alpha 0:0.75 100:0.75

effect held-horse loop
  emit hero-merigo/horse-front
    life 600
    y 52
    size 0.8
    grow-y 0:1 50:1.08 100:1

effect held-lasso loop
  emit fx-halo
    life 500
    size 0.6
    grow-x 0:0.35 100:0.35
    color #C1824F
