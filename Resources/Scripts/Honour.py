"""Honour: what its levels ask for, and what each gives."""

from ItemKit import DEFENCE, HP, MOST_DEFENCE, MOST_PHYSICAL, PHYSICAL
from Write import table

LEVELS = 42
table("ClientGlobalParam.txt", "INT INT", (54, LEVELS), names="id value")
table("HonourConfig.txt", "INT INT INT INT INT INT INT INT",
      *((level, 0, 0, 0, 0, 5 + level, 28 + level, 10 * level * level) for level in range(1, LEVELS + 1)),
      names="id c1 c2 c3 c4 cost level honour")
table("HonourProp.txt", "INT INT INT INT STRING",
      *((level * 10 + line, level, 0, attribute, by * level)
        for level in range(1, LEVELS + 1)
        for line, (attribute, by) in enumerate(((HP, 50), (PHYSICAL, 2), (MOST_PHYSICAL, 4), (DEFENCE, 1), (MOST_DEFENCE, 2)), 1)),
      names="id level c2 attribute value")
