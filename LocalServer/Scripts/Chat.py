"""What is said: the hero hears his own lines on a channel, and whoever is spoken to answers."""
from Feature import *
import Town  # who greets him is there first

PRIVATE, GUILD, TEAM, MAP, WORLD = 0, 3, 4, 6, 10
questions = {}


@entered
def greetings():
    for channel, name, text in ((WORLD, '阿木', '有人一起去打狼吗？'), (MAP, '村长', '欢迎来到村庄！'), (TEAM, '小青', '我到了。')):
        send('SetChatMsg', channel, name, text, 0, 0, 0, 0, 0)


@asked
def SetChatMsg(channel, text):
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
    questions[number] = number, 0, text[:12], text, ''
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
