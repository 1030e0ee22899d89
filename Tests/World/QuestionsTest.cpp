// Whose answer comes: few say what they are for, some never come, and some come behind that of a later check of the
// line.
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/AskAgain.h"
#include "Game/GameModule/ModActive.h"
#include "Tests/World/HeardFixture.h"

using QuestionsTest = test::HeardTest;

TEST_F(QuestionsTest, AnAnswerFindsItsOwn)
{
    constexpr struct {
        const char *what, *happens; // q: a question; c: a check is answered; a: an answer
        const char* answered;       // questions
        bool isDoubtful;            // the last one
    } cases[] = {
        {"in order", "qqaa", "12", false},
        {"the first is refused", "qcqa", "2", false},
        {"one of both is refused", "qqac", "1", true},
        {"nobody has asked for the second", "qaa", "10", false},
        {"a slow one", "qca", "1", false},
        {"a slow one is known from then on", "qcqaaqcqaa", "2234", false},
        {"of two slow ones it may be the first", "qcqca", "2", true},
        {"the last answer is the last one's", "qcqcaa", "22", false},
        {"of three slow ones, too", "qcqcqaaa", "333", false},
    };
    int command = 30'000;
    int64_t now = GetMSTime();
    stage::Host::clock([&now] { return now * 1'000; });
    for (const auto& [what, happens, answered, isDoubtful] : cases) {
        const CMD reply{++command};
        std::vector<int> asked{0};
        std::string got;
        for (const char* step = happens; *step; ++step) {
            if (*step == 'q') asked.push_back(Questions::Add({reply}));
            if (*step == 'c') ModActive()->Request_NetCheck(), Unheard().OnChecked();
            if (*step == 'a') {
                Questions::OnReply(reply);
                got += std::to_string(std::ranges::find(asked, Questions::Answered()) - asked.begin());
            }
            now += 2;
        }
        EXPECT_EQ(got, answered) << what;
        EXPECT_EQ(Questions::IsDoubtful(asked.back()), isDoubtful) << what;
    }
    stage::Host::clock(nullptr);
}
