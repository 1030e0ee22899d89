"""The help. A page is a picture; only the menu knows its name."""

from PIL import Image

from Draw import HAIRLINE, LIT_GOLD, POINT, canvas, lines, save, words
from Write import picture, table

WIDTH, HEIGHT = 620, 400
TEXT = (240, 228, 204, 255), (226, 210, 180, 255)


def page(name, *paragraphs):
    """Each paragraph has a heading and its lines."""
    whole, y = Image.new("RGBA", (WIDTH * POINT, HEIGHT * POINT)), 0

    def add(text, height, size, colours, ruled=False):
        nonlocal y
        strip = canvas(WIDTH, height)  # large pictures are slow
        words(strip, (4, 18 if ruled else 16), text, size, colours)
        if ruled:
            lines(strip, 1, HAIRLINE, [(4, 38), (WIDTH - 4, 38)])
        whole.paste(strip.resize((WIDTH * POINT, height * POINT), Image.Resampling.BOX), (0, y * POINT))
        y += height

    for heading, *text in paragraphs:
        add(heading, 44, 24, LIT_GOLD, ruled=True)
        for line in text:
            add(line, 32, 22, TEXT)
        y += 16
    picture(f"ArtRes/UI/help/{name}@2x.png", whole)
    return f"ArtRes/UI/help/{name}@2x.png"


def title(name, text):
    image = canvas(300, 40)
    words(image, (150, 20), text, 28, LIT_GOLD, "mm")
    save(f"ArtRes/UI/help/{name}", image)
    return f"ArtRes/UI/help/{name}@2x.png"


role = page("role", ("角色", "双击装备可以卸下；点击空位，选择合适的装备穿上。", "装备越好，战力越高。"),
            ("外观", "取消“时装”或“幻武”，别人看到的就是平时的衣服和武器。"))
ride = page("ride", ("坐骑", "坐骑每升十颗星进一阶，样子和属性都会变。", "骑在坐骑上，走得更快。"))
heroes = page("heroes", ("英雄", "英雄可以出战、休息，或附体在你身上。", "附体时，他的战力会变成你的属性。"))
stones = page("stones", ("魂石", "每件装备有五个孔，镶入魂石可以获得更多属性。", "点击空孔，从魂石仓库中选择。"))
team = page("team", ("组队", "点击其他玩家，选择“组队”即可结伴而行。", "队友在附近时，打怪的经验会更多。"),
            ("离开队伍", "打开队伍窗口，点击“离开队伍”。"))
friends = page("friends", ("好友", "好友上线时你会知道，也可以随时和他私聊。", "在好友窗口里输入名字就能添加。"))
guild = page("guild", ("行会", "没有行会时，可以申请加入一个，或者用建会令创建自己的行会。", "成员越多、贡献越多，行会的建筑就越高。"),
             ("攻城", "首领和副首领可以为行会报名，守城的行会每天都有俸禄。"))
honour = page("honour", ("荣誉", "打败怪物可以获得荣誉。", "荣誉和人物等级足够时，就能提升荣誉等级。", "等级越高，开启加成后得到的属性越多。"),
              ("开启加成", "花费荣誉开启一小时，时间到了可以再次开启。"))
stall = page("stall", ("摆摊", "把不用的物品放上摊位，其他玩家会来购买。", "收入记在摆摊日志里。"))
upgrade = page("equipment_upgrade", ("升级", "把装备变成更好的一件，强化等级和鉴定属性都会保留。", "足迹每次提升一点锋芒，满了就升一级。"))
strengthen = page("equipment_strengthen", ("强化", "强化等级越高，装备的属性越好，也越难成功。", "使用保护符，一定成功。"),
                  ("翅膀与幻武", "每次提升一点锋芒，满了就升一级。“一键强化”会一直提升到升级为止。"))
identify = page("equipment_identify", ("鉴定", "找出装备中隐藏的属性，每次一条。", "强化等级够高，第四条才会开启。"),
                ("洗练", "全部找到以后，可以换成新的属性。锁住的不会改变。"))
forge = page("equipment_forge", ("锻造", "两件相同的装备合为一件，多一次转生。", "装备的转生次数不能超过自己。"))
vip = page("vip", ("VIP", "提取充值得来的元宝，VIP等级就会提高。", "等级越高，特权越多，还有礼包可以领取。"),
           ("洗清红名", "达到VIP3后，可以用元宝洗清红名。"))
