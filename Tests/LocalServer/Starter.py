"""Starts the servers of one test program. What they need is read once, so that each is there in a third of the time.

"READ WRITE SIZE" asks for one: two pipes of that program, and how many bytes of words follow. The answer is the new process.
Its number alone ends it, and the answer is its status.
"""
import ctypes
import gc
import importlib
import os
import pathlib
import signal
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parents[2] / 'LocalServer'))
import Feature  # the game server needs it later


def serve(read, write, main, words):
    ctypes.CDLL(None).prctl(1, signal.SIGKILL)  # ends with this process
    os.dup2(read, sys.stdin.fileno())
    os.dup2(write, sys.stdout.fileno())
    sys.argv = words
    main()
    sys.stdout.flush()
    os._exit(0)  # leaves nothing that had to be tidied up


def answer(number):
    os.write(sys.stdout.fileno(), str(number).encode())


gc.freeze()  # or each server would copy all of it
program = f'/proc/{os.getppid()}/fd/'
for line in sys.stdin.buffer:
    first, *more = map(int, line.split())
    if not more:
        os.kill(first, signal.SIGTERM)
        answer(os.waitpid(first, 0)[1])
        continue
    write, size = more
    words = sys.stdin.buffer.read(size).decode().split('\0')[:-1]
    pipes = os.open(program + str(first), os.O_RDONLY), os.open(program + str(write), os.O_WRONLY)
    main = importlib.import_module(words[0]).main
    process = os.fork()
    if process == 0:
        serve(*pipes, main, words)
    for pipe in pipes:
        os.close(pipe)
    answer(process)
