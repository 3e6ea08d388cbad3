using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Pets;
using Game.Progression;

namespace Game.Integration;

/// <summary>Owns the analytics logger.</summary>
public sealed class OmbreluxIntegrationManager : Singleton<OmbreluxIntegrationManager>
{
    private OmbreluxLogger? _ombreluxLogger;

    /// <summary>Created on first use. Reads the live save sections when each event is sent.</summary>
    public OmbreluxLogger OmbreluxLogger => _ombreluxLogger ?? Create();

    public void Init() => Create();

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
