using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Adds or removes warriors when the crowd passes. Of two gates side by side, only one counts.</summary>
public sealed class BattleCrowdCountGate : Spawnable, IInteractable
{
    private const float ModelWidth = 5;

    private readonly BoxCollider _collider = new() { Center = new(0, 1.5f, 0) };

    public BattleCrowdCountGate()
    {
        Layer = Layers.Trigger;
        Components = [_collider];
    }

    public int Value { get; private set; }

    public bool IsOpen => _collider.Active;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        var data = (BattleCrowdCountGateSpawnData)spawnData;
        Value = data.Value;
        _collider.Size = new Vector3(data.Width, 3, 0.5f);
        var model = Assets.Get<Model>(Value < 0 ? "gate_bad" : Value > 0 ? "gate_good" : "gate_neutral");
        Add(new SceneObject { Name = "Frame", LocalScale = new(data.Width / ModelWidth, 1, 1), Components = [new ModelView { Model = model }] });
        Add(WorldLabel.Create(out var label, new Vector3(0, 1.65f, -0.3f), 140, width: data.Width * 76));
        label.Text = $"{(Value > 0 ? "+" : "")}{Value} {"WarriorPlus".SpriteName()}";
    }

    public override void Init() => this.StartApproach();

    public void Interact(IPlayer player)
    {
        if (!IsOpen)
        {
            return;
        }

        Close();
        CheckDoubleGate()?.Close();
        player.GetCrowdController().ChangeCrowdCount(Value);
        Haptics.Tap();
        (Value < 0 ? RunEffects.Current.NegativeGate : RunEffects.Current.PositiveGate).Take(WorldPosition + new Vector3(0, 1.6f, 0));
        (Value < 0 ? RunSounds.Current.NegativeGate : RunSounds.Current.WarriorsJoined).Play();
    }

    public void Exit(IPlayer player) { }

    private void Close()
    {
        _collider.Active = false;
        this.ShrinkAway();
    }

    private BattleCrowdCountGate? CheckDoubleGate() => GatePairs.FindTwin(this, Layers.Trigger);
}
