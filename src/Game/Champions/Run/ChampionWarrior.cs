using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Champions;

/// <summary>A champion in the crowd: shoots like a warrior and casts its skill on a fixed timer.</summary>
public sealed class ChampionWarrior : EliteWarrior
{
    /// <summary>Seconds from the start of the cast pose to the cast.</summary>
    public const float SkillExecuteAnimationDelay = 0.2f;

    /// <summary>A clip that every champion's model has in a version of its own.</summary>
    public const string SkillAnimation = "cast";

    private const float SkillAnimationSeconds = 0.9f, AttackStartTime = 0.5f;

    /// <summary>Keeps an absurd cooldown bonus from casting every frame.</summary>
    private const float MinInterval = 1;

    private static readonly HostEvent<Action<Champion, ChampionSkillStrategy, float, float>> _skillActivate = new();
    private static readonly HostEvent<Action<Champion>> _skillDeactivate = new();

    private readonly EventBinding<LevelStartEventContext> _levelStarted;
    private readonly EventBinding<LevelCompleteEventContext> _levelCompleted;
    private readonly EventBinding<LevelFailEventContext> _levelFailed;
    private int _level;
    private Coroutine _skillCoroutine;
    private ParticleSystem _skillExecuteParticle = null!;

    public ChampionWarrior()
    {
        _levelStarted = new(StartSkillCoroutine);
        _levelCompleted = new(OnLevelEnded);
        _levelFailed = new(OnLevelEnded);
        Cast = Add(new SkillCast(this));
    }

    /// <summary>Raised with the interval and the first delay, in seconds.</summary>
    public static event Action<Champion, ChampionSkillStrategy, float, float> OnSkillActivate { add => _skillActivate.Add(value); remove => _skillActivate.Remove(value); }

    public static event Action<Champion> OnSkillDeactivate { add => _skillDeactivate.Add(value); remove => _skillDeactivate.Remove(value); }

    public Champion Champion { get; private set; } = null!;

    public SkillCast Cast { get; }

    /// <summary>The skill on its timer, with the game time of its first cast; null outside a run.</summary>
    public (ChampionSkillStrategy Strategy, float Interval, double FirstCastTime)? RunningSkill { get; private set; }

    public override CompanionPlace Place => CompanionPlace.Front;

    public override float Spacing => Manager.CrowdSpacingOffset;

    protected override StatSourceFlag StatSources => StatSourceFlag.CrowdOnly;

    private static ChampionsManager Manager => ChampionsManager.Instance;

    public void Setup(Champion champion, int level)
    {
        Champion = champion;
        LocalScale = new Vector3(Manager.Config.DefaultChampionWarriorScale * champion.WarriorScaleMultiplier);
        _collider.Radius /= LocalScale.X;
        WarriorVisualsController.SetModel(champion.ModelAsset);
        WarriorVisualsController.SetWeaponDefinition(champion.WeaponDefinition, shouldPlayParticle: false);
        WarriorAnimationController.SetSideStep(CrowdController.Rules.SideStepSensitivity);
        WarriorAnimationController.StartIdleAnimation();
        SetLevel(level);
        _health = CrowdController.CrowdStatsController.GetChampionHealthForEra();
        _skillExecuteParticle = Add(new ParticleSystem(champion.SkillExecuteParticle)
        {
            LocalPosition = new Vector3(0, 2, 0) / LocalScale,
            LocalScale = Vector3.One / LocalScale,
        });
        var pools = ObjectPoolManager.Instance.GameplayPoolData;
        champion.SkillStrategies.ForEach(skill => skill.Prepare(pools));
        SkillCast.PrewarmProps();
        EventBusManager.Instance.GetEventBus<LevelStartEventContext>().Register(_levelStarted);
        EventBusManager.Instance.GetEventBus<LevelCompleteEventContext>().Register(_levelCompleted);
        EventBusManager.Instance.GetEventBus<LevelFailEventContext>().Register(_levelFailed);
    }

    /// <summary>The stats change at once, the skill at the next level start.</summary>
    public void SetLevel(int level)
    {
        _level = level;
        RefreshStats();
    }

