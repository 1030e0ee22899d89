#include "CustomerServiceState.h"

#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/World/ModTown.h"

constexpr NOTICE kNothingTyped{44};

// Faces are pictures of this client; who reads the suggestion would see only their codes.
static std::string WithoutFaces(std::string text)
{
    for (const auto& face : Rows<_DBC_EXPRESSION>()) text = strReplace(text, std::string_view(face.code), "");
    return text;
}

void CCustomerServiceState::Say(const std::string& typed)
{
    const std::string text = WithoutFaces(typed);
    if (text.empty()) return Notice(kNothingTyped);
    if (ModTown()->Request_SetSuggest(text) <= 0) return; // the line is lost
    const CtrlRef talk = Ctrl("All_Bar");
    for (const std::string& line :
         {std::string("{002我：}"), PlainText(text), std::string("{002GM:您的建议已经发送成功！谢谢亲哦！}")})
        talk["TXT_Message"].Set<ATTR_APPEND_TEXT>(RunsOf(line));
    talk.ToEnd();
    m_Input.Clear();
}
