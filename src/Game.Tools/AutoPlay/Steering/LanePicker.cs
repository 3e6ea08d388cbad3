using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Decides where across the road the automatic player wants to be.</summary>
/// <param name="isCareless">True for a person who also runs into the end wall wherever the road has led to.</param>
internal sealed class LanePicker(SceneObject level, PlayerManager player, bool isCareless)
{
    private const int PortalLayers = 5; // before the portal, no money is worth turning aside
    private const int FramesPerDecision = 6;

    private readonly List<SceneObject> _objects = [];
    private readonly Func<List<SceneObject>, float> _pickX = isCareless ? new CarelessPicker(player).PickX : new RoadPlanner(player).PickX;
    private float _x;
    private int _frame;

    public static bool IsPortalNear(HexagonLevelEndController wall) => wall.BestLayers >= wall.Layers.Count - PortalLayers;

    public float PickX()
    {
        if (_frame == 0)
        {
            level.FindAllInTree(_objects, includeInactive: true);
            _objects.RemoveAll(static item => item is not (Spawnable or RoadEnemyWarrior));
        }

        if ((player.SectionType == SectionType.LevelEndShooter || IsRoadClear()) && HexagonLevelEndController.Current is { } wall)
        {
            return PickWallLane(wall);
        }

        if (player.SectionType == SectionType.LevelEndShooter && !isCareless)
        {
            return PickTarget();
        }

        if (_frame++ % FramesPerDecision == 0)
        {
            _x = _pickX(_objects);
        }

        return _x;
    }

    /// <summary>True once nothing but the wall is left ahead, so that the crowd's first shots at it already hit its lane.</summary>
    private bool IsRoadClear()
    {
        foreach (var item in _objects)
        {
            if (item.IsAlive() && item.ActiveInScene && item.WorldPosition.Z > player.WorldPosition.Z)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Faces the nearest of a wave, but bombers early, while they are among their own.</summary>
    private float PickTarget()
    {
        float nearest = float.MaxValue, x = player.WorldPosition.X;
        foreach (var item in _objects)
        {
            if (item is LevelEndEnemyWarrior { IsKilled: false, ActiveInScene: true } enemy)
            {
                int victims = enemy.CountVictims(player);
                float urgency = victims == int.MaxValue ? 1 : victims; // the boss can wait: he doesn't charge
                float distance = (enemy.WorldPosition.Z - player.WorldPosition.Z) / urgency;
                (nearest, x) = distance < nearest ? (distance, enemy.WorldPosition.X) : (nearest, x);
            }
        }

        return x;
    }

    /// <summary>Faces the nearest column of blocks.</summary>
    private float PickWallLane(HexagonLevelEndController wall) =>
        wall.Layers[0].Hexagons.MinBy(block => MathF.Abs(block.WorldPosition.X - player.WorldPosition.X))!.WorldPosition.X;
}
