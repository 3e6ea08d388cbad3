using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A lane divider that keeps the player on one side while running along it.</summary>
public sealed class Wall : Spawnable, IInteractable
{
    private readonly ModelView _view = new() { Model = Assets.Get<Model>("wall") };
    private readonly BoxCollider _zone = new();
    private readonly BoxCollider _wallCollider = new();
    private readonly WallMesh _wallMesh;
    private WallSpawnData _data = new();
    private bool _isPlayerInWallZone;

    public Wall()
    {
        Layer = Layers.Trigger;
        Components = [_zone];
        Children = [_wallMesh = new WallMesh(_view, _wallCollider)];
    }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (WallSpawnData)spawnData;
        float roadWidth = 2 * MathF.Abs(PlayerMovementSettings.Instance.data.bounds.X) + 1;
        _view.Stretch = new Vector3(_data.Thickness, _view.Model!.Bounds.Size.Y, _data.Length);
        _wallMesh.LocalPosition = new Vector3(0, 0, _data.Length / 2);
        _wallCollider.Size = new Vector3(_data.Thickness, 3, _data.Length);
        _wallCollider.Center = new Vector3(0, 1.5f, 0);
        _zone.Size = new Vector3(roadWidth, 3, _data.Length);
        _zone.Center = new Vector3(-WorldPosition.X, 1.5f, _data.Length / 2);
    }

    public override void Init() { }

    public void Interact(IPlayer player)
    {
        if (!_isPlayerInWallZone)
        {
            _isPlayerInWallZone = true;
            LimitPlayerBounds(player);
        }
    }

    public void Exit(IPlayer player)
    {
        _isPlayerInWallZone = false;
        player.GetPlayerRunnerController().ResetMovementBounds();
        player.GetCrowdController().AdjustPlayerColliderRadius(isCrowdOnly: false);
    }

    public void LimitPlayerBounds(IPlayer player)
    {
        var runner = player.GetPlayerRunnerController();
        var bounds = runner.PlayerMovementSettings.data.bounds;
        float half = player.GetColliderRadius() - 0.1f;
        float wallX = WorldPosition.X;

        // A crowd that is wider than its lane overhangs the road's edge rather than the wall.
        if (wallX > runner.Object.WorldPosition.X)
        {
            float max = wallX - _data.Thickness - half;
            runner.LimitMovementBounds(MathF.Min(bounds.X + half, max), max);
        }
        else
        {
            float min = wallX + _data.Thickness + half;
            runner.LimitMovementBounds(min, MathF.Max(bounds.Y - half, min));
        }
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
