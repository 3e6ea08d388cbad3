using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Modes;

/// <summary>A spinning spiked post that may slide across the road. Blocks bullets and kills every warrior it touches, enemies included.</summary>
public sealed class RollerObstacle : Spawnable, IUnhittable
{
    public const float Radius = 1.1f;

    private const float TurnSeconds = 2;

    private readonly SceneObject _post = Traps.CreatePart("dungeon_roller", shadowRadius: 1.7f);
    private readonly CapsuleCollider _collider = new() { Radius = Radius, Height = 5, Center = new(0, 1.5f, 0) };

    public RollerObstacle()
    {
        Layer = Layers.Trap;
        Components = [_collider];
        Children = [_post];
    }

    public override void Init() =>
        _post.RotateBy(new Vector3(0, WorldPosition.X > 0 ? 360 : -360, 0), TurnSeconds).Ease(Ease.Linear).Loop(-1, LoopMode.Incremental);

    protected override void OnContact(Contact contact) => Traps.KillTouchedWarrior(contact, this);
}
