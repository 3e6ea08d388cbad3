using System.Numerics;
using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Pets;

namespace Game.Player;

/// <summary>
/// Owns the player's warriors, heroes, champions and pets. Keeps their count and level in sync with the player's stats,
/// adds warriors collected on the road, and kills the player when no fighter is left.
/// </summary>
public sealed class CrowdController : SceneObject
{
    /// <summary>Speed at which members move to their formation slots, in metres per second.</summary>
    public const float LocalMovementSpeed = 15;

    private static readonly Vector3 _crowdOffset = new(0, 0, -15);

    private readonly List<Warrior> _crowd = [];
    private readonly List<Warrior> _weakestFirst = new(capacity: 64);
    private readonly List<HeroWarrior> _heroes = [];
    private readonly ChampionLineup _championLineup = new();
    private readonly PetLineup _petLineup = new();
    private readonly List<ChampionWarrior> _champions;
    private readonly List<Pet> _pets;
    private IPlayer _player = null!;
    private Era _era = null!;
    private WarriorTypeData _warriorTypeDataForStats = null!;
    private int _baseCrowdCount;

    public CrowdController()
    {
        Components = [_championLineup, _petLineup];
        (_champions, _pets) = (_championLineup.Members, _petLineup.Members);
    }

    /// <summary>Invoke to add the given number of warriors to the current crowd.</summary>
    public static Action<int>? OnIncreaseWarriorCount { get; set; }

    public CrowdStatsController CrowdStatsController { get; private set; } = null!;

    public CrowdAnimationController CrowdAnimationController { get; private set; } = null!;

    public CrowdFormationController FormationController { get; private set; } = null!;

    public GameMode GameMode { get; private set; }

    public int ShotCount { get; private set; } = 1;

    /// <summary>True while only one fighter is left and the era's rules protect the last one.</summary>
    public bool IsWarriorsInvincible => _player.IsLastWarriorInvincible() && GetAliveWarriorCount() < 2;

    public IReadOnlyList<Warrior> Warriors => _crowd;

    public IReadOnlyList<HeroWarrior> Heroes => _heroes;

    public IReadOnlyList<Pet> Pets => _pets;

    public IPlayer Player => _player;

    /// <summary>True while the player isn't running: new members start in the idle pose.</summary>
    public bool IsStandingIdle => !_player.GetPlayerRunnerController().IsEnable;

    /// <summary>True once the run has started, and before <see cref="Init"/>: champions and pets can't change.</summary>
    public bool IsRefreshLocked { get; private set; } = true;

    private PlayerShooterController Shooter => _player.GetPlayerShooterController();

    /// <param name="warriorStatsData">The source of damage and health values; defaults to the era's.</param>
    public void Init(IPlayer player, Era era, GameMode gameMode, int shotCount, WarriorTypeData? warriorStatsData = null)
    {
        (_player, _era, GameMode, ShotCount) = (player, era, gameMode, shotCount);
        _warriorTypeDataForStats = warriorStatsData ?? era.WarriorTypeData;
        CrowdAnimationController = new CrowdAnimationController(_crowd, _heroes, _champions);
        CrowdStatsController = new CrowdStatsController(
            _crowd, _heroes, _champions, _pets, _warriorTypeDataForStats, player.StatSourceFlag, gameMode);
        FormationController = new CrowdFormationController(this, _crowd, _heroes, _champions, _pets, player.GetReformationDistance());

        IsRefreshLocked = false;
        HeroManager.Instance.AddHeroes(this);
        RefreshChampions();
        RefreshPets();
        RefreshBaseCrowdCount();
        OnIncreaseWarriorCount += IncreaseWarriorCount;
    }

    /// <summary>Excludes pets.</summary>
    public int GetAliveWarriorCount() => _crowd.Count + _heroes.Count + _champions.Count;

    public IReadOnlyList<ChampionWarrior> GetChampions() => _champions;

    public void RefreshBaseCrowdCount() => RefreshBaseCrowdCount(_player.GetBaseCrowdCount());

    /// <summary>When the count drops, the most recently added warriors are removed first.</summary>
    public void RefreshBaseCrowdCount(int targetCount)
    {
        int difference = targetCount - _baseCrowdCount;
        if (difference == 0)
        {
            return;
        }

        if (difference > 0)
        {
            IncreaseWarriorCount(difference);
        }
        else
        {
            DecreaseWarriorCount(-difference);
        }

        _baseCrowdCount = targetCount;
        UpdateFormation();
    }

