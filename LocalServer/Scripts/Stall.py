"""The own stall: what was sold, and what people say."""
from Feature import *


@entered
def journal():
    send('GetStallBuyLog', '木剑已售出', 1, 500)
    send('LeaveMsg', '阿木', '太贵了！')
