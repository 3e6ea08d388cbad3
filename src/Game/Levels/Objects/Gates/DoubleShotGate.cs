using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>Makes every warrior fire two bullets per shot for the rest of the run.</summary>
public sealed class DoubleShotGate : Spawnable, IInteractable, IUnhittable
{
    private const float SignScale = 1.2f; // the gate stands smaller than others, and its sign must be as easy to read

    private readonly BoxCollider _collider = new() { Size = new(4.6f, 3, 0.5f), Center = new(0, 1.5f, 0) };
    private readonly OfferSign _sign = new();

    public DoubleShotGate()
    {
        Layer = Layers.Hittable;
        Components = [_collider, new ModelView { Model = Assets.Get<Model>("gate_special") }];
        Children = [_sign];
        _sign.LocalScale *= SignScale;
        _sign.ShowOffer("upgrade_fire_rate", "2 Shots");
    }

    /// <summary>Bullets per shot.</summary>
    public int ShotCount => 2;

    public override void Init() { }

    /// <summary>Its guards must not hide what they guard.</summary>
    public override void OnLevelStarted() => _sign.Present();

    public void Interact(IPlayer player)
    {
        player.GetCrowdController().SetShotCount(ShotCount);
        RunFloatingTexts.ShowMilestone(player, "2 shots each!");
        _collider.Active = _sign.Active = false;
        this.PlayInteractAnimation(0.3f);
    }
}
