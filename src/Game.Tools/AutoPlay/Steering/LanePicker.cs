using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Decides where across the road the automatic player wants to be.</summary>
/// <param name="isCareless">True for a person who also runs into the end wall wherever the road has led to.</param>
internal sealed class LanePicker(SceneObject level, PlayerManager player, bool isCareless)
{
    private const int PortalLayers = 5; // before the portal, no money is worth turning aside
    private const float WorthwhileGain = 2.4f; // in coins, for breaking fewer layers: who wants to get far turns aside only for much
    private const int FramesPerDecision = 6;

    private readonly List<SceneObject> _objects = [];
    private readonly Func<List<SceneObject>, float> _pickX = isCareless ? new CarelessPicker(player).PickX : new RoadPlanner(player).PickX;
    private float _x;
    private int _frame;
    private float _wallLane;
    private WallStage? _stage;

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

    /// <summary>Chooses once for each part of the wall, or it would change its mind beside the blocks.</summary>
    private float PickWallLane(HexagonLevelEndController wall)
    {
        if (wall.StageAhead is { } stage && stage != _stage)
        {
            _stage = stage;
            _wallLane = isCareless ? stage.Layers[0].FindNearest(player.WorldPosition.X)!.WorldPosition.X : PickLane(wall, stage);
        }

        return _wallLane;
    }

    /// <summary>The lane that leads furthest, unless another one is worth the layers that it costs.</summary>
    private float PickLane(HexagonLevelEndController wall, WallStage stage)
    {
        var lanes = stage.Layers[0].Hexagons.ConvertAll(block => Foresee(stage, block));
        var furthest = lanes.MaxBy(static lane => (lane.Forecast.MostLayers, lane.Forecast.Coins));
        var richest = lanes.MaxBy(static lane => lane.Forecast.MostCoins);
        bool leadsOn = IsPortalNear(wall) || furthest.Forecast.MostLayers == wall.Layers.Count;
        return leadsOn || richest.Forecast.MostCoins < WorthwhileGain * furthest.Forecast.MostCoins ? furthest.X : richest.X;
    }

    /// <summary>Reads the sign of a lane.</summary>
    private (float X, WallForecast Forecast) Foresee(WallStage stage, Hexagon firstBlock)
    {
        var forecast = new WallForecast();
        forecast.Calculate(player, stage, firstBlock);
        return (firstBlock.WorldPosition.X, forecast);
    }
}
