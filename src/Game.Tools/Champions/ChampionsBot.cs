using Engine;
using Game.Champions;
using Game.Champions.Screens;
using Game.Data;
using Game.Ui;

namespace Game.Tools;

/// <summary>Unlocks champions with tokens, fields the strongest ones and levels up those it can afford.</summary>
internal sealed class ChampionsBot : IAutoPlayerBehaviour
{
    public int Order => 20;

    private static ChampionsConfig Config => ChampionsManager.Instance.Config;

    private static ChampionsSaveController Rules => ChampionsManager.Instance.SaveController;

    public IEnumerator<Wait> BetweenRuns()
    {
        if (!AutoNavigator.IsOpen(NavigationState.Champions) || UIManager.Instance.Navigation.GetTab<ChampionsTab>() is not { } tab ||
            !(Rules.IsAnyChampionUnlockable() || Rules.IsAnyChampionLevelUpAffordable() || FindBenched() != ChampionType.None))
        {
            yield break;
        }

        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Champions));
        yield return Wait.For(Unlock(tab));
        yield return Wait.For(LevelUp(tab));
        yield return Wait.For(Field(tab));
    }

    private static IEnumerator<Wait> Unlock(ChampionsTab tab)
    {
        while (Rules.IsAnyChampionUnlockable() && Config.TryGetNextUnlockableChampion(out var next))
        {
            yield return Wait.For(Open(tab, next));
            yield return Wait.For(Bot.Tap(tab.ChampionUnlockInspectDialog.UnlockButton));
            yield return Wait.Seconds(ChampionUnlockAnimationDialog.InitDuration);
            yield return Wait.For(Bot.CloseModals());
            Bot.Report(AutoFeature.Champions, $"champion={next} unlocked=true");
        }
    }

    private static IEnumerator<Wait> LevelUp(ChampionsTab tab)
    {
        foreach (var type in RankByStrength().Where(Rules.CanLevelUp))
        {
            yield return Wait.For(Open(tab, type));
            while (Rules.CanLevelUp(type))
            {
                yield return Wait.For(Bot.Tap(tab.ChampionInspectDialog.LevelUpButton));
            }

            yield return Wait.For(Bot.CloseModals());
            Bot.Report(AutoFeature.Champions, $"champion={type} champion_level={Rules.GetChampionLevel(type)}");
        }
    }

    /// <summary>Puts the strongest champions into the lineup.</summary>
    private static IEnumerator<Wait> Field(ChampionsTab tab)
    {
        while (FindBenched() is not ChampionType.None and var benched)
        {
            yield return Wait.For(Open(tab, benched));
            yield return Wait.For(Bot.Tap(tab.ChampionInspectDialog.EquipButton));
            if (tab.ChampionTabState == ChampionTabState.ClickSlotToSwapChampions && Rules.TryGetChampionSlot(RankByStrength().Last(Rules.IsChampionActive), out int slot))
            {
                yield return Wait.For(Bot.Tap(tab.Lineup.SlotButtons[slot]));
            }
        }
    }

    /// <summary>Scrolls until the card can be tapped, since the tab returns to the top when it has slid in.</summary>
    private static IEnumerator<Wait> Open(ChampionsTab tab, ChampionType type)
    {
        yield return Wait.For(Bot.WaitFor(() => Bot.CanTap(tab.InventoryContainer.Reveal(type).Button), $"the card of {type}"));
        yield return Wait.For(Bot.Tap(tab.InventoryContainer.ChampionInventoryViews[type].Button));
    }

    private static List<ChampionType> RankByStrength() => [.. Rules.GetUnlockedChampions().OrderByDescending(Rules.GetChampionLevel)];

    /// <summary>A champion who is strong enough for the lineup but not in it.</summary>
    private static ChampionType FindBenched() => RankByStrength().Take(Rules.GetUnlockedSlotCount()).FirstOrDefault(static type => !Rules.IsChampionActive(type));
}
