using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// Shows one idle upgrade with its level and price, and buys more levels when it is tapped. A press that turns into a drag buys nothing:
/// the player wanted to start the run and steer.
/// </summary>
public abstract class UpgradeButton : Kit.UpgradeTile
{
    private const float PunchSeconds = 0.3f;

    /// <summary>In canvas units; a hand that clicks in passing moves less.</summary>
    private const float MaxTapDistance = 50;

    private static readonly Vector3 _punchScale = new(0.1f);

    private Tween _clickTween;
    private int _level;
    private Vector2 _pressedAt;
    private bool _isDragged;

    protected UpgradeButton(UpgradeType upgradeType, UIColor color, string icon, string name)
        : base(color, icon, name)
    {
        UpgradeType = upgradeType;
        GainLabel.Color = upgradeType == UpgradeType.Income ? Kit.Gold : IdleStatsPanel.GainColor;
        UpgradeCardData = new UpgradeCardDataSettings { data = new UpgradeCardData { upgradeType = upgradeType } };
        Pressed += touch => (_pressedAt, _isDragged) = (touch.Position, false);
        Released += touch => _isDragged = Vector2.Distance(touch.Position, _pressedAt) > MaxTapDistance;
        Clicked += HandleClick;
    }

    public UpgradeType UpgradeType { get; }

    /// <summary>True if a tap buys the upgrade or leads to the shop.</summary>
    public bool IsExecutable
    {
        get;
        private set
        {
            field = value;
            SetButtonColorState(value ? ButtonColorState.Enabled : ButtonColorState.Disabled);
        }
    }

    public ButtonColorState ColorState { get; private set; }

    /// <summary>What the next purchase adds to the power, or to the income, as a share.</summary>
    public float Gain { get; private set; }

    /// <summary>Price of the next purchase.</summary>
    public float Price { get; private set; }

    /// <summary>Currency of <see cref="Price"/>.</summary>
    public CurrencyType CurrencyType { get; private set; }

    public string LevelText => LevelLabel.Text;

    public string PriceText => PriceTag.Text;

    public bool IsMaxLevel => IdleUpgradeRules.IsMaxLevel(UpgradeCardData, _level);

    /// <summary>Prices and gains in the current era.</summary>
    protected UpgradeCardDataSettings UpgradeCardData { get; private set; }

    /// <summary>The upgrade's level in the saved game.</summary>
    public abstract int SavedLevel { get; }

    protected override AudioTypes PressSound => AudioTypes.IdleButton;

    private static Era Era => GameplayRuntimeConfig.Instance.CurrentEra;

    public void Init()
    {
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
        _clickTween.Complete();
    }

    public static void GetUpgrade(IdleUpgradeCommand idleUpgradeCommand) => idleUpgradeCommand.Execute();

    /// <summary>Refreshes the button from the saved level.</summary>
    public virtual void UpdateData() => UpdateUI(SavedLevel);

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
        SetLevel(level, 1 + UpgradeCardData.CountPurchases(level));
        if (IsMaxLevel)
        {
            EffectLabel.Text = GainLabel.Text = "";
            SetMaxLevelMode();
        }
        else
        {
            int nextLevel = UpgradeCardData.GetNextLevel(level);
            Gain = UpgradeGain.Get(UpgradeCardData, level, nextLevel);
            EffectLabel.Text = UpgradeGain.Describe(UpgradeCardData, level, nextLevel);
            GainLabel.Text = $"+{MathF.Max(0.01f, Gain):0%}";
            (CurrencyType, Price) = IdleUpgradeRules.GetPrice(UpgradeCardData, level);
            SetPurchaseMode();
        }
    }

    /// <param name="shownLevel">Rises by one with each purchase, which may bring several levels.</param>
    protected void SetLevel(int level, int shownLevel)
    {
        _level = level;
        LevelLabel.Text = UpgradeCardData.IsLastLevel(level) ? "Max" : $"Level {shownLevel}";
    }

    protected virtual void SetMaxLevelMode()
    {
        IsExecutable = Interactable = false;
        PriceTag.Show(UIColor.Grey, "MAX");
    }

    /// <summary>Plays the visual effect of a purchase.</summary>
    protected virtual void PlayEffect()
    {
    }

    private void SetPurchaseMode()
    {
        bool canPay = CurrencyType.CanPay(Price);
        Interactable = true; // an unaffordable price still explains a tap
        IsExecutable = canPay || CurrencyType == CurrencyType.Diamond;
        SetButtonColorState(canPay ? ButtonColorState.Enabled : ButtonColorState.Disabled);
        string icon = CurrencySpriteNameDictionary.Current.Dictionary.TryGetValue(CurrencyType, out string? name) ? name.SpriteName() : " ";
        PriceTag.Show(canPay ? UIColor.Orange : UIColor.Grey, BalanceFormatter.FormatAmount(MathF.Ceiling(Price), icon));
    }

    private void SetButtonColorState(ButtonColorState state)
    {
        ColorState = state;
        LooksDisabled = state == ButtonColorState.Disabled;
    }

    private void HandleClick()
    {
        if (_isDragged)
        {
            return;
        }

        if (!CurrencyType.CanPay(Price))
        {
            GoToShop();
            return;
        }

        _clickTween.Complete();
        _clickTween = MainView.Punch(TransformChannel.Scale, _punchScale, PunchSeconds, vibrato: 1);
        Haptics.Tap();
        OmbreluxLogger.Current.SendButtonEvent(UpgradeType.ToString());
        PlayEffect();
        var (level, gain, price, currency) = (SavedLevel, GainLabel.Text, PriceText, CurrencyType);
        GetUpgrade(new IdleUpgradeCommand(UpgradeCardData.GetNextLevel(level), UpgradeCardData, Price, CurrencyType));
        if (SavedLevel > level)
        {
            UIManager.Instance.HomePanel.IdleStatsPanel.ShowUpgrade(GainLabel, gain, UpgradeType == UpgradeType.Income ? Era.IdleCurrencyType : null);
            string news = UpgradeShow.Play(UpgradeType, SavedLevel - level, LevelManager.Instance.CurrentLevel!);
            UIManager.Instance.LevelStarterButton.Announce(currency == CurrencyType.IdleUpgradeToken ? $"Paid with {price}" : news);
        }
    }

    /// <summary>The shop sells diamonds, but no coins.</summary>
    private void GoToShop()
    {
        if (CurrencyType == CurrencyType.Diamond)
        {
            UIManager.Instance.Navigation.SlideTo(NavigationState.Shop);
        }
    }

    private void BalanceChanged(CurrencyType currency) => UpdateData();

    private void StatsChanged(StatChangeParams change)
    {
        if (change.StatType is StatType.WarriorUpgrade or StatType.IdlePriceDiscount)
        {
            RefreshUpgradeButton();
        }
    }
}
