using Engine;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>Sets the warrior count of a level's time machines from purchased XP and XP collected during the run.</summary>
public sealed class TimeMachineManager : Component
{
    private readonly List<TimeMachine> _timeMachines = [];
    private readonly List<CollectCrowdGate> _collectCrowdGates = [];
    private int _extraWarriors;
    private long _experience; // a late-game crowd collects billions in a second

    /// <summary>Raised when the XP progress towards the next warrior changes.</summary>
    public event Action? ProgressChanged;

    public TimeMachineData Thresholds { get; private set; } = null!;

    /// <summary>Experience needed for the next warrior.</summary>
    public long Threshold => Math.Max(1, (long)MathF.Round(Thresholds.GetTimeMachineThresholdForWarriorCount(_extraWarriors)));

    /// <summary>That each time machine holds, as far as it has room.</summary>
    public int WarriorCount => 1 + _extraWarriors;

    public TimeMachineCanvas Canvas { get; } = new();

    /// <summary>From 0 to 1.</summary>
    public float Progress => _experience / (float)Threshold;

    public void Init()
    {
        Object.Add(Canvas);
        Object.FindAllInTree(_timeMachines);
        Object.FindAllInTree(_collectCrowdGates);
        Thresholds = LevelData.Current.IsTutorialLevel()
            ? FirstLevelData.Current.TimeMachine
            : GameplayRuntimeConfig.CurrentEra.GetTimeMachineData();
        SetupThresholdWithSaveData();
        PlayerManager.OnPlayerIdleUpgraded += SetupThresholdWithSaveData;
        StatsCalculator.OnStatChange += StatChanged;
    }

    /// <summary>Converts the saved XP into warriors; the remainder counts towards the next one.</summary>
    public void SetupThresholdWithSaveData()
    {
        _extraWarriors = 0;
        _experience = PlayerData.Current.TimeMachineXp + (long)(StatsCalculator.Instance.GetStat(StatType.CapacityIncrease, StatSourceFlag.All) * Threshold);
        while (_experience >= Threshold)
        {
            _experience -= Threshold;
            _extraWarriors++;
        }

        UpdateAllTimeMachinesLevel();
        ProgressChanged?.Invoke();
    }

    /// <summary>Adds XP for the current run only. What exceeds the threshold is lost.</summary>
    public void Hit(long amount)
    {
        _experience += amount;
        if (_experience >= Threshold)
        {
            _experience = 0;
            _extraWarriors++;
            UpdateAllTimeMachinesLevel();
        }

        ProgressChanged?.Invoke();
    }

    public void HitDelayed(long amount, float seconds) => RunWhileAlive(HitAfterDelay(amount, seconds));

    protected override void OnDestroyed()
    {
        PlayerManager.OnPlayerIdleUpgraded -= SetupThresholdWithSaveData;
        StatsCalculator.OnStatChange -= StatChanged;
    }

    private IEnumerator<Wait> HitAfterDelay(long amount, float seconds)
    {
        yield return Wait.Seconds(seconds);
        Hit(amount);
    }

    private void StatChanged(StatChangeParams change)
    {
        if (change.StatType == StatType.CapacityIncrease)
        {
            SetupThresholdWithSaveData();
        }
    }

    private void UpdateAllTimeMachinesLevel()
    {
        foreach (var machine in _timeMachines)
        {
            machine.SetTimeMachineLevel(_extraWarriors);
        }

        foreach (var gate in _collectCrowdGates)
        {
            gate.RefreshGateVisuals(_extraWarriors);
        }
    }
}
