using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate whose value rises by the damage of each shot. Passing through applies it as an upgrade.</summary>
public abstract class BaseGate : Spawnable<GateSpawnData>, IHittable, IInteractable
{
    private readonly BoxCollider _collider = new() { Size = new(4.6f, 3, 0.5f), Center = new(0, 1.5f, 0) };
    private readonly ModelView _frame = new();
    private readonly ModelView _poles = new();
    private readonly GateLabel _label = new();
    private bool _isHittable = true;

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
        _poles.Model = GateData.GatePoleMesh == "" ? null : Assets.Get<Model>(GateData.GatePoleMesh);
        ShowValue();
    }

    public bool IsHittable() => _isHittable;

    public virtual void Hit(HitInfo hitInfo)
    {
        if (!_isHittable)
        {
            return;
        }

        Movement.MoveOnHit();
        Value += hitInfo.Damage;
        ShowValue();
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

    /// <summary>The open gate beside this one. Only one gate of a pair can be used.</summary>
    private BaseGate? FindTwin() =>
        Parent!.Children.OfType<BaseGate>().FirstOrDefault(gate => gate._isHittable && MathF.Abs(gate.WorldPosition.Z - WorldPosition.Z) < 1);

    private void ShowValue()
    {
        _frame.Model = Assets.Get<Model>(Value < 0 ? "gate_bad" : Value > 0 ? "gate_good" : "gate_neutral");
        _label.ShowValue(Value);
    }
}
