// The names that the graphics processor has given out. A drawing context may outlive its surface, and what nobody
// deletes then takes up memory until the phone ends the game.
#pragma once

namespace stage {

enum class NAME { Texture, Buffer, Framebuffer, Renderbuffer, Program };

namespace Names {

unsigned make(NAME kind);
void drop(NAME kind, unsigned name); // one of this surface
void dropAll();                      // those of the surfaces before; a new context knows none of them

} // namespace Names
} // namespace stage
