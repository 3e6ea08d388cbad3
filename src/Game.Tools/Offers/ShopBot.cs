/*
 * Visits the shop at most once per Bot.Day and taps the first reward item until its button can no
 * longer be used. Each claim is confirmed by a rising diamond balance before the next begins.
 */
using Engine;
using Game.Data;
using Game.Offers.Screens;

namespace Game.Tools;

/// <summary>Takes the shop's free diamonds once a day.</summary>
internal sealed class ShopBot : IAutoPlayerBehaviour
{
    private int _lastVisitDay;

    public int Order => -10;

    private static float Diamonds => CurrencyType.Diamond.Balance();

    public IEnumerator<Wait> BetweenRuns()
    {
        if (_lastVisitDay == Bot.Day || CurrencyManager.Instance.IsCurrencyFeatureLocked(CurrencyType.Diamond))
        {
            yield break;
        }

        // The day is stored before the visit, so a visit without a claim isn't repeated. While
        // diamonds are locked it stays unset, and a later call that day can still go.
        _lastVisitDay = Bot.Day;
        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Shop));
        while (Scenes.Find<ShopPanel>()!.FindInTree<RWShopItem>()?.Button is { IsUsable: true } button && Bot.CanTap(button))
        {
            float before = Diamonds;
            yield return Wait.For(Bot.Tap(button));
            yield return Wait.For(Bot.WaitFor(() => Diamonds > before, "the free diamonds"));
            yield return Wait.Seconds(1);
            yield return Wait.For(Bot.CloseModals());
        }

        Bot.Report(AutoFeature.Shop, $"mode=shop diamonds={Diamonds:0}");
    }
}
