using System.Numerics;
using Game.Data;

namespace Game.Player;

/// <summary>How warriors join, how many there are and which level they have.</summary>
public sealed partial class CrowdController
{
    /// <summary>New warriors run up from behind the crowd.</summary>
    private static readonly Vector3 _arrivalOffset = new(0, 0, -15);

    private readonly Stack<Warrior> _reserve = [];
    private int _baseCrowdCount;

    /// <summary>When the count drops, the most recently added warriors are removed first.</summary>
    public void RefreshBaseCrowdCount()
    {
        int count = _player.GetBaseCrowdCount();
        if (count > _baseCrowdCount)
        {
            IncreaseWarriorCount(count - _baseCrowdCount);
        }
        else if (count < _baseCrowdCount)
        {
            DecreaseWarriorCount(_baseCrowdCount - count);
        }

        _baseCrowdCount = count;
    }

    /// <summary>Sets every warrior to the player's current spawn level.</summary>
    public void TryToRefreshCrowdLevel()
    {
        int level = _player.GetWarriorSpawnLevel();
        foreach (var warrior in _crowd)
        {
            if (warrior.Level != level)
            {
                ChangeLevel(warrior, level);
            }
        }

        FormationController.AdjustCrowdPositions();
    }

    public void IncreaseWarriorCount(int count) => IncreaseWarriorCount(count, _player.GetWarriorSpawnLevel());

    public void IncreaseWarriorCount(int count, int level)
    {
        for (int i = 0; i < count; i++)
        {
            _crowd.Add(SpawnWarrior(FormationController.GetCrowdPositionByIndex(_crowd.Count), level, _warriorTypeDataForStats));
        }

        UpdateFormation();
    }

    /// <summary>Builds warriors who may join during the run, because building them in mid-run costs time and memory.</summary>
    public void Reserve(int count)
    {
        _crowd.EnsureCapacity(_crowd.Count + _reserve.Count + count);
        for (int i = 0; i < count; i++)
        {
            var warrior = Add(new Warrior());
            warrior.Setup(_player.GetWarriorSpawnLevel(), _era, GameMode);
            warrior.WarriorAnimationController.PrepareSideStep();
            warrior.Active = false;
            _reserve.Push(warrior);
        }
    }

    public void DecreaseWarriorCount(int count)
    {
        for (int i = 0; i < count && _crowd.Count > 0; i++)
        {
            Remove(_crowd[^1], playFeedback: false);
        }

        UpdateFormation();
    }

    /// <summary>
    /// A positive value spawns warriors behind the crowd at its highest level; a negative value kills the lowest-level ones.
    /// </summary>
    public void ChangeCrowdCount(int value)
    {
        if (value > 0)
        {
            int level = GetHighestLevel();
            for (int i = 0; i < value; i++)
            {
                var position = FormationController.GetCrowdPositionByIndex(_crowd.Count) + _arrivalOffset;
                _crowd.Add(SpawnWarrior(position, level, _era.WarriorTypeData));
            }
        }
        else if (value < 0)
        {
            KillWeakest(-value);
        }

        UpdateFormation();
    }

    /// <summary>Adds a warrior collected on the road, with a chance to clone it.</summary>
    public void AddWarriorToCrowd(Warrior warrior, WarriorType warriorType, int warriorLevel)
    {
        TrySpawnCloneWarrior(warrior, warriorType);
        warrior.SetParent(this);
        InitWarrior(warrior, warriorType, warriorLevel);
        _crowd.Add(warrior);
        UpdateFormation();
    }

    public Warrior? TrySpawnCloneWarrior(Warrior warrior, WarriorType warriorType)
    {
        if (!StatsCalculator.Instance.RollChance(StatType.WarriorCloneChance, _player.StatSourceFlag))
        {
            return null;
        }

        var clone = CreateWarrior(warrior.Level);
        InitWarrior(clone, warriorType, warrior.Level);
        _crowd.Add(clone);
        RunFloatingTexts.ShowCloned(clone.WorldPosition + new Vector3(0, 2, 0));
        return clone;
    }

    private void InitWarrior(Warrior warrior, WarriorType warriorTypeForHealth, int level) =>
        warrior.Init(level, warriorTypeForHealth.Health, Shooter.Stats with { Damage = CrowdStatsController.GetDamageAtLevel(level) }, this);

    /// <summary>Raises every warrior's level; used for the finish line bonus.</summary>
    public void UpgradeCrowdWarriors(int increaseAmount)
    {
        if (increaseAmount <= 0)
        {
            return;
        }

        foreach (var warrior in _crowd)
        {
            ChangeLevel(warrior, warrior.Level + increaseAmount);
        }

        FormationController.AdjustCrowdPositions();
    }

    private int GetHighestLevel()
    {
        int highest = 1;
        foreach (var warrior in _crowd)
        {
            highest = Math.Max(highest, warrior.Level);
        }

        return highest;
    }

    private Warrior CreateWarrior(int level)
    {
        var warrior = _reserve.TryPop(out var reserve) ? reserve : Add(new Warrior());
        warrior.Active = true;
        warrior.Setup(level, _era, GameMode);
        return warrior;
    }

    private Warrior SpawnWarrior(Vector3 offset, int level, WarriorTypeData typesForHealth)
    {
        var warrior = CreateWarrior(level);
        warrior.LocalPosition = offset with { Y = 0 };
        InitWarrior(warrior, typesForHealth.GetWarriorType(level - 1), level);
        warrior.LocalScale = Vector3.Zero;
        warrior.ScaleUp(0, 0.3f);
        return warrior;
    }

    private void ChangeLevel(Warrior warrior, int level)
    {
        InitWarrior(warrior, _era.WarriorTypeData.GetWarriorType(level - 1), level);
        RunEffects.Current.LevelUp.Take(warrior.WorldPosition);
    }
}
