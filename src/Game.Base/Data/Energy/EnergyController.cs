using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>
/// Energy rules: a level costs one, each full cooldown regenerates some up to the cap, and rewards can exceed the cap.
/// Callers are responsible for saving.
/// </summary>
public sealed class EnergyController(EnergyRemoteConfig energyRemoteConfig, TimeLineEraPair firstEraToShow)
{
    private const int CounterLength = 5;
    private const float ClockSkewToleranceSeconds = 10;

    /// <summary>A timestamp before this date is treated as unset.</summary>
    private static readonly DateTime _minValidTimestamp = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly EnergyData _energyData = DataManager.Instance.GetSaveableData<EnergyData>();
    private readonly LevelData _levelData = DataManager.Instance.GetSaveableData<LevelData>();

    /// <summary>Raised for energy from rewards and purchases, not for the regenerated.</summary>
    public static Action<EnergySource, int>? EnergyEarned { get; set; }

    /// <summary>The argument is the current energy.</summary>
    public Action<int>? OnEnergyChanged { get; set; }

    /// <summary>The argument is the formatted time until the next energy; a span, so that a resting menu allocates nothing.</summary>
    public Action<ReadOnlySpan<char>>? OnCounterChange { get; set; }

    public Action<int>? OnEnergyUsed { get; set; }

    public Action? OnEnergyCapBoostChanged { get; set; }

    public EnergyRemoteConfig EnergyRemoteConfig { get; } = energyRemoteConfig;

    public float EnergyIncrementCooldownInSeconds => MathF.Max(1, EnergyRemoteConfig.NewEnergyCooldownInSeconds);

    public int EnergyIncrementAmount => Math.Max(1, EnergyRemoteConfig.EnergyIncrementAmount);

    /// <summary>The current cap, including active boosts.</summary>
    public int MaxEnergy => GetCurrentEnergyCap(Now);

    private static DateTime Now => AppManager.Instance.TimeService.GetTimeUtc;

    private int Energy
    {
        get => _energyData.EnergyAtLastResetDate;
        set => _energyData.EnergyAtLastResetDate = value;
    }

    public void Init()
    {
        var now = Now;
        if ((_energyData.LastEnergySpentTime - now).TotalSeconds > EnergyIncrementCooldownInSeconds + ClockSkewToleranceSeconds)
        {
            _energyData.LastEnergySpentTime = now;
            VaskLogger.Log("Next energy regeneration time is ahead of current actual date, it's migrated to actual date!", LogCategoryType.App);
        }

        if (_energyData.LastEnergySpentTime < _minValidTimestamp)
        {
            _energyData.LastEnergySpentTime = now;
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
        OnCounterChange?.Invoke(FormatCounter(stackalloc char[CounterLength]));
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
            _energyData.LastEnergySpentTime = Now;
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
            EnergyEarned?.Invoke(source, amount);
        }
    }

    public void IncrementEnergyAndUpdateUI(int amount)
    {
        IncrementEnergy(amount, EnergySource.Default);
        OnEnergyChanged?.Invoke(GetCurrentEnergy());
    }

    public void ResetEnergy()
    {
        if (IsEnergySystemEnabled())
        {
            Energy = 0;
            _energyData.LastEnergySpentTime = Now;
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
        _energyData.ActiveEnergyCapBoosts.Find(boost => boost.Type == type);

    public float GetLeftTimeInSeconds()
    {
        if (IsEnergyFull())
        {
            return 0;
        }

        double elapsed = (Now - _energyData.LastEnergySpentTime).TotalSeconds;
        return (float)(EnergyIncrementCooldownInSeconds - elapsed % EnergyIncrementCooldownInSeconds);
    }

    public TimeSpan GetTimespanToNextEnergy() => TimeSpan.FromSeconds(GetLeftTimeInSeconds());

    public string GetCounterStringToNextEnergy() => new(FormatCounter(stackalloc char[CounterLength]));

    public DateTime GetLocalDateTimeForFullEnergy()
    {
        double missing = Math.Max(0, (double)MaxEnergy - Energy);
        var from = missing > 0 ? _energyData.LastEnergySpentTime : Now;
        return Time.ToLocal(from.AddSeconds(EnergyIncrementCooldownInSeconds / EnergyIncrementAmount * missing));
    }

    private void Regenerate(DateTime utcNow)
    {
        int missing = GetCurrentEnergyCap(utcNow) - Energy;
        if (missing <= 0)
        {
            return;
        }

        double cooldowns = Math.Floor((utcNow - _energyData.LastEnergySpentTime).TotalSeconds / EnergyIncrementCooldownInSeconds);
        int count = (int)Math.Clamp(cooldowns * EnergyIncrementAmount, 0, missing);
        if (count > 0)
        {
            // The partial cooldown carries over to the next energy.
            Energy += count;
            _energyData.LastEnergySpentTime = _energyData.LastEnergySpentTime.AddSeconds(
                (double)EnergyIncrementCooldownInSeconds * (count / EnergyIncrementAmount));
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

        GetTimespanToNextEnergy().TryFormat(buffer, out int length, @"mm\:ss");
        return buffer[..length];
    }
}
