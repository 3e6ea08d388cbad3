using Game.Data;

namespace Game.Extras;

/// <summary>Remote settings of obstacles. An obstacle's own record decides whether it is lethal.</summary>
public static class ObstacleData
{
    public static bool ForceObstaclesLethal => RemoteConfig.GetBool("use_hard_era", false);
}
