// Objects with a count inside, the handles that hold them, and the one rule of when they die.
#pragma once

namespace stage {

class Tie; // what weak handles share with their object

// The base of all that a Ref holds. Made by Ref<T>::make; an object made otherwise is never deleted by handles.
class Shared {
public:
    Shared() = default;
    Shared(const Shared&) {}
    Shared& operator=(const Shared&) { return *this; }
    virtual ~Shared();

protected:
    enum Death { AfterTheCall, AtOnce };
    explicit Shared(Death death) : atOnce_(death == AtOnce) {}

private:
    template <class T> friend class Ref;
    template <class T> friend class Weak;
    friend class Keep;
    void take() const { count_.fetch_add(1, std::memory_order_relaxed); }
    void drop() const;
    Tie* tie() const;

    mutable std::atomic<int> count_ = 1; // the maker's own, so a constructor may hand out handles
    mutable std::atomic<Tie*> tie_ = nullptr;
    const bool atOnce_ = false;
    mutable bool parked_ = false;
};

// While one is open on a thread, what that thread lets go of lives on. The outermost deletes at its end what nobody
// has taken up again. So a handler may drop the very thing that called it.
class Keep {
public:
    Keep();
    ~Keep();
    Keep(const Keep&) = delete;
    Keep& operator=(const Keep&) = delete;

private:
    friend class Shared;
    static bool park(const Shared* object);
};

// A counted handle. It can be made from a plain pointer at any time.
template <class T> class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : object_(object)
    {
        if (object_) shared(object_)->take();
    }
    Ref(const Ref& other) : Ref(other.object_) {}
    Ref(Ref&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(const Ref<U>& other) : Ref(other.get())
    {}
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(Ref<U>&& other) noexcept : object_(other.leave())
    {}
    ~Ref()
    {
        if (object_) shared(object_)->drop();
    }
    Ref& operator=(Ref other) noexcept
    {
        std::swap(object_, other.object_);
        return *this;
    }

    template <class... A> static Ref make(A&&... arguments)
    {
        Ref made;
        made.object_ = new T(std::forward<A>(arguments)...);
        return made;
    }

    T* get() const { return object_; }
    T* operator->() const { return object_; }
    T& operator*() const { return *object_; }
    explicit operator bool() const { return object_ != nullptr; }
    bool alone() const { return object_ && shared(object_)->count_.load(std::memory_order_acquire) == 1; }
    T* leave() { return std::exchange(object_, nullptr); } // gives up the object with its count
    friend bool operator==(const Ref& a, const Ref& b) { return a.object_ == b.object_; }
    friend bool operator==(const Ref& a, const T* b) { return a.object_ == b; }

private:
    static const Shared* shared(const T* object) { return object; }
    T* object_ = nullptr;
};

// What weak handles share with their object: its address, until it is gone.
class Tie {
public:
    explicit Tie(const Shared* object) : object(object) {}
    void take() { count_.fetch_add(1, std::memory_order_relaxed); }
    void drop()
    {
        if (count_.fetch_sub(1, std::memory_order_acq_rel) == 1) delete this;
    }
    std::atomic<const Shared*> object;

private:
    std::atomic<int> count_ = 1;
};

// Knows an object without holding it: null when it is gone, however it went. For the thread that owns the object.
template <class T> class Weak {
public:
    Weak() = default;
    Weak(T* object) : object_(object), tie_(object ? static_cast<const Shared*>(object)->tie() : nullptr)
    {
        if (tie_) tie_->take();
    }
    Weak(const Ref<T>& object) : Weak(object.get()) {}
    Weak(const Weak& other) : object_(other.object_), tie_(other.tie_)
    {
        if (tie_) tie_->take();
    }
    Weak(Weak&& other) noexcept : object_(other.object_), tie_(std::exchange(other.tie_, nullptr)) {}
    ~Weak()
    {
        if (tie_) tie_->drop();
    }
    Weak& operator=(Weak other) noexcept
    {
        std::swap(object_, other.object_);
        std::swap(tie_, other.tie_);
        return *this;
    }

    T* get() const { return tie_ && tie_->object.load(std::memory_order_acquire) ? object_ : nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return get() != nullptr; }

private:
    T* object_ = nullptr;
    Tie* tie_ = nullptr;
};

} // namespace stage
