using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>Settings for the road object types.</summary>
[Table]
public sealed class RoadObjectSettings
{
    public SpawnableUnlockRemoteConfig Unlocks = new();
    public SpawnableConversionConfig Conversion = new();
    public DiamondsRemoteConfig Diamonds = new();
    public HexOnWayData HexOnWay = new();
    public ConveyorData Conveyor = new();
    public KamikazeEnemyData Kamikaze = new();

    public static RoadObjectSettings Current => Tables.Get<RoadObjectSettings>("levels/road_objects");
}

/// <summary>The progress at which diamond ores and frozen keys start to spawn.</summary>
[Table]
public sealed class SpawnableUnlockRemoteConfig : BaseRemoteSO<SpawnableUnlockRemoteData>
{
    public bool IsDiamondOreUnlocked() => IsReached(data.DiamondOreUnlockTimeLineEra);

    public bool IsFrozenKeyUnlocked() => IsReached(data.FrozenKeyUnlockTimeLineEra);

    private static bool IsReached(TimeLineEraPair point) =>
        LevelData.Current.GetDisplayedTimelineEraPair().CompareTo(point) >= 0;
}

public sealed class SpawnableUnlockRemoteData
{
    public TimeLineEraPair DiamondOreUnlockTimeLineEra = new();
    public TimeLineEraPair FrozenKeyUnlockTimeLineEra = new();
}

public sealed class SpawnableConversionConfig
{
    /// <summary>From 0 to 1.</summary>
    public float DiamondOreToFrozenKeyConvertChance = 0.5f;
}

public sealed class DiamondsRemoteConfig
{
    /// <summary>Diamonds per ore.</summary>
    public int DiamondOreRewardAmount = 5;
    public bool LevelEndHexLayerDiamondReduced;

    public void Init()
    {
        DiamondOreRewardAmount = RemoteConfig.GetInt("diamond_ore_reward_amount", DiamondOreRewardAmount, max: 1000); // an ore drops them one by one
        LevelEndHexLayerDiamondReduced = RemoteConfig.GetBool("level_end_hex_layer_diamond_reduced", LevelEndHexLayerDiamondReduced);
    }
}

public sealed class ConveyorData
{
    public float VerticalSpeedEffect = 10;
    public float HorizontalSpeedEffect = 5;
}

public sealed class KamikazeEnemyData
{
    public float PlayerDetectionRange = 25;
    public int BomberKillCount = 3;
    public float RunAtPlayerSpeed = 10;
}

public sealed class HexOnWayData
{
    public float InitialHexagonHeight = 1;
    public float HexagonHeightIncreasePerLevel = 0.1f;
    public List<HexOnWayType> HexOnWayTypes = [];

    public HexOnWayType GetHexOnWayType(int health) =>
        HexOnWayTypes.Find(type => health > type.MinHealth && health <= type.MaxHealth) ?? HexOnWayTypes[^1];
}

public sealed class HexOnWayType
{
    public int MinHealth;
    public int MaxHealth;
    public Color Color = Color.White;
}
