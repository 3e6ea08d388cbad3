using Engine;
using Game.Data;
using Game.Mine;
using Game.Mine.Screens;
using Game.Modes.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Visits the mine when a good share of its pickaxes is back: takes the free offers, digs, and claims the fund.</summary>
internal sealed class MineBot : IAutoPlayerBehaviour
{
    private const int PickaxesWorthAVisit = 10, MaxMoves = 200;

    /// <summary>Before the talents, which spend what the mine pays.</summary>
    public int Order => -1;

    private static MineManager Mine => MineManager.Instance;

    public IEnumerator<Wait> BetweenRuns()
    {
        if (!Mine.IsActive || new MineChallenge().IsLocked || MineUtils.Held(CurrencyType.Pickaxe) < PickaxesWorthAVisit)
        {
            yield break;
        }

        yield return Wait.For(AutoNavigator.GoTo<ChallengesTab>());
        UIManager.Instance.Navigation.GetTab<ChallengesTab>()!.TryGetChallengeView(NavigationState.Mine, out var view);
        yield return Wait.For(Bot.Tap(view!.EnterButton));
        foreach (var button in MineDigger.Panel.Toolbar.Buttons.Where(static button => button.MineCellEffector.IsBooster && button.IsAffordable()))
        {
            yield return Wait.For(MineDigger.Use(button.MineCellEffector));
        }

        yield return Wait.For(TakeFreePickaxes());
        yield return Wait.For(MineDigger.Dig(MaxMoves));
        yield return Wait.For(FundBot.Claim<MineFundDialog>(Mine.MineFundController, MineDigger.Panel.MineFundButton));
        Bot.Report(AutoFeature.Mine,
            $"mode=mine depth={MineManager.GetMineMeter()} coal={MineUtils.Held(CurrencyType.TalentTicket1)} rubies={MineUtils.Held(CurrencyType.TalentTicket2)}");
    }

    private static IEnumerator<Wait> TakeFreePickaxes()
    {
        if (MineDigger.Panel.HasFreePickaxes)
        {
            yield return Wait.For(Bot.Tap(MineDigger.Panel.MineShopButton));
            yield return Wait.For(Bot.Tap(UIManager.Instance.GetDialog<MineShopDialog>().FreePickaxes.Button));
            yield return Wait.For(Bot.CloseModals());
        }
    }
}
