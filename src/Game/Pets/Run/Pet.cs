using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Pets;

/// <summary>A pet that follows the crowd and attacks for as long as the run goes on.</summary>
public sealed class Pet : SceneObject, ICompanion
{
    private const StatSourceFlag Sources = StatSourceFlag.CrowdOnly;
    private const float ModelScale = 1.6f, FlyingHeight = 0.6f, RangeFactor = 0.8f;

    private readonly CrowdController _crowdController;
    private readonly Animator? _animator;
    private readonly float _attackClipSeconds;
    private int _level;
    private float _interval, _sinceAttack;
    private bool _isInAttackClip;
    private Tween _movementTween;

    public Pet(PetConfig config, int level, CrowdController crowdController)
    {
        Config = config;
        _level = level;
        _crowdController = crowdController;
        Name = config.Name;
        if (!PetsManager.Instance.AddressableController.TryInstantiateAsset(config.ModelAsset, this, out var model))
        {
            VaskLogger.Log($"{config.PetType} model couldn't load!", LogCategoryType.Addressable);
            return;
        }

        var view = model.Get<ModelView>();
        model.LocalScale = new(ModelScale);
        model.LocalPosition = new(0, config.IsFlying ? FlyingHeight : 0, 0);
        view.ShadowRadius = config.IsFlying ? 0 : 0.4f;
        _animator = model.Add(new Animator());
        _attackClipSeconds = view.Model!["attack"].Length;
        _animator.On("shoot", _ => ShootTriggered());
    }

    public PetConfig Config { get; }

    public PetType PetType => Config.PetType;

    public bool IsAttacking { get; private set; }

    public CompanionPlace Place => CompanionPlace.Back;

    public float Damage => GetStat(StatType.Damage);

    public void SetLevel(int level) => _level = level;

    public float GetBaseDamage() => _crowdController.CrowdStatsController.GetPetDamageForEra();

    /// <summary>Pets ignore the crowd's fire rate and the cards' critical hit chance.</summary>
    public float GetStat(StatType statType) => statType switch
    {
        StatType.FireRate => MathF.Min(Config.BaseFireRate * (1 + Config.GetFireRateIncrease(_level) + Bonus(StatType.PetFireRateMultiplier)), Config.MaxFireRate),
        StatType.Range => MathF.Min((Config.GetRangeIncrease(_level) + Bonus(statType) + Bonus(StatType.PetRangeMultiplier)) * RangeFactor, Config.MaxRange),
        StatType.Damage => GetBaseDamage() * (Config.GetDamageMultiplier(_level) + Bonus(statType) + Bonus(StatType.PetDamageMultiplier)
            + _crowdController.CrowdStatsController.GetGameModeDamageMultiplier()),
        StatType.CriticalHitChance => Bonus(statType) + Bonus(StatType.PetCriticalHitChanceMultiplier) - Bonus(statType, StatSourceFlag.Card),
        StatType.DoubleShotChance => Bonus(statType) + Bonus(StatType.PetDoubleShotChance),
        StatType.TripleShotChance => Bonus(statType) + Bonus(StatType.PetTripleShotChance),
        StatType.CriticalHitDamageMultiplier => Bonus(statType) + Bonus(StatType.PetCriticalHitDamageMultiplier),
        _ => Bonus(statType),
    };

    private void ShootTriggered()
    {
        if (IsAttacking)
        {
            PetsManager.Instance.Config.AttackStrategy.Execute(this);
        }
    }

    public void MoveToLocalPosition(Vector3 position, Ease ease, float delay = 0, float movementSpeed = 0)
    {
        _movementTween.Complete();
        _movementTween = MoveLocalTo(position, 1)
            .AtSpeed(movementSpeed > 0 ? movementSpeed : CrowdController.LocalMovementSpeed).Ease(ease).Delay(delay);
    }

    public void OnPlayerKilled() => ScaleTo(0, 0.4f);

    protected override void OnEnabled()
    {
        EventChannels.LevelStarted.OnValueChanged += StartAttacking;
        EventChannels.GameContinued.OnValueChanged += Revive;
        EventChannels.GameStopped.OnValueChanged += StopAttacking;
        EventChannels.LevelCompleted.OnValueChanged += OnLevelEnded;
        Play("idle");
    }

    protected override void OnDisabled()
    {
        EventChannels.LevelStarted.OnValueChanged -= StartAttacking;
        EventChannels.GameContinued.OnValueChanged -= Revive;
        EventChannels.GameStopped.OnValueChanged -= StopAttacking;
        EventChannels.LevelCompleted.OnValueChanged -= OnLevelEnded;
        IsAttacking = false;
    }

    /// <summary>The shot itself is an event of the attack clip.</summary>
    protected override void Update()
    {
        if (!IsAttacking)
        {
            return;
        }

        _sinceAttack += Time.Delta;
        if (_sinceAttack >= _interval)
        {
            _sinceAttack %= _interval;
            _isInAttackClip = true;
            Play("attack");
        }
        else if (_isInAttackClip && _sinceAttack >= _attackClipSeconds)
        {
            _isInAttackClip = false;
            PlayMovement();
        }
    }

    private static float Bonus(StatType statType, StatSourceFlag sources = Sources) => StatsCalculator.Instance.GetStatMultiplier(statType, sources);

    /// <summary>The interval is fixed until the next start.</summary>
    private void StartAttacking()
    {
        IsAttacking = true;
        _isInAttackClip = false;
        _sinceAttack = 0;
        _interval = 1 / GetStat(StatType.FireRate);
        if (_attackClipSeconds > _interval)
        {
            _animator?.SetSpeed("AttackSpeed", _attackClipSeconds / _interval - 0.05f);
        }

        PlayMovement();
    }

    private void StopAttacking()
    {
        IsAttacking = false;
        Play("idle");
    }

    private void OnLevelEnded(bool isWon) => StopAttacking();

    private void Revive()
    {
        _movementTween.Complete();
        Tween.KillAll(this);
        ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        StartAttacking();
    }

    private void PlayMovement() => Play(_crowdController.Rules.GameMode is GameMode.Battle or GameMode.Tower ? "idle" : "run");

    private void Play(string clip) => _animator?.Play(clip);
}
