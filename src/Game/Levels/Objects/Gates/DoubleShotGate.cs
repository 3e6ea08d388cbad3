using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Makes every warrior fire two bullets per shot for the rest of the run.</summary>
public sealed class DoubleShotGate : Spawnable, IInteractable, IUnhittable
{
    private readonly BoxCollider _collider = new() { Size = new(4.6f, 3, 0.5f), Center = new(0, 1.5f, 0) };

    public DoubleShotGate()
    {
        Layer = Layers.Hittable;
        Components = [_collider, new ModelView { Model = Assets.Get<Model>("gate_special") }];
        Children = [WorldLabel.Create(out var label, new(0, 1.75f, -0.3f), 110, width: 380)];
        label.Text = "2 Shots";
    }

    public void Interact(IPlayer player)
    {
        _collider.Active = false;
        player.GetCrowdController().SetShotCount(2);
        this.PlayInteractAnimation(0.3f);
    }
}
