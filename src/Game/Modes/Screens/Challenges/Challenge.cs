using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Ui;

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

    /// <summary>The bar along the entry's lower edge, from 0 to 1; null for none.</summary>
    public virtual (float Progress, string Text)? Bar => null;

    public RWAdSource? RwAdSource => field ??= RwSourcesContainer.Current.GetCurrencyRwAdSource(costCurrencyType);

    public bool IsLocked => FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(featureState);

    public bool HasTicket => costCurrencyType.CanPay(1);

    public bool HasVideosLeft => RwAdSource is { } source && !AdData.Current.IsReachedDailyLimit(source);

    public bool IsPlayable => !IsLocked && (HasTicket || HasVideosLeft);

    /// <summary>True if a reward waits in the mode.</summary>
    public virtual bool HasReward => false;

    /// <summary>True if the mode has opened, or its tickets have been refilled, since the player last looked. Tickets that nobody wants are no news.</summary>
    public bool IsNew => IsFull && (LevelData.Current.SeenChallenges & Bit) == 0;

    public bool ShouldEnableIndicator => !IsLocked && (HasReward || IsNew);

    public string UnlockText => FeatureUnlockRemoteConfig.Current.GetUnlockTimelineEraPair(featureState) switch
    {
        var point when point.Timeline == LevelData.Current.timelineIndex + 1 => RecurringText.Of($"Unlock at Era {point.Era}"),
        { Era: 1 } point => RecurringText.Of($"Unlock at Timeline {point.Timeline}"),
        var point => RecurringText.Of($"Unlock at Timeline {point.Timeline}, Era {point.Era}"),
    };

    private bool IsFull => costCurrencyType.Balance() >= DailyLimit;

    private int Bit => 1 << (int)featureState;

    /// <summary>Opens the mode; spends nothing.</summary>
    public abstract void Enter();

    /// <summary>Call when the player has the mode's tickets before his eyes.</summary>
    public void MarkSeen() => LevelData.Current.SeenChallenges |= IsFull && !IsLocked ? Bit : 0;

    /// <summary>Call it now and then, so that the next refill counts as new.</summary>
    public void ForgetUsedTickets() => LevelData.Current.SeenChallenges &= IsFull ? ~0 : ~Bit;

    /// <summary>The bar of a battle or dungeon: how many wins lead to its next rare key.</summary>
    protected static (float Progress, string Text) GetSeriesBar(LevelSeries series, string name, int level)
    {
        float progress = (float)level / series.LevelCount;
        return series.CountWinsToRareKey(level) switch
        {
            0 => (progress, RecurringText.Of($"{name}  {level}/{series.LevelCount}")),
            1 => (progress, RecurringText.Of($"{CurrencyType.RareKey.InlineIcon()} Rare key for this win!")),
            var wins => (progress, RecurringText.Of($"{CurrencyType.RareKey.InlineIcon()} Rare key in {wins} wins")),
        };
    }
}
