using Engine;

namespace Game.Levels;

/// <summary>Layout and launch settings of XP stations.</summary>
[Table]
public sealed class XpStationData
{
    public const int VisibleLayerCount = 3;

    /// <summary>Vertical rows of cubes per layer.</summary>
    public int LayerRowCount = 5;
    public float LayerRowHeight = 1;

    /// <summary>Total over all rows.</summary>
    public int CubeCountPerLayer = 100;

    /// <summary>Radius of the outermost layer; each inner layer is <see cref="InnerLayerOffset"/> smaller.</summary>
    public float EndLayerRadius = 3;
    public float InnerLayerOffset = 1;

    public List<XpStationLayerData> Layers = [];

    /// <summary>Maximum cubes launched per <see cref="ThrowCubesThresholdDuration"/> seconds; the excess is merged into one cube.</summary>
    public int ThrowCubesThresholdBeforeLimit = 25;
    public float ThrowCubesThresholdDuration = 0.4f;
    public float ThrowCubesWait = 0.05f;

    public static XpStationData Current => Tables.Get<XpStationData>("levels/xp_station");
}

/// <summary>The look of a layer, and a step of the scale from which <see cref="XpLayer"/> takes health and XP.</summary>
public sealed class XpStationLayerData
{
    public Color Color = Color.White;
    public int Value = 1;
}
