using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A lane divider that keeps the player on one side while running along it.</summary>
public sealed class Wall : Spawnable<WallSpawnData>, IInteractable
{
    private readonly ModelView _view = new() { Model = Assets.Get<Model>("wall") };
    private readonly BoxCollider _zone = new();
    private readonly BoxCollider _wallCollider = new();
    private readonly WallMesh _wallMesh;
    private Vector2 _lane;

    public Wall()
    {
        Layer = Layers.Trigger;
        Components = [_zone];
        Children = [_wallMesh = new WallMesh(_view, _wallCollider)];
    }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _view.Stretch = new Vector3(Data.Thickness, _view.Model!.Bounds.Size.Y, Data.Length);
        _wallMesh.LocalPosition = new Vector3(0, 0, Data.Length / 2);
        _wallCollider.Size = new Vector3(Data.Thickness, 3, Data.Length);
        _wallCollider.Center = new Vector3(0, 1.5f, 0);
        _zone.Size = new Vector3(2 * Road.HalfWidth + 1, 3, Data.Length);
        _zone.Center = new Vector3(-WorldPosition.X, 1.5f, Data.Length / 2);
    }

    public void Interact(IPlayer player)
    {
        _lane = GetLane(player);
        player.GetPlayerRunnerController().LimitMovementBounds(_lane);
    }

    public void Exit(IPlayer player) => player.GetPlayerRunnerController().ResetMovementBounds(_lane);

    /// <summary>The player's range on its side of the wall. A crowd that is wider than its lane overhangs the road's edge rather than the wall.</summary>
    private Vector2 GetLane(IPlayer player)
    {
        var runner = player.GetPlayerRunnerController();
        var bounds = runner.PlayerMovementSettings.data.bounds;
        float half = player.GetColliderRadius() - 0.1f;
        float wallX = WorldPosition.X;
        if (wallX > runner.Object.WorldPosition.X)
        {
            float max = wallX - Data.Thickness - half;
            return new Vector2(MathF.Min(bounds.X, max), max);
        }

        float min = wallX + Data.Thickness + half;
        return new Vector2(min, MathF.Max(bounds.Y, min));
    }
}

/// <summary>The solid part of a <see cref="Wall"/>. Blocks bullets.</summary>
public sealed class WallMesh : SceneObject, IUnhittable
{
    public WallMesh(ModelView view, Collider collider)
    {
        Layer = Layers.Hittable;
        Components = [view, collider];
    }
}
