// Files and folders beyond the stage's, and the small XML files of keys and values.
#pragma once

class CFileInterFace {
public:
    static bool IsDir(const std::string& path); // a link is neither a folder nor a file
    static bool IsFile(const std::string& path);
    static bool IsSpecialFile(std::string_view name) { return name == "." || name == ".."; }
    static void SaveFile(const std::string& path, const std::string& text);
    static void SaveAddFile(const std::string& path, const std::string& text);
    static void DeleteFileEx(const std::string& path); // a folder stays and is emptied
    static bool CreateFileDir(const std::string& path);

    // The other keys stay as they are in "from", which is the file itself or the one it takes the place of.
    static void setStringForKey(const std::string& file, const std::string& key, const std::string& value,
                                const std::string& from = "");
    static std::string getStringForKey(const std::string& file, const std::string& key, const std::string& usual = "");
    // The same for a file that lies somewhere in the resources. What changes is written below the writable folder.
    static void SetXMLNodeValue(const std::string& file, const std::string& key, const std::string& value);
    static std::string GetXMLNodeValue(const std::string& file, const std::string& key, const std::string& usual = "");
};

// A setting of the installation, out of "config_sorvan.xml", which is read once. A missing one is empty.
const std::string& Config(const std::string& key);
