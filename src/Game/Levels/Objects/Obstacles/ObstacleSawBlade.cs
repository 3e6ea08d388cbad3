using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>The blade of an <see cref="Obstacle"/>. Blocks bullets.</summary>
public sealed class ObstacleSawBlade : SceneObject, IInteractable, IUnhittable
{
    private readonly Obstacle _obstacle;
    private readonly ModelView _view = new();

    public ObstacleSawBlade(Obstacle obstacle)
    {
        _obstacle = obstacle;
        Layer = Layers.Hazard;
        LocalPosition = new Vector3(0, 0.45f, 0);
        Components = [new SphereCollider { Radius = 0.8f }, _view];
    }

    public void SetModel(bool isLethal) => _view.Model = Assets.Get<Model>(isLethal ? "saw_blade_lethal" : "saw_blade");

    public void Interact(IPlayer player) => _obstacle.Interact(player);

    protected override void OnContact(Contact contact)
    {
        if (_obstacle.IsLethal && contact.Is<WarriorBase>(out var warrior))
        {
            warrior.Hit(HitInfo.Lethal(_obstacle));
        }
    }
}
