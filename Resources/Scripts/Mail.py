"""Mail, the market, presents and the lock on the character: what is said and asked."""

from Write import box, boxes, notices, table

notices({
    217: "鲜花已经送出",
    257: "你有新的邮件",
    258: "你有{002%d}封新邮件",
})

# Why an offer of the market failed.
table("consign_system_notice.txt", "INT STRING",
      (0, "寄售失败"),
      (2, "金钱不足"),
      (3, "背包已满"),
      (4, "这件商品已经不在了"),
      (5, "没有空的寄售位"),
      (15, "请输入正确的数量和价格"),
      names="id text")

boxes(box(20122, "你的密码是：{002%s}", kind=1))
