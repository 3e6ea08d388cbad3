using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>
/// The time of day, the season and the scenery of one road. It colours the land only: the crowd and whatever it meets stay as bright as at
/// noon, and the road keeps its brightness, so that they stand out equally well on all roads.
/// </summary>
public sealed class RoadLook
{
    /// <summary>Everything as the era's theme has it.</summary>
    public static readonly RoadLook Noon = new();

    // Between these shares of green, a colour is sand, wood or gold.
    private const float MinEarthGreen = 0.38f, MaxEarthGreen = 0.85f;

    /// <summary>How much of their brightness the painted land and road keep. Snow is bright, but less so in a dark city.</summary>
    private const float GroundBrightness = 0.4f, RoadBrightness = 0.75f;

    /// <summary>Tells the table's rows apart, and the models that they have painted.</summary>
    public string Name = "";

    /// <summary>Multiplies the colours of the land.</summary>
    public Color Light = Color.White;

    public Color SkyTop = Color.White;
    public Color Horizon = Color.White;

    /// <summary>How much of the era's own sky these colours replace, from 0 to 1.</summary>
    public float SkyShare;

    /// <summary>As a multiple of the era's distance.</summary>
    public float FogStart = 1;

    /// <inheritdoc cref="FogStart"/>
    public float FogEnd = 1;

    /// <summary>Snow, sand or grass on the land. Its opacity is how much it hides of the era's own ground.</summary>
    public Color Ground = Color.Clear;

    /// <summary>The same for the road.</summary>
    public Color Road = Color.Clear;

    /// <summary>Turns the hues of leaves, roofs and lights by this many degrees. Sand, wood and stone keep theirs.</summary>
    public float HueShift;

    /// <summary>Which of the era's skylines, counted from 0.</summary>
    public int Skyline;

    /// <summary>Which of the era's props follow one another on the left, by their places in <see cref="EraTheme.Scenery"/>, counted from 0. Empty for all in turn.</summary>
    public List<int> Left = [];

    /// <inheritdoc cref="Left"/>
    public List<int> Right = [];

    /// <summary>Metres between the props of one side.</summary>
    public float Spacing = 8;

    /// <summary>Of the props, as a multiple of their usual size.</summary>
    public float Size = 1;

    public void ApplySky(EraTheme theme)
    {
        theme.ApplySky();
        Sky.TopColor = Color.Lerp(theme.SkyTop, SkyTop, SkyShare);
        Sky.BottomColor = Color.Lerp(theme.SkyBottom, Horizon, SkyShare);
        Sky.FogColor = Color.Lerp(theme.Fog, Horizon, SkyShare);
        Sky.FogStart *= FogStart;
        Sky.FogEnd *= FogEnd;
    }

    public Model PaintGround(Model model) => Ground.A == 0 ? model : model.Recolor(Name, color => Paint(color, Ground, GroundBrightness));

    public Model PaintRoad(Model model) => Road.A == 0 ? model : model.Recolor(Name, color => Paint(color, Road, RoadBrightness));

    public Model PaintScenery(Model model)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.One), HueShift * MathF.PI / 180); // grey is the axis of all hues
        return HueShift == 0 ? model : model.Recolor(Name, color => IsEarthen(color) ? color : Turn(color, turn));
    }

    /// <param name="brightness">The share of its brightness that the colour keeps.</param>
    private static Color Paint(Color color, Color paint, float brightness)
    {
        float shade = 1 + (BrightnessOf(color) / BrightnessOf(paint) - 1) * brightness;
        var painted = new Color(MathF.Min(1, paint.R * shade), MathF.Min(1, paint.G * shade), MathF.Min(1, paint.B * shade), color.A);
        return Color.Lerp(color, painted, paint.A);
    }

    private static Color Turn(Color color, Quaternion turn)
    {
        var turned = Vector3.Clamp(Vector3.Transform(new(color.R, color.G, color.B), turn), Vector3.Zero, Vector3.One);
        return new(turned.X, turned.Y, turned.Z, color.A);
    }

    private static bool IsEarthen(Color color) =>
        color.R > color.B && (color.G - color.B) / (color.R - color.B) is > MinEarthGreen and < MaxEarthGreen;

    private static float BrightnessOf(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
}
