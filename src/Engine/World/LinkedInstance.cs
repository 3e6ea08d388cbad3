namespace Engine;

/// <summary>An instance that waits for the end of the view, and the index of the next one in its batch.</summary>
internal struct LinkedInstance
{
    public ModelInstance Instance;

    public int Next;
}
