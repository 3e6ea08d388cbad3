/*
 * Builds the analytics logger from five saved-data objects that DataManager hands out, and keeps
 * it for callers.
 */
namespace Game;

/// <summary>Owns the analytics.</summary>
public sealed class OmbreluxIntegrationManager : Singleton<OmbreluxIntegrationManager>
{
    private OmbreluxLogger? _ombreluxLogger;

    /// <summary>It reads the saved game as it is when something happens.</summary>
    public OmbreluxLogger OmbreluxLogger => _ombreluxLogger ?? Create();

    public void Init() => Create();

    /// <summary>
    /// Init always lands here and replaces a logger that already exists, while the property builds
    /// one only when none is stored.
    /// </summary>
    private OmbreluxLogger Create()
    {
        var data = DataManager.Instance;
        return _ombreluxLogger = new(
            data.GetSaveableData<CardSavedList>(),
            data.GetSaveableData<LevelData>(),
            data.GetSaveableData<PlayerData>(),
            data.GetSaveableData<ChampionsPersistentData>(),
            data.GetSaveableData<PetsPersistentData>());
    }
}
