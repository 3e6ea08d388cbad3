namespace Engine;

/// <summary>What lies behind everything, and the fog that far things disappear in.</summary>
public static class Sky
{
    public static Color Top { get; set; } = Color.Hex("#5CC4F2");

    public static Color Bottom { get; set; } = Color.Hex("#9FE3FA");

    public static Color Fog { get; set; } = Color.Hex("#8EDCF8");

    /// <summary>Metres from the camera.</summary>
    public static float FogFrom { get; set; } = 35;

    public static float FogTo { get; set; } = 80;
}
