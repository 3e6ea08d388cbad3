using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>
/// Owns the player's warriors and their companions. Keeps their count and level in sync with the player's stats,
/// adds warriors collected on the road, and kills the player when no fighter is left.
/// </summary>
public sealed class CrowdController : SceneObject
{
    /// <summary>Speed at which members move to their formation slots, in metres per second.</summary>
    public const float LocalMovementSpeed = 15;

    private const float SecondsBetweenVolleys = 0.12f;

    private static readonly HostEvent<Action<CrowdController>> _companionsJoining = new();

    private static readonly HostEvent<Action<int>> _increaseWarriorCount = new();

    private static readonly Vector3 _crowdOffset = new(0, 0, -15);

    private readonly List<Warrior> _crowd = [];
    private readonly List<Warrior> _weakestFirst = new(capacity: 64);
    private readonly Stack<Warrior> _reserve = [];
    private readonly List<ICompanion> _companions = [];
    private readonly List<EliteWarrior> _elites = [];
    private IPlayer _player = null!;
    private Era _era = null!;
    private WarriorTypeData _warriorTypeDataForStats = null!;
    private int _baseCrowdCount;
    private int _promotedThirds;
    private Spawnable? _trapAtFront;
    private Coroutine _blanks;

    /// <summary>Raised while a crowd is set up, for each feature to add its companions.</summary>
    public static event Action<CrowdController> CompanionsJoining { add => _companionsJoining.Add(value); remove => _companionsJoining.Remove(value); }

    /// <summary>Raised when warriors join the running crowd.</summary>
    public static event Action<int> OnIncreaseWarriorCount { add => _increaseWarriorCount.Add(value); remove => _increaseWarriorCount.Remove(value); }

    /// <summary>Raised when a member has died, with what killed it.</summary>
    public event Action<SceneObject?>? MemberFell;

    public CrowdStatsController CrowdStatsController { get; private set; } = null!;

    public CrowdAnimationController CrowdAnimationController { get; private set; } = null!;

    public CrowdFormationController FormationController { get; private set; } = null!;

    public GameMode GameMode { get; private set; }

    public int ShotCount { get; private set; } = 1;

    /// <summary>True while only one fighter is left and the era's rules protect the last one.</summary>
    public bool IsWarriorsInvincible => _player.IsLastWarriorInvincible() && GetAliveWarriorCount() < 2;

    public IReadOnlyList<Warrior> Warriors => _crowd;

    public IReadOnlyList<ICompanion> Companions => _companions;

    /// <summary>The companions who are fighters: while one lives, the run goes on.</summary>
    public IReadOnlyList<EliteWarrior> Elites => _elites;

    public IPlayer Player => _player;

    /// <summary>True while the player isn't running: new members start in the idle pose.</summary>
    public bool IsStandingIdle => !_player.GetPlayerRunnerController().IsEnable;

    /// <summary>True once the run has started, and before <see cref="Init"/>: the companions can't change.</summary>
    public bool IsRefreshLocked { get; private set; } = true;

    /// <summary>How many have died since the start of the run.</summary>
    public int Fallen { get; private set; }

    private PlayerShooterController Shooter => _player.GetPlayerShooterController();

    /// <summary>Adds warriors to the running crowd, if there is one.</summary>
    public static void AddWarriors(int count) => _increaseWarriorCount.Listeners?.Invoke(count);

    /// <param name="warriorStatsData">The source of damage and health values; defaults to the era's.</param>
    public void Init(IPlayer player, Era era, GameMode gameMode, int shotCount, WarriorTypeData? warriorStatsData = null)
    {
        (_player, _era, GameMode, ShotCount) = (player, era, gameMode, shotCount);
        _warriorTypeDataForStats = warriorStatsData ?? era.WarriorTypeData;
        CrowdAnimationController = new CrowdAnimationController(_crowd, _elites);
        CrowdStatsController = new CrowdStatsController(_crowd, _companions, _warriorTypeDataForStats, player.StatSourceFlag, gameMode);
        FormationController = GameMode is GameMode.MainGame or GameMode.Battle
            ? new ColumnFormationController(this, _crowd, _elites, _companions, player.GetReformationDistance())
            : new RingFormationController(this, _crowd, _elites, _companions, player.GetReformationDistance());

        IsRefreshLocked = false;
        _companionsJoining.Listeners?.Invoke(this);
        RefreshBaseCrowdCount();
        OnIncreaseWarriorCount += IncreaseWarriorCount;
    }

