"""What windows know by number: words on buttons whose meaning changes, and signs."""

from Draw import LIT_GOLD, ui_words
from Write import ui_pictures

ui_words({
    4003: "继续任务", 4004: "前去接取",
    27017: "一键强化", 27018: "强化", 27019: "强化", 27021: "强化", 27022: "停止",
    29002: "解除同盟", 29003: "结为同盟",
    33001: "学习", 33002: "装备", 33003: "使用",
})
ui_words({40001: "别人的摊位", 40002: "我的摊位"}, size=30, colours=((244, 208, 138, 255),) * 2)  # as a title
ui_words({40003: "摆摊日志", 40004: "背包"}, size=20, colours=((178, 158, 128, 255),) * 2)  # what stands beside it
ui_words({25001: "一", 25002: "二", 25003: "三", 25004: "开始", 25005: "胜利", 25006: "落败"}, size=64, colours=LIT_GOLD)
ui_pictures({number: f"ArtRes/UI/sign/{name}@2x.png" for number, name in
             {35001: "unlock", 35002: "lock"}.items()})
ui_pictures({number: "ArtRes/UI/skin/tick_light@2x.png" for number in (26008, 32001)})