    public override void StartAttackAnimation() => WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: false, AttackStartTime);

    public override float GetCalculatedStat(StatType statType) => statType switch
    {
        StatType.FireRate => MathF.Min((1 + Champion.GetFireRateIncrease(_level)) * Multiplier(statType), Champion.MaxFireRate),
        StatType.Range => MathF.Min((1 + Champion.GetRangeIncrease(_level)) * Multiplier(statType), Champion.MaxRange),
        StatType.Damage => CrowdController.CrowdStatsController.GetChampionDamageForEra() *
            (Sum(statType, StatType.ChampionDamageMultiplier) + GetGameModeDamageMultiplier() + Champion.GetDamageIncrease(_level)),
        StatType.CriticalHitChance or StatType.ChampionCriticalHitChanceMultiplier => Sum(StatType.CriticalHitChance, StatType.ChampionCriticalHitChanceMultiplier),
        StatType.CriticalHitDamageMultiplier or StatType.ChampionCriticalHitDamageMultiplier =>
            Sum(StatType.CriticalHitDamageMultiplier, StatType.ChampionCriticalHitDamageMultiplier),
        StatType.DoubleShotChance or StatType.ChampionDoubleShotChance => Sum(StatType.DoubleShotChance, StatType.ChampionDoubleShotChance),
        StatType.TripleShotChance or StatType.ChampionTripleShotChance => Sum(StatType.TripleShotChance, StatType.ChampionTripleShotChance),
        _ => base.GetCalculatedStat(statType),
    };

    public void StartSkillCoroutine()
    {
        StopSkillCoroutine();
        if (IsKilled || !ActiveInScene || !Champion.TryGetSkillStrategy(_level, Manager.Config, out var strategy))
        {
            return;
        }

        float interval = MathF.Max(MinInterval, strategy.Interval * GetOwnBonus(StatType.ChampionSkillCooldownMultiplier));
        float delay = GetStagger(strategy.Interval);
        RunningSkill = (strategy, interval, Time.Game + delay + interval);
        _skillCoroutine = Run(CastRepeatedly(strategy, interval, delay + interval));
        _skillActivate.Listeners?.Invoke(Champion, strategy, interval, delay);
    }

    /// <summary>Ends the running cast too, but its projectiles fly on.</summary>
    public void StopSkillCoroutine()
    {
        _skillCoroutine.Stop();
        Cast.Stop();
        if (RunningSkill != null)
        {
            RunningSkill = null;
            _skillDeactivate.Listeners?.Invoke(Champion);
        }
    }

    public override void Fall(HitInfo hitInfo, bool playFeedback)
    {
        base.Fall(hitInfo, playFeedback);
        StopSkillCoroutine();
        EventBusManager.Raise(new KillEventContext(CrowdController.Rules.GameMode, hitInfo.Source, this));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        EventBusManager.Instance.GetEventBus<LevelStartEventContext>().Deregister(_levelStarted);
        EventBusManager.Instance.GetEventBus<LevelCompleteEventContext>().Deregister(_levelCompleted);
        EventBusManager.Instance.GetEventBus<LevelFailEventContext>().Deregister(_levelFailed);
        StopSkillCoroutine();
        Cast.Clear();
    }

    private void OnLevelEnded()
    {
        StopSkillCoroutine();
        Cast.StopAtLevelEnd();
    }

    /// <summary>The bonus for active champions of one group.</summary>
    protected override float GetOwnBonus(StatType statType) => Manager.StatsController.GetStat(statType, Champion.ChampionGroup);

    /// <summary>Spreads the active champions' casts over one interval; over less in the tower, whose fights are short.</summary>
    private float GetStagger(float interval)
    {
        var active = Manager.SaveController.GetActiveChampions();
        int order = active.FindIndex(entry => entry.Type == Champion.ChampionType);
        return order <= 0 ? 0 : interval / active.Count * order / (CrowdController.Rules.GameMode == GameMode.Tower ? active.Count : 1);
    }

    /// <param name="firstWait">Seconds until the first wind-up.</param>
    internal IEnumerator<Wait> CastRepeatedly(ChampionSkillStrategy strategy, float interval, float firstWait)
    {
        VaskLogger.Log($"{strategy.Name} {"activated!".Green()}", LogCategoryType.Champion);

        // Counted from the start, so that the casts don't drift away from the countdown on the screen.
        for (double due = Time.Game + firstWait; ; due += interval)
        {
            yield return Wait.Seconds((float)(due - Time.Game));
            if (Champion.IgnoreSkillExecuteAnimation)
            {
                strategy.Execute(this);
                continue;
            }

            _skillExecuteParticle.Play();
            WarriorAnimationController.PlayAnimation(SkillAnimation, WarriorAnimationController.AttackLayer);
            yield return Wait.Seconds(SkillExecuteAnimationDelay);
            strategy.Execute(this);
            yield return Wait.Seconds(SkillAnimationSeconds - SkillExecuteAnimationDelay);
            if (WarriorAnimationController.IsAttacking)
            {
                StartAttackAnimation();
            }
            else
            {
                WarriorAnimationController.StopAttackAnimation();
            }
        }
    }
}
