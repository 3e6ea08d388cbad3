using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>Sets the warrior count of a level's time machines from purchased XP and XP collected during the run.</summary>
public sealed class TimeMachineManager : Component
{
    private readonly List<TimeMachine> _timeMachines = [];
    private readonly List<CollectCrowdGate> _collectCrowdGates = [];
    private TimeMachineData _timeMachineData = new() { TimeMachineThresholdsForWarriorCount = [1], TimeMachineThresholdsForWarriorLevel = [1] };
    private float _experience; // a bonus adds parts of a point
    private long _incoming;
    private (int Warriors, float Experience) _expected = (1, 0);

    /// <summary>Raised when the XP progress towards the next warrior changes.</summary>
    public event Action? ProgressChanged;

    /// <summary>Experience needed for the next warrior.</summary>
    public int Threshold { get; private set; } = 1;

    public int WarriorCount { get; private set; } = 1;

    /// <summary>The count once the cubes in flight have arrived.</summary>
    public int ExpectedWarriorCount => _expected.Warriors;

    /// <summary>True if further XP adds no warriors.</summary>
    public bool AreMachinesFull => WarriorCount >= TimeMachine.MaxCrowdLimit;

    /// <summary>True if only one warrior in each machine is missing.</summary>
    public bool AreMachinesNearlyFull => WarriorCount >= TimeMachine.MaxCrowdLimit - 1;

    /// <summary>How many warriors a crowd can get from the time machines of the road. Of two that stand opposite each other it gets only one.</summary>
    public int WarriorsOnRoad => _timeMachines.Count * WarriorsPerMachine;

    private int WarriorsPerMachine => Math.Min(WarriorCount, TimeMachine.MaxCrowdLimit);

    public TimeMachineCanvas Canvas { get; } = new();

    /// <summary>From 0 to 1, where it stays once the machines are full.</summary>
    public float Progress => AreMachinesFull ? 1 : _experience / Threshold;

    /// <summary>The progress once the cubes in flight have arrived.</summary>
    public float ExpectedProgress => AreMachinesFull || ExpectedWarriorCount > WarriorCount ? 1 : _expected.Experience / Threshold;

    public void Init()
    {
        Object.Add(Canvas);
        Object.FindAllInTree(_timeMachines);
        Object.FindAllInTree(_collectCrowdGates);
        _timeMachines.Sort(static (one, other) => one.WorldPosition.Z.CompareTo(other.WorldPosition.Z));
        var era = GameplayRuntimeConfig.Instance.CurrentEra;
        _timeMachineData = LevelData.Current.IsTutorialLevel()
            ? FirstLevelData.Current.TimeMachine
            : era.GetTimeMachineData();
        foreach (var machine in _timeMachines)
        {
            machine.Era = era;
            machine.TimeMachineData = _timeMachineData;
        }

        WarriorCount = 1;
        Threshold = GetThreshold(1);
        SetupThresholdWithSaveData();
        UpdateAllTimeMachinesLevel();
        StatsCalculator.OnStatChange += StatChanged;
    }

    /// <summary>Converts the saved XP into warriors; the remainder counts towards the next one.</summary>
    public void SetupThresholdWithSaveData()
    {
        (int count, _experience) = GetInitialWarriors();
        if (count != WarriorCount)
        {
            WarriorCount = count;
            Threshold = GetThreshold(count);
            UpdateAllTimeMachinesLevel();
        }

        _expected = (count, _experience);
        ProgressChanged?.Invoke();
    }

    /// <summary>How many warriors each machine holds when a run begins, parts included.</summary>
    public float GetInitialCount()
    {
        var (count, remainder) = GetInitialWarriors();
        return count + remainder / GetThreshold(count);
    }

    /// <summary>How many more warriors each machine would hold.</summary>
    /// <param name="thresholds">Additional XP as a multiple of <see cref="Threshold"/>.</param>
    /// <returns>Only whole warriors, and parts included, because the next one needs more XP than the last.</returns>
    public (int Warriors, float Growth) CalculateGrowth(float thresholds)
    {
        var (count, remainder) = AddWarriors(WarriorCount, _experience + MathF.Round(Threshold * thresholds));
        int warriors = count - WarriorCount;
        return (warriors, warriors + remainder / GetThreshold(count) - Progress);
    }

    /// <summary>Announces XP that a cube carries to <see cref="Hit"/>.</summary>
    public void Expect(long amount)
    {
        _incoming += amount;
        _expected = AddCube(_expected.Warriors, _expected.Experience, amount);
    }

