"""What the client reads first: its settings, the packages it has, and a list of servers that is still to come."""

from Write import table, write

SETTINGS = {
    "version": "1.0.0",
    "libversion": "1.0.0",
    "PTURL": "",  # the next three come with the address of the local server
    "ServerURL": "",
    "NOTICEURL": "",
    "ResourceKey": "LOCAL0RESOURCE0KEY00000000000032",  # of enciphered pictures and tables
    "LoginKey": "LOCAL0SIGNING0CONSTANT0000000032",  # shared with the login server
    "StepKey": "LOCAL0STEP0CONSTANT0000000000032",
    "ProductTitle": "春风",
    "UpdateAddressKey": "update_url",  # the host's names for what it knows of an update
    "UpdateVersionKey": "update_version",
    "LOADING_URL": "https://localhost/loading.html",
    "USER_CENTER_URL": "https://localhost/Finance",
    "RECHARGE_URL": "https://localhost/Finance/mycz",
}

lines = "".join(f"  <{key}>{value}</{key}>\n" for key, value in SETTINGS.items())
write("config_sorvan.xml", f'<?xml version="1.0" encoding="UTF-8"?>\n<root>\n{lines}</root>\n')
write("version.txt", "<version><chunk_001_subversion>start</chunk_001_subversion></version>\n")
table("server.txt", "INT INT STRING INT STRING INT INT INT STRING INT",
      names="#index id name serverstatue ip port isingot areaid areaname mergeid")
