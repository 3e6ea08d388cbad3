using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Decides where across the road the automatic player wants to be.</summary>
/// <param name="isCareless">True for a person who also runs into the end wall wherever the road has led to.</param>
internal sealed class LanePicker(SceneObject level, PlayerManager player, bool isCareless)
{
    private const int PortalLayers = 5; // before the portal, no money is worth turning aside
    private const float WorthwhileGain = 2; // in coins, for breaking fewer layers
    private const int FramesPerDecision = 6;

    private readonly List<SceneObject> _objects = [];
    private readonly Func<List<SceneObject>, float> _pickX = isCareless ? new CarelessPicker(player).PickX : new RoadPlanner(player).PickX;
    private float _x;
    private int _frame;
    private float? _wallLane;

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
            return _wallLane ??= PickWallLane(wall);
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

    /// <summary>
    /// The lane that leads furthest, if it leads near the portal or the one that pays most isn't worth the layers. Changing it beside the
    /// wall would cost the last ranks.
    /// </summary>
    private float PickWallLane(HexagonLevelEndController wall)
    {
        if (isCareless)
        {
            return wall.Layers[0].FindNearest(player.WorldPosition.X)!.WorldPosition.X;
        }

        var lanes = wall.Layers[0].Hexagons.ConvertAll(Foresee);
        var furthest = lanes.MaxBy(static lane => lane.Forecast.Layers);
        var richest = lanes.MaxBy(static lane => lane.Forecast.Coins);
        if (IsPortalNear(wall) || furthest.Forecast.Layers >= wall.Layers.Count - PortalLayers)
        {
            return furthest.X;
        }

        return richest.Forecast.Coins < WorthwhileGain * furthest.Forecast.Coins ? furthest.X : richest.X;
    }

    /// <summary>Reads the sign of a lane.</summary>
    private (float X, WallForecast Forecast) Foresee(Hexagon firstBlock)
    {
        var forecast = new WallForecast();
        forecast.Calculate(player, firstBlock);
        return (firstBlock.WorldPosition.X, forecast);
    }
}
