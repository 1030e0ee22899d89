// The foot of each chat: a line to type into, faces, and a button that is held to speak.
#pragma once
#include "Engine/UI/Control/EditBoxNew.h"
#include "Engine/UI/UIState.h"
#include "Game/Object/Chat/ChatLines.h"

class CChatInput : public CUIPiece {
public:
    // Where it goes. The window is one.
    class CTalker {
    public:
        virtual void Say(const std::string& text) = 0; // typed; once it's out, the window clears the line
        virtual bool MayUseVoice() { return true; }    // else he is told why not

        // As he begins to speak; whatever he turns to meanwhile, nobody else hears it. Empty: he is told why nobody.
        using Hearer = std::function<void(const std::string& clip)>;
        virtual Hearer WhoHears() { return {}; }

    protected:
        ~CTalker() = default;
    };
    // The line lies in a control, or at a place in the window whose layout doesn't have it.
    struct Line {
        const char* control;
        stage::Box without = {};
    };
    template <class W> CChatInput(W& window, const Line& line) : CUIPiece(window, {}), m_Talker(window), m_Line(line) {}

    std::string Text() const;
    void Add(const std::string& face); // if there is room
    void Clear();
    void Restart(); // for somebody else: what was begun isn't for him
    void OnFace();
    void HideFaces();
    float ScreenY() const; // of the line; 0 while it isn't shown

private:
    void registerAllCallFunc() override;
    void OnShow();
    void OnHidden();
    void OnSend();
    void OnVoice();
    void Type(bool types); // or speaks
    void OnPressSpeak();
    void OnSpoken();
    void OnNotSpoken();
    void OnVoiceOver();

    CTalker& m_Talker;
    const Line m_Line;
    CTalker::Hearer m_Hearer;
    stage::Ref<CEditBoxNew> m_pBox;
};

// A chat anew, to its end. Each line goes by itself when there are too many.
void ShowLines(const CtrlRef& view, const std::deque<ChatLine>& lines, std::string (*toText)(const ChatLine&));

// What a touched link does in one of the chats: it shows the item, opens the player's menu, leads to the place or plays
// the clip.
void HandleClickMsg(const Tap& tap, WND chat);
