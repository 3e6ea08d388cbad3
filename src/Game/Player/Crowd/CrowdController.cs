using Engine;
using Game.Levels;

namespace Game.Player;

/// <summary>
/// The player's warriors and their companions. It doesn't know the player, who tells it how many warriors of which level there are, and listens
/// to its events. The rest of the class tells how the number and the levels of the warriors change.
/// </summary>
public sealed partial class CrowdController : SceneObject
{
    /// <summary>Speed at which members move to their formation slots, in metres per second.</summary>
    public const float LocalMovementSpeed = 15;

    private static readonly HostEvent<Action<CrowdController>> _companionsJoining = new();

    private static readonly HostEvent<Action<int>> _increaseWarriorCount = new();

    /// <summary>Raised while a crowd is set up, for each feature to add its companions.</summary>
    public static event Action<CrowdController> CompanionsJoining { add => _companionsJoining.Add(value); remove => _companionsJoining.Remove(value); }

    /// <summary>Raised by <see cref="AddWarriors"/>.</summary>
    public static event Action<int> OnIncreaseWarriorCount { add => _increaseWarriorCount.Add(value); remove => _increaseWarriorCount.Remove(value); }

    /// <summary>No fighter is left.</summary>
    public event Action? Lost;

    /// <summary>The last warrior was hit, but the rules make it invincible.</summary>
    public event Action? LastWarriorSaved;

    public event Action<float>? RadiusChanged;

    public CrowdRules Rules { get; private set; } = null!;

    public CrowdStatsController CrowdStatsController { get; private set; } = null!;

    public CrowdAnimationController CrowdAnimationController { get; private set; } = null!;

    public CrowdFormationController FormationController { get; private set; } = null!;

    /// <summary>In the order in which they joined. Only this class changes the list; a read-only one would allocate in every loop.</summary>
    public List<Warrior> Warriors { get; } = [];

    /// <inheritdoc cref="Warriors"/>
    public List<ICompanion> Companions { get; } = [];

    /// <summary>The warriors, the hero and the champions, but no pets. While one of them lives, the run goes on.</summary>
    public IEnumerable<WarriorBase> Fighters => Warriors.Concat<WarriorBase>(Companions.OfType<EliteWarrior>());

    /// <summary>The damage of one shot of everyone, with the bullets that gates have added.</summary>
    public float Power => GetTotalDamage() * CrowdStatsController.ShotCount;

    /// <summary>True while nobody runs: new members start in the idle pose.</summary>
    public bool IsStandingIdle { get; private set; } = true;

    /// <summary>True once the run has started: the companions can't change.</summary>
    public bool IsRefreshLocked { get; private set; }

    /// <summary>Adds warriors to the player's crowd, whichever that is.</summary>
    public static void AddWarriors(int count) => _increaseWarriorCount.Listeners?.Invoke(count);

    /// <summary>Lets the companions join. The warriors follow with <see cref="RefreshBaseCrowdCount"/>.</summary>
    public void Init(CrowdRules rules)
    {
        Rules = rules;
        CrowdAnimationController = new CrowdAnimationController(this);
        CrowdStatsController = new CrowdStatsController(rules);
        FormationController = Add(new CrowdFormationController(this));
        _companionsJoining.Listeners?.Invoke(this);
        OnIncreaseWarriorCount += IncreaseWarriorCount;
    }

    /// <summary>Freezes the companions when the run starts.</summary>
    public void LockRefresh() => IsRefreshLocked = true;

    public void StartRunning()
    {
        IsStandingIdle = false;
        CrowdAnimationController.StartRunningAnimation();
        CrowdAnimationController.StartAttackAnimation();
    }

    public void StopRunning()
    {
        IsStandingIdle = true;
        CrowdAnimationController.StartIdleAnimation();
        CrowdAnimationController.StopAttackAnimation();
    }

