"""A test plays hours in minutes: it tells the time, a line each, and hears when all is done that was due by then."""
import asyncio
import sys
import time


class Loop(asyncio.SelectorEventLoop):
    now = 0  # not told yet
    real = time.time

    def time(self):
        return self.now or self.real()

    def follow(self, end, answer):
        time.time = self.time  # scripts live by it, too
        self.add_reader(sys.stdin.fileno(), self.told, end, answer)

    def told(self, end, answer):
        if line := sys.stdin.readline():
            self.now = float(line)
            self.call_soon(self.call_soon, lambda: print('.', answer()))  # behind what has arrived and what is due
        else:
            end()