magic = page("magic", ("法宝", "培养法宝可以提升等级，等级和星数越高，属性越好。"), ("魔珠", "猎取魔珠，嵌入法宝；吞噬其它魔珠可以升级。"),
             ("制作与更换", "备齐材料就能制作新的法宝，用它代替佩戴的那件。"))
first = page("first_steps", ("行走", "按住左下方的摇杆，或者点击地面。"), ("战斗", "点击怪物，再点技能。", "生命不足时，点击药品。"))
# The other chapters have a page each: chapter, picture, name.
CHAPTERS = (
    (3, "fight", "打怪", ("攻击", "点击怪物选为目标，再点右下角的攻击。", "技能威力更大，用过之后要等它冷却。"), ("挂机", "点击“挂机”，会自动寻找附近的怪物。")),
    (4, "equip", "穿戴", ("穿上", "双击背包里的装备。带绿色箭头的，比身上的更好。"), ("不能穿的", "红色的格子：等级还不够。", "角上有禁止标记：属于其他职业或性别。")),
    (5, "skills", "学习技能", ("学习", "使用秘籍学习新的技能，用得越多越熟练。"), ("放上技能轮", "打开技能窗口，选中技能，再点右侧技能轮上的位置。")),
    (6, "pets", "宠物出战", ("宠物", "宠物跟随在你身边，和你一起战斗。")),
    (7, "riding", "骑乘", ("骑乘", "打开人物窗口的“坐骑”，点击“骑乘”。", "骑在坐骑上，走得更快。")),
    (8, "joining", "加入行会", ("行会", "加入行会后，可以在行会频道和大家聊天。", "行会里发生的事，都记在行会事件里。")),
    (9, "dungeons", "进入副本", ("副本", "和村里的人对话，选择要去的副本。", "每个副本每天能去的次数有限。")),
    (10, "activities", "参加活动", ("活动", "点击屏幕上方的“活动”，查看今天有什么、几点开始。")),
    (12, "ingots", "元宝", ("元宝", "充值可以获得元宝，用来在商城里购买物品。")),
    (13, "safety", "密码锁", ("仓库", "点击仓库右下角的锁，设置密码。", "上锁之后，别人拿不走你的东西。")),
    (14, "more", "设置和客服", ("设置", "声音、画面和自动战斗，都可以在设置里调节。"), ("客服", "遇到问题，可以联系GM。")),
)
table("help.txt", "INT INT " + "STRING " * 8,
      *((n, 1, title(f"title_{sign}", name), name, shown, *["NULL"] * 5) for n, (sign, name, shown) in enumerate(
          (("role", "角色", role), ("ride", "坐骑", ride), ("heroes", "英雄", heroes), ("stones", "魂石", stones)), 1)),
      (6, 1, title("title_team", "组队"), "组队", team, *["NULL"] * 5),
      (7, 1, title("title_guild", "行会"), "行会", guild, *["NULL"] * 5),
      (8, 1, title("title_friends", "好友"), "好友", friends, *["NULL"] * 5),
      (22, 1, title("title_honour", "荣誉"), "荣誉", honour, *["NULL"] * 5),
      (9, 2, title("title_stall", "摆摊"), "摆摊", stall, *["NULL"] * 5),
      *((30 + chapter, chapter, title(f"title_{sign}", name), name, page(sign, *text), *["NULL"] * 5)
        for chapter, sign, name, *text in CHAPTERS),
      *((n, 4, title(f"title_equipment_{sign}", name), name, shown, *["NULL"] * 5) for n, (sign, name, shown) in enumerate(
          (("upgrade", "升级", upgrade), ("strengthen", "强化", strengthen), ("identify", "鉴定", identify), ("forge", "锻造", forge)), 15)),
      (23, 1, title("title_magic", "法宝"), "法宝", magic, *["NULL"] * 5),
      (10, 1, title("title_vip", "VIP"), "VIP", vip, *["NULL"] * 5),
      (20, 11, title("title_first_steps", "初入江湖"), "NULL", first, *["NULL"] * 5))
