// One music, many effects.
#pragma once

namespace stage::Audio {

void loadMusic(const std::string& file);
void playMusic(const std::string& file, bool loop);
void stopMusic(bool drop);
void pauseMusic();
void resumeMusic();
void rewindMusic();
bool musicPlaying();
void load(const std::string& file);
void drop(const std::string& file);
int play(const std::string& file, bool loop); // a number that never comes again, 0 when nothing plays
void stop(int);
void stopEffects();
void pause(int);
void resume(int);
void musicVolume(float); // 0 to 1
void effectVolume(float);
void hold(bool); // silences everything and changes no state
void away(bool); // in the background; likewise, and the phone can sleep
void end();

} // namespace stage::Audio
