"""What is said: the hero hears his own lines on a channel, and whoever is spoken to answers."""
from Feature import *
import GameMaster
import Town  # who greets him is there first

GUILD, TEAM, MAP, WORLD, SELL = 3, 4, 6, 10, 12
questions = {}
belongs = True  # to a guild and a team, whose talk he hears
own(belongs=False)


@entered
def greetings():
    """One of each kind of link is among them."""
    for channel, name, text, vip, peerage in (
            (WORLD, '阿木', '有人一起去打狼吗？', 0, 0), (GUILD, '果娘', '今晚八点集合。', 0, 2), (MAP, '村长', '欢迎来到村庄！', 0, 0),
            (TEAM, '小青', '我到了，在{007#5(1.30.30),}等你。', 0, 0), (SELL, '大牛', '{007#7ID:360,}便宜卖，要的私聊{008#40 大牛,}。', 0, 0),
            (WORLD, '小青', '刚得到的{007#3TID:3011 Q:2 U:5 D:0 MD:0 BF:0 sA0:0 sA1:0 sA2:0 sA3:0 L:1,}！&104,', 3, 1)):
        if belongs or channel not in (GUILD, TEAM):
            send('SetChatMsg', channel, name, text, 0, vip, 0, 0, peerage)
    send('SecretChatMsg', '阿木', '在吗？', 0, 0, 0, 0, 0)
    for line in '你好，我是小青。', '这两天村外的狼越来越凶了，&104,一个人走夜路可要当心。' * 3, '在{007#5(1.30.30),}见？':
        send('DialogChat', 5002, '小青', line, 1, 0, 21, 2)


@asked
def SetChatMsg(channel, text):
    if text.startswith('@'):
        return GameMaster.obey(text)
    return channel, hero.name, text, 0, 0, 0, 0, 0


@asked
def SecretChatMsg(name, text):
    return name, '好的。', 0, 0, 0, 0, 0


@asked
def DialogChat(id, name, text):
    return max(id, 0), name, '好的。', 0, 0, 35, 1


@asked
def VoiceChat(channel, name, clip):
    if channel < 0:
        return channel, hero.role, hero.name, clip, hero.sex, 0, hero.job, hero.level
    send('VoiceChatChannelID', channel, hero.name, clip, 0, 0, 0, 0, 0)


@asked
def CommitQuestion(kind, text):
    number = len(questions) + 1
    questions[number] = number, 0, text[:40], text, ''
    send('AllCommitResponse', [*questions.values()])


@asked
def ResponseSingle(number):
    """By the second look there is an answer."""
    number, read, title, question, _ = questions[number]
    questions[number] = number, read, title, question, '谢谢您的来信，我们会尽快处理。'
    return questions[number]


@asked
def HasReadReponse(number):
    questions[number] = number, 1, *questions[number][2:]


@asked
def SetSuggest(text):
    pass
