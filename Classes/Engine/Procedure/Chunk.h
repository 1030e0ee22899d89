// A chunk of the game's resources. It comes as packages: those that the client lacks are fetched one after the other.
#pragma once

class AssetsManagerDelegateProtocol;

class strChunk {
public:
    struct Package {
        std::string version, name;
    };

    bool ReadList(std::string_view list); // the server's packages, in order; false, and none, when it is faulty
    const std::vector<Package>& Packages() const { return m_Packages; }

    // Fetches what the list has behind the installed package, the oldest first. With a version only its own packages.
    // The receiver hears of each, and says here how it went.
    bool Begin(const std::string& list, AssetsManagerDelegateProtocol& receiver, std::string_view version = "");
    std::string Current() const; // the package on its way; empty: none
    void OnSuccess();            // it is noted as installed, and the next one comes
    void OnFail() { m_Pending.clear(); }

    std::string getName() const;          // "chunk_001"
    std::string getLocalSavePath() const; // its folder, with "/" at the end
    std::string getMainVersionURL() const;
    std::string getSubVersionURL(size_t package) const; // empty when there is no such package
    void createDownloadedDir() const;                   // what lies there counts from now on

    // What is installed is noted beside it. Before the first note that of the installation counts.
    std::string getStringForKey(const std::string& key, const std::string& usual = "") const;
    void setStringForKey(const std::string& key, const std::string& value) const;
    std::string getMainVersionLocalSave() const { return getStringForKey(getName() + "_mainversion"); }
    void setMainVersionLocalSave(const std::string& version) const
    {
        setStringForKey(getName() + "_mainversion", version);
    }
    std::string getSubVersionLocalSave() const { return getStringForKey(getName() + "_subversion"); }
    void setSubVersionLocalSave(const std::string& package) const
    {
        setStringForKey(getName() + "_subversion", package);
    }

private:
    std::string Notes() const; // the file to read them from; empty: none yet
    void Fetch() const;

    int m_nID = 1;
    std::string m_strVersion; // under which the server keeps all packages: that of the list's last line
    std::vector<Package> m_Packages;
    std::vector<size_t> m_Pending; // the next one at the end
    AssetsManagerDelegateProtocol* m_pReceiver = nullptr;
};
