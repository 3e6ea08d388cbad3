using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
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
    private readonly GateSign _sign = new() { LocalPosition = new(0, 1.8f, -0.3f) };
    private bool _isHittable;

    protected BaseGate()
    {
        Layer = Layers.Hittable;
        HitFeedback = new HitFeedback(this, _frame);
        Components = [_collider, _frame, _poles];
        Children = [_sign];
    }

    public float Value { get; private set; }

    public UpgradeType UpgradeType => Data.UpgradeType;

    public SceneObject Transform => this;

    public bool ShowsOwnValue => true;

    protected GateSpawnData Data { get; private set; } = new();

    protected SpawnableMovementController Movement { get; private set; } = null!;

    protected HitFeedback HitFeedback { get; }

    protected virtual GateData GateData => GameplayRuntimeConfig.Instance.CurrentEra.GateData;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Data = (GateSpawnData)spawnData;
        Value = Data.RollValue();
        _sign.ShowUpgrade(Data.UpgradeType);
        _sign.ShowValue(Value);
        SetPoleMesh();
        UpdateFrameModel();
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

        _sign.ShowValue(Value);
    }

    public virtual void Interact(IPlayer player)
    {
        CloseGate(); // close first, so the search for the paired gate skips this collider
        CheckDoubleGate()?.CloseGate();
        if (Value > 0)
        {
            AudioManager.Instance.PlayAudio(AudioTypes.GateUpgrade);
        }

        float before = GetStrength(player);
        GiveUpgrade(player);
        PlayPassFeedback(player, GetStrength(player) / before - 1);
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

    /// <summary>The player's stat that this gate changes.</summary>
    private float GetStrength(IPlayer player) => Data.UpgradeType switch
    {
        UpgradeType.FireRate => player.GetPlayerShooterController().UncappedFireRate,
        UpgradeType.Range => player.GetPlayerShooterController().Range,
        _ => CurrencyManager.Instance.GetIncomeMultiplier(player.GameMode == GameMode.MainGame ? GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType : CurrencyType.Coin),
    };

    /// <param name="change">What the gate has made of the player's stat: 0.1 for a tenth more.</param>
    private void PlayPassFeedback(IPlayer player, float change)
    {
        var effect = Value < 0 ? RunEffects.Current.NegativeGate : RunEffects.Current.PositiveGate;
        effect.Take(_sign.WorldPosition + _effectOffset);
        if (Value == 0)
        {
            return;
        }

        Span<char> text = stackalloc char[32];
        text.TryWrite($"{_sign.Upgrade} {(change < 0 ? "" : "+")}{MathF.Round(change * 100)}%", out int length);
        var position = RunFloatingTexts.PointAheadOf(player);
        if (Value > 0)
        {
            RunFloatingTexts.ShowGain(position, text[..length]);
            player.GetCrowdController().Highlight(RunFloatingTexts.Gain.Color);
        }
        else
        {
            RunFloatingTexts.ShowLoss(position, text[..length]);
            player.GetCrowdController().Highlight(RunFloatingTexts.Loss.Color);
            RunSounds.Current.NegativeGate.Play();
        }
    }

    private void SetPoleMesh() => _poles.Model = GateData.GatePoleMesh == "" ? null : Assets.Get<Model>(GateData.GatePoleMesh);

    private void UpdateFrameModel() => _frame.Model = Assets.Get<Model>(Value < 0 ? "gate_bad" : Value > 0 ? "gate_good" : "gate_neutral");
}
