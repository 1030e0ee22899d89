"""What a player gets for playing over Wi-Fi."""

from ItemKit import MANY, item, items
from Write import table

RIDE = 14
items(item(1114, "无线礼包", 102, "连上无线网络，领取一份大礼。", "gift:voice", **MANY))
table("wifi.txt", "INT INT INT INT", *((n, tid, RIDE, count) for n, (tid, count) in enumerate(
    ((1114, 1), (3203, 20), (3204, 20), (3202, 10), (360, 3), (702, 5), (3406, 1)), 1)), names="id item ride count")
