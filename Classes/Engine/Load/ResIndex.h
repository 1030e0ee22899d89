// What the client's index knows of each picture and sheet before it reads them.
#pragma once

struct ImageParam {
    std::string directory, name;
    bool hasAlpha = false, premultipliedAlpha = false;
    int width = 0, height = 0, bitsPerComponent = 0;
    bool defaultPixel = false; // a picture of the windows
};

struct PlistItem {
    float x = 0, y = 0, width = 0, height = 0, offsetX = 0, offsetY = 0;
    int originalWidth = 0, originalHeight = 0;
};

struct PlistParam {
    std::string plistName, textureName, directory;
    std::map<std::string, PlistItem> frames;
};
