using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>Raises a hidden road object from the ground when the player comes near. Until then a question mark stands at the place.</summary>
public sealed class EmergeTrigger : SceneObject, IInteractable
{
    private readonly SpawnableMovementController _movementController;
    private readonly SceneObject _ring = new()
    {
        Name = "Ring",
        Components = [new ModelView { Model = Assets.Get<Model>("ring"), Tint = Color.FromHex("#FFC93A") }],
    };

    public EmergeTrigger(SpawnableMovementController movementController, float distance)
    {
        _movementController = movementController;
        Layer = Layers.Trigger;
        Components = [new SphereCollider { Radius = distance }];
        Children = [_ring, WorldLabel.Create(out var text, new Vector3(0, 0.9f, 0), 150, tilt: 30)];
        text.Text = "?";
    }

    public void Interact(IPlayer player)
    {
        if (Active)
        {
            Active = false;
            _movementController.Emerge();
        }
    }

    protected override void Update()
    {
        float radius = 1.3f + 0.25f * MathF.Sin((float)(Time.Game % 1) * MathF.Tau);
        _ring.LocalScale = new Vector3(radius, 1, radius);
    }
}
