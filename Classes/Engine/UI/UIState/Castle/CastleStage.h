// What both castles show: who holds their five posts, the lord in the middle, and how one would look in his outfit.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Role/Figure.h"

class CCastleStage : public CUIPiece {
public:
    static constexpr int kPosts = 5;
    struct Outfit {
        int item, clothes; // a template, and what a figure wears
    };
    using Places = std::array<stage::Vec, kPosts>;
    CCastleStage(CUIState& window, Outfit his, Outfit hers, const Places& places)
        : CUIPiece(window, {}),
          m_His(his),
          m_Hers(hers),
          m_Places(places)
    {}

    const Outfit& OwnOutfit() const;                                       // for the player's sex
    void ShowPost(int post, const std::string& name, LookRows look) const; // without clothes in the lord's outfit
    void HideShowEquip() const { Ctrl("Static_ShowModle").Visible(false); }

private:
    void registerAllCallFunc() override;
    void OnShow();
    void OnClickShowEquip(const Tap& tap);
    const Outfit m_His, m_Hers;
    const Places m_Places;
};