    /// <summary>How many more warriors each machine would get for additional XP.</summary>
    public int CountGrowth(float experience)
    {
        int most = Math.Max(ExpectedWarriorCount, TimeMachine.MaxCrowdLimit);
        return AddWarriors(ExpectedWarriorCount, _expected.Experience + experience, most).Count - ExpectedWarriorCount;
    }

    /// <summary>Adds XP for the current run only.</summary>
    public void Hit(long amount)
    {
        _incoming = Math.Max(0, _incoming - amount);
        (int count, _experience) = AddCube(WarriorCount, _experience, amount);
        _expected = _incoming == 0 ? (count, _experience) : _expected;
        if (count > WarriorCount)
        {
            bool areBigger = !AreMachinesFull;
            WarriorCount = count;
            Threshold = GetThreshold(count);
            UpdateAllTimeMachinesLevel();
            if (areBigger && LevelManager.Instance.CurrentLevel?.Player is { } player)
            {
                AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
                Span<char> text = stackalloc char[24];
                text.TryWrite($"Machines now +{WarriorsPerMachine}!", out int length);
                RunFloatingTexts.ShowMilestone(player, text[..length]);
                ShowGrowth();
            }
        }

        ProgressChanged?.Invoke();
    }

    /// <param name="z">A place along the road.</param>
    public bool HasMachineBehind(float z) => _timeMachines is [.., var last] && last.WorldPosition.Z > z;

    /// <summary>
    /// Gives part of the machines ahead one more warrior, the nearest first. What a run earns towards a warrior in every machine is lost
    /// at its end, and there is only one station to earn it.
    /// </summary>
    /// <param name="share">Of the machines ahead; more than 1 stands for all.</param>
    /// <returns>How many have grown.</returns>
    public int GrowNext(float share, float z)
    {
        int first = _timeMachines.FindIndex(machine => machine.WorldPosition.Z > z);
        int count = first < 0 ? 0 : (int)MathF.Round(MathF.Min(1, share) * (_timeMachines.Count - first));
        for (int i = 0; i < count; i++)
        {
            _timeMachines[first + i].Grow();
        }

        return count;
    }

    /// <summary>By how much stronger the crowd will be at the wall if every machine from a place on holds one more warrior: 0.1 for a tenth.</summary>
    /// <param name="z">The place along the road.</param>
    public float ForeseeGain(PlayerManager player, float z)
    {
        float before = 1, after = 1;
        foreach (var machine in _timeMachines)
        {
            if (machine.WorldPosition.Z > z)
            {
                before += machine.GetGain(player);
                after += machine.GetGain(player, moreWarriors: 1);
            }
        }

        return after / before - 1;
    }

    /// <summary>Lets all machines of the road stand out.</summary>
    public void ShowGrowth()
    {
        foreach (var machine in _timeMachines)
        {
            machine.ShowGrowth();
        }
    }

    public void HitDelayed(long amount, float seconds) => RunWhileAlive(HitAfterDelay(amount, seconds));

    protected override void OnDestroyed() => StatsCalculator.OnStatChange -= StatChanged;

    private IEnumerator<Wait> HitAfterDelay(long amount, float seconds)
    {
        yield return Wait.Seconds(seconds);
        Hit(amount);
    }

    private (int Count, float Remainder) GetInitialWarriors()
    {
        float bonus = StatsCalculator.Instance.GetStat(StatType.CapacityIncrease, StatSourceFlag.All);
        return AddWarriors(1, PlayerData.Current.TimeMachineXp + bonus * GetThreshold(1));
    }

    /// <returns>The new count, and the XP left towards the next warrior.</returns>
    private (int Count, float Remainder) AddWarriors(int count, float experience, int most = int.MaxValue)
    {
        while (count < most && experience >= GetThreshold(count))
        {
            experience -= GetThreshold(count);
            count++;
        }

        return (count, experience);
    }

    /// <returns>The new count, and the XP towards the next warrior. What a cube holds beyond a threshold is lost.</returns>
    private (int Count, float Experience) AddCube(int count, float experience, long amount) =>
        experience + amount >= GetThreshold(count) ? (count + 1, 0) : (count, experience + amount);

    private int GetThreshold(int count) => Math.Max(1, (int)_timeMachineData.GetTimeMachineThresholdForWarriorCount(count - 1));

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
            machine.SetTimeMachineLevel(WarriorCount - 1);
        }

        foreach (var gate in _collectCrowdGates)
        {
            gate.RefreshGateVisuals(WarriorCount - 1);
        }
    }
}
