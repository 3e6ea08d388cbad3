namespace Engine;

/// <summary>What lies behind everything, and the fog that far things disappear in.</summary>
public static class Sky
{
    /// <summary>At the top of the window.</summary>
    public static Color Top
    {
        get => Look.Top;
        set => Look.Top = value;
    }

    /// <summary>At its bottom.</summary>
    public static Color Bottom
    {
        get => Look.Bottom;
        set => Look.Bottom = value;
    }

    public static Color Fog
    {
        get => Look.Fog;
        set => Look.Fog = value;
    }

    /// <summary>Metres from the camera.</summary>
    public static float FogFrom
    {
        get => Look.FogFrom;
        set => Look.FogFrom = value;
    }

    public static float FogTo
    {
        get => Look.FogTo;
        set => Look.FogTo = value;
    }

    private static ref View Look => ref Host.Current.Drawing.Sky;
}
