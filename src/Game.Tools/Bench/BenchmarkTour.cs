using Engine;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.Ui;

namespace Game.Tools;

/// <summary>Takes one game through every screen and mode and into the fullest fight, so that all they keep in memory adds up.</summary>
public static class BenchmarkTour
{
    private const int Runs = 1;

    public static IEnumerator<Wait> Play()
    {
        yield return Wait.For(GalleryRunner.Open(BenchmarkPages.Home with { Script = BenchmarkPages.FillInventory }));
        yield return Wait.For(BenchmarkScene.EquipCompanions());
        foreach (var state in Enum.GetValues<NavigationState>().Where(AutoNavigator.IsOpen))
        {
            yield return Wait.For(AutoNavigator.GoTo(state));
            yield return Wait.Seconds(1);
            yield return Wait.For(Bot.CloseModals());
        }

        foreach (var mode in BenchmarkPages.Modes)
        {
            yield return Wait.For(BenchmarkPages.EnterMode(mode.Enter));
            ChallengeRun.Current!.TryStart();
            yield return Wait.Seconds(5);
            yield return Wait.For(BenchmarkPages.ReturnHome());
            yield return Wait.Seconds(1);
        }

        yield return Wait.For(BenchmarkPages.EnterMine());
        yield return Wait.Seconds(1);
        yield return Wait.For(Bot.Settle());
        yield return Wait.For(AutoPlayer.Play(Runs, static _ => { }, new AutoPlayOptions { Buys = false }));
        BuildAllViews();
        yield return Wait.For(BenchmarkScene.StartFight());
        yield return Wait.Seconds(5);
    }

    /// <summary>Screens, dialogs and popups stay in memory once they are built, and many open only in a particular state.</summary>
    private static void BuildAllViews()
    {
        var ui = UIManager.Instance;
        foreach (var type in ReflectionUtils.GameTypes.Where(static type => !type.IsAbstract && type.GetConstructor([]) != null))
        {
            string? getter = type.IsSubclassOf(typeof(DialogBase)) ? nameof(ui.GetDialog)
                : type.IsDefined(typeof(UIScreenAttribute), inherit: false) ? nameof(ui.GetScreen)
                : null;
            if (getter != null)
            {
                typeof(UIManager).GetMethod(getter)!.MakeGenericMethod(type).Invoke(ui, null);
            }
        }

        Array.ForEach(Enum.GetValues<PopupType>(), type => ui.PopupController.GetPopupByType(type));
    }
}
