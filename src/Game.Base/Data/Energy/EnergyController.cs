using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>
/// Energy rules: a level costs one, each full cooldown regenerates some up to the cap, and rewards can exceed the cap.
/// Callers are responsible for saving.
/// </summary>
public sealed class EnergyController(EnergyRemoteConfig energyRemoteConfig, TimeLineEraPair firstEraToShow)
{
    private static readonly HostEvent<Action<EnergySource, int>> _energyEarned = new();

    private readonly EnergyData _energyData = EnergyData.Current;
    private readonly LevelData _levelData = LevelData.Current;

    /// <summary>Raised for energy from rewards and purchases, not for the regenerated.</summary>
    public static event Action<EnergySource, int> EnergyEarned { add => _energyEarned.Add(value); remove => _energyEarned.Remove(value); }

    /// <summary>The argument is the current energy.</summary>
    public event Action<int>? OnEnergyChanged;

    /// <summary>The argument is the formatted time until the next energy; a span, so that a resting menu allocates nothing.</summary>
    public event Action<ReadOnlySpan<char>>? OnCounterChange;

    public event Action<int>? OnEnergyUsed;

    public event Action? OnEnergyCapBoostChanged;

    public EnergyRemoteConfig EnergyRemoteConfig { get; } = energyRemoteConfig;

    public float EnergyIncrementCooldownInSeconds => MathF.Max(1, EnergyRemoteConfig.NewEnergyCooldownInSeconds);

    public int EnergyIncrementAmount => Math.Max(1, EnergyRemoteConfig.EnergyIncrementAmount);

    /// <summary>The current cap, including active boosts.</summary>
    public int MaxEnergy => GetCurrentEnergyCap(GameClock.Now);

    private Regeneration Regeneration => field ??= new(EnergyIncrementCooldownInSeconds, EnergyIncrementAmount);

    private int Energy
    {
        get => _energyData.EnergyAtLastResetDate;
        set => _energyData.EnergyAtLastResetDate = value;
    }

    public void Init()
    {
        if (Regeneration.TryPullBack(ref _energyData.LastEnergySpentTime))
        {
            VaskLogger.Log("Next energy regeneration time is ahead of current actual date, it's migrated to actual date!", LogCategoryType.App);
        }

        _energyData.ActiveEnergyCapBoosts.ForEach(static boost => GameClock.PullBack(ref boost.StartTime));
        if (_energyData.LastEnergySpentTime.Year == 1) // never set
        {
            _energyData.LastEnergySpentTime = GameClock.Now;
            Energy = Math.Min(Energy, MaxEnergy);
        }
    }

    /// <summary>False if energy is turned off or the player is still in the free starting eras.</summary>
    public bool IsEnergySystemEnabled() =>
        EnergyRemoteConfig.UseEnergySystem &&
        (_levelData.timelineIndex + 1, _levelData.eraIndex + 1).CompareTo((firstEraToShow.Timeline, firstEraToShow.Era)) >= 0;

    /// <summary>Returns 1 while the energy system is disabled, so levels can always start.</summary>
    public int GetCurrentEnergy() => IsEnergySystemEnabled() ? Energy : 1;

    public int GetCurrentEnergyCap(DateTime now)
    {
        int cap = EnergyRemoteConfig.MaxEnergy;
        foreach (var boost in _energyData.ActiveEnergyCapBoosts)
        {
            cap += boost.IsActive(now) ? boost.Amount : 0;
        }

        return cap;
    }

    public bool IsEnergyFull() => Energy >= MaxEnergy;

    /// <summary>Called at most once a second.</summary>
    public void ManualUpdate(DateTime utcNow)
    {
        if (!IsEnergySystemEnabled())
        {
            return;
        }

        Regenerate(utcNow);
        RemoveExpiredBoosts(utcNow);
        OnEnergyCapBoostChanged?.Invoke();
        OnCounterChange?.Invoke(FormatCounter(stackalloc char[DateUtils.MaxLength]));
    }

    /// <summary>Spends one energy to start a level.</summary>
    public void DecrementEnergy()
    {
        if (!IsEnergySystemEnabled() || Energy <= 0)
        {
            return;
        }

        if (Energy == MaxEnergy)
        {
            _energyData.LastEnergySpentTime = GameClock.Now;
        }

        Energy--;
        OnEnergyChanged?.Invoke(GetCurrentEnergy());
        OnEnergyUsed?.Invoke(1);
        SetNotification();
    }

