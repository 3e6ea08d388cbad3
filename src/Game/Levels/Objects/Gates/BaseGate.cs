using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate whose value rises by the damage of each shot. Passing through applies it as an upgrade.</summary>
public abstract class BaseGate : Spawnable, IHittable, IInteractable
{
    protected static readonly Vector3 ColliderSize = new(4.6f, 3, 0.5f);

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

    public SceneObject Transform => this;

    public bool ShowsOwnValue => true;

    protected GateSpawnData Data { get; private set; } = new();

    protected SpawnableMovementController Movement { get; private set; } = null!;

    protected HitFeedback HitFeedback { get; }

    protected OfferSign Sign { get; } = new();

    protected virtual GateData GateData => GameplayRuntimeConfig.Instance.CurrentEra.GateData;

    protected float Divider => GateData.dividers.GetValueOrDefault(Data.UpgradeType, 1);

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Data = (GateSpawnData)spawnData;
        Value = Data.RollValue();
        Sign.ShowUpgrade(Data.UpgradeType);
        Sign.LocalScale /= MathF.Sqrt(Data.scale.X); // sticks out of a narrow gate, to be read from further away
        ShowValue();
        _poles.Model = GateData.GatePoleMesh == "" ? null : Assets.Get<Model>(GateData.GatePoleMesh);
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

        _ = CheckDoubleGate(); // finds the other gate before this one backs away from it
        Movement.MoveOnHit();
        ChangeValue(hitInfo.Damage);
        if ((hitInfo.Damage > 0 && Value >= 0) || (hitInfo.Damage < 0 && Value <= 0))
        {
            UpdateFrameModel();
        }

        ShowValue();
        HitFeedback.Play();
    }

    public virtual void Interact(IPlayer player)
    {
        CloseGate();
        CheckDoubleGate()?.CloseGate();
        if (Value > 0)
        {
            AudioManager.Instance.PlayAudio(AudioTypes.GateUpgrade);
        }

        PlayPassFeedback(player);
        GiveUpgrade(player);
    }

    public virtual void Exit(IPlayer player) { }

    public virtual void GiveUpgrade(IPlayer player) => player.Upgrade(Value / Divider, Data.UpgradeType);

    public virtual void CloseGate()
    {
        _isHittable = false;
        _collider.Active = false;
        HitFeedback.Kill();
        Sign.Active = false; // it would cover the text that says what the crowd has gained
        Disappear();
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

    protected virtual void ChangeValue(float damage) => Value += damage;

    protected virtual void ShowValue() => Sign.ShowValue(Value);

    protected virtual void Disappear() => this.PlayInteractAnimation(0.3f);

    private void UpdateFrameModel() => _frame.Model = Assets.Get<Model>(Value < 0 ? "gate_bad" : Value > 0 ? "gate_good" : "gate_neutral");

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
}
