/*
 * Creates one button per tool and keeps them in step with the rules through events. Init
 * subscribes and Exit unsubscribes, so they must be called in pairs: a second Init would run each
 * handler twice. Other classes reach a button by name or, through Find, by its currency.
 */
using Engine;
using Game.Data;
using Game.Integration;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>The three tool buttons, with the countdown to the next pickaxe.</summary>
public sealed class MineCellEffectorVisualsController : Kit.Panel
{
    public const float Height = 316;

    public MineCellEffectorVisualsController()
        : base("panel_dark")
    {
        Anchor = Anchor.Bottom;
        Position = new(0, 24);
        Size = new(1032, Height);
        Buttons =
        [
            PickaxeMineEffectorButton = new(MineCellEffector.PickaxeEffector, Tables.Get<RWAdSource>("ads/add_pickaxe")),
            DrillMineEffectorButton = new(MineCellEffector.DrillEffector, Tables.Get<RWAdSource>("ads/add_drill")),
            DynamiteMineEffectorButton = new(MineCellEffector.DynamiteEffector, Tables.Get<RWAdSource>("ads/add_dynamite")),
        ];
        for (int i = 0; i < Buttons.Count; i++)
        {
            // Centres the row on the panel at -334, 0 and 334. The buttons are 300 wide, which
            // leaves gaps of 34.
            Add(Buttons[i]).Position = new((i - 1) * 334, 0);
        }
    }

    public MineCellEffectorButton PickaxeMineEffectorButton { get; }

    public MineCellEffectorButton DrillMineEffectorButton { get; }

    public MineCellEffectorButton DynamiteMineEffectorButton { get; }

    public List<MineCellEffectorButton> Buttons { get; }

    private static MineCellEffectorsController Tools => MineManager.Instance.MineCellEffectorsController;

    /// <summary>
    /// Null for a currency without a button. The board takes that as the sign to pay into the
    /// header instead.
    /// </summary>
    public MineCellEffectorButton? Find(CurrencyType currency) => Buttons.Find(button => button.MineCellEffector.CurrencyType == currency);

    public void Init()
    {
        // Buttons drop their old in-flight amounts before RefreshView starts the countdown.
        Buttons.ForEach(static button => button.Init());
        RefreshView();
        Tools.OnToolAdded += OnToolAdded;
        Tools.OnManualUpdate += UpdateCountdownText;
        RewardedService.OnRWAdWatched += OnRWAdWatched;
    }

    /// <summary>
    /// The events can outlive a visit to the screen, so a handler left on them would go on
    /// refreshing the buttons.
    /// </summary>
    public void Exit()
    {
        Tools.OnToolAdded -= OnToolAdded;
        Tools.OnManualUpdate -= UpdateCountdownText;
        RewardedService.OnRWAdWatched -= OnRWAdWatched;
    }

    public void RefreshView()
    {
        Buttons.ForEach(static button => button.RefreshView());
        UpdateCountdownText();
    }

    private void UpdateCountdownText()
    {
        if (Tools.IsPickaxeFull)
        {
            PickaxeMineEffectorButton.Countdown.Stop();
        }
        else
        {
            // Starts again from the rules' remaining time at each update, so the display can't
            // drift away from it.
            PickaxeMineEffectorButton.Countdown.CountFor(TimeSpan.FromSeconds(Tools.GetLeftTimeInSeconds()));
        }
    }

    private void OnToolAdded(CurrencyType tool, bool updateImmediate)
    {
        // Without updateImmediate the shown amounts stay as they are until a later refresh.
        if (updateImmediate)
        {
            RefreshView();
        }
    }

    private void OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result) => RefreshView();
}
