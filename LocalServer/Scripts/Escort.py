"""Escorts: the server asks whether he goes on."""
from Feature import *


@window
def ServerMsgBoxState():
    send('MessageBox', 7, '继续护送吗？', ['继续/GoonApplyDart', '放弃/'], 15, 3, 0, '', 0, 0, 0, 0)