    /// <summary>Call <see cref="UpdateFormation"/> when all have joined, so that each gets its slot.</summary>
    /// <param name="companion">A child of the crowd.</param>
    public void AddCompanion(ICompanion companion)
    {
        Companions.Add(companion);
        if (companion.Place == CompanionPlace.Middle)
        {
            FormationController.IncreaseFormationRadius(companion.Spacing);
        }
    }

    public void RemoveCompanion(ICompanion companion)
    {
        if (Companions.Remove(companion) && companion.Place == CompanionPlace.Middle)
        {
            FormationController.IncreaseFormationRadius(-companion.Spacing);
        }
    }

    /// <summary>Sends every member to its slot.</summary>
    public void UpdateFormation()
    {
        FormationController.AdjustCrowdPositions();
        UpdateRadius();
    }

    /// <summary>Losses alone don't change it.</summary>
    public void UpdateRadius() =>
        RadiusChanged?.Invoke(FormationController.GetRadius(Warriors.Count + FormationController.GetCompanionCount(CompanionPlace.Middle)));

    /// <summary>Excludes companions who are no fighters, such as pets.</summary>
    public int GetAliveWarriorCount() => Warriors.Count + Companions.Count(static companion => companion is EliteWarrior);

    /// <summary>What every lethal hit on a fighter leads to. With the last one, the crowd is <see cref="Lost"/>, which ends the run.</summary>
    public void Kill(WarriorBase fighter, HitInfo hitInfo, bool playFeedback)
    {
        if (fighter.IsKilled)
        {
            return;
        }

        if (Rules.IsLastWarriorInvincible && GetAliveWarriorCount() == 1)
        {
            LastWarriorSaved?.Invoke();
        }
        else
        {
            RemoveWarriorFromCrowd(fighter, hitInfo, playFeedback);
        }
    }

    public void KillAll(bool playFeedback)
    {
        Fighters.ToList().ForEach(fighter => RemoveWarriorFromCrowd(fighter, HitInfo.Lethal(this), playFeedback));
        OnPlayerKilled();
    }

    public void OnPlayerKilled() => Companions.ForEach(static companion => companion.OnPlayerKilled());

    /// <summary>Sets the bullets per shot for the current run.</summary>
    public void SetShotCount(int shotCount)
    {
        CrowdStatsController.ShotCount = shotCount;
        RefreshStats();
    }

    /// <summary>Gives every warrior what its level and <see cref="CrowdStatsController"/> now make of it.</summary>
    public void RefreshStats() => Warriors.ForEach(static warrior => warrior.RefreshStats());

    /// <summary>Of one shot of everyone.</summary>
    public float GetTotalDamage()
    {
        float damage = 0;
        foreach (var warrior in Warriors)
        {
            damage += warrior.WarriorShooterController.BaseDamage;
        }

        foreach (var companion in Companions)
        {
            damage += companion.Damage;
        }

        return damage;
    }

    public void TryToUpgradeCrowdWeapon(WeaponDefinition weaponDefinition, int level) =>
        Warriors.ForEach(warrior => warrior.TryToUpgradeWeapon(weaponDefinition, level));

    public void PlayFireRateParticleAll() =>
        Warriors.ForEach(static warrior => RunEffects.Current.Upgrade.Take(warrior.WarriorVisualsController.RightHandPosition));

    protected override void OnDestroyed() => OnIncreaseWarriorCount -= IncreaseWarriorCount;

    /// <summary>Its place stays empty for a while, and the rings keep the room that a hero had in their middle.</summary>
    private void RemoveWarriorFromCrowd(WarriorBase fighter, HitInfo hitInfo, bool playFeedback)
    {
        _ = fighter is Warrior warrior ? Warriors.Remove(warrior) : Companions.Remove((EliteWarrior)fighter);
        fighter.Fall(hitInfo, playFeedback);
        FormationController.AdjustCrowdPositionsWithDelay();
        if (GetAliveWarriorCount() == 0)
        {
            Lost?.Invoke();
        }
    }
}