    /// <summary>Adds energy, ignoring the cap.</summary>
    public void IncrementEnergy(int amount, EnergySource source)
    {
        if (IsEnergySystemEnabled())
        {
            Energy += amount;
            SetNotification();
            _energyEarned.Listeners?.Invoke(source, amount);
        }
    }

    /// <summary>For energy that doesn't fly to its label, which would update it on arrival.</summary>
    public void IncrementEnergyAndUpdateUI(int amount, EnergySource source = EnergySource.Default)
    {
        IncrementEnergy(amount, source);
        OnEnergyChanged?.Invoke(GetCurrentEnergy());
    }

    public void ResetEnergy()
    {
        if (IsEnergySystemEnabled())
        {
            Energy = 0;
            _energyData.LastEnergySpentTime = GameClock.Now;
            OnEnergyChanged?.Invoke(GetCurrentEnergy());
            SetNotification();
        }
    }

    public void AddEnergyCapBoost(EnergyCapBoost boost)
    {
        _energyData.ActiveEnergyCapBoosts.Add(boost);
        OnEnergyCapBoostChanged?.Invoke();
    }

    public bool HasActiveEnergyCapBoost(EnergyCapBoostType type, DateTime utcNow)
    {
        foreach (var boost in _energyData.ActiveEnergyCapBoosts) // asked every second, so no closure
        {
            if (boost.Type == type && boost.IsActive(utcNow))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Returns the first boost of this type, even if it has expired.</summary>
    public EnergyCapBoost? GetActiveEnergyCapBoost(EnergyCapBoostType type) =>
        _energyData.ActiveEnergyCapBoosts.Find(type, static (boost, type) => boost.Type == type);

    public float GetLeftTimeInSeconds() => IsEnergyFull() ? 0 : (float)Regeneration.GetSecondsLeft(_energyData.LastEnergySpentTime);

    public TimeSpan GetTimespanToNextEnergy() => TimeSpan.FromSeconds(GetLeftTimeInSeconds());

    public string GetCounterStringToNextEnergy() => new(FormatCounter(stackalloc char[DateUtils.MaxLength]));

    public DateTime GetLocalDateTimeForFullEnergy()
    {
        double missing = Math.Max(0, (double)MaxEnergy - Energy);
        var from = missing > 0 ? _energyData.LastEnergySpentTime : GameClock.Now;
        return Time.ToLocal(from.AddSeconds(EnergyIncrementCooldownInSeconds / EnergyIncrementAmount * missing));
    }

    private void Regenerate(DateTime utcNow)
    {
        int count = Regeneration.Refill(ref _energyData.LastEnergySpentTime, utcNow, GetCurrentEnergyCap(utcNow) - Energy);
        if (count > 0)
        {
            Energy += count;
            OnEnergyChanged?.Invoke(GetCurrentEnergy());
        }
    }

    private void RemoveExpiredBoosts(DateTime utcNow)
    {
        var boosts = _energyData.ActiveEnergyCapBoosts;
        for (int i = boosts.Count - 1; i >= 0; i--)
        {
            if (!boosts[i].IsActive(utcNow))
            {
                boosts.RemoveAt(i);
            }
        }
    }

    /// <summary>Schedules the notification for when energy is full.</summary>
    private void SetNotification()
    {
        var notifications = NotificationManager.Instance;
        notifications.CancelAllScheduledNotifications();
        if (!IsEnergyFull())
        {
            var texts = Settings.Get<NotificationRemoteConfig>();
            notifications.ScheduleNotification(texts.EnergyNotificationTitle, texts.EnergyNotificationMessage, GetLocalDateTimeForFullEnergy());
        }
    }

    private ReadOnlySpan<char> FormatCounter(Span<char> buffer)
    {
        if (IsEnergyFull())
        {
            return "MAX";
        }

        var left = GetTimespanToNextEnergy();
        if (left.TotalHours >= 1)
        {
            return DateUtils.Format(left, buffer);
        }

        left.TryFormat(buffer, out int length, @"mm\:ss");
        return buffer[..length];
    }
}
