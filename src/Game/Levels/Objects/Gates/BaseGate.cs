using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate whose value rises when shot. Passing through applies the value as an upgrade.</summary>
public abstract class BaseGate : Spawnable, IHittable, IInteractable
{
    protected static readonly Vector3 ColliderSize = new(4.6f, 3, 0.5f);

    private static readonly Vector3 _effectOffset = new(0, 0, 2.5f); // ahead of the gate, or the camera would pass the effect too soon

    protected readonly BoxCollider _collider = new() { Size = ColliderSize, Center = new(0, 1.5f, 0) };
    private readonly ModelView _frame = new();
    private readonly ModelView _poles = new();
    private readonly Label _valueText;
    private readonly Label _typeText;
    private bool _isHittable;
    private int _shownValue = int.MinValue;

    protected BaseGate()
    {
        Layer = Layers.Hittable;
        HitFeedback = new HitFeedback(this, _frame);
        Components = [_collider, _frame, _poles];
        Children =
        [
            WorldLabel.Create(out _valueText, new Vector3(0, 1.42f, -0.3f), 126, width: 350),
            WorldLabel.Create(out _typeText, new Vector3(0, 2.3f, -0.3f), 52),
        ];
    }

    public float Value { get; private set; }

    public UpgradeType UpgradeType => Data.UpgradeType;

    public SceneObject Transform => this;

    protected GateSpawnData Data { get; private set; } = new();

    protected SpawnableMovementController Movement { get; private set; } = null!;

    protected HitFeedback HitFeedback { get; }

    protected virtual GateData GateData => GameplayRuntimeConfig.Instance.CurrentEra.GateData;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Data = (GateSpawnData)spawnData;
        Value = Data.RollValue();
        _typeText.Text = Data.UpgradeType switch
        {
            UpgradeType.FireRate => "Fire Rate",
            UpgradeType.Range => "Range",
            UpgradeType.Income => "Income",
            _ => throw new InvalidDataException($"A gate can't give {Data.UpgradeType}."),
        };
        SetPoleMesh();
        UpdateFrameModel();
        UpdateValueText();
    }

    public override void Init()
    {
        Movement = GetOrAdd<SpawnableMovementController>();
        Movement.Init(Data.spawnableMovementData);
        _isHittable = true;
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
        if ((hitInfo.Damage > 0 && Value >= 0) || (hitInfo.Damage < 0 && Value <= 0))
        {
            UpdateFrameModel();
        }

        UpdateValueText();
    }

    public virtual void Interact(IPlayer player)
    {
        CloseGate(); // close first, so the search for the paired gate skips this collider
        CheckDoubleGate()?.CloseGate();
        if (Value > 0)
        {
            AudioManager.Instance.PlayAudio(AudioTypes.GateUpgrade);
        }

        GiveUpgrade(player);
        PlayPassFeedback(player);
    }

    private void PlayPassFeedback(IPlayer player)
    {
        var position = RunFloatingTexts.PointAheadOf(player);
        Span<char> text = stackalloc char[32];
        text.TryWrite($"{_typeText.Text}{(Value > 0 ? "!" : "...")}", out int length);
        if (Value > 0)
        {
            RunFloatingTexts.ShowGain(position, text[..length]);
        }
        else if (Value < 0)
        {
            RunFloatingTexts.ShowLoss(position, text[..length]);
            RunSounds.Current.NegativeGate.Play();
        }

        (Value < 0 ? RunEffects.Current.NegativeGate : RunEffects.Current.PositiveGate).Take(_valueText.Parent!.WorldPosition + _effectOffset);
    }

    public void Exit(IPlayer player) { }

    public virtual void GiveUpgrade(IPlayer player)
    {
        float divider = GateData.dividers.GetValueOrDefault(Data.UpgradeType, 1);
        player.Upgrade(Value / divider, Data.UpgradeType);
    }

    public virtual void CloseGate()
    {
        _isHittable = false;
        _collider.Active = false;
        HitFeedback.Kill();
        Disappear();
    }

    /// <summary>Finds the gate beside this one; only one gate of a pair can be used.</summary>
    public BaseGate? CheckDoubleGate() => GatePairs.FindTwin(this, Layers.Hittable);

    protected virtual void Disappear() => this.PlayInteractAnimation(0.3f);

    private void SetPoleMesh() => _poles.Model = GateData.GatePoleMesh == "" ? null : Assets.Get<Model>(GateData.GatePoleMesh);

    private void UpdateFrameModel() => _frame.Model = Assets.Get<Model>(Value < 0 ? "gate_bad" : Value > 0 ? "gate_good" : "gate_neutral");

    private void UpdateValueText()
    {
        int rounded = (int)MathF.Round(Value);
        if (rounded == _shownValue)
        {
            return;
        }

        _shownValue = rounded;
        _valueText.WriteNumber(Math.Abs(rounded), Value > 0 ? "+" : Value < 0 ? "-" : "", "0.0");
    }
}
