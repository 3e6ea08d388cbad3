using Engine;
using Game.Champions;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Mine;
using Game.Modes;
using Game.Offers;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Progression;
using Game.Ui;

namespace Game.App;

/// <summary>
/// Prepares the serializers and the reflection caches on other cores while the window opens; that work is half of a cold boot.
/// Results are discarded: the boot reads everything again.
/// </summary>
public static class BootWarmUp
{
    /// <summary>Needs no host. An error is logged, because it would otherwise only show as a slower start.</summary>
    public static Task Start(string contentFolder)
    {
        return Task.WhenAll(
            Run(static () => SavedGameJson.Read<LevelData>(SavedGameJson.Write(new LevelData()))), // one section prepares most of the code
            Run(() =>
            {
                _ = UICatalog.Screens;
                Read<GameContent>("eras");
                Read<ConfigurationSO>("configuration");
                Read<TimelinePassConfig>("pass/season_pass");
                Read<MineSystemConfiguration>("mine/mine");
                Read<CardConfig>("progression/cards");
                Read<TalentSystemConfig>("progression/talents");
            }),
            Run(() =>
            {
                Read<PetsConfig>("pets/pets");
                Read<HeroItemConfig>("hero/items");
                Read<BulletCatalog>("bullets");
                Read<ChampionsConfig>("champions/champions");
                Read<PetsShopConfig>("pets/shop");
                Read<MissionContainer>("progression/missions");
                Read<AbilitySystemConfig>("progression/abilities");
            }),
            Run(() =>
            {
                Read<IAPProductContainer>(IAPProductContainer.Folder + "/offers");
                Read<BattleContainer>("modes/battles");
                Read<DungeonContainer>("modes/dungeons");
                FlatJson.Read<LevelSpawnData>("{}");
            }));

        void Read<T>(string file)
            where T : class, new() =>
            Tables.WarmUp<T>(contentFolder, file);
    }

    private static Task Run(Action work) => Task.Run(() =>
    {
        try
        {
            work();
        }
        catch (Exception exception)
        {
            Log.Write($"The warm-up failed: {exception}");
        }
    });
}
