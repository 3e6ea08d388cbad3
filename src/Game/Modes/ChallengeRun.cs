using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>One attempt at a battle, dungeon or tower level. It starts once, ends once and pays once; only a win costs a ticket.</summary>
/// <param name="diamondSource">The analytics source of diamonds among the rewards.</param>
public sealed class ChallengeRun(GameMode mode, CurrencyType ticket, string diamondSource) : SceneObject
{
    private static readonly HostSlot<ChallengeRun> _current = new();

    private bool _isClaimed;

    /// <summary>Null outside the side modes.</summary>
    public static ChallengeRun? Current
    {
        get => _current.Value is { IsDestroyed: false } run ? run : null;
        private set => _current.Value = value;
    }

    /// <summary>Raised when the level is built and waits for the player.</summary>
    public event Action? Ready;

    public event Action? Started;

    /// <summary>Raised with true for a win, after the progress is saved.</summary>
    public event Action<bool>? Ended;

    public GameMode Mode => mode;

    public bool IsReady { get; private set; }

    public bool IsRunning { get; private set; }

    public bool HasEnded { get; private set; }

    public bool IsWon { get; private set; }

    /// <summary>Empty until the level is won.</summary>
    public List<CurrencyModification> Rewards { get; private set; } = [];

    public void SetReady()
    {
        IsReady = true;
        Ready?.Invoke();
    }

    /// <param name="report">Sends the mode's analytics event.</param>
    /// <returns>False if the level is still loading or has already started.</returns>
    public bool TryStart(Action? report = null)
    {
        if (!IsReady || IsRunning || HasEnded)
        {
            return false;
        }

        IsRunning = true;
        report?.Invoke();
        Started?.Invoke();
        EventChannels.LevelStarted.Invoke();
        EventBusManager.Raise(new LevelStartEventContext { GameMode = mode, LevelData = LevelData.Current });
        ForwardRunner.Resume();
        if (mode != GameMode.Tower)
        {
            AdManager.Instance.BannerService.ShowBanner();
        }

        return true;
    }

    /// <param name="advance">Reports the win and advances the saved progress. Runs after the ticket is spent.</param>
    /// <returns>False if the level has already ended.</returns>
    public bool Win(Func<ChallengeResult> advance)
    {
        if (!TryEnd(isWon: true))
        {
            return false;
        }

        if (ticket.CanPay(1))
        {
            ticket.Pay(1, mode, CurrencyActionSource.InLevel);
        }

        var result = advance();
        LevelData.Current.UnclaimedChallengeRewards = Rewards = result.Rewards; // saved with the spent ticket, in case the game ends before the claim
        EventChannels.LevelCompleted.Invoke(true);
        RaiseCompleted(CompletionContext.Level);
        if (result.AlsoCompleted is { } context)
        {
            RaiseCompleted(context);
        }

        DataManager.Instance.Save();
        Ended?.Invoke(true);
        return true;
    }

    /// <param name="report">Sends the mode's analytics event.</param>
    /// <returns>False if the level has already ended.</returns>
    public bool Lose(Action report)
    {
        if (!TryEnd(isWon: false))
        {
            return false;
        }

        report();
        EventChannels.LevelCompleted.Invoke(false);
        EventBusManager.Raise(new LevelFailEventContext { GameMode = mode, LevelData = LevelData.Current });
        Ended?.Invoke(false);
        return true;
    }

    /// <summary>Credits <see cref="Rewards"/> and saves.</summary>
    /// <returns>False unless the level is won and still unclaimed.</returns>
    public bool TryClaim()
    {
        if (!IsWon || _isClaimed)
        {
            return false;
        }

        _isClaimed = true;
        LevelData.Current.UnclaimedChallengeRewards = null;
        RewardGranter.Grant(() => Rewards.ForEach(Credit));
        if (mode == GameMode.Tower)
        {
            OmbreluxLogger.Current.TowerRewardClaimed(LevelData.Current.TowerFloorIndex - 1);
        }

        return true;
    }

    protected override void OnCreated()
    {
        Current = this;
        Layers.Setup();
    }

    protected override void OnDestroyed() => Current = Current == this ? null : Current; // the static field would keep the old scene in memory

    private void RaiseCompleted(CompletionContext context) =>
        EventBusManager.Raise(new LevelCompleteEventContext { GameMode = mode, CompletionContext = context, LevelData = LevelData.Current });

    private bool TryEnd(bool isWon)
    {
        if (HasEnded || !IsReady)
        {
            return false;
        }

        HasEnded = true;
        IsRunning = false;
        IsWon = isWon;
        ForwardRunner.Pause();
        Bullet.OverrideDamage(0);
        AdManager.Instance.BannerService.HideBanner();
        return true;
    }

    /// <summary>The economy reports book the rewards of all three modes under the tower.</summary>
    private void Credit(CurrencyModification reward)
    {
        reward.CurrencyType.Credit(reward.Value, GameMode.Tower, CurrencyActionSource.LevelComplete);
        if (reward.CurrencyType == CurrencyType.Diamond)
        {
            OmbreluxLogger.Current.DiamondEarned(diamondSource, (int)reward.Value);
        }
    }
}
