// Flowers for other players.
#pragma once

class CModSendFlower {
public:
    int RequestSendPlayerFlower(const std::string& from, const std::string& to, int toID, int code,
                                const std::string& message, int forIngots, int isAnonymous);
    int RequestThanksForFlower(const std::string& giver);
};
CModSendFlower* ModSendFlower();
