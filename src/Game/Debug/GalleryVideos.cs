/*
 * Shows the buttons for rewarded videos, in their different states, and the note that no video is
 * ready. Press runs inside a GalleryGame and presses the button by itself, while the other pages
 * go through Page, whose coroutine starts the managers before it fills the canvas. The counts in
 * AdData are written before a button's Init, so that it starts from the state to be shown.
 */
using Engine;

namespace Game;

/// <summary>Videos that pay, and the buttons that offer them.</summary>
internal static class GalleryVideos
{
    /// <summary>A button is pressed: the first reward of a day comes at once, the next one after a video.</summary>
    public static SceneObject Press(bool isFree) => new GalleryGame(State.Menu, era: 1, level: 6)
    {
        Then = () =>
        {
            var button = UIManager.Instance.DialogsParent.Add(new FreeDiamondRwButton { Size = new(420, 150), Position = new(0, 120) });
            // A FreeCount of 0 leaves the first, free claim open; 1 marks it as taken, so the
            // press leads to a video.
            DataManager.Instance.GetSaveableData<AdData>().GetDataByGUID(button.RwAdSource!.Guid).FreeCount = isFree ? 0 : 1;
            button.Init();
            Host.Current.Run(PressSoon(button));
        },
    };

    public static SceneObject NotReady() => Page(static _ => new RewardedAdUIManager().ShowAdsNotReadyText());

    /// <param name="used">Free claims and videos of today, by each button.</param>
    public static SceneObject Buttons(int used) => Page(place =>
    {
        // Changes the shared configuration and level data, not a copy for this page, so the values
        // stay after the page is built.
        ConfigurationManager.Instance.ConfigurationSO.AdRemoteConfig.useAddEnergyRW = true;
        var progress = DataManager.Instance.GetSaveableData<LevelData>();
        (progress.eraIndex, progress.currentLevelIndex) = (2, 3);
        // Follows the change of era and level, so that the runtime configuration is worked out
        // from the new progress.
        GameplayRuntimeConfig.Instance.Refresh();
        RWAdButton[] buttons =
        [
            new FreeDiamondRwButton(), new AddEnergyRwButton(), new AddEnergyRwButtonV2(), new AddWarriorRwButton(), new CommonChestRwButton(),
            new MultiplyCurrencyRwButton { Text = Kit.IconTag("video") + " x3" }, MakeGeneric(),
        ];
        place.Add(new Kit.Page("VIDEOS"));
        for (int row = 0; row < buttons.Length; row++)
        {
            // Rows are 210 apart: the first button is centred at 310, the seventh at 1570.
            var (button, middle) = (buttons[row], 310 + row * 210);
            // DailyCount stops at the source's limit but FreeCount does not: with used = 5 and a
            // limit of 3 they become 3 and 5.
            var data = DataManager.Instance.GetSaveableData<AdData>().GetDataByGUID(button.RwAdSource!.Guid);
            (data.DailyCount, data.FreeCount) = (Math.Min(used, button.RwAdSource.DailyLimit), used);
            place.Add(new Kit.Words(button.GetType().Name, 36).Around(280, middle, 480, 60));
            // The warrior button keeps its own size; the others are stretched to 460 by 150.
            place.Add(button is AddWarriorRwButton ? button.Middle(770, middle) : button.Around(770, middle, 460, 150));
            button.Init();
        }
    });

    private static IEnumerator<Wait> PressSoon(Button button)
    {
        yield return Wait.Seconds(1);
        // Calls the handler directly, without a touch, so one has to be attached by now, or this
        // throws.
        button.Clicked!();
    }

    private static GenericRewardedAdButton MakeGeneric()
    {
        var button = new GenericRewardedAdButton();
        button.Setup(Tables.Get<RWAdSource>("ads/free_pickaxe"));
        return button;
    }

    private static SceneObject Page(Action<Element> fill)
    {
        var place = new Element { Pin = Pin.Fill };
        return new SceneObject
        {
            Children = [new GalleryBackdrop(new SampleHome()), new Canvas { Order = CanvasOrder.Dialogs, Children = [place] }],
            Components = [new PageAction(() => Host.Current.Run(Start(place, fill)))],
        };
    }

    private static IEnumerator<Wait> Start(Element place, Action<Element> fill)
    {
        // The fill actions read data and configuration through the managers, so they have to wait
        // for this.
        yield return Wait.For(AppManager.Instance.Init());
        AdManager.Instance.Init();
        // Leaves one frame between the start of the ads and the first button that uses them.
        yield return Wait.Frame;
        fill(place);
    }
}
