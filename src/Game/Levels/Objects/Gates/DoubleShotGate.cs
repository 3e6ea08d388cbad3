using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>Makes every warrior fire two bullets per shot for the rest of the run.</summary>
public sealed class DoubleShotGate : Spawnable, IInteractable, IUnhittable
{
    private const float HalfEntrance = 1.2f; // out of reach from the middle of the road

    private readonly BoxCollider _collider = new() { Size = new(4.6f, 3, 0.5f), Center = new(0, 1.5f, 0) };
    private readonly Canvas _sign;

    public DoubleShotGate()
    {
        Layer = Layers.Hittable;
        Components = [_collider, new ModelView { Model = Assets.Get<Model>("gate_special") }];
        Children = [_sign = WorldLabel.Create(out var label, new Vector3(0, 1.45f, -0.3f), 110)];
        label.Text = "SHOTS x2";
        _sign.Add(new Label { Anchor = Anchor.Bottom, Position = new(0, -50), Size = new(440, 70), FontSize = 56, Text = "for the whole run" });
    }

    public override void Init() { }

    public void Interact(IPlayer player)
    {
        _collider.Active = false;
        player.GetCrowdController().SetShotCount(2);
        RunFloatingTexts.ShowMilestone(player, "2 shots each!");
        this.PlayInteractAnimation(0.3f);
    }

    /// <summary>Its guards must not hide what they guard.</summary>
    protected override void Update()
    {
        var player = GameManager.Instance.IsRunning ? LevelManager.Instance.CurrentLevel?.Player : null;
        _sign.IsInFront = player != null && WorldPosition.Z > player.WorldPosition.Z;
        if (player != null && _collider.Active && IsEntered(player, HalfEntrance, halfDepth: 0))
        {
            Interact(player);
        }
    }
}
