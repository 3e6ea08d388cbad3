using System.Numerics;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>How many warriors there are, and of which level.</summary>
public sealed partial class CrowdController
{
    private readonly Stack<Warrior> _reserve = [];
    private int _baseCrowdCount;
    private int _spawnLevel = 1;

    /// <param name="targetCount">The warriors whom the player has without those collected on the road.</param>
    public void RefreshBaseCrowdCount(int targetCount)
    {
        int change = targetCount - _baseCrowdCount;
        _baseCrowdCount = targetCount;
        if (change > 0)
        {
            IncreaseWarriorCount(change);
        }
        else if (change < 0)
        {
            DecreaseWarriorCount(-change);
        }
    }

    public void IncreaseWarriorCount(int count) => IncreaseWarriorCount(count, _spawnLevel);

    /// <param name="offset">Where they appear, seen from their slots.</param>
    public void IncreaseWarriorCount(int count, int level, Vector3 offset = default)
    {
        for (int i = 0; i < count; i++)
        {
            var warrior = CreateWarrior(level);
            warrior.LocalPosition = FormationController.GetCrowdPositionByIndex(Warriors.Count) + offset;
            warrior.LocalScale = Vector3.Zero;
            warrior.ScaleUp(0, 0.3f);
            Join(warrior, CrowdStatsController.GetHealth(level));
        }

        UpdateFormation();
    }

    /// <summary>Removes the most recently added warriors, even the last one.</summary>
    public void DecreaseWarriorCount(int count)
    {
        for (int i = 0; i < count && Warriors.Count > 0; i++)
        {
            RemoveWarriorFromCrowd(Warriors[^1], HitInfo.Lethal(this), playFeedback: false);
        }

        UpdateFormation();
    }

    /// <summary>A positive value adds warriors of the crowd's highest level, who run up from behind; a negative one kills the weakest.</summary>
    public void ChangeCrowdCount(int value)
    {
        if (value > 0)
        {
            int highestLevel = Warriors.Count == 0 ? 1 : Warriors.Max(static warrior => warrior.Level);
            IncreaseWarriorCount(value, highestLevel, new Vector3(0, 0, -15));
            return;
        }

        for (int left = Math.Min(-value, Warriors.Count); left > 0; left--)
        {
            Warriors.MinBy(static warrior => warrior.Level)!.Hit(HitInfo.Lethal(this));
        }

        UpdateFormation();
    }

    /// <summary>Builds warriors who may join during the run, because building them in mid-run costs time and memory.</summary>
    public void Reserve(int count)
    {
        Warriors.EnsureCapacity(Warriors.Count + _reserve.Count + count);
        for (int i = 0; i < count; i++)
        {
            var warrior = Add(new Warrior());
            warrior.Setup(_spawnLevel, Rules.Era, Rules.GameMode);
            warrior.Active = false;
            _reserve.Push(warrior);
        }
    }

    /// <summary>Adds a warrior collected on the road, with a chance to clone it.</summary>
    /// <param name="warriorType">Decides its health; the side modes pass that of the next level.</param>
    public void AddWarriorToCrowd(Warrior warrior, WarriorType warriorType)
    {
        TrySpawnCloneWarrior(warrior, warriorType);
        warrior.SetParent(this);
        Join(warrior, warriorType.Health);
        UpdateFormation();
    }

    public Warrior? TrySpawnCloneWarrior(Warrior warrior, WarriorType warriorType)
    {
        if (!StatsCalculator.Instance.RollChance(StatType.WarriorCloneChance, StatSourceFlag.CrowdOnly))
        {
            return null;
        }

        var clone = CreateWarrior(warrior.Level);
        Join(clone, warriorType.Health);
        RunFloatingTexts.ShowCloned(clone.WorldPosition + new Vector3(0, 2, 0));
        return clone;
    }

    /// <summary>Gives every warrior this level, also those who join later.</summary>
    public void TryToRefreshCrowdLevel(int level)
    {
        _spawnLevel = level;
        foreach (var warrior in Warriors)
        {
            if (warrior.Level != level)
            {
                ChangeLevel(warrior, level);
            }
        }

        FormationController.AdjustCrowdPositions();
    }

    /// <summary>Raises every warrior's level; used for the finish line bonus.</summary>
    public void UpgradeCrowdWarriors(int increaseAmount)
    {
        if (increaseAmount > 0)
        {
            Warriors.ForEach(warrior => ChangeLevel(warrior, warrior.Level + increaseAmount));
            FormationController.AdjustCrowdPositions();
        }
    }

    private Warrior CreateWarrior(int level)
    {
        var warrior = _reserve.TryPop(out var reserve) ? reserve : Add(new Warrior());
        warrior.Active = true;
        warrior.Setup(level, Rules.Era, Rules.GameMode);
        return warrior;
    }

    private void Join(Warrior warrior, float health)
    {
        Warriors.Add(warrior);
        warrior.Init(health);
    }

    /// <summary>It is as healthy again as a new one.</summary>
    private void ChangeLevel(Warrior warrior, int level)
    {
        warrior.SetLevel(level);
        warrior.Init(CrowdStatsController.GetHealth(level));
        RunEffects.Current.LevelUp.Take(warrior.WorldPosition);
    }
}
