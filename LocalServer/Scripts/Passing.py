"""What is told in passing: broadcasts, lines of the chat, what he gains, and what opens to a newcomer."""
from Feature import *

BAR, LINE = 8, 128  # places for texts


@window
def ScrollNoticeState():
    for text in '恭喜{008阿木}在村口打倒了狼王，获得一件{003青锋剑}！', '今晚八点，攻城开始。':
        send('ShowTipMsg', BAR, text)


@window
def SystemMsgState():
    for text in '村长的鸡又少了一只。', '果娘的摊位开张了，新鲜的果子等着大家来尝。', '天黑了，小心狼。':
        send('ShowTipMsg', LINE, text)


@window
def AttribChangeMessage():
    hero.change(max_hp=hero.max_hp + 5)
    hero.change(max_hp=hero.max_hp + 3, max_mp=hero.max_mp + 2, combat_power=hero.combat_power + 120)


@window
def OpenSystemState():
    hero.change(level=11)
