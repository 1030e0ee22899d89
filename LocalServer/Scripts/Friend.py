"""Friends: whom a newcomer may ask."""
from Feature import *


@window
def AddFriendState():
    send('AddFriend_NewMan', [('阿木', 1, 0, '35'), ('小青', 2, 1, '12')])
