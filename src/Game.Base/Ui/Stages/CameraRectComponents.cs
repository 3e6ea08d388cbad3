namespace Game.Ui;

/// <summary>A normalised part of a render texture, with the origin at the bottom left.</summary>
public readonly record struct CameraRectComponents(float X, float Y, float Width, float Height)
{
    public static CameraRectComponents Full => new(0, 0, 1, 1);

    /// <summary>A quarter of the pixels, for a stage that is covered by a dialog.</summary>
    public static CameraRectComponents LowResolution => new(0, 0, 0.5f, 0.5f);
}
