"""The game store's goods: for ingots that may be bound, for ingots alone, for bound ones alone, for store points."""

from Write import table

BOUND, INGOT, POINTS = 2, 3, 4

table("ecshop.txt", "INT" + " INT" * 10,
      *([id, 0, item, 0, 0, 0, 0, price * 2, price, money, also_bound] for id, item, price, money, also_bound in (
          (10001, 3203, 5, INGOT, 1),
          (10002, 350, 20, INGOT, 0),
          (10003, 3011, 500, INGOT, 1),
          (10004, 3202, 8, INGOT, 1),
          (20001, 3204, 10, BOUND, 0),
          (40001, 702, 30, POINTS, 0),
          (60001, 3130, 800, INGOT, 0),  # 6 and 8 can't be given to others
      )),
      names="id c1 item c3 c4 c5 c6 second_price price money takes_bound")
