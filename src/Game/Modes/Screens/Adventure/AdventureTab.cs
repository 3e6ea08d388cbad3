using Engine;
using Game.Core;
using Game.Data;
using Game.Integration.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>A mode's page of the adventure panel: a showcase, a strip of five levels, the next reward and the play button.</summary>
public abstract class AdventureTab(Challenge challenge, string teaser)
    : PanelTabBase(challenge.Title, new NavigationPanelLockController(challenge.FeatureState, challenge.Icon, teaser))
{
    public const int CellCount = 5;

    private const float Width = 1032, CellSpacing = 206, StripY = 500, ShowcaseBottom = 668;

    private readonly List<AdventureCell> _cells = [];
    private readonly CurrencyType[] _ticket = [challenge.CostCurrencyType];
    private Action<CurrencyLabelView, Label, float>? _ticketFormatter;
    private Kit.Text _heading = null!;
    private Kit.Text _levelText = null!;
    private Kit.Text _rewardText = null!;
    private (float Tickets, bool IsNew, bool HasVideos, int Minutes) _shownState;
    private (int Number, int Level) _shownLevel;

    public Kit.Button PlayButton { get; private set; } = null!;

    public GenericRewardedAdButton VideoButton { get; private set; } = null!;

    public IReadOnlyList<AdventureCell> Cells => _cells;

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    public override ReadOnlySpan<CurrencyType> FeatureCurrenciesToDisplay => _ticket;

    public override bool ShouldEnablePanelIndicator => challenge.ShouldEnableIndicator;

    /// <summary>The large card at the top, at least 800 high, for the mode's own picture.</summary>
    protected Kit.Showcase Showcase { get; private set; } = null!;

    /// <summary>The current battle's or dungeon's number, from 1.</summary>
    protected abstract int Number { get; }

    /// <summary>The next level's number, from 1.</summary>
    protected abstract int LevelNumber { get; }

    /// <summary>Shown in the showcase's corner.</summary>
    protected abstract string Heading { get; }

    protected override bool ShowsIndicator => !IsShown && ShouldEnablePanelIndicator;

    private (float Tickets, bool IsNew, bool HasVideos, int Minutes) CurrentState => (
        challenge.CostCurrencyType.Balance(),
        challenge.IsNew,
        challenge.HasVideosLeft,
        challenge.HasTicket ? 0 : (int)GameClock.UntilMidnight.TotalMinutes);

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        base.Setup(tabButton, panel);
        DataDailyCalculator.OnDailyCalculatorCheck += RefreshIfChanged;
        WatchCurrencies(RefreshIfChanged, challenge.CostCurrencyType);
    }

    /// <summary>Fills <see cref="Cells"/> and the showcase.</summary>
    protected abstract void Populate();

    /// <summary>An override calls this first, then adds its picture to <see cref="Showcase"/>.</summary>
    protected override void Build()
    {
        Showcase = Content.Add(new Kit.Showcase(Width, 1000, challenge.Color).Inset(24, 8, 24, ShowcaseBottom));
        _heading = Content.Add(new Kit.Title(size: 60) { Anchor = Anchor.TopLeft, Position = new(64, -36), Size = new(600, 84), Align = Anchor.Left });
        Content.Add(new Kit.Panel("bar") { Anchor = Anchor.Bottom.WithCenterPivot(), Position = new(0, StripY + 30), Size = new(CellSpacing * (CellCount - 1), 26) });
        for (int i = 0; i < CellCount; i++)
        {
            _cells.Add(Content.Add(new AdventureCell { Anchor = Anchor.Bottom.WithCenterPivot(), Position = new((i - CellCount / 2) * CellSpacing, StripY + 30) }));
        }

        BuildRewardRow();
        PlayButton = Content.Add(new Kit.Button(UIColor.Green, size: 72) { OnClick = Play });
        VideoButton = Content.Add(new GenericRewardedAdButton(size: 72));
        VideoButton.Setup(challenge.RwAdSource!);
        foreach (var button in (Kit.Button[])[PlayButton, VideoButton])
        {
            button.Anchor = Anchor.Bottom;
            button.Position = new(0, 40);
            button.Size = new(640, 156);
        }
    }

    protected override void OnShown()
    {
        challenge.MarkSeen();
        Panel.HeaderLabel.OverrideHeaderText(RecurringText.Of($"{Name} {Number}"));
        Panel.HeaderLabel.GetCurrencyLabel(challenge.CostCurrencyType)?.View.OverrideSetValueDelegate(_ticketFormatter ??= FormatTickets);
        if (_shownLevel != (Number, LevelNumber))
        {
            _shownLevel = (Number, LevelNumber);
            ShowLevel();
        }

        VideoButton.Init();
        UpdateButtonVisual();
    }

    protected override void OnHidden() => RefreshIndicator();

    private void ShowLevel()
    {
        _heading.Text = Heading;
        _levelText.Text = $"LEVEL {LevelNumber}\n<size=66%>Victory reward";
        _rewardText.Text = string.Join("   ", challenge.Rewards.Select(static reward => $"{reward.RewardType.AsCurrencyType().InlineIcon()} {reward.Amount:0.#}"));
        Populate();
    }

    private void BuildRewardRow() => Content.Add(new Kit.Panel("panel_dark")
    {
        Anchor = Anchor.Bottom,
        Position = new(0, 216),
        Size = new(Width, 140),
        Children =
        [
            _levelText = new Kit.Text(size: 48) { Anchor = Anchor.Left, Position = new(44, 0), Size = new(380, 110), Align = Anchor.Left },
            _rewardText = new Kit.Text(size: 64) { Anchor = Anchor.Right, Position = new(-44, 0), Size = new(560, 100), Align = Anchor.Right },
        ],
    });

    private void FormatTickets(CurrencyLabelView view, Label label, float tickets)
    {
        if (tickets > 0)
        {
            label.Write($"{tickets:0.#}/{challenge.DailyLimit:0.#}");
        }
        else
        {
            label.Text = RWAdButton.TimeToMidnightText;
        }
    }

    private void RefreshIfChanged()
    {
        if (_shownState == CurrentState)
        {
            return;
        }

        _shownState = CurrentState;
        RefreshIndicator();
        if (IsShown)
        {
            UpdateButtonVisual();
        }
    }

    private void UpdateButtonVisual()
    {
        VideoButton.Active = !challenge.HasTicket && challenge.HasVideosLeft;
        PlayButton.Active = !VideoButton.Active;
        PlayButton.LooksDisabled = !challenge.HasTicket;
        PlayButton.Text = RecurringText.Of($"{challenge.CostCurrencyType.InlineIcon()} PLAY");
        Panel.HeaderLabel.GetCurrencyLabel(challenge.CostCurrencyType)?.RefreshValue();
    }

    private void Play()
    {
        Haptics.Tap();
        if (challenge.HasTicket)
        {
            challenge.Enter();
        }
        else
        {
            UIManager.Instance.NotificationBoxController.DisplayNotification($"New tickets in {RWAdButton.TimeToMidnightText}!", PlayButton);
        }
    }
}
