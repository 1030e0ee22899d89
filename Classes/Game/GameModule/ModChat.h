// Chat, by text and by voice.
#pragma once

class CModChat {};
CModChat* ModChat();
