"""The lock on the character: who has a password is asked for it whenever he enters. The fruit seller keeps it."""
import Town
from Feature import *

LOCKED = 1 << 21
password, answers = '', {}  # these by the number of their question
own(password='', answers={})


def lock(closed):
    hero.change(hidden=hero.hidden & ~LOCKED | closed * LOCKED)


def says(text):
    send('SystemMsg', text, 0)


@entered
def asks():
    if password:
        lock(True)


@Town.offers.append
def offer(whom):
    if whom == Town.ELDER + 1:
        yield from ['<#B修改密码锁 @OnChgPwd>', '<#B取消密码锁 @OnDelPwd>'] if password else ['<#B设置密码锁 @OnAddPwd>']


@asked
def SetActorArchivePwd(text):
    global password
    password = text


@asked
def PwdQuestion(*questions):
    answers.clear()
    answers.update(zip(questions[::2], questions[1::2]))
    says('密码锁已设好，下次进入游戏时生效')


@asked
def RemoveArchive(text):
    if text != password:
        return says('密码错误')
    lock(False)


@asked
def DeleteArchivePwd(text):
    global password
    if text != password:
        return says('密码错误')
    password = ''
    lock(False)
    says('密码锁已取消')


@asked
def GetQuestions():
    send('ChangeArchivePwd', *answers or (1, 5, 10))


def change(whom):
    GetQuestions()


Town.answers['OnChgPwd'] = change


@asked
def ReplyQuestion(way, question, answer):
    """Way 1 finds the password, 2 changes it."""
    if answers.get(question, answer) != answer:
        says('答案不对')
    elif way == 1:
        send('GetBackPwd', password)
    else:
        send('SetNewPwd')


@asked
def ChangeArchivePwd(place, answer, text):
    """The place of the question among the three."""
    global password
    if [*answers.values()][place - 1:place] == [answer]:
        password = text
        says('密码已修改')
