"""Quests: their types, what is to be done for them, and what they give."""

from Write import box, boxes, table, ui_pictures

table("QuestType.txt", "INT STRING STRING", (0, "主线", "主线任务"), (1, "支线", "支线任务"), (3, "日常", "日常任务"),
      names="id name target")
table("QuestTarget.txt", "INT STRING STRING", (0, "击败{002%s}", "击败%s"), (1, "收集{002%s}", "收集%s"), (2, "去见{002%s}", "去见%s"),
      (5, "达到%d级", "达到%d级"), names="id log tracker")
table("ClientNotice.txt", "INT STRING", (93, "现在不能传送"), (94, "这里不能传送"), (95, "现在不能传送"), (96, "摆摊时不能传送"),
      names="id text")
boxes(box(20130, "确定要放弃任务{002%s}吗？", "OnGiveupQuest"))
ui_pictures({4005: "ArtRes/UI/sign/ingot@2x.png", 4006: "ArtRes/UI/sign/wings@2x.png"})  # finish it at once, fly there
