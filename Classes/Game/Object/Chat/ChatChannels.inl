// number, name, the number of its tab, what stands before its lines, its list, the button of its tab, and the one in the
// menu of those that can be spoken on. The system's tab has a number of its own: its list follows what comes.
CHAT_CHANNEL(0, Private, 0, "{007【私聊】}", "Secret_Bar", "Button_Secret", "Button_MSecret")
CHAT_CHANNEL(3, Guild, 3, "{015【行会】}", "Faction_Bar", "Button_Faction", "Button_MFaction")
CHAT_CHANNEL(4, Team, 4, "{015【队伍】}", "Partner_Bar", "Button_Partner", "Button_MPartner")
CHAT_CHANNEL(6, Map, 6, "{019【地图】}", "View_Bar", "Button_View", "Button_MView")
CHAT_CHANNEL(7, System, 9, "{001【系统】}", "System_Bar", "Button_System", "")
CHAT_CHANNEL(10, World, 10, "{014【世界】}", "World_Bar", "Button_World", "Button_MWorld")
CHAT_CHANNEL(12, Sell, 12, "{012【出售】}", "Sell_Bar", "Button_Sell", "")
CHAT_CHANNEL(14, All, 14, "{014【世界】}", "All_Bar", "Button_All", "")
