using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Lists every <see cref="Challenge"/> under the time until the tickets refill.</summary>
[PanelTab(NavigationState.Challenges, 0)]
public sealed class ChallengesTab() : PanelTabBase("CHALLENGES")
{
    private const float Gap = 20;

    private readonly List<ChallengeView> _views = [];
    private List<Challenge> _challenges = [];
    private Kit.Countdown _replenishLabel = null!;
    private GameMode _lastCompletedMode;

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    public override bool ShouldEnablePanelIndicator => !Panel.IsFocused && _challenges.Exists(static challenge => challenge.ShouldEnableIndicator);

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        base.Setup(tabButton, panel);
        _challenges = [.. ReflectionUtils.CreateAll<Challenge>().Where(static challenge => challenge.IsFeatureActive).OrderBy(static challenge => challenge.Order)];
        EventBusManager.Listen<LevelCompleteEventContext>(OnLevelComplete);
        DataDailyCalculator.OnDailyCalculatorCheck += Refresh;
        RewardedService.OnRWAdWatched += (_, _) => Refresh();
    }

    public bool TryGetChallengeView(NavigationState navigationState, [NotNullWhen(true)] out ChallengeView? view)
    {
        EnsureBuilt();
        view = _views.Find(candidate => candidate.Challenge.FeatureState == navigationState);
        return view != null;
    }

    public void ForcePlayProgressFeedback(GameMode gameMode)
    {
        if (gameMode != GameMode.Unknown)
        {
            _views.Find(gameMode, static (view, mode) => view.Challenge.Mode == mode)?.PlayProgressAnimation();
        }

        _lastCompletedMode = GameMode.Unknown;
    }

    protected override void Build()
    {
        _replenishLabel = new Kit.Countdown($"{"stopwatch".SpriteName()} Tickets refill in: ") { Anchor = Anchor.Fill, Finished = CountToMidnight };
        Content.Add(new Kit.Panel("inset_dark") { Anchor = Anchor.Top, Position = new(0, -8), Size = new(ChallengeView.Width, 76), Children = [_replenishLabel] });
        foreach (var challenge in _challenges)
        {
            float y = -104 - ChallengeView.Height / 2 - _views.Count * (ChallengeView.Height + Gap);
            _views.Add(Content.Add(new ChallengeView(challenge) { Anchor = Anchor.Top.WithCenterPivot(), Position = new(0, y) }));
        }
    }

    protected override void OnShown()
    {
        _views.ForEach(static view => view.Init());
        CountToMidnight();
        ForcePlayProgressFeedback(_lastCompletedMode);
    }

    protected override void OnHidden() => _views.ForEach(static view => view.CompleteProgressAnimation());

    private void OnLevelComplete(LevelCompleteEventContext context)
    {
        if (Panel.IsFocused)
        {
            _lastCompletedMode = context.GameMode;
        }
    }

    private void CountToMidnight() => _replenishLabel.CountFor(GameClock.UntilMidnight);

    private void Refresh()
    {
        if (IsShown)
        {
            _views.ForEach(static view => view.Init());
        }

        RefreshIndicator();
    }
}
