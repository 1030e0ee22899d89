"""What single scenes add to the talk bar, and what the left panel shows."""

from ItemKit import CONSUMABLE, item, items
from Write import box, boxes, notices, table, ui_pictures

SIGN = "ArtRes/UI/sign/{}@2x.png"
HUD = "ArtRes/UI/hud"

# The airship: what is used at once, two tools, and the boxes that open the menus.
ITEMS = "wings", "shield", "eye", "forge", "fire", "fight"
ui_pictures({
    **{36001 + n: SIGN.format(name) for n, name in enumerate(ITEMS)},
    36007: f"{HUD}/cooling@2x.png", 36008: SIGN.format("bag"), 36009: "ArtRes/tousle/alpha.png",
    4001: "ArtRes/tousle/alpha.png", 4002: f"{HUD}/plate_light@2x.png",  # the quest, untouched and touched
})
notices({
    139: "没有飞艇装备，去商店看看吧", 140: "请先长按选择飞艇装备",
    141: "请先选择一位玩家", 142: "只能和玩家互动", 143: "不能和自己互动",
})
boxes(box(20114, "手里拿着锄头才能挖矿。请先到背包里装备锄头。", kind=1),
      box(20115, "挖矿需要一把锄头。要去找杂货商吗？", "OnDigKuangNotice"))
table("ClientGlobalParam.txt", "INT INT", (39, 30), names="id value")  # from this level on he looks for more power

items(*(item(number, name, 102, text, icon, tab=CONSUMABLE, usable=1) for number, name, text, icon in (
    (1953, "疾风符", "飞艇加速。", "scroll:haste"), (1954, "护盾符", "护住飞艇。", "scroll:shield"),
    (1955, "烟雾弹", "敌人看不见飞艇。", "pill:poison"), (1951, "维修包", "修好飞艇。", "bag:forge"),
    (1962, "火炮", "飞艇的武器。", "flask_red:burst"), (1963, "连弩", "飞艇的武器，比火炮更快。", "flask_red:thrust"))))
