namespace Engine;

/// <summary>The background gradient and the distance fog.</summary>
public static class Sky
{
    public static Color TopColor
    {
        get => Settings.SkyTop;
        set => Settings.SkyTop = value;
    }

    public static Color BottomColor
    {
        get => Settings.SkyBottom;
        set => Settings.SkyBottom = value;
    }

    public static Color FogColor
    {
        get => Settings.FogColor;
        set => Settings.FogColor = value;
    }

    /// <summary>In metres from the camera.</summary>
    public static float FogStart
    {
        get => Settings.FogStart;
        set => Settings.FogStart = value;
    }

    public static float FogEnd
    {
        get => Settings.FogEnd;
        set => Settings.FogEnd = value;
    }

    private static ref RenderView Settings => ref Host.Current.Renderer.Sky;
}
