/*
 * Opens shared views inside the running game's UI, filled with fixed example data. Kit pages and
 * windows are built here and attached through Show, while rewards, feature dialogs and the
 * compensation popup go through the UIManager's own controllers. Some content is filled only after
 * its view has been attached, so the order of building, adding and showing matters. The nested
 * classes at the end supply example content to abstract or configurable base dialogs.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The views that several features share, filled with example data.</summary>
internal sealed class SharedViewPages : IGalleryPages
{
    /// <summary>
    /// Each name is both the card's caption and, in lower case, the name of its sprite, so renaming
    /// a pet here also changes which asset is looked up.
    /// </summary>
    private static readonly (string Name, UIColor Color)[] _pets =
    [
        ("Dragon", UIColor.Red), ("Bee", UIColor.Green), ("Owl", UIColor.Grey), ("Ghost", UIColor.Blue),
        ("Jellyfish", UIColor.Purple), ("Cat", UIColor.Orange), ("Turtle", UIColor.Grey), ("Bat", UIColor.Grey),
    ];

    private static readonly RewardType[] _rewardTypes =
        [RewardType.PetFood, RewardType.CommonKey, RewardType.Diamond, RewardType.ChampionShard, RewardType.Energy, RewardType.PetEgg, RewardType.RareKey];

    public IEnumerable<GalleryPage> Pages =>
    [
        new("kit-collection") { Open = () => Show(Collection()) },
        new("kit-inspect") { Open = () => Show(Inspect()) },
        new("rewards-single") { Open = () => UIManager.Instance.RewardDisplayController.DisplayReward(RewardType.Diamond, 1_250_000), SettleSeconds = 2 },
        new("rewards-many") { Open = ManyRewards, SettleSeconds = 3 },
        new("rewards-track") { Open = Track },
        new("feature-info-alternating") { Open = () => UIManager.Instance.GetDialog<AlternatingExample>().Init(), SettleSeconds = 3 },
        new("feature-info-vertical") { Open = () => UIManager.Instance.GetDialog<VerticalExample>().Init(), SettleSeconds = 3 },
        new("popup-compensation") { Open = Compensation, SettleSeconds = 2 },
    ];

    private static void Show(Element page) => UIManager.Instance.DialogsParent.Add(page);

    /// <summary>
    /// Invariant lower case keeps the asset name the same under any system language; Turkish rules,
    /// for example, would turn "I" into a dotless letter.
    /// </summary>
    private static Sprite Icon(string name) => Assets.Get<Sprite>(name.ToLowerInvariant());

    /// <summary>
    /// Takes the first 20 reward types in order of their numeric value, or all of them if there are
    /// fewer, with an amount of 25 each.
    /// </summary>
    private static void ManyRewards() =>
        UIManager.Instance.RewardDisplayController.DisplayRewards([.. Enum.GetValues<RewardType>().Take(20).Select(static type => (type, 25f))]);

    private static Kit.Page Collection()
    {
        var page = new Kit.Page("COLLECTION");
        var stage = page.Add(new Kit.Showcase(1032, 600).CenterAt(540, 450)).Add(new Kit.Stage(1000, 580, pedestals: 3));
        (string Name, string Model)[] models = [("Magician", "champion_magician"), ("Viking", "champion_viking"), ("Dragon", "dragon")];
        // Zip pairs pedestals with models by position and stops at the shorter of the two, so a
        // fourth model would be dropped unless the stage also gets a fourth pedestal.
        foreach (var (pedestal, (name, model)) in stage.Pedestals.Zip(models))
        {
            pedestal.Show(Assets.Get<Model>(model));
            // The tag is a flat element, so a point slightly below the pedestal is converted from
            // the stage's 3D space into a position on the stage.
            stage.Add(new Kit.Tag(UIColor.Green, name) { Position = stage.ToPosition(pedestal.LocalPosition + new Vector3(0, -0.4f, -1)) });
        }

        // ToList runs the Select once. Without it, each enumeration would add another five tiles
        // to the page. The fifth tile gets no content, so it shows the empty look.
        var tiles = Enumerable.Range(0, 5).Select(i => page.Add(new Kit.ItemTile().CenterAt(124 + i * 208, 870))).ToList();
        tiles[0].Show(UIColor.Purple, Icon("armour_heroic"), "Lv. 3");
        tiles[1].Show(UIColor.Blue, Icon("weapon_hunter"), "Lv. 4");
        tiles[2].Show(UIColor.Green, Icon("boots_swift"), "Lv. 1");
        tiles[3].Show(UIColor.Grey, Icon("stat_damage"));
        tiles[2].IsEquipped = true;
        tiles[2].IsHighlighted = true;
        tiles[3].IsLocked = true;
        page.Add(new Kit.SectionHeader("Collected", "8 of 15").CenterAt(540, 1030));
        page.Add(new Kit.CardGrid<Kit.Card>(4, new(249, 330), static () => new Kit.Card(249, 330), FillCard).Inset(0, 1076, 0, 0));
        // The page isn't attached until Collection has returned, so filling the grid waits for the
        // first frame. The grid then calls FillCard for 15 cards.
        page.Add(new FirstFrameAction(() => page.FindInTree<Kit.CardGrid<Kit.Card>>()!.Show(15)));
        return page;
    }

    /// <summary>
    /// Of the 15 cards, indexes 0 to 5 are owned, 6 and 7 are silhouettes and 8 to 14 are locked,
    /// which agrees with the "8 of 15" in the header.
    /// </summary>
    private static void FillCard(Kit.Card card, int index)
    {
        // The remainder keeps indexes from 8 upwards inside the array, although locked cards don't
        // use the name or colour.
        var (name, color) = _pets[index % _pets.Length];
        if (index < 6)
        {
            card.Show(color, Icon(name), name, level: index < 4 ? 0 : 12);
            // Multiplication and remainder run from left to right before the addition, so indexes
            // 0 to 5 give the counts 2, 8, 7, 6, 5 and 4 of 8. Index 1 therefore shows a full bar.
            card.ShowCount(2 + index * 6 % 7, 8, index == 3 ? Icon("shard") : null);
            card.IsEquipped = index < 3;
        }
        else if (index < _pets.Length)
        {
            card.ShowSilhouette(Icon(name), name);
            card.ShowCount(30, 80, Icon("pet_build_token"));
        }
        else
        {
            card.ShowLocked();
        }
    }

    private static Kit.Window Inspect()
    {
        var window = new Kit.Window("DRAGON", UIColor.Red, 960, 1400);
        var body = window.Body;
        body.Add(new Kit.Showcase(880, 560, UIColor.Red).CenterAt(440, 310)).Add(new Kit.Stage(840, 540)).Pedestals[0].Show(Assets.Get<Model>("dragon"));
        StatType[] stats = [StatType.Damage, StatType.FireRate, StatType.Range, StatType.Income, StatType.CriticalHitDamageMultiplier];
        for (int i = 0; i < stats.Length; i++)
        {
            // The first two stats are full-width rows at heights 610 and 712. The other three
            // share one line at 820, starting at 20, 300 and 580, and are made compact after Init.
            var row = body.Add(i < 2 ? new StatView().At(0, 610 + i * 102, 880, 92) : new StatView().At(20 + (i - 2) * 280, 820, 280, 92));
            row.Setup(stats[i]);
            row.Init(0.48f * (i + 1));
            if (i >= 2)
            {
                row.MakeCompact();
            }
        }

        // 12.7 minutes is 12 minutes and 42 seconds.
        body.Add(new Kit.Countdown($"{"stopwatch".SpriteName()} ", 50).At(0, 940, 880, 70)).CountFor(TimeSpan.FromMinutes(12.7));
        body.Add(new Kit.CostButton(UIColor.Blue, "LEVEL UP").At(0, 1050, 340, 170)).SetCost(CurrencyType.Coin, 10);
        body.Add(new Kit.CostButton(UIColor.Green, "UPGRADE").At(360, 1050, 520, 170)).SetCost((CurrencyType.Coin, 5), (CurrencyType.PetFood, 50_400));
        return window;
    }

    private static void Track()
    {
        var window = new Kit.Window("REWARD TRACK", UIColor.Purple, 1000, 1500);
        // The window is attached before the track is added and shown, so the track is filled while
        // it is already part of the UI.
        Show(window);
        window.Body.Add(new RewardTrackView().Inset(-10, 20, -10, 0)).Show([.. Enumerable.Range(0, 8).Select(Step)]);

        // Types repeat after seven seeds, and amounts grow with the square: seed 0 gives 5, seed 3
        // gives 140.
        static RewardInfo Reward(int seed) => new(_rewardTypes[seed % _rewardTypes.Length], 5 + seed * seed * 15);

        // Covers the combinations of the two statuses: step 0 is claimed in both, step 1 is
        // claimable in both, step 2 is claimable only in the first, and later steps are locked.
        // Steps 1, 4 and 7 have two premium rewards, the others one.
        static RewardStepData Step(int index) => new(
            index,
            new() { FreeRewards = [Reward(index)], PremiumRewards = index % 3 == 1 ? [Reward(index + 2), Reward(index + 3)] : [Reward(index + 2)] },
            index < 1 ? StepStatus.Claimed : index < 3 ? StepStatus.Claimable : StepStatus.Locked,
            index < 1 ? StepStatus.Claimed : index < 2 ? StepStatus.Claimable : StepStatus.Locked);
    }

    private static void Compensation()
    {
        var popups = UIManager.Instance.PopupController;
        // TriggerPopup takes what Register returns, so the popup has to be registered first.
        popups.TriggerPopup(popups.Register(new CompensationExample()));
    }

    /// <summary>
    /// GetDialog is given only the type, so all the content is passed to the base class from a
    /// constructor without parameters.
    /// </summary>
    private sealed class AlternatingExample() : AlternatingFeatureInfoDialog(
        "CHAMPIONS",
        UIColor.Purple,
        new("Collect tokens", "champion_unlock_token"),
        new("Unlock a champion", "viking"),
        new("Put it in a slot", "stat_champion"),
        new("It casts its skill in every run", "fire"));

    private sealed class VerticalExample() : VerticalFeatureInfoDialog(
        "PETS",
        UIColor.Green,
        new(new FeatureViewData("Summon eggs", "pet_egg")),
        new(new FeatureViewData("Unlock pets", "owl"), new("Level them up", "pet_food"), new("Equip them", "paw")),
        new(new FeatureViewData("They fight beside your crowd", "dragon")));

    private sealed class CompensationExample() : CompensationPopup("A GIFT FOR YOU", "Pets have changed. Here is everything that you spent on your old ones.")
    {
        protected override List<(CurrencyType Currency, float Amount)> GetRewards() => [(CurrencyType.Diamond, 450), (CurrencyType.PetFood, 12_000)];

        /// <summary>
        /// Claiming credits the example amounts through the base class, so it changes the balances
        /// of the running game.
        /// </summary>
        protected override void Claim() => CreditRewards();
    }
}
