namespace Engine;

/// <summary>The background gradient and the distance fog.</summary>
public static class Sky
{
    public static Color Top
    {
        get => Settings.Top;
        set => Settings.Top = value;
    }

    public static Color Bottom
    {
        get => Settings.Bottom;
        set => Settings.Bottom = value;
    }

    public static Color Fog
    {
        get => Settings.Fog;
        set => Settings.Fog = value;
    }

    /// <summary>In metres from the camera.</summary>
    public static float FogFrom
    {
        get => Settings.FogFrom;
        set => Settings.FogFrom = value;
    }

    public static float FogTo
    {
        get => Settings.FogTo;
        set => Settings.FogTo = value;
    }

    private static ref View Settings => ref Host.Current.Drawing.Sky;
}
