/*
 * Runs an idle upgrade tile from display to purchase. Init loads the era's settings, subscribes to
 * balance, upgrade and stat events, and refreshes; Exit must follow to unsubscribe. Each refresh
 * goes through UpdateUI, which sets the level and then chooses maximum or purchase mode. A tap
 * either slides to the shop or executes an IdleUpgradeCommand, and the events bring the tile up to
 * date. Subclasses supply type, colour, icon and name, and may override the hooks.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Player;
using Game.Ui;

namespace Game.Screens;

/// <summary>Shows one idle upgrade with its level and price, and buys the next level when it is tapped.</summary>
public abstract class UpgradeButton : Kit.UpgradeTile
{
    private const float PunchSeconds = 0.3f;

    private static readonly Vector3 _punchScale = new(0.1f);

    private Tween _clickTween;
    /// <summary>
    /// The displayed level, which a subclass may set apart from SavedLevel, as EvolveUpgradeButton
    /// does.
    /// </summary>
    private int _level;

    protected UpgradeButton(UpgradeType upgradeType, UIColor color, string icon, string name)
        : base(color, icon, name)
    {
        UpgradeType = upgradeType;
        // An empty setting keeps the property non-null until Init finds the era's own.
        UpgradeCardData = new UpgradeCardDataSettings { data = new UpgradeCardData { upgradeType = upgradeType } };
        Clicked += HandleClick;
    }

    public UpgradeType UpgradeType { get; }

    /// <summary>True if a tap buys the upgrade or leads to the shop.</summary>
    public bool IsExecutable => Interactable;

    /// <summary>
    /// Follows the look, not Interactable: an unaffordable diamond price is Disabled here yet
    /// IsExecutable.
    /// </summary>
    public ButtonColorState ColorState => LooksDisabled ? ButtonColorState.Disabled : ButtonColorState.Enabled;

    /// <summary>Price of the next level.</summary>
    public float Price { get; private set; }

    /// <summary>Currency of <see cref="Price"/>.</summary>
    public CurrencyType CurrencyType { get; private set; }

    public string LevelText => LevelLabel.Text;

    public string PriceText => PriceTag.Text;

    /// <summary>
    /// Tests the displayed level, so the answer is only current after SetLevel.
    /// </summary>
    public bool IsMaxLevel => UpgradeCardData.IsMaxLevel(_level);

    /// <summary>Prices and gains in the current era.</summary>
    protected UpgradeCardDataSettings UpgradeCardData { get; private set; }

    /// <summary>The upgrade's level in the saved game.</summary>
    public int SavedLevel => IdleUpgradeCommand.GetSavedLevel(PlayerData.Current, UpgradeType);

    protected override AudioTypes PressSound => AudioTypes.IdleButton;

    private static Era Era => GameplayRuntimeConfig.CurrentEra;

    public void Init()
    {
        // Looked up on each Init because the era may have changed. If the era has no entry, the
        // button logs that and carries on with the settings it had.
        if (Era.IdlePanelData.Upgrades.TryGetValue(UpgradeType, out var settings))
        {
            UpgradeCardData = settings;
        }
        else
        {
            Log.Write($"{Era.EraName} idle panel data doesn't have data for {UpgradeType}!");
        }

        SubscribeEvents();
        UpdateData();
    }

    public void Exit()
    {
        UnsubscribeEvents();
        // Ends a running punch at once, so the tile isn't left at an odd scale.
        _clickTween.Complete();
    }

    /// <summary>Refreshes the button from the saved level.</summary>
    public virtual void UpdateData() => UpdateUI(SavedLevel);

    /// <summary>
    /// An override must call the base and have a matching removal in UnsubscribeEvents, or handlers
    /// pile up with each Init.
    /// </summary>
    protected virtual void SubscribeEvents()
    {
        CurrencyManager.OnBalanceChanged += BalanceChanged;
        PlayerManager.OnPlayerIdleUpgraded += UpdateData;
        StatsCalculator.OnStatChange += StatsChanged;
    }

    protected virtual void UnsubscribeEvents()
    {
        CurrencyManager.OnBalanceChanged -= BalanceChanged;
        PlayerManager.OnPlayerIdleUpgraded -= UpdateData;
        StatsCalculator.OnStatChange -= StatsChanged;
    }

    /// <summary>Refreshes stat-dependent values, keeping the displayed level.</summary>
    protected virtual void RefreshUpgradeButton() => UpdateUI(_level);

    protected void UpdateUI(int level)
    {
        // Must come first, because IsMaxLevel reads the level set here. At the maximum, Price and
        // CurrencyType keep their earlier values.
        SetLevel(level);
        if (IsMaxLevel)
        {
            SetMaxLevelMode();
        }
        else
        {
            (CurrencyType, Price) = UpgradeCardData.GetPrice(level);
            SetPurchaseMode();
        }
    }

    protected void SetLevel(int level)
    {
        _level = level;
        // The label depends on IsLastLevel, while the button's mode depends on IsMaxLevel.
        LevelLabel.Text = UpgradeCardData.IsLastLevel(level) ? "Max" : $"Level {level}";
    }

    protected virtual void SetMaxLevelMode()
    {
        Interactable = false;
        LooksDisabled = true;
        PriceTag.Show(UIColor.Grey, "MAX");
    }

    /// <summary>Plays the visual effect of a purchase.</summary>
    protected virtual void PlayEffect()
    {
    }

    /// <summary>A diamond price that is too high stays clickable, because the shop sells diamonds.</summary>
    private void SetPurchaseMode()
    {
        bool canPay = CurrencyType.CanPay(Price);
        // With too few coins the button is grey and dead; with too few diamonds it is grey but can
        // be tapped.
        Interactable = canPay || CurrencyType == CurrencyType.Diamond;
        LooksDisabled = !canPay;
        // A currency without a sprite name gets a blank in place of its icon.
        string icon = CurrencySpriteNameDictionary.Current.Dictionary.TryGetValue(CurrencyType, out string? name) ? name.SpriteName() : " ";
        PriceTag.Show(canPay ? UIColor.Orange : UIColor.Grey, BalanceFormatter.FormatAmount(Price, icon));
    }

    private void HandleClick()
    {
        // Finishes the previous punch first, so quick taps don't add up their scaling.
        _clickTween.Complete();
        _clickTween = MainView.Punch(TransformChannel.Scale, _punchScale, PunchSeconds, vibrato: 1);
        // SetPurchaseMode leaves an unaffordable button clickable only for diamonds, hence the
        // shop.
        if (!CurrencyType.CanPay(Price))
        {
            UIManager.Instance.Navigation.SlideTo(NavigationState.Shop);
            return;
        }

        OmbreluxLogger.Current.SendButtonEvent(UpgradeType.ToString());
        PlayEffect();
        // Buys the level after the saved one, not after the displayed one, at the price from the
        // last refresh.
        new IdleUpgradeCommand(SavedLevel + 1, UpgradeCardData, Price, CurrencyType).Execute();
    }

    /// <summary>
    /// Refreshes for every currency, since the price's own currency can change with the level.
    /// </summary>
    private void BalanceChanged(CurrencyType currency) => UpdateData();

    private void StatsChanged(StatChangeParams change)
    {
        // Calls the overridable refresh rather than UpdateData, so the base keeps its displayed
        // level while a subclass can read the level anew.
        if (change.StatType is StatType.WarriorUpgrade or StatType.IdlePriceDiscount)
        {
            RefreshUpgradeButton();
        }
    }
}

public sealed class AddWarriorUpgradeButton() : UpgradeButton(UpgradeType.AddWarrior, UIColor.Purple, "warriors", "Warriors");

public sealed class TimeMachineUpgradeButton() : UpgradeButton(UpgradeType.TimeMachine, UIColor.Blue, "time_machine", "Time Machine");

public sealed class IncomeUpgradeButton() : UpgradeButton(UpgradeType.Income, UIColor.Green, "upgrade_income", "Income");

public sealed class FireRateUpgradeButton() : UpgradeButton(UpgradeType.FireRate, UIColor.Blue, "upgrade_fire_rate", "Fire Rate")
{
    /// <summary>
    /// Without a PlayerManager the effect is skipped and the purchase still goes ahead.
    /// </summary>
    protected override void PlayEffect() => GameManager.Instance.PlayerManager?.PlayFireRateParticle();
}

/// <summary>The only upgrade that the player keeps in the next era.</summary>
public sealed class RangeUpgradeButton() : UpgradeButton(UpgradeType.Range, UIColor.Purple, "upgrade_range", "Range");
