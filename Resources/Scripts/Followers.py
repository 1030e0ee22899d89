"""Who and what goes with the player: his pet, girls, clones and the seven dragon balls."""

from math import cos, pi, sin

from PIL import Image, ImageDraw

from Draw import DULL_GOLD, EDGE, HOLLOW, LIT_GOLD, SCALE, paint, round_plate, save, ui_words
from Write import box, boxes, table

ui_words({39001: "出战", 39002: "跟随"}, size=26)
boxes(box(20136, "要提升宠物的等级吗？", "OnPetNotice", kind=5))

LOOK, FACE = 72, 4
table("girl.txt", "INT INT STRING STRING INT",
      (80000001, LOOK, "绿珠", "江南渔家的女儿，水性极好。她的笛声能让鱼群聚拢，也能让远行的人想起家乡。", FACE),
      (80000002, LOOK, "红绡", "自幼在镖局长大，刀法不输男儿。话不多，答应的事却从不落空。", FACE),
      (80000003, LOOK, "采薇", "跟着祖父走遍群山，认得一千种草药。背篓里总有一味正好用得上的，也总有一颗留给小孩的山枣。"
                             "她说，药只能治一半的病，另一半要靠好好吃饭、好好睡觉，还有好好听人说话。", FACE),
      (80000004, LOOK, "独孤明月公主", "没有人知道她从哪里来。", FACE),
      names="id actor name description icon")
table("clone.txt", "INT STRING", (1, "破军"), (2, "贪狼"), (3, "七杀"), names="id name")

BALLS = (("一星珠", "落在村口的古井里，月圆之夜井水会发光。"), ("二星珠", "猎户说，狼群守着一颗会唱歌的石头。"),
         ("三星珠", "沉在湖心，只有最静的水面能照见它。"), ("四星珠", "老船夫拿它压过船，直到船自己学会了逆流。"),
         ("五星珠", "嵌在古塔的塔顶，风越大，它越亮。"), ("六星珠", "随商队走遍天下，谁也说不清它今天在哪座城。"),
         ("七星珠", "传说它从不等人去找，而是自己来找人。"))
table("DargonBall.txt", "INT STRING STRING",
      (0, "龙珠", "七颗龙珠散落在天下各处。{002集齐七颗}，神龙便会从云中醒来，实现一个愿望。"),
      *((n, name, f"{{002{name}}}\\n{story}") for n, (name, story) in enumerate(BALLS, 1)),
      names="id name description")

ball = round_plate(48, (0, EDGE), (1, LIT_GOLD), (2.5, ((255, 196, 84, 255), (196, 84, 24, 255))))
mask = Image.new("L", ball.size)
points = [(24 + r * sin(n * pi / 5), 25 - r * cos(n * pi / 5)) for n, r in enumerate((11, 4.6) * 5)]
ImageDraw.Draw(mask).polygon([(x * SCALE, y * SCALE) for x, y in points], 255)
paint(ball, mask, ((176, 36, 26, 255), (120, 20, 20, 255)))
save("ArtRes/UI/dragon_ball/owned", ball)
save("ArtRes/UI/dragon_ball/missing", round_plate(48, (0, EDGE), (1, DULL_GOLD), (2.5, HOLLOW)))
