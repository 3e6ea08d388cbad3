using Engine;

namespace Game;

/// <summary>How towers of experience are built.</summary>
[Table]
public sealed class XpStationData
{
    /// <summary>Rows of cubes above each other.</summary>
    public int LayerRowCount = 5;
    public float LayerRowHeight = 1;

    /// <summary>Cubes on all rows of a layer together.</summary>
    public int CubeCountPerLayer = 100;

    /// <summary>The radius of the outermost layer; each further one is smaller by the offset.</summary>
    public float EndLayerRadius = 3;
    public float InnerLayerOffset = 1;
    public int VisibleLayerCount = 3;

    public List<XpStationLayerData> Layers = [];

    /// <summary>So many cubes may fly off within the duration, in seconds; what is more is thrown as one.</summary>
    public int ThrowCubesThresholdBeforeLimit = 25;
    public float ThrowCubesThresholdDuration = 0.4f;
    public float ThrowCubesWait = 0.05f;

    public static XpStationData Instance => Tables.Get<XpStationData>("xp_station");
}

public sealed class XpStationLayerData
{
    public Color Color = Color.White;

    /// <summary>The experience in each cube, and what the next one stands.</summary>
    public int Value = 1;
}
