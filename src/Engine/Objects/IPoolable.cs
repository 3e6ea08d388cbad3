namespace Engine;

/// <summary>Pool lifecycle callbacks. They are called on every implementer in the pooled object's hierarchy, in tree order.</summary>
public interface IPoolable
{
    void OnCreatePoolObject() { }

    /// <summary>Called while the object is still inactive and not yet positioned.</summary>
    void OnTakeFromPool() { }

    void OnReturnedToPool() { }

    void OnDestroyPoolObject() { }
}
