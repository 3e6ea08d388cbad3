using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Modes.Screens;

/// <summary>One entry of the challenges screen. Subclasses are found by reflection and need a parameterless constructor.</summary>
/// <param name="order">Entries are listed from the lowest value down.</param>
public abstract class Challenge(string title, NavigationState featureState, CurrencyType costCurrencyType, UIColor color, string icon, int order)
{
    public string Title => title;

    public NavigationState FeatureState => featureState;

    public CurrencyType CostCurrencyType => costCurrencyType;

    public UIColor Color => color;

    public string Icon => icon;

    public int Order => order;

    /// <summary>False to leave the entry out, because its feature is switched off.</summary>
    public virtual bool IsFeatureActive => true;

    /// <summary>A win in this mode animates the entry.</summary>
    public virtual GameMode Mode => GameMode.Unknown;

    /// <summary>False if the mode can be entered with an empty balance.</summary>
    public virtual bool UsesTickets => true;

    public abstract string ProgressText { get; }

    public abstract float DailyLimit { get; }

    /// <summary>The next level's rewards. An amount of 0 shows only the icon.</summary>
    public abstract List<RewardInfo> Rewards { get; }

    /// <summary>Replaces the rewards' own frames.</summary>
    public virtual Sprite? RewardBackground => null;

    public RWAdSource? RwAdSource => field ??= RwSourcesContainer.Current.GetCurrencyRwAdSource(costCurrencyType);

    public bool IsLocked => FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(featureState);

    public bool HasTicket => costCurrencyType.CanPay(1);

    public bool HasVideosLeft => RwAdSource is { } source && !AdData.Current.IsReachedDailyLimit(source);

    public bool ShouldEnableIndicator => !IsLocked && (HasTicket || HasVideosLeft);

    public string UnlockText => FeatureUnlockRemoteConfig.Current.GetUnlockTimelineEraPair(featureState) switch
    {
        var point when point.Timeline == LevelData.Current.timelineIndex + 1 => RecurringText.Of($"Unlock at Era {point.Era}"),
        { Era: 1 } point => RecurringText.Of($"Unlock at Timeline {point.Timeline}"),
        var point => RecurringText.Of($"Unlock at Timeline {point.Timeline}, Era {point.Era}"),
    };

    /// <summary>Opens the mode; spends nothing.</summary>
    public abstract void Enter();
}
