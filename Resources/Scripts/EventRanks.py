"""Events that name the best: what they get."""

from Write import table

BATTLE, GUARD, RECHARGE, LEVEL, POWER = range(1, 6)
ANY_SEX, ANY_JOB = 2, 0
table("MoreActiveAward.txt", "INT" + " INT" * 7,
      *((100 * event + n, event, 0, item, count, ANY_SEX, ANY_JOB, place)
        for event in (BATTLE, GUARD, RECHARGE, LEVEL, POWER)
        for n, (item, count, place) in enumerate(((3011, 1, 1), (3203, 20, 2), (360, 5, 1 if event < RECHARGE else 3),
                                                  *([] if event < RECHARGE else [(702, 2, 0), (3204, 10, 0)])))),
      names="id event c2 item count sex job place")
table("RechargeAwardData.txt", "INT INT INT STRING",
      *((rank, 7, 0, f"{text}提取返利") for rank, text in enumerate(("50%", "40%", "30%", "20%", "10%"), 1)), names="id kind c2 award")
