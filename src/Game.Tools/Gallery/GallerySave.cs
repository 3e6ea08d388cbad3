using Engine;
using Game.App;
using Game.Data;

namespace Game.Tools;

/// <summary>The saved game that a gallery page boots with.</summary>
public sealed class GallerySave
{
    internal GallerySave((int Timeline, int Era, int Level) progress)
    {
        Root.GetSaveableDatas().ForEach(static section => section.CreateDefault());
        var level = Get<LevelData>();
        level.timelineIndex = progress.Timeline - 1;
        level.eraIndex = progress.Era - 1;
        level.CurrentLevelIndex = progress.Level - 1;
        level.globalLevelIndex = progress.Level;
        var player = Get<PlayerData>();
        player.money = 128;
        player.Diamond = 45;
        player.TimeMachineXp = 14;
        (player.fireRateLevel, player.fireRate) = (6, 1.3f);
        (player.incomeLevel, player.incomeMultiplier) = (3, 1.3f);
        player.AddPeopleLevel = 11;
        player.EvolveLevel = 6;
        player.TutorialData.SetAllDone();
    }

    public VaskDB Root { get; } = new();

    public T Get<T>()
        where T : SaveableData =>
        Root.GetSaveableDatas().OfType<T>().First();

    internal void Store()
    {
        Preferences.Set(OmbreluxConstants.STORAGE_LOCAL, SavedGameJson.Write(Root));
        Preferences.Set(OmbreluxConstants.STORAGE_VERSION, 1); // a save without a version is ignored
    }
}
