using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>A mode's page of the adventure panel: a path of five levels and the play button.</summary>
public abstract class AdventureTab(Challenge challenge) : PanelTabBase(challenge.Title, new NavigationPanelLockController(challenge.FeatureState, challenge.Icon))
{
    public const int CellCount = 5;

    private const float PathX = 225, PathY = 136, PathStep = 212, CellScale = 1.3f;

    private readonly List<AdventureCell> _cells = [];
    private readonly CurrencyType[] _ticket = [challenge.CostCurrencyType];
    private Action<CurrencyLabelView, Label, float>? _ticketFormatter;
    private (int Number, int Level) _shownLevel;

    public Kit.Button PlayButton { get; private set; } = null!;

    public GenericRewardedAdButton VideoButton { get; private set; } = null!;

    public IReadOnlyList<AdventureCell> Cells => _cells;

    public override ReadOnlySpan<CurrencyType> FeatureCurrenciesToDisplay => _ticket;

    /// <summary>The current battle's or dungeon's number, from 1.</summary>
    protected abstract int Number { get; }

    /// <summary>The next level's number, from 1.</summary>
    protected abstract int LevelNumber { get; }

    protected override bool ShowsIndicator => !IsShown && !challenge.IsLocked && challenge.HasTicket;

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        base.Setup(tabButton, panel);
        DataDailyCalculator.OnDailyCalculatorCheck += Refresh;
        WatchCurrencies(Refresh, challenge.CostCurrencyType);
    }

    /// <summary>Fills <see cref="Cells"/>.</summary>
    protected abstract void Populate();

    protected override void Build()
    {
        for (int i = 1; i < CellCount; i++)
        {
            Content.Add(new Kit.Panel("bar") { Position = (GetPlace(i - 1) + GetPlace(i)) / 2, Size = new(400, 26), LocalAngles = new(0, 0, i % 2 == 0 ? 154 : 26) });
        }

        for (int i = 0; i < CellCount; i++)
        {
            _cells.Add(Content.Add(new AdventureCell { Position = GetPlace(i), LocalScale = new(CellScale) }));
        }

        PlayButton = Content.Add(new Kit.Button(UIColor.Green, "PLAY", size: 72) { OnClick = Play });
        VideoButton = Content.Add(new GenericRewardedAdButton(size: 72));
        VideoButton.Setup(challenge.RwAdSource!);
        foreach (var button in (Kit.Button[])[PlayButton, VideoButton])
        {
            button.Anchor = Anchor.Bottom;
            button.Position = new(0, 16);
            button.Size = new(640, 156);
        }
    }

    protected override void OnShown()
    {
        Panel.HeaderLabel.OverrideHeaderText(RecurringText.Of($"{Name} {Number}"));
        Panel.HeaderLabel.GetCurrencyLabel(challenge.CostCurrencyType)?.View.OverrideSetValueDelegate(_ticketFormatter ??= FormatTickets);
        if (_shownLevel != (Number, LevelNumber))
        {
            _shownLevel = (Number, LevelNumber);
            Populate();
        }

        VideoButton.Init();
        UpdateButtonVisual();
    }

    protected override void OnHidden() => RefreshIndicator();

    private static Vector2 GetPlace(int cell) => new(cell % 2 == 0 ? -PathX : PathX, PathY + (cell - CellCount / 2) * PathStep);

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

    private void Refresh()
    {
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
        Panel.HeaderLabel.GetCurrencyLabel(challenge.CostCurrencyType)?.RefreshValue();
    }

    private void Play()
    {
        if (challenge.HasTicket)
        {
            challenge.Enter();
        }
    }
}
