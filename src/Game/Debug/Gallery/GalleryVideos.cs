/*
 * Shows rewarded video buttons in chosen states by writing their counters for the day before they
 * are initialized. Press puts up a single button and clicks it after a second, while Buttons lists
 * one of each kind beside its type name. Both reach the counters through CountersOf, which finds
 * them in the saved ad data by the Guid of the button's source, so a button must have its source
 * first.
 */
using Engine;

namespace Game;

/// <summary>Videos that pay, and the buttons that offer them.</summary>
internal static class GalleryVideos
{
    /// <summary>A button is pressed: the first reward of a day comes at once, the next one after a video.</summary>
    public static void Press(bool isFree)
    {
        var button = UIManager.Instance.DialogsParent.Add(new FreeDiamondRwButton { Size = new(420, 150), Position = new(0, 120) });
        CountersOf(button).FreeCount = isFree ? 0 : 1;
        button.Init();
        Host.Current.Run(PressSoon(button));
    }

    /// <param name="used">Free claims and videos of today, by each button.</param>
    public static void Buttons(int used)
    {
        // Switched on in the shared configuration before any button is initialized, and it stays
        // on after the page.
        ConfigurationManager.Instance.ConfigurationSO.AdRemoteConfig.useAddEnergyRW = true;
        RWAdButton[] buttons =
        [
            new FreeDiamondRwButton(), new AddEnergyRwButton(), new AddEnergyRwButtonV2(), new AddWarriorRwButton(), new CommonChestRwButton(),
            new MultiplyCurrencyRwButton { Text = "video".SpriteName() + " x3" }, MakeGeneric(),
        ];
        var page = UIManager.Instance.DialogsParent.Add(new Kit.Page("VIDEOS"));
        for (int row = 0; row < buttons.Length; row++)
        {
            var (button, middle) = (buttons[row], 310 + row * 210);
            // Only the daily count is held to the button's limit: with 9 used and a limit of 3 it
            // becomes 3, while the free count is 9.
            var counters = CountersOf(button);
            (counters.DailyCount, counters.FreeCount) = (Math.Min(used, button.RwAdSource!.DailyLimit), used);
            page.Add(new Kit.Words(button.GetType().Name, 36).Around(280, middle, 480, 60));
            // The warrior button is only given a center and keeps its own size; the others are
            // made 460 by 150.
            page.Add(button is AddWarriorRwButton ? button.Middle(770, middle) : button.Around(770, middle, 460, 150));
            button.Init();
        }
    }

    private static RWAdSourceData CountersOf(RWAdButton button) =>
        DataManager.Instance.GetSaveableData<AdData>().GetDataByGUID(button.RwAdSource!.Guid);

    private static IEnumerator<Wait> PressSoon(Button button)
    {
        yield return Wait.Seconds(1);
        button.Clicked!();
    }

    private static GenericRewardedAdButton MakeGeneric()
    {
        // This kind takes its source from a table through Setup, which must be done before Buttons
        // reads RwAdSource.
        var button = new GenericRewardedAdButton();
        button.Setup(Tables.Get<RWAdSource>("ads/free_pickaxe"));
        return button;
    }
}
