using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate whose value rises by the damage of each shot. Passing through applies it as an upgrade.</summary>
public abstract class BaseGate : Spawnable<GateSpawnData>, IHittable, IInteractable
{
    private const float TwinHeight = 2, TwinRadius = 1;

    private static readonly PerHost<List<Collider>> _found = new(static () => new(capacity: 128));

    private readonly BoxCollider _collider = new() { Size = new(4.6f, 3, 0.5f), Center = new(0, 1.5f, 0) };
    private readonly ModelView _frame = new();
    private readonly ModelView _poles = new();
    private readonly GateLabel _label = new();
    private bool _isHittable;

    protected BaseGate()
    {
        Layer = Layers.Hittable;
        HitFeedback = new HitFeedback(this);
        Components = [_collider, _frame, _poles];
        Children = [_label];
    }

    public float Value { get; private set; }

    public UpgradeType UpgradeType => Data.UpgradeType;

    protected HitFeedback HitFeedback { get; }

    protected virtual GateData GateData { get; } = GameplayRuntimeConfig.CurrentEra.GateData;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Value = Data.RollValue();
        _label.FitTo(this);
        _label.ShowType(Data.UpgradeType);
        _label.ShowValue(Value);
        _poles.Model = GateData.GatePoleMesh == "" ? null : Assets.Get<Model>(GateData.GatePoleMesh);
        UpdateFrameModel();
    }

    public override void Init() => _isHittable = true;

    public bool IsHittable() => _isHittable;

    public virtual void Hit(HitInfo hitInfo)
    {
        if (!_isHittable)
        {
            return;
        }

        Movement.MoveOnHit();
        Value += hitInfo.Damage;
        if ((hitInfo.Damage > 0 && Value >= 0) || (hitInfo.Damage < 0 && Value <= 0))
        {
            UpdateFrameModel();
        }

        _label.ShowValue(Value);
        HitFeedback.Play();
    }

    public virtual void Interact(IPlayer player)
    {
        CloseGate(); // first, so that the search for the other gate skips this one
        FindTwin()?.CloseGate();
        if (Value > 0)
        {
            AudioManager.Instance.PlayAudio(AudioTypes.GateUpgrade);
        }

        player.Upgrade(Value / GateData.dividers.GetValueOrDefault(Data.UpgradeType, 1), Data.UpgradeType);
        RunEffects.Current.PassGate(player.GetCrowdController(), isGain: Value >= 0);
    }

    public void CloseGate()
    {
        _isHittable = false;
        _collider.Active = false;
        HitFeedback.Kill();
        Disappear();
    }

    protected virtual void Disappear() => this.PlayInteractAnimation(0.3f);

    /// <summary>Finds the gate beside this one, half a road's width away. Only one gate of a pair can be used.</summary>
    private BaseGate? FindTwin() => FindGate(WorldPosition.X + Road.HalfWidth) ?? FindGate(WorldPosition.X - Road.HalfWidth);

    private BaseGate? FindGate(float x)
    {
        var found = _found.Value;
        Contacts.Overlap(Capsule.Sphere(new(x, TwinHeight, WorldPosition.Z), TwinRadius), Layers.Hittable, found);
        var gate = found.Find(static collider => collider.Owner is BaseGate)?.Owner as BaseGate;
        found.Clear(); // the list outlives the level
        return gate;
    }

    private void UpdateFrameModel() => _frame.Model = Assets.Get<Model>(Value < 0 ? "gate_bad" : Value > 0 ? "gate_good" : "gate_neutral");
}
