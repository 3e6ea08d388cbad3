using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate whose value rises when shot. Passing through applies the value as an upgrade.</summary>
public abstract class BaseGate : Spawnable, IHittable, IInteractable, IRivalOffer
{
    /// <summary>
    /// What a crowd adds in a second if all of its shots hit: 0.1 for a tenth of the stat. As it is the same for all gates, shots don't turn round
    /// which of two is better.
    /// </summary>
    internal const float GainPerSecond = 0.05f;

    protected static readonly Vector3 ColliderSize = new(4.6f, 3, 0.5f);

    private static readonly Vector3 _effectOffset = new(0, 0, 2.5f); // ahead of the gate, or the camera would pass the effect too soon

    protected readonly BoxCollider _collider = new() { Size = ColliderSize, Center = new(0, 1.5f, 0) };
    private readonly ModelView _frame = new();
    private readonly ModelView _poles = new();
    private readonly Action _refreshWorth; // kept, so that a gate leaves the road without allocating
    private readonly Action<StatChangeParams> _onStatChanged;
    private BaseGate? _twin;
    private bool _hasSoughtTwin;
    private bool _isHittable;
    private float _gainPerPoint;
    private float _foreseenGrowth = 1;

    protected BaseGate()
    {
        Layer = Layers.Hittable;
        _refreshWorth = RefreshWorth;
        _onStatChanged = _ => RefreshWorth();
        HitFeedback = new HitFeedback(this, _frame);
        Components = [_collider, _frame, _poles];
        Children = [Sign];
    }

    public float Value { get; protected set; }

    public UpgradeType UpgradeType => Data.UpgradeType;

    public bool WasHit { get; private set; }

    public SceneObject Transform => this;

    public bool ShowsOwnValue => true;

    protected GateSpawnData Data { get; private set; } = new();

    protected SpawnableMovementController Movement { get; private set; } = null!;

    protected HitFeedback HitFeedback { get; }

    protected OfferSign Sign { get; } = new();

    /// <summary>The damage that raises the value by one. It follows the crowd's strength, so that good aim is worth the same in every era.</summary>
    private float DamagePerPoint => MathF.Max(1, (Player == null ? 0 : GetDamagePerSecond(Player.GetPlayerShooterController())) / PointsPerSecond);

    private float PointsPerSecond => GainPerSecond * Divider * GetGrowth();

    protected float Divider => GateData.dividers.GetValueOrDefault(Data.UpgradeType, 1);

    /// <summary>Null before the level is built.</summary>
    protected abstract IPlayer? Player { get; }

    /// <summary>The value that a crowd gets if it passes now. The sign shows it in large figures.</summary>
    protected virtual float Offer => Value;

    /// <summary>What the gate gives a crowd that turns it first.</summary>
    protected virtual float BestOffer => Value;

