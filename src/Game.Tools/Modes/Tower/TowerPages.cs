/*
 * Describes gallery pages for the tower and its fund dialogs. OnFloor saves a floor and runs
 * Enter, which opens the tower, waits for the run to be ready and then applies an optional action,
 * such as starting the level or killing the boss. Fund pages never enter the tower: they save a
 * number of floors and the premium flag, then open the dialog directly.
 */
using Engine;
using Game.Champions;
using Game.Data;
using Game.Levels;
using Game.Modes;
using Game.Modes.Screens;
using Game.Pets;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The tower at every time of day, each era's boss, and the end of a floor.</summary>
internal sealed class TowerPages : IGalleryPages
{
    private const int BossCount = 15;

    /// <summary>
    /// The boss pages use floors 16 to 30, one for each boss. The losing page has no scripted
    /// defeat; it counts as ready only once the run has ended by itself.
    /// </summary>
    public IEnumerable<GalleryPage> Pages =>
    [
        OnFloor("tower-start", 1),
        OnFloor("tower-start-top", 200),
        .. Enumerable.Range(1, BossCount).Select(static boss => OnFloor($"tower-boss-{boss}", BossCount + boss, static tower => tower.StartLevel()) with { SettleSeconds = 4.5f }),
        OnFloor("tower-win", 10, static tower => tower.Boss.Die(HitInfo.Lethal(null), playFeedback: true)) with { SettleSeconds = 3 },
        OnFloor("tower-win-card", 10, static tower =>
        {
            PetsManager.Instance.PetMonthlyCardController.ActivatePetMonthlyCard();
            tower.CompleteLevel();
        }) with { SettleSeconds = 3 },
        OnFloor("tower-lose", 80, static tower => tower.StartLevel()) with { Ready = static () => ChallengeRun.Current is { HasEnded: true }, SettleSeconds = 2.5f },
        OnFloor("tower-champions", 200, static tower => tower.StartLevel()) with
        {
            Progress = (3, 2, 1), Save = FieldChampions, Remote = new() { ["champions_config"] = """{"IsActive":true,"IsPremiumSlotActive":false}""" }, SettleSeconds = 8,
        },
        Fund("tower-fund-new", floors: 3, isPremium: false),
        Fund("tower-fund", floors: 135, isPremium: false),
        Fund("tower-fund-complete", floors: 100, isPremium: true),
        Fund("tower-fund-offer", floors: 135, isPremium: false) with { Open = static () => UIManager.Instance.GetDialog<TowerFundIAPDialog>().Init(1) },
    ];

    /// <summary>
    /// Replaces the Save that OnFloor set up, so it must set the floor again: index 199 is floor
    /// 200. The champions take slots 0, 1 and 2 in the order listed.
    /// </summary>
    private static void FieldChampions(GallerySave save)
    {
        save.Get<LevelData>().TowerFloorIndex = 199;
        foreach (var (slot, type) in new[] { ChampionType.Jungle, ChampionType.Ninja, ChampionType.Viking }.Index())
        {
            ChampionSaves.Own(save.Root, type, level: 5, slot);
        }
    }

    /// <summary>
    /// Here floors is stored as the index itself, without the subtraction in OnFloor: 135 means
    /// that floors 1 to 135 lie behind the player.
    /// </summary>
    private static GalleryPage Fund(string name, int floors, bool isPremium) => new(name)
    {
        Progress = (2, 4, 1),
        Save = save =>
        {
            save.Get<LevelData>().TowerFloorIndex = floors;
            // Only the first fund's progress is replaced.
            save.Get<TowerFundPersistentData>().ProgressData[0] = new() { IsPremiumUser = isPremium };
        },
        Open = static () =>
        {
            // The reward steps are refreshed before Init, so that the dialog opens on states that
            // match the prepared save.
            TowerManager.Instance.FundController!.RefreshRewardStepStatus();
            UIManager.Instance.GetDialog<TowerFundDialog>().Init();
        },
    };

    /// <summary>
    /// The floor is one-based and saved as an index, so floor 1 becomes 0. Without an action the
    /// floor is opened but not started.
    /// </summary>
    private static GalleryPage OnFloor(string name, int floor, Action<TowerGameplayController>? then = null) =>
        new(name) { Progress = (2, 3, 1), Save = save => save.Get<LevelData>().TowerFloorIndex = floor - 1, Script = () => Enter(then) };

    private static IEnumerator<Wait> Enter(Action<TowerGameplayController>? then)
    {
        SceneFlowManager.Instance.EnterTowerGameFlow();
        yield return Wait.For(Bot.WaitFor(static () => ChallengeRun.Current is { IsReady: true }, "the tower"));
        then?.Invoke(Scenes.Find<TowerGameplayController>()!);
    }
}
