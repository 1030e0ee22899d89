"""Red packets: what is refused, and what is told of them."""

from Write import notices, table

notices({
    265: "份数不能比元宝多",
    266: "请输入元宝数额",
    267: "请输入份数",
    268: "你还没有加入行会",
})
table("description.txt", "INT INT STRING",
      (84, 0, "{002%s}抢到了%s的{002%d元宝}"),
      (87, 0, "%s的红包：%s"),
      names="id c1 text")
