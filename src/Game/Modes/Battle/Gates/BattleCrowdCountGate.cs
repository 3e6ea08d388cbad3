using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Modes;

/// <summary>Adds or removes warriors when the crowd passes. Of two gates side by side, only the first one touched counts.</summary>
public sealed class BattleCrowdCountGate : Spawnable, IInteractable
{
    private const float ModelWidth = 5;

    private readonly BoxCollider _collider = new() { Center = new(0, 1.5f, 0) };
    private readonly Label _valueText;

    public BattleCrowdCountGate()
    {
        Layer = Layers.Trigger;
        Components = [_collider];
        Children = [WorldLabel.Create(out _valueText, new(0, 1.6f, -0.3f), 110, width: 380)];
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
        _valueText.Text = $"{(Value > 0 ? "+" : "")}{Value} {"WarriorPlus".SpriteName()}";
    }

    public override void Init()
    {
        BattleLevelManager.Instance.BattlePlayer.GetCrowdController().Reserve(Math.Max(0, Value));
        this.StartApproach();
    }

    public void Interact(IPlayer player)
    {
        Close();
        FindTwin()?.Close();
        player.GetCrowdController().ChangeCrowdCount(Value);
        RunEffects.Current.PassGate(player.GetCrowdController(), isGain: Value >= 0);
        (Value < 0 ? RunSounds.Current.NegativeGate : RunSounds.Current.WarriorsJoined).Play();
    }

    private void Close()
    {
        _collider.Active = false;
        this.ShrinkAway();
    }

    private BattleCrowdCountGate? FindTwin()
    {
        foreach (var other in Parent!.Children)
        {
            if (other is BattleCrowdCountGate { IsOpen: true } gate && gate != this && MathF.Abs(gate.WorldPosition.Z - WorldPosition.Z) < 1)
            {
                return gate;
            }
        }

        return null;
    }
}
