namespace Game;

/// <summary>Keeps the saved game.</summary>
public sealed class DataManager : Singleton<DataManager>
{
    private readonly VaskDB _vaskDB = new();

    public void Init() { }

    /// <summary>A section of the saved game, shared by reference.</summary>
    public T GetSaveableData<T>()
        where T : SaveableData =>
        _vaskDB.GetSaveableDatas().OfType<T>().First();

    public void Save() { }
}
