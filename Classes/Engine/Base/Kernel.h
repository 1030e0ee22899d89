// The systems of the client as a tree of named nodes, made by the name of their class.
#pragma once

class tNode;

// The record of one kernel class.
struct tClass {
    const char* name;
    const tClass* base;
    tNode* (*make)(); // null for what has to be derived from

    tNode* CreateObject(const std::string& name) const;
};

template <class T> constexpr auto FactoryOf() -> tNode* (*)()
{
    if constexpr (std::is_abstract_v<T>)
        return nullptr;
    else
        return []() -> tNode* { return new T; };
}

// First line in a kernel class; KERNEL_RECORD stands in its source.
#define KERNEL_CLASS(name)                                                                                             \
public:                                                                                                                \
    static const tClass m_class##name;                                                                                 \
    const tClass* GetClass() const override { return &m_class##name; }
#define KERNEL_RECORD(name, base) const tClass name::m_class##name{#name, &base::m_class##base, FactoryOf<name>()};

// A node owns its children.
class tNode {
public:
    static const tClass m_classtNode;

    tNode() = default;
    tNode(const tNode&) = delete;
    tNode& operator=(const tNode&) = delete;
    virtual ~tNode();
    virtual const tClass* GetClass() const { return &m_classtNode; }

    virtual void Initial(void*) {}
    virtual void Tick(); // a child may leave, or be destroyed, in its own tick
    virtual void Release();

    const std::string& GetNodeName() const { return m_name; }
    tNode* GetParent() const { return m_parent; }
    int GetChildNum() const { return int(m_children.size()); }
    const std::list<tNode*>& GetChildBuf() const { return m_children; }
    tNode* LookUpChild(std::string_view name) const;
    void AddChild(tNode* child);
    bool EraseChild(tNode* child); // the child lives on
    void EraseAllChild();

private:
    friend tClass;
    std::string m_name;
    tNode* m_parent = nullptr;
    std::list<tNode*> m_children;
    std::list<tNode*>::iterator m_next = m_children.end(); // of the running tick
};

// A node of which there is one: the systems of the client.
template <class T> class tSystem : public tNode {
public:
    ~tSystem() override
    {
        if (s_pMe == this) s_pMe = nullptr;
    }
    static T* GetMe() { return static_cast<T*>(s_pMe); } // null before the kernel has made it, and after the end

protected:
    tSystem() { s_pMe = this; }

private:
    static inline tSystem* s_pMe = nullptr; // no T yet when it is set
};

class tKernel {
public:
    void ReisgerClass(const tClass& record);
    const tClass* OpenClass(std::string_view name) const;
    static bool IsKindOf(const tClass* record, const tClass* base);

    // Paths such as "bin/input" begin below the root.
    tNode* NewNode(std::string_view className, std::string_view path, const std::string& name);
    tNode* NewNode(std::string_view className, tNode* parent, const std::string& name);
    tNode* GetNode(std::string_view path);
    void ShutDown(); // every node ends

private:
    std::map<std::string, const tClass*, std::less<>> m_classes;
    tNode m_root;
};

tKernel& theKernel();
