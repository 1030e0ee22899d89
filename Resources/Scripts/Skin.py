"""The look of the windows: panels, buttons and what lies on them."""

from PIL import Image

from Write import picture

picture("ArtRes/tousle/alpha.png", Image.new("RGBA", (4, 4)))  # the picture of what has none
