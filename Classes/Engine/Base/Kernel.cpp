/*
 * Builds and runs a tree of nodes, in which a parent ticks, releases and deletes its children. The
 * kernel finds class records by name and makes nodes from them, so a class has to be registered
 * before NewNode can make one.
 */
#include "Kernel.h"

#include "Text.h"

const tClass tNode::m_classtNode{"tNode", nullptr, FactoryOf<tNode>()};

tNode* tClass::CreateObject(const std::string& name) const
{
    tNode* node = make ? make() : nullptr;
    // Set after construction, so a constructor still sees an empty name.
    if (node) node->m_name = name;
    return node;
}

tNode::~tNode() { tNode::Release(); }

void tNode::Tick()
{
    // m_next moves on before the child runs, so the child may be erased or deleted meanwhile.
    // EraseChild pushes it further if the one that is next leaves.
    for (m_next = m_children.begin(); m_next != m_children.end();) (*m_next++)->Tick();
}

void tNode::Release()
{
    while (!m_children.empty()) {
        tNode* child = m_children.front();
        // The child releases its own things while it still hangs in the tree, and leaves the list
        // before it is deleted.
        child->Release();
        EraseChild(child);
        delete child;
    }
}

tNode* tNode::LookUpChild(std::string_view name) const
{
    for (tNode* child : m_children)
        if (child->m_name == name) return child;
    return nullptr;
}

void tNode::AddChild(tNode* child)
{
    // The node now owns the child, which must have left any earlier parent, or both would delete
    // it.
    if (!child) return;
    child->m_parent = this;
    m_children.push_back(child);
}

bool tNode::EraseChild(tNode* child)
{
    const auto place = std::ranges::find(m_children, child);
    if (place == m_children.end()) return false;
    if (place == m_next) ++m_next;
    m_children.erase(place);
    return true;
}

void tNode::EraseAllChild()
{
    m_children.clear();
    // Clearing has made m_next invalid; the end stops a tick that is running. The children
    // themselves live on.
    m_next = m_children.end();
}

// Keeps the address, so the record must outlive the kernel's use of it. A later one of the same
// name takes its place.
void tKernel::ReisgerClass(const tClass& record) { m_classes[record.name] = &record; }

const tClass* tKernel::OpenClass(std::string_view name) const
{
    const auto record = m_classes.find(name);
    return record == m_classes.end() ? nullptr : record->second;
}

// A class is also a kind of itself; null on either side gives false.
bool tKernel::IsKindOf(const tClass* record, const tClass* base)
{
    while (record && record != base) record = record->base;
    return record && base;
}

// Missing steps of the path are made as plain nodes: "bin/input" makes "bin", then "input" below
// it, and the new node goes below that.
tNode* tKernel::NewNode(std::string_view className, std::string_view path, const std::string& name)
{
    tNode* parent = &m_root;
    for (const auto part : ZRU_ConvertStringToVector(path, "\\/")) {
        tNode* child = parent->LookUpChild(part);
        if (!child) parent->AddChild(child = tNode::m_classtNode.CreateObject(std::string(part)));
        parent = child;
    }
    return NewNode(className, parent, name);
}

tNode* tKernel::NewNode(std::string_view className, tNode* parent, const std::string& name)
{
    const tClass* record = OpenClass(className);
    tNode* node = record && parent ? record->CreateObject(name) : nullptr;
    if (node) parent->AddChild(node);
    return node;
}

tNode* tKernel::GetNode(std::string_view path)
{
    const auto parts = ZRU_ConvertStringToVector(path, "\\/");
    if (parts.empty()) return nullptr;
    tNode* node = &m_root;
    for (const auto part : parts)
        if (!(node = node->LookUpChild(part))) return nullptr;
    return node;
}

void tKernel::ShutDown() { m_root.Release(); }

tKernel& theKernel()
{
    static auto& kernel = *new tKernel;
    return kernel;
}
