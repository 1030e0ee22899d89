// The phone's C++ library asks for it.
