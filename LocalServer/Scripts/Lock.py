"""The lock on the character."""
from Feature import *

password = '1234'


@asked
def SetActorArchivePwd(text):
    global password
    password = text


@asked
def GetQuestions():
    send('ChangeArchivePwd', 1, 5, 10)


@asked
def ReplyQuestion(mode, question, answer):
    """Mode 1 finds the password, 2 changes it."""
    if mode == 1:
        send('GetBackPwd', password)
    else:
        send('SetNewPwd')


@asked
def ChangeArchivePwd(mode, answer, text):
    global password
    password = text
