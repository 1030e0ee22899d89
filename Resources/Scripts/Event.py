"""The server's events, a tab for each in their hub."""

from Write import table

table("MoreActive.txt", "INT INT STRING STRING INT STRING STRING INT STRING INT",
      (1003, 0, "Static_LoginAward", "OnOpenServerLoginAward", 0, "OnOpenServerIsLoginAward", "NULL", 1, "ArtRes/UI/sign/flower@2x.png", 0),
      names="id c1 panel opens value waits shows group picture tells_rule")
