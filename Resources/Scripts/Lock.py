"""The lock on the character: what is said and asked."""

from Write import box, boxes, notices

notices({
    26: "请输入密码",
    27: "请输入密码",
    28: "请再输入一次密码",
    29: "密码只能用字母和数字",
    30: "确认密码只能用字母和数字",
    31: "两次输入的密码不一样",
    32: "请回答三个问题",
    33: "答案太长了，最多5个汉字或15个字母",
    34: "三个答案不能相同",
    35: "第一个答案和刚才的不一样",
    36: "第二个答案和刚才的不一样",
    37: "第三个答案和刚才的不一样",
    38: "请输入答案",
    40: "两次输入的新密码不一样",
    41: "请输入密码",
    42: "密码要有2到15个字母或数字",
})

boxes(box(20121, "还没有上锁，确定要离开吗？", "OnBanRole_CancelSetQueston"),
      box(20122, "你的密码是：{002%s}\\n要现在解锁吗？", "OnBanRole_FindPasswordYes", "OnBanRole_FindPasswordNo"))
