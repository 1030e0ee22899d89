"""What stands in texts by number: notices, questions, colours, pictures and animations."""

from Draw import written
from Write import box, boxes, notices, table

notices({
    13: "没有需要洗清的红名点数",
    22: "已向{002%s}发出好友请求",
    23: "已向所有人发出好友请求",
    39: "请把密码填写完整",
    61: "这个名字不能用，请换一个",
    80: "背包空间不足，请先整理背包",
    107: "数额过大",
    108: "元宝须为500的整数倍",
    112: "还没有学会这个技能",
    135: "请输入留言",
    136: "请输入广告内容",
    137: "摆摊时才能发布广告",
    147: "{002%s}",  # an area is entered
    186: "请输入账号",
    187: "请先阅读并同意用户协议",
    188: "连接服务器失败",
    189: "注册没有完成，请稍后再试",
    190: "这个账号已经有人用了，请换一个",
    191: "注册成功！",
    192: "无法连接服务器，请稍后再试",
    193: "请先选择服务器",
    194: "密码中不能有空格",
    229: "角色没有创建成功，请稍后再试",
    230: "账号或密码错误",
    231: "这个名字已经有人用了，请换一个",
    232: "操作过于频繁，请稍后再试",
    233: "服务器繁忙，请稍后再试",
    237: "手机内存不足，部分图片暂时无法显示",
    243: "与服务器的连接已断开",
    256: "服务器正在维护，请稍后再来",
    260: "跨服期间不能使用此功能",
    272: "暂时没有服务器列表，正在重新获取",
})

# What the server tells everybody, with its own values.
table("system_notice.txt", "INT STRING",
      (1, "{002%s}获得了称号{007%s}"),
      (2, "活动{002%s}还有%d分钟开始"),
      names="id text")

# A description shows only when there are as many rows as its number says.
table("description.txt", "INT INT STRING", *((n, 0, "") for n in range(1001, 1101)), names="id c1 text")

# ---- Questions.

ANSWERS = {1: "确定", 2: "取消", 3: "退出", 4: "重试", 5: "继续", 6: "再玩会儿"}
table("MsgBoxButtonPicture.txt", "INT STRING", *((n, written(f"answer{n}", text)) for n, text in ANSWERS.items()),
      names="id picture")

boxes(box(20005, "确定要丢弃%s吗？", "OnGiveUpItem"),
      box(20006, "确定要取消这个状态吗？", "OnRemoveBuff"),
      box(20017, "%s", kind=1),
      box(20023, "%s要离开吗？", "OnExitFuBen"),
      box(20044, "要下载全部资源吗？可以边玩边下载。", "OnUpdateMapChunk1"),
      box(20045, "现在用的不是无线网络，下载会消耗流量，确定下载全部资源吗？", "OnUpdateMapChunk1"),
      box(20046, "存储空间不足，请清理后重试！", "OnContinueUnzip", "OnContinueEnterGame", answers=(4, 5)),
      box(20047, "资源包已损坏，要重新下载吗？", "OnDownLoad", "OnContinueEnterGame", answers=(4, 5)),
      box(20054, "花费%d元宝立即完成扫荡吗？", "OnRequestImmPass", price=5),
      box(20074, "江湖路远，确定要离开吗？", "OnCloseGame", answers=(3, 6)),
      box(20079, "他是守卫，攻击他会惹恼全城，确定要攻击吗？", "OnAttackShouWei", "OnCancleAttackShouWei", kind=5),
      box(20092, "角色还在保存，请稍后再进入。", kind=1),
      box(20093, "角色已删除。", kind=1),
      box(20094, "这个角色现在不能删除。", kind=1),
      box(20107, "充值后就能使用，现在去充值吗？", "OnGoPay"),
      box(20113, "一路顺风，江湖再见！", kind=1),
      box(20116, "背包太满，放不下任务奖励，请先整理背包。", kind=1),
      box(20128, "登录超时，请重新登录。", "OnBackLogin", kind=1),
      box(20175, "连接一再中断，您的账号可能在别处登录。要重新连接吗？", "OnReLogin", "OnBackLogin"),
      box(20129, "登录过于频繁，请%d秒后再试。", kind=1),
      box(20142, "%s", "OnQuestRefreshResult"),
      box(20148, "使用{002%s}需要%d元宝，要使用吗？", "OnSpecialItemUseItem"),
      box(20152, "这件装备比较珍贵，确定要卖掉吗？", "OnSellItemNotice", kind=5),
      box(20172, "客户端版本过低，请先更新。", "OnVersionUpdata", kind=1))

# ---- Colours, pictures, animations.

# All of them can be read on dark lacquer. Several numbers may stand for nearly the same colour, never for the same.
COLOURS = {
    0: "f4ead6",  # plain
    1: "f0765a",  # system, warnings
    2: "9ed070",  # good things; quality 1
    3: "86bcec",  # talk; quality 2
    4: "f6dc82",
    5: "a8a096",  # not yet there
    6: "cf96ee",  # quality 3
    7: "f8c46c",  # notices; quality 4
    8: "92dce0",  # names of players
    9: "f0a878",
    11: "b8e08a",
    12: "7cd0f4",  # special attributes
    13: "f6d076",  # headings
    14: "f4a04e",  # the world
    15: "7ee0b0",  # the own people
    18: "f09ac0",  # gems, skills
    19: "c8d47e",  # the neighbourhood
    20: "a8dca0",  # met, worn, under way
    21: "f4886c",  # monsters
    23: "9c948a",
    38: "bcb09c",
    41: "ece0c6",
    255: "fefefe",
    999: "f0e4cc",  # what has no colour of its own
}
table("fontcolor.txt", "INT INT INT INT", *((id, *bytes.fromhex(colour)) for id, colour in COLOURS.items()),
      names="id red green blue")

table("settextpic.txt", "INT STRING",
      (1, "ArtRes/UI/skin/star@2x.png"),
      (2, "ArtRes/UI/skin/coin@2x.png"),
      (5, "ArtRes/UI/skin/divider@2x.png"),  # between the parts of a tooltip
      names="id picture")
table("UIEffect.txt", "INT STRING STRING INT INT",
      (2, "ArtRes/UI/login/fire.plist", "fire", 12, 80),
      (3, "ArtRes/UI/skin/arrow@2x.plist", "arrow", 4, 130),
      (4, "ArtRes/UI/skin/arrow@2x.plist", "arrow_up", 4, 130),
      names="id sheet frame frames milliseconds")
