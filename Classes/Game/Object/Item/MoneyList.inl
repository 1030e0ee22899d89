// What the player pays with: number, name, its picture, the notice that he has too little of it, and where the own player
// has it.
MONEY(1, Coin, 11009, 173, m_Attrib.nCoins)
MONEY(2, BindIngot, 11010, 175, m_Attrib.nBindIngot)
MONEY(3, Ingot, 11008, 76, m_Attrib.nIngot)
MONEY(4, StorePoint, 11011, 176, m_Attrib.nStorePoint)
MONEY(7, Merit, 11012, 259, GetMerit())
