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

    private const float AwayAlpha = 0.45f, AwayDistance = 1.5f; // of a gate that has left its sign; the sign's plate appears first

    private static readonly Vector3 _effectOffset = new(0, 0, 2.5f); // ahead of the gate, or the camera would pass the effect too soon

    protected readonly BoxCollider _collider = new() { Size = ColliderSize, Center = new(0, 1.5f, 0) };
    private readonly ModelView _frame = new();
    private readonly ModelView _poles = new();
    private BaseGate? _twin;
    private bool _hasSoughtTwin;
    private bool _isHittable;

    protected BaseGate()
    {
        Layer = Layers.Hittable;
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

    private float PointsPerSecond => GainPerSecond * Divider;

    protected float Divider => GateData.dividers.GetValueOrDefault(Data.UpgradeType, 1);

    /// <summary>Null before the level is built.</summary>
    protected abstract IPlayer? Player { get; }

    /// <summary>The value that a crowd gets if it passes now.</summary>
    protected virtual float Offer => Value;

    /// <summary>The value that a crowd gets if it runs at the gate from now on. The sign shows it in large figures.</summary>
    protected virtual float Prospect => Offer;

    /// <summary>Where across the road the crowd will meet it.</summary>
    protected virtual float MeetingX => WorldPosition.X;

    protected virtual GateData GateData => GameplayRuntimeConfig.Instance.CurrentEra.GateData;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Data = (GateSpawnData)spawnData;
        Value = Data.RollValue();
        Sign.ShowUpgrade(Data.UpgradeType);
        Sign.LocalScale /= MathF.Sqrt(Data.scale.X); // sticks out of a narrow gate, to be read from further away
        ShowValue();
        SetPoleMesh();
        UpdateFrameModel();
    }

    public override void OnLevelStarted() => Sign.Present();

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

        PlayPassFeedback(player);
        GiveUpgrade(player);
    }

    public virtual void Exit(IPlayer player) { }

    public float ForeseeGain(PlayerManager player) => UpgradeType == UpgradeType.Income ? 0 : GetShare(Value);

    /// <param name="seconds">For how long all of the crowd will have shot at the gate.</param>
    public virtual float ForeseeValue(float seconds) => Value + PointsPerSecond * seconds;

    /// <summary>A crowd that only brushes a gate doesn't pass through it.</summary>
    public bool IsAhead(IPlayer player) =>
        MathF.Abs(MeetingX - player.GetPlayerRunnerController().Object.WorldPosition.X) <= ColliderSize.X / 2 * Data.scale.X;

    /// <summary>Of two gates side by side, a crowd takes the one that its middle is nearer to.</summary>
    public bool IsChosenBy(IPlayer player, BaseGate other)
    {
        float x = player.GetPlayerRunnerController().Object.WorldPosition.X;
        var (distance, otherDistance) = (MathF.Abs(MeetingX - x), MathF.Abs(other.MeetingX - x));
        return distance < otherDistance || (distance == otherDistance && MeetingX < other.MeetingX);
    }

    /// <summary>Multiplies the stat as it is now, so that a gate is worth the same whatever the player has taken before.</summary>
    public virtual void GiveUpgrade(IPlayer player) => player.Upgrade(GetShare(Value) * GetStat(player), Data.UpgradeType);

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

    /// <summary>What the crowd usually adds on its way to the gate.</summary>
    protected float ForeseeGrowth(PlayerManager player) =>
        GetShare(RivalOffers.FireWay * player.GetPlayerShooterController().GetDamagePerMetre() / DamagePerPoint);

    /// <summary>The fire that adds <see cref="GainPerSecond"/>.</summary>
    protected virtual float GetDamagePerSecond(PlayerShooterController shooter) => shooter.DamagePerSecond;

    protected virtual void ChangeValue(float damage) => Value += damage / DamagePerPoint;

    protected void ShowValue()
    {
        Sign.ShowChange(GetShare(Prospect));
        ShowAdvice();
    }

    protected void UpdateFrameModel() => _frame.Model = Assets.Get<Model>(Offer < 0 ? "gate_bad" : Offer > 0 ? "gate_good" : "gate_neutral");

    /// <summary>Puts the sign where the crowd will meet the gate, which is transparent until it gets there.</summary>
    protected void ShowMeeting()
    {
        float distance = Sign.LeavePanel(MeetingX);
        _frame.Tint = _poles.Tint = Color.White.Fade(Math.Clamp(AwayDistance - distance, AwayAlpha, 1));
        ShowAdvice();
    }

    /// <summary>Says what to do about a bad gate.</summary>
    protected virtual void ShowAdvice() { }

    /// <summary>By how much a value changes the stat: 0.1 for a tenth more.</summary>
    protected float GetShare(float value) => value / Divider;

    protected float GetValue(float share) => share * Divider;

    protected virtual void Disappear() => this.PlayInteractAnimation(0.3f);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isHittable)
        {
            OnLevelStarted(); // it comes out of the ground in mid-run
        }
    }

    /// <summary>Without the bonuses that multiply it.</summary>
    private float GetStat(IPlayer player)
    {
        var shooter = player.GetPlayerShooterController();
        return MathF.Max(0.01f, Data.UpgradeType switch
        {
            UpgradeType.FireRate => StatsCalculator.Instance.GetBaseStat(StatType.FireRate) * (1 + shooter.FireRateGain),
            UpgradeType.Range => PlayerData.Current.GetRangeInEra() * (1 + shooter.RangeGain),
            _ => CurrencyManager.Instance.GetIncomeMultiplier(GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType),
        });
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
}
