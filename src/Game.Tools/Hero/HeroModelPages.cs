/*
 * Defines gallery pages that show the hero's outfits and the merge screens. Outfit pages close
 * open dialogs and then equip a theme through HeroSaves, on a stage, on the road, at home or on
 * the results screen. Merge pages first collect enough copies to merge and open the dialog; some
 * of them also tap a button in it, to show the merge itself.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The hero in each outfit, on a stage and on the road, and the merge screens.</summary>
internal sealed class HeroModelPages : IGalleryPages
{
    /// <summary>
    /// HeroSaves.Wear matches each name against the end of an item's asset name, so a name that no
    /// asset ends with equips nothing.
    /// </summary>
    private static readonly string[] _themes = ["bare", "swift", "fortune", "hunter", "heroic"];

    public IEnumerable<GalleryPage> Pages =>
    [
        .. _themes.Select(static theme => At($"model-{theme}", () => ShowOnStage(theme))),
        .. _themes.Select(static theme => At($"road-{theme}", () => ShowOnRoad(theme))),
        At("home", static () => HeroSaves.Wear("heroic")),
        At("results", ShowResults) with { SettleSeconds = 3 },
        At("merge", static () => OpenMerge()),
        At("merge-few", static () => OpenMerge(groups: 1)),
        Merging("all-few", 1.6f, static dialog => dialog.MergeAllButton, groups: 1),
        Merging("one", 2.6f, static dialog => dialog.RevealGroup(0)!),
        Merging("all", 1.6f, static dialog => dialog.MergeAllButton),
    ];

    private static GalleryPage At(string name, Action open) => new($"hero-{name}") { Progress = (1, 3, 2), Script = () => OpenAtHome(open) };

    private static GalleryPage Merging(string name, float seconds, Func<HeroItemV2MergeDialog, Button> button, int groups = int.MaxValue) =>
        new($"hero-merge-{name}") { Progress = (1, 3, 2), Script = () => Merge(button, groups), SettleSeconds = seconds };

    /// <summary>
    /// OpenMerge runs only after the dialogs are closed, since otherwise the merge dialog would be
    /// closed with them. The button is chosen from the dialog that it returns.
    /// </summary>
    private static IEnumerator<Wait> Merge(Func<HeroItemV2MergeDialog, Button> button, int groups)
    {
        yield return Wait.For(Bot.CloseModals());
        yield return Wait.For(Bot.Tap(button(OpenMerge(groups))));
    }

    private static IEnumerator<Wait> OpenAtHome(Action open)
    {
        yield return Wait.For(Bot.CloseModals());
        open();
    }

    private static void ShowOnStage(string theme)
    {
        UIManager.Instance.NavigationMenu.Parent!.Add(new Kit.Page()).Add(new Kit.Stage(new HeroModelToRawTextureRenderer(), 1080, 1080));
        HeroSaves.Wear(theme);
    }

    private static void ShowOnRoad(string theme)
    {
        HeroSaves.Wear(theme);
        BenchmarkScene.StartStandoff(enemies: 5, distance: 17, fireRate: 0.01f);
    }

    private static void ShowResults()
    {
        HeroSaves.Wear("fortune");
        UIManager.Instance.ChangeState(State.LevelSuccess);
    }

    /// <summary>
    /// Takes every third item of the catalogue, up to the given number of groups; the default sets
    /// no limit. The second Index call renumbers the chosen items, so catalogue items 0, 3 and 6
    /// become 0, 1 and 2 and get qualities 0, 1 and 2 with 3, 4 and 5 copies.
    /// </summary>
    private static HeroItemV2MergeDialog OpenMerge(int groups = int.MaxValue)
    {
        foreach (var (index, item) in HeroItemConfig.Current.HeroItemsV2.Where(static (_, index) => index % 3 == 0).Take(groups).Index())
        {
            HeroSaves.Collect(item, (RarityQuality)(index % 4), 3 + index);
        }

        var dialog = UIManager.Instance.GetDialog<HeroItemV2MergeDialog>();
        // Init follows the collecting, so that the new items are already in the inventory when the
        // dialog is set up.
        dialog.Init();
        return dialog;
    }
}
