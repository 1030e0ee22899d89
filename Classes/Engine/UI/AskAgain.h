// What windows have asked, and whose answer comes.
#pragma once

enum CMD : int;
enum WND : int;

// A lost line takes answers with it, and a new day makes them old: what the open windows asked as they and their pages
// were shown, they ask again, and so does each CInquiry.
void AskAgain();
bool IsToldAnew(); // what he sees may lack for a moment what is still to come
std::vector<std::string>& Asked(WND window, bool byPage = false); // those requests, as CKeepSent has kept them

// Few answers say what they are for; but they come in the order of the questions, also when nobody waits any more.
namespace Questions {
int Add(const std::vector<CMD>& answers); // one has gone out: its number
bool IsOpen(int question);                // its answer may still come
bool IsDoubtful(int question);            // an earlier one may have got it
void OnReply(int command);
int Answered(); // by the reply that is being told now; 0: none
} // namespace Questions
