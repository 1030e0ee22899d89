// Five beauties, of whom one is offered. He can have another one sent, once or until one is as fair as he wishes.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Quest/Escort.h"

class CEscortOffers : public CUIState {
public:
    static constexpr int kBest = 5;
    struct Kind {
        std::array<const char*, kBest> belles; // each is fairer than the last
        int names;                             // pictures of them
        bool forGuild;
        CMD offered, refreshed; // replies
    };

    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // another one costs ingots

protected:
    CEscortOffers(const char* root, const Kind& kind) : CUIState(root), m_Kind(kind) {}

    virtual void OnShow();
    virtual void DrawOffer() = 0;
    virtual void DrawHours() = 0;
    virtual int Quality() const = 0;
    virtual void Start() = 0; // with whom he sees

    int QualityOf(const std::string& belle) const; // 0: nobody knows her
    void DrawBelle(const std::string& belle, const std::vector<EscortAward>& awards);

private:
    void Draw();
    void OnTime();
    void OnHideMenu() { ShowMenu(false); }
    void OnPullMenu() { ShowMenu(!m_bMenu); }
    void ShowMenu(bool shown);
    void OnSelectItem(int quality);
    void OnSift();
    void OnOffer();
    void OnRefresh();
    void GoOn();
    void OnStart();

    const Kind& m_Kind;
    int m_nWanted = kBest;    // where refreshing by itself ends
    bool m_bByItself = false; // the tick
    bool m_bGoesOn = false;   // with another one, unless the next is fair enough
    bool m_bMenu = false;
    int64_t m_nRefreshed = 0; // when she was sent for
};
