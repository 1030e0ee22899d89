/*
 * Handles plain files and folders, and XML files whose keys are the elements right below the root.
 * Reading and writing a key both go through Find; a write loads the whole source, changes one
 * element and saves everything to the target, which may be another file. Config sits on top and
 * remembers each value it has looked up.
 */
#include "FileInterFace.h"

#include "Engine/Base/Text.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

#include <filesystem>
#include <fstream>
#include <sys/stat.h>
#include <tinyxml2.h>

namespace fs = std::filesystem;

namespace {

constexpr const char* kConfig = "config_sorvan.xml";

// Asks about the link itself and not its target. A failure gives a type that is neither folder nor
// file instead of an exception.
fs::file_type TypeOf(const std::string& path)
{
    std::error_code error;
    return fs::symlink_status(path, error).type();
}

// The element belongs to the document and ends with it. Null stands for an empty text, a parse
// error or a missing key; the caller tells the last case by the document having a root.
tinyxml2::XMLElement* Find(tinyxml2::XMLDocument& document, const std::string& file, const std::string& key)
{
    const std::string text = GBKToUtf8(stage::Files::read(file), Coding::UTF8);
    if (text.empty()) return nullptr;
    if (document.Parse(text.data(), text.size()) != tinyxml2::XML_SUCCESS) {
        stage::Log::line("%s:%d: %s", file.c_str(), document.ErrorLineNum(), document.ErrorName());
        return nullptr;
    }
    return document.RootElement() ? document.RootElement()->FirstChildElement(key.c_str()) : nullptr;
}

void Write(const std::string& from, const std::string& to, const std::string& key, const std::string& value)
{
    if (from.empty() || key.empty()) return;
    tinyxml2::XMLDocument document;
    tinyxml2::XMLElement* element = Find(document, from, key);
    // A source that is absent, empty or not parsable begins a new document under the root
    // "version", with this key as its one entry.
    if (!document.RootElement()) {
        document.Clear();
        document.InsertEndChild(document.NewDeclaration(R"(xml version="1.0" encoding="UTF-8")"));
        document.InsertEndChild(document.NewElement("version"));
    }
    if (!element) document.RootElement()->InsertEndChild(element = document.NewElement(key.c_str()));
    element->SetText(value.c_str());
    tinyxml2::XMLPrinter printer;
    document.Print(&printer);
    stage::Files::replace(to, printer.CStr());
}

} // namespace

bool CFileInterFace::IsDir(const std::string& path) { return TypeOf(path) == fs::file_type::directory; }
bool CFileInterFace::IsFile(const std::string& path) { return TypeOf(path) == fs::file_type::regular; }

void CFileInterFace::SaveFile(const std::string& path, const std::string& text) { stage::Files::replace(path, text); }

void CFileInterFace::SaveAddFile(const std::string& path, const std::string& text)
{
    std::ofstream(path, std::ios::binary | std::ios::app) << text;
}

// Calls itself for each entry, and the caller's loop removes the emptied subfolder. For "a"
// holding "a/b/c", c goes first, then b, and a stays. A link to a folder is removed as a link, so
// what it points to is kept.
void CFileInterFace::DeleteFileEx(const std::string& path)
{
    std::error_code error;
    if (!IsDir(path)) {
        if (fs::remove(path, error)) stage::Log::line("!!!remove file %s", path.c_str());
        return;
    }
    for (const auto& entry : fs::directory_iterator(path, error)) {
        const std::string name = entry.path().string();
        // Asked before the call, since afterwards a file is gone and has no type.
        const bool folder = IsDir(name);
        DeleteFileEx(name);
        if (folder && !fs::remove(name, error))
            stage::Log::error("remove dir %s ret %d errno %d", name.c_str(), -1, error.value());
    }
}

bool CFileInterFace::CreateFileDir(const std::string& path)
{
    const int made = mkdir(path.c_str(), 0777);
    // errno is taken at once, before IsDir, chmod or the log can change it.
    const int error = made == 0 ? 0 : errno;
    // A folder that is already there is a success without a log line; a file of that name is a
    // failure. Missing parents are not made.
    if (error == EEXIST && IsDir(path)) return true;
    if (made == 0) chmod(path.c_str(), 0777); // in place of clearing the whole process's mask
    stage::Log::line("AssetsManager::createDirectory %s  ret = %d  errno = %d ", path.c_str(), made, error);
    return made == 0;
}

void CFileInterFace::setStringForKey(const std::string& file, const std::string& key, const std::string& value,
                                     const std::string& from)
{
    Write(from.empty() ? file : from, file, key, value);
}

std::string CFileInterFace::getStringForKey(const std::string& file, const std::string& key, const std::string& usual)
{
    tinyxml2::XMLDocument document(true, tinyxml2::COLLAPSE_WHITESPACE); // editors break long lines
    const auto* element = file.empty() || key.empty() ? nullptr : Find(document, file, key);
    // A key without text counts as missing. The text is copied into the result before the document
    // that holds it ends.
    return element && element->GetText() ? element->GetText() : usual;
}

void CFileInterFace::SetXMLNodeValue(const std::string& file, const std::string& key, const std::string& value)
{
    const std::string folder = stage::Files::writable() + "Resources/";
    stage::Files::makeFolder(folder);
    Write(stage::Files::full(file), folder + file, key, value);
}

std::string CFileInterFace::GetXMLNodeValue(const std::string& file, const std::string& key, const std::string& usual)
{
    // An empty name is passed on as it is, so that it yields the usual value and is not completed
    // to a path.
    return getStringForKey(file.empty() ? file : stage::Files::full(file), key, usual);
}

// The reference stays good for the whole run: map entries don't move, none is erased and the map
// is not destroyed. A missing key is remembered too, so it is logged once.
const std::string& Config(const std::string& key)
{
    static std::mutex lock;
    static auto& values = *new std::map<std::string, std::string>;
    // Held while the file is read, or a second thread could get the new entry while it is still
    // empty.
    std::lock_guard guard(lock);
    const auto [known, isNew] = values.try_emplace(key);
    if (isNew) {
        known->second = CFileInterFace::GetXMLNodeValue(kConfig, key);
        if (known->second.empty()) stage::Log::line("%s has no \"%s\"", kConfig, key.c_str());
    }
    return known->second;
}