    /// <summary>Excludes companions who are no fighters, such as pets.</summary>
    public int GetAliveWarriorCount() => _crowd.Count + _elites.Count;

    /// <summary>From the middle to the outermost fighter's side, in metres.</summary>
    public float GetHalfWidth()
    {
        float halfWidth = 0;
        foreach (var warrior in _crowd)
        {
            halfWidth = MathF.Max(halfWidth, MathF.Abs(warrior.LocalPosition.X));
        }

        foreach (var elite in _elites)
        {
            halfWidth = MathF.Max(halfWidth, MathF.Abs(elite.LocalPosition.X));
        }

        return halfWidth + WarriorBase.BodyRadius;
    }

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

    /// <summary>Sets every warrior to the player's current spawn level, on which the damage of the elites depends too.</summary>
    /// <param name="promotedThirds">How many of every three warriors are one level ahead: 0 to 2.</param>
    public void TryToRefreshCrowdLevel(int promotedThirds = 0)
    {
        _promotedThirds = promotedThirds;
        for (int i = 0; i < _crowd.Count; i++)
        {
            int level = GetSpawnLevel(i);
            if (_crowd[i].Level != level)
            {
                ChangeLevel(_crowd[i], level);
            }
        }

        _elites.ForEach(static elite => elite.RefreshStats());
        FormationController.AdjustCrowdPositions(isCrowdOnly: false, 0);
    }

    /// <summary>Call <see cref="UpdateFormation"/> when all have joined, so that each gets its slot.</summary>
    /// <param name="companion">A child of the crowd.</param>
    public void AddCompanion(ICompanion companion)
    {
        _companions.Add(companion);
        if (companion.Place == CompanionPlace.Middle)
        {
            FormationController.IncreaseFormationRadius(companion.Spacing);
        }

        if (companion is EliteWarrior elite)
        {
            _elites.Add(elite);
            SetWarriorShootingOffset(elite);
        }

        if (GameMode == GameMode.MainGame)
        {
            CompanionRing.Mark(companion);
        }
    }

    public void RemoveCompanion(ICompanion companion)
    {
        if (!_companions.Remove(companion))
        {
            return;
        }

        if (companion.Place == CompanionPlace.Middle)
        {
            FormationController.IncreaseFormationRadius(-companion.Spacing);
        }

        if (companion is EliteWarrior elite)
        {
            _elites.Remove(elite);
        }
    }

    /// <summary>Freezes the companions when the run starts.</summary>
    public void LockRefresh() => IsRefreshLocked = true;

    public void IncreaseWarriorCount(int count) => IncreaseWarriorCount(count, level: null);

    /// <param name="level">Null for the level that the player's warriors start with.</param>
    public void IncreaseWarriorCount(int count, int? level)
    {
        for (int i = 0; i < count; i++)
        {
            int index = _crowd.Count;
            _crowd.Add(SpawnWarrior(FormationController.GetCrowdPositionByIndex(index), level ?? GetSpawnLevel(index), _warriorTypeDataForStats));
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
            warrior.Setup(level: 1, _era, GameMode);
            warrior.WarriorAnimationController.PrepareSideStep();
            warrior.Active = false;
            _reserve.Push(warrior);
        }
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
            int level = GetHighestLevel();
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

        var clone = CreateWarrior(warrior.Level);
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

        CrowdStatsController.RefreshCompanionDamage();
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

        _elites.ForEach(SetWarriorShootingOffset);
    }

    public void SetWarriorShootingOffset(WarriorBase warrior) =>
        warrior.WarriorShooterController.SetShootingOffsets(Shooter.ShootingSettings.GetShootingOffsetsForShotCount(3));

    public void KillAll(bool playFeedback)
    {
        foreach (var member in _crowd.AsEnumerable().Reverse().Concat<WarriorBase>(_elites).ToList())
        {
            Remove(member, playFeedback);
        }

        _crowd.Clear();
        _companions.RemoveAll(static companion => companion is EliteWarrior);
        _elites.Clear();
        OnPlayerKilled();
    }

