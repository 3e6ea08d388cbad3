using Engine;
using Game.Core;
using Game.Hero.Screens;
using Game.Integration;
using Game.Integration.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Rewarded ads and their buttons.</summary>
internal sealed class RewardedAdPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        new("rewarded-video") { Open = () => Press(isFree: false), SettleSeconds = 2.5f },
        new("rewarded-free") { Open = () => Press(isFree: true), SettleSeconds = 1.6f },
        new("rewarded-buttons") { Open = () => Buttons(used: 0) },
        new("rewarded-buttons-used") { Open = () => Buttons(used: 1) },
        new("rewarded-buttons-closed") { Open = () => Buttons(used: 9) },
        new("house-banner") { Open = static () => Network.ShowBanner("") },
        new("house-interstitial") { Open = static () => Network.ShowInterstitial(""), SettleSeconds = 2.5f },
        new("no-video") { Open = () => Scenes.Find<RewardedAdUIManager>()!.ShowAdsNotReadyText(), SettleSeconds = 0.5f },
    ];

    private static IAdNetwork Network => PavlorAdvertisementManager.Instance.Network;

    /// <summary>Presses an ad button: the day's first reward is free, later ones need a video.</summary>
    private static void Press(bool isFree)
    {
        var button = UIManager.Instance.DialogsParent.Add(new FreeDiamondRwButton { Size = new(420, 150), Position = new(0, 120) });
        CountersOf(button).FreeCount = isFree ? 0 : 1;
        button.Init();
        Host.Current.Run(PressSoon(button));
    }

    /// <param name="used">The free claims and videos that each button has used today.</param>
    private static void Buttons(int used)
    {
        Settings.Get<AdRemoteConfig>().useAddEnergyRW = true;
        RWAdButton[] buttons =
        [
            new FreeDiamondRwButton(), new AddEnergyRwButton(), new AddEnergyRwButtonV2(), new AddWarriorRwButton(), new CommonChestRwButton(),
            new MultiplyCurrencyRwButton { Text = "video".SpriteName() + " x3" }, MakeGeneric(),
        ];
        var page = UIManager.Instance.DialogsParent.Add(new Kit.Page("VIDEOS"));
        for (int row = 0; row < buttons.Length; row++)
        {
            var button = buttons[row];
            int centerY = 310 + row * 210;
            var counters = CountersOf(button);
            counters.DailyCount = Math.Min(used, button.RwAdSource!.DailyLimit);
            counters.FreeCount = used;
            page.Add(new Kit.Text(button.GetType().Name, 36).CenterAt(280, centerY, 480, 60));
            page.Add(button is AddWarriorRwButton ? button.CenterAt(770, centerY) : button.CenterAt(770, centerY, 460, 150));
            button.Init();
        }
    }

    private static RWAdSourceData CountersOf(RWAdButton button) =>
        AdData.Current.GetDataByGUID(button.RwAdSource!.Guid);

    private static IEnumerator<Wait> PressSoon(Button button)
    {
        yield return Wait.Seconds(1);
        button.Click();
    }

    private static GenericRewardedAdButton MakeGeneric()
    {
        var button = new GenericRewardedAdButton();
        button.Setup(Tables.Get<RWAdSource>("ads/free_pickaxe"));
        return button;
    }
}
