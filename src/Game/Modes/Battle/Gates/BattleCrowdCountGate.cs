using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Adds or removes warriors when the crowd passes.</summary>
public sealed class BattleCrowdCountGate : Spawnable, IInteractable, IBattleGate
{
    private const float ModelWidth = 5;

    private readonly BoxCollider _collider = new() { Center = new(0, 1.5f, 0) };
    private readonly Label _valueText;
    private readonly BattleGateChoice _choice;

    public BattleCrowdCountGate()
    {
        Layer = Layers.Trigger;
        Components = [_collider, _choice = new(this)];
        Children = [WorldLabel.Create(out _valueText, new(0, 1.6f, -0.3f), 110, width: 380)];
    }

    public int Value { get; private set; }

    public bool IsOpen => _collider.Active;

    bool IBattleGate.IsBad => Value < 0;

    float IBattleGate.HalfWidth => _collider.Size.X / 2;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        var data = (BattleCrowdCountGateSpawnData)spawnData;
        Value = data.Value;
        _collider.Size = new Vector3(data.Width, 3, 0.5f);
        var model = Assets.Get<Model>(Value < 0 ? "gate_bad" : Value > 0 ? "gate_good" : "gate_neutral");
        Add(new SceneObject { Name = "Frame", LocalScale = new(data.Width / ModelWidth, 1, 1), Components = [new ModelView { Model = model }] });
        _valueText.Text = $"{(Value > 0 ? "+" : "")}{Value} {"WarriorPlus".SpriteName()}";
    }

    public override void Init()
    {
        BattleLevelManager.Instance.BattlePlayer.GetCrowdController().Reserve(Math.Max(0, Value));
        this.StartApproach();
    }

    public void Interact(IPlayer player) => _choice.IsTouched = true;

    public void Exit(IPlayer player) => _choice.IsTouched = false;

    void IBattleGate.Take(IPlayer player)
    {
        Close();
        player.GetCrowdController().ChangeCrowdCount(Value);
        Haptics.Tap();
        (Value < 0 ? RunEffects.Current.NegativeGate : RunEffects.Current.PositiveGate).Take(WorldPosition + new Vector3(0, 1.6f, 0));
        (Value < 0 ? RunSounds.Current.NegativeGate : RunSounds.Current.WarriorsJoined).Play();
    }

    public void Close()
    {
        _collider.Active = false;
        this.ShrinkAway();
    }
}