    public void OnPlayerKilled() => _companions.ForEach(static companion => companion.OnPlayerKilled());

    public void PlayFireRateParticleAll()
    {
        foreach (var warrior in _crowd)
        {
            RunEffects.Current.Upgrade.Take(warrior.WarriorVisualsController.RightHandPosition);
        }
    }

    /// <summary>Everyone shoots a few times without hitting anything, to show what the shots are like.</summary>
    public void FireBlanks(int volleys)
    {
        _blanks.Stop();
        _blanks = Run(FireVolleys(volleys));
    }

    /// <summary>Lets all warriors glow, to show that something has changed them.</summary>
    public void Highlight(Color color)
    {
        foreach (var warrior in _crowd)
        {
            warrior.Highlight(color);
        }
    }

    /// <summary>How far the first warrior runs ahead of the crowd's middle, in metres.</summary>
    public float GetFront()
    {
        float front = 0;
        foreach (var warrior in _crowd)
        {
            front = MathF.Max(front, warrior.LocalPosition.Z);
        }

        return front;
    }

    /// <summary>
    /// The companions follow out of the player's sight, so that only a trap which caught the crowd's front can take them too. All else is
    /// kept off by the warriors.
    /// </summary>
    public bool ShieldsCompanionsFrom(SceneObject? source) =>
        GameMode == GameMode.MainGame && _crowd.Count > 0 && (_trapAtFront == null || _trapAtFront != source);

    public void RemoveWarriorFromCrowd(Warrior warrior, HitInfo hit)
    {
        if (hit.Source is Spawnable trap && warrior.LocalPosition.Z >= 0)
        {
            _trapAtFront = trap;
        }

        OnMemberRemoved(_crowd.Remove(warrior), hit);
    }

    public void RemoveWarriorFromCrowd(EliteWarrior elite, HitInfo hit)
    {
        _companions.Remove(elite);
        OnMemberRemoved(_elites.Remove(elite), hit);
    }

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
        _player.SetColliderRadius(FormationController.GetRadius(_crowd.Count + (isCrowdOnly ? 0 : FormationController.GetCompanionCount(CompanionPlace.Middle))));

    /// <summary>Sends every member to its slot and fits the player's trigger to the crowd.</summary>
    public void UpdateFormation()
    {
        CrowdStatsController.RefreshCompanionDamage();
        FormationController.AdjustCrowdPositions(isCrowdOnly: false, 0);
        AdjustPlayerColliderRadius(isCrowdOnly: false);
    }

    protected override void OnDestroyed() => OnIncreaseWarriorCount -= IncreaseWarriorCount;

    private int GetSpawnLevel(int index) => _player.GetWarriorSpawnLevel() + (index % 3 < _promotedThirds ? 1 : 0);

    private IEnumerator<Wait> FireVolleys(int count)
    {
        for (int i = 0; i < count; i++)
        {
            float seconds = Shooter.Reach / Bullet.Speed;
            _crowd.ForEach(warrior => warrior.WarriorShooterController.FireBlank(seconds));
            _elites.ForEach(elite => elite.WarriorShooterController.FireBlank(seconds));
            yield return Wait.Seconds(SecondsBetweenVolleys);
        }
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
        SetWarriorShootingOffset(warrior);
        warrior.LocalScale = Vector3.Zero;
        warrior.ScaleUp(0, 0.3f);
        return warrior;
    }

    private void ChangeLevel(Warrior warrior, int level)
    {
        InitWarrior(warrior, _era.WarriorTypeData.GetWarriorType(level - 1), level);
        RunEffects.Current.LevelUp.Take(warrior.WorldPosition);
        warrior.Highlight(GroundWave.LevelUp);
        warrior.ScaleUp(0, 0.3f);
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

    private void OnMemberRemoved(bool wasMember, HitInfo hit)
    {
        if (!wasMember)
        {
            return;
        }

        if (IsRefreshLocked)
        {
            Fallen++;
            MemberFell?.Invoke(hit.Source);
        }

        CrowdStatsController.RefreshCompanionDamage();
        FormationController.AdjustCrowdPositionsWithDelay(_player);
        if (GetAliveWarriorCount() == 0)
        {
            _player.Kill();
        }
    }
}