    /// <summary>Sets every warrior to the player's current spawn level, on which the damage of hero and champions depends too.</summary>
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

        _heroes.ForEach(static hero => hero.RefreshStats());
        _champions.ForEach(static champion => champion.RefreshStats());
        FormationController.AdjustCrowdPositions(isCrowdOnly: false, 0);
    }

    public void RefreshChampions() => _championLineup.Refresh();

    public void RefreshPets() => _petLineup.Refresh();

    /// <summary>Gives a hero the middle of the formation. The caller initialises it afterwards.</summary>
    /// <param name="spacingOffset">Metres by which the rings widen around the hero.</param>
    public HeroWarrior AddHero(HeroWarrior hero, float spacingOffset)
    {
        FormationController.IncreaseFormationRadius(spacingOffset);
        _heroes.Add(Add(hero));
        SetWarriorShootingOffset(hero);
        UpdateFormation();
        return hero;
    }

    /// <summary>Freezes the champion and pet lineup when the run starts.</summary>
    public void LockRefresh() => IsRefreshLocked = true;

    public void IncreaseWarriorCount(int count) => IncreaseWarriorCount(count, _player.GetWarriorSpawnLevel());

    public void IncreaseWarriorCount(int count, int level)
    {
        for (int i = 0; i < count; i++)
        {
            _crowd.Add(SpawnWarrior(FormationController.GetCrowdPositionByIndex(_crowd.Count), level, _warriorTypeDataForStats));
        }

        UpdateFormation();
    }

    public void DecreaseWarriorCount(int count)
    {
        for (int i = 0; i < count && _crowd.Count > 0; i++)
        {
            var last = _crowd[^1];
            Remove(last, playFeedback: false);
            _crowd.Remove(last);
        }
    }

    /// <summary>
    /// A positive value spawns warriors behind the crowd at its highest level; a negative value kills the lowest-level ones.
    /// </summary>
    public void ChangeCrowdCount(int value)
    {
        if (value > 0)
        {
            int level = _crowd.Count == 0 ? 1 : _crowd.Max(warrior => warrior.Level);
            for (int i = 0; i < value; i++)
            {
                var position = FormationController.GetCrowdPositionByIndex(_crowd.Count) + _crowdOffset;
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
        warrior.Highlight(GroundWave.Join);
        InitWarrior(warrior, warriorType, warriorLevel);
        _crowd.Add(warrior);
        SetWarriorShootingOffset(warrior);
        UpdateFormation();
    }

    public Warrior? TrySpawnCloneWarrior(Warrior warrior, WarriorType warriorType)
    {
        if (!StatsCalculator.Instance.RollChance(StatType.WarriorCloneChance, _player.StatSourceFlag))
        {
            return null;
        }

        var clone = Add(new Warrior());
        clone.Setup(warrior.Level, _era, GameMode);
        InitWarrior(clone, warriorType, warrior.Level);
        SetWarriorShootingOffset(clone);
        _crowd.Add(clone);
        RunFloatingTexts.ShowCloned(clone.WorldPosition + new Vector3(0, 2, 0));
        return clone;
    }

    public void InitWarrior(Warrior warrior, WarriorType warriorTypeForHealth, int level)
    {
        var shooter = Shooter;
        var stats = new WarriorStats(
            CrowdStatsController.ApplyDamageMultipliers(_warriorTypeDataForStats.GetWarriorTypeDamage(level - 1)),
            warriorTypeForHealth.Health,
            shooter.Range,
            shooter.FireRate,
            shooter.DoubleShotChance,
            shooter.TripleShotChance,
            shooter.CriticalHitChance,
            shooter.CriticalHitDamageMultiplier,
            ShotCount);
        warrior.Init(level, stats, IsStandingIdle, this, _player.IsSideStep, _player.GetSideStepSensitivity());
    }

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

        FormationController.AdjustCrowdPositions(isCrowdOnly: false, 0);
    }

    public void TryToUpgradeCrowdWeapon(WeaponDefinition weaponDefinition, int level)
    {
        foreach (var warrior in _crowd)
        {
            warrior.TryToUpgradeWeapon(weaponDefinition, level);
        }
    }

    /// <summary>Sets the bullets per shot for the current run.</summary>
    public void SetShotCount(int shotCount)
    {
        ShotCount = shotCount;
        foreach (var warrior in _crowd)
        {
            warrior.WarriorShooterController.PlayerShotCount = shotCount;
            SetWarriorShootingOffset(warrior);
        }

        foreach (var hero in _heroes)
        {
            SetWarriorShootingOffset(hero);
        }
    }

    public void SetWarriorShootingOffset(WarriorBase warrior) =>
        warrior.WarriorShooterController.SetShootingOffsets(Shooter.ShootingSettings.GetShootingOffsetsForShotCount(3));

    public void KillAll(bool playFeedback)
    {
        foreach (var member in _crowd.Cast<WarriorBase>().Reverse().Concat(_heroes.AsEnumerable().Reverse()).Concat(_champions.AsEnumerable().Reverse()).ToList())
        {
            Remove(member, playFeedback);
        }

        _crowd.Clear();
        _heroes.Clear();
        _champions.Clear();
        HidePets();
    }

    public void HidePets()
    {
        foreach (var pet in _pets)
        {
            pet.ScaleTo(0, 0.4f);
        }
    }

    public void PlayFireRateParticleAll()
    {
        foreach (var warrior in _crowd)
        {
            RunEffects.Current.Upgrade.Take(warrior.WarriorVisualsController.RightHandPosition);
        }
    }

    public void RemoveWarriorFromCrowd(Warrior warrior) => OnMemberRemoved(_crowd.Remove(warrior));

    public void RemoveWarriorFromHeroes(HeroWarrior hero) => OnMemberRemoved(_heroes.Remove(hero));

    public void RemoveWarriorFromChampions(ChampionWarrior champion) => OnMemberRemoved(_champions.Remove(champion));

    public void InvincibleWarriorSavedFromDeath() => _player.InvincibleWarriorSavedFromDeath();

    /// <summary>Asked by a member about to die. True if it survives as the protected last one; the player is then told.</summary>
    public bool TrySaveLastWarrior()
    {
        if (!IsWarriorsInvincible)
        {
            return false;
        }

        InvincibleWarriorSavedFromDeath();
        return true;
    }

    public void AdjustPlayerColliderRadius(bool isCrowdOnly) =>
        _player.SetColliderRadius(FormationController.GetRadius(_crowd.Count + (isCrowdOnly ? 0 : _heroes.Count)));

    /// <summary>Sends every member to its slot and fits the player's trigger to the crowd.</summary>
    public void UpdateFormation()
    {
        CrowdStatsController.RefreshCompanionDamage();
        FormationController.AdjustCrowdPositions(isCrowdOnly: false, 0);
        AdjustPlayerColliderRadius(isCrowdOnly: false);
    }

    protected override void OnDestroyed() => OnIncreaseWarriorCount -= IncreaseWarriorCount;

    private void KillWeakest(int count)
    {
        _weakestFirst.Clear();
        foreach (var warrior in _crowd)
        {
            int index = _weakestFirst.Count;
            while (index > 0 && _weakestFirst[index - 1].Level > warrior.Level)
            {
                index--;
            }

            _weakestFirst.Insert(index, warrior);
        }

        for (int i = 0; i < Math.Min(count, _weakestFirst.Count); i++)
        {
            _weakestFirst[i].Hit(HitInfo.Lethal(this));
        }
    }

    private Warrior SpawnWarrior(Vector3 offset, int level, WarriorTypeData typesForHealth)
    {
        var warrior = Add(new Warrior { LocalPosition = offset with { Y = 0 } });
        warrior.Setup(level, _era, GameMode);
        InitWarrior(warrior, typesForHealth.GetWarriorType(level - 1), level);
        SetWarriorShootingOffset(warrior);
        warrior.PopUp(0.3f);
        return warrior;
    }

    private void ChangeLevel(Warrior warrior, int level)
    {
        InitWarrior(warrior, _era.WarriorTypeData.GetWarriorType(level - 1), level);
        RunEffects.Current.LevelUp.Take(warrior.WorldPosition);
        warrior.Highlight(GroundWave.LevelUp);
    }

    /// <summary>Destroys an invincible member too; otherwise it would keep running and shooting outside the crowd.</summary>
    private void Remove(WarriorBase member, bool playFeedback)
    {
        member.Die(HitInfo.Lethal(this), playFeedback);
        if (!member.IsKilled)
        {
            member.Destroy();
        }
    }

    private void OnMemberRemoved(bool wasMember)
    {
        if (!wasMember)
        {
            return;
        }

        CrowdStatsController.RefreshCompanionDamage();
        FormationController.AdjustCrowdPositionsWithDelay(_player);
        if (GetAliveWarriorCount() == 0)
        {
            _player.Kill();
        }
    }
}
