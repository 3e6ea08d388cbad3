namespace Engine;

public enum DrawStep
{
    /// <summary>Look through another camera: <see cref="DrawCommand.First"/> is its place in <see cref="Frame.Views"/>.</summary>
    View,

    /// <summary>Draw figures of one model, in any order.</summary>
    Models,

    /// <summary>Draw translucent figures of one model, after the others, hiding nothing.</summary>
    GlassModels,

    /// <summary>Draw rectangles of one picture, in order.</summary>
    Rectangles,
}

/// <summary>One thing to do for the device.</summary>
public struct DrawCommand
{
    public DrawStep Step;

    public Model? Model;

    public Picture? Picture;

    public Corners? Corners;

    /// <summary>The first figure, corner or view, and how many.</summary>
    public int First, Count;

    /// <summary>For models: some of the figures are partly filled, so the surface matters to each pixel.</summary>
    public bool HasFill;

    /// <summary>For rectangles: they shine, their colour is added to what is behind.</summary>
    public bool Adds;

    /// <summary>In canvas units: nothing outside is drawn.</summary>
    public Area Clip;
}