    protected virtual GateData GateData => GameplayRuntimeConfig.Instance.CurrentEra.GateData;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Data = (GateSpawnData)spawnData;
        Value = Data.RollValue();
        Sign.ShowUpgrade(Data.UpgradeType);
        RefreshWorth();
        SetPoleMesh();
        UpdateFrameModel();
    }

    public override void OnLevelStarted()
    {
        Sign.Present();
        RefreshWorth(); // the income of the run before has just been reset
    }

    public override void Init()
    {
        Movement = GetOrAdd<SpawnableMovementController>();
        Movement.Init(Data.spawnableMovementData, MovementTrack.Rail);
        _isHittable = true;
    }

    public bool IsHittable() => _isHittable;

    public virtual void Hit(HitInfo hitInfo)
    {
        if (!_isHittable)
        {
            return;
        }

        WasHit = true;
        _ = CheckDoubleGate(); // finds the other gate before this one backs away from it
        Movement.MoveOnHit();
        ChangeValue(hitInfo.Damage);
        if ((hitInfo.Damage > 0 && Offer >= 0) || (hitInfo.Damage < 0 && Offer <= 0))
        {
            UpdateFrameModel();
        }

        ShowValue();
        HitFeedback.Play();
    }

    public virtual void Interact(IPlayer player)
    {
        Value = Offer;
        CloseGate();
        CheckDoubleGate()?.Expire();
        if (Value > 0)
        {
            AudioManager.Instance.PlayAudio(AudioTypes.GateUpgrade);
        }

        PlayPassFeedback(player); // with the offer as it was; the upgrade makes every further gate of its kind worth less
        GiveUpgrade(player);
    }

    public virtual void Exit(IPlayer player) { }

    public float ForeseeGain(PlayerManager player, float way) => UpgradeType == UpgradeType.Income ? 0
        : GetShare(Value + way * player.GetPlayerShooterController().GetDamagePerMetre() / DamagePerPoint);

    /// <param name="seconds">For how long all of the crowd will have shot at the gate.</param>
    public virtual float ForeseeValue(float seconds) => Value + PointsPerSecond * seconds;

    /// <summary>A crowd that only brushes a gate doesn't pass through it.</summary>
    public bool IsAhead(IPlayer player) =>
        MathF.Abs(WorldPosition.X - player.GetPlayerRunnerController().Object.WorldPosition.X) <= ColliderSize.X / 2 * Data.scale.X;

    /// <summary>Of two gates side by side, a crowd takes the one that its middle is nearer to.</summary>
    public bool IsChosenBy(IPlayer player, BaseGate other)
    {
        float x = player.GetPlayerRunnerController().Object.WorldPosition.X;
        var (distance, otherDistance) = (MathF.Abs(WorldPosition.X - x), MathF.Abs(other.WorldPosition.X - x));
        return distance < otherDistance || (distance == otherDistance && WorldPosition.X < other.WorldPosition.X);
    }

    public virtual void GiveUpgrade(IPlayer player) => player.Upgrade(Value * _gainPerPoint, Data.UpgradeType);

    public virtual void CloseGate()
    {
        _isHittable = false;
        _collider.Active = false;
        HitFeedback.Kill();
        Sign.Active = false; // it would cover the text that says what the crowd has gained
        Disappear();
    }

    /// <summary>Closes a gate that the crowd has left aside, and shows at once that it does nothing any more.</summary>
    public void Expire()
    {
        if (_isHittable)
        {
            CloseGate();
            _frame.Model = Assets.Get<Model>("gate_neutral");
        }
    }

    /// <summary>
    /// Finds the gate beside this one, as long as it is open. Only one gate of a pair can be used, even if the other has backed away under fire.
    /// </summary>
    public BaseGate? CheckDoubleGate()
    {
        if (!_hasSoughtTwin)
        {
            _hasSoughtTwin = true;
            _twin = GatePairs.FindTwin(this);
            if (_twin != null)
            {
                (_twin._hasSoughtTwin, _twin._twin) = (true, this);
            }
        }

        return _twin.IsAlive() && _twin.IsHittable() ? _twin : null;
    }

    /// <summary>The fire that adds <see cref="GainPerSecond"/>.</summary>
    protected virtual float GetDamagePerSecond(PlayerShooterController shooter) => shooter.DamagePerSecond;

    protected virtual void ChangeValue(float damage) => Value += damage / DamagePerPoint;

    protected void ShowValue()
    {
        Sign.ShowChange(GetShare(Offer));
        ShowAdvice();
    }

    /// <summary>Says what to do about a bad gate.</summary>
    protected virtual void ShowAdvice() { }

    /// <summary>
    /// By how much a value changes the stat as it will be when the crowd gets here: 0.1 for a tenth more. Only so can gates of different kinds be
    /// compared, because what a gate adds counts for less the more others have added.
    /// </summary>
    protected float GetShare(float value) => value / Divider / _foreseenGrowth;

    protected virtual void Disappear() => this.PlayInteractAnimation(0.3f);

    protected override void Update()
    {
        float growth = _isHittable ? ForeseeGrowth() : _foreseenGrowth;
        if (growth != _foreseenGrowth)
        {
            _foreseenGrowth = growth;
            ShowValue();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        PlayerManager.OnPlayerIdleUpgraded += _refreshWorth;
        StatsCalculator.OnStatChange += _onStatChanged;
        if (_isHittable)
        {
            OnLevelStarted(); // it comes out of the ground in mid-run, and has missed what was bought before
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        PlayerManager.OnPlayerIdleUpgraded -= _refreshWorth;
        StatsCalculator.OnStatChange -= _onStatChanged;
    }

    /// <summary>What the gates of this run have made of the stat: 1.1 if they have added a tenth.</summary>
    private float GetGrowth()
    {
        float? gain = Data.UpgradeType switch
        {
            UpgradeType.FireRate => Player?.GetPlayerShooterController().FireRateGain,
            UpgradeType.Range => Player?.GetPlayerShooterController().RangeGain,
            _ => (Player as PlayerManager)?.IncomeGain,
        };
        return MathF.Max(0.1f, 1 + (gain ?? 0));
    }

    /// <summary>The same when the crowd gets here, if it takes the gates of this kind on its way. A sign may turn out to offer more than it said, not less.</summary>
    private float ForeseeGrowth()
    {
        float growth = GetGrowth();
        if (Value < 0)
        {
            return growth; // or the loss would become larger for whoever leaves the other gates
        }

        float start = Player?.GetPlayerRunnerController().Object.WorldPosition.Z ?? WorldPosition.Z;
        foreach (var other in Parent!.Children)
        {
            if (other is BaseGate { _isHittable: true, BestOffer: > 0 } gate && gate.UpgradeType == UpgradeType
                && gate.WorldPosition.Z > start && gate.WorldPosition.Z < WorldPosition.Z)
            {
                growth += gate.BestOffer / Divider;
            }
        }

        return growth;
    }

    /// <summary>A gate adds to the stat that the player starts the run with, whatever he has passed before.</summary>
    private void RefreshWorth()
    {
        var stats = StatsCalculator.Instance;
        float initialStat = Data.UpgradeType switch
        {
            UpgradeType.FireRate => stats.GetBaseStat(StatType.FireRate),
            UpgradeType.Range => PlayerData.Current.GetRangeInEra(),
            _ => CurrencyManager.Instance.GetIncomeMultiplier(GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType)
                / (1 + ((Player as PlayerManager)?.IncomeGain ?? 0)),
        };
        _gainPerPoint = MathF.Max(initialStat, 0.01f) / Divider; // a share of the stat, or gates would be worth less with every upgrade
        ShowValue();
    }

    private void PlayPassFeedback(IPlayer player)
    {
        var effect = Value < 0 ? RunEffects.Current.NegativeGate : RunEffects.Current.PositiveGate;
        effect.Take(Sign.WorldPosition + _effectOffset);
        if (Value == 0)
        {
            return;
        }

        Span<char> text = stackalloc char[32];
        text = text[..Sign.Write(text)];
        if (Value > 0)
        {
            RunFloatingTexts.ShowGain(player, text);
            player.GetCrowdController().Highlight(RunFloatingTexts.Gain.Color);
        }
        else
        {
            RunFloatingTexts.ShowLoss(player, text);
            player.GetCrowdController().Highlight(RunFloatingTexts.Loss.Color);
            RunSounds.Current.NegativeGate.Play();
        }
    }

    private void SetPoleMesh() => _poles.Model = GateData.GatePoleMesh == "" ? null : Assets.Get<Model>(GateData.GatePoleMesh);

    private void UpdateFrameModel() => _frame.Model = Assets.Get<Model>(Offer < 0 ? "gate_bad" : Offer > 0 ? "gate_good" : "gate_neutral");
}
