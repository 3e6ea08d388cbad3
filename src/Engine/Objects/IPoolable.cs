namespace Engine;

/// <summary>Hears what the pool does with the object it belongs to. Every one in the object's tree is called, in tree order.</summary>
public interface IPoolable
{
    void OnCreatePoolObject() { }

    /// <summary>Handed out. It is still switched off and has no place yet.</summary>
    void OnTakeFromPool() { }

    void OnReturnedToPool() { }

    void OnDestroyPoolObject() { }
}
