using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>An era's visual theme. Models are referenced by name, so only the current era's need to be loaded.</summary>
public sealed class EraTheme
{
    /// <summary>Asset label of the models to preload for the era's levels.</summary>
    public string Label = "";

    /// <summary>Crowd warrior models; each covers three warrior levels.</summary>
    public List<string> Warriors = [];

    /// <summary>The colours of the levels that share a model, so that each has a look of its own.</summary>
    public List<Color> Skins = [Color.White, Color.FromHex("#C4DFFF"), Color.FromHex("#FFD6A6")];

    public List<string> Enemies = [];

    public string Boss = "";

    /// <summary>The weapon for each entry of <see cref="Warriors"/>.</summary>
    public List<WeaponDefinition> Weapons = [];

    public string Road = "";
    public string Fence = "";
    public string Ground = "";

    /// <summary>Prop models placed beside the road.</summary>
    public List<string> Scenery = [];

    /// <summary>The pair of posts on the era's upgrade gates.</summary>
    public string GatePoles = "";

    /// <summary>The gate that leads into this era.</summary>
    public string Gate = "timeline_gate";

    /// <summary>The piece that the enemy portal's ring is built from.</summary>
    public string PortalPart = "portal_part";

    /// <summary>The model on the horizon.</summary>
    public string Skyline = "";

    public Color SkyTop = Color.White;
    public Color SkyBottom = Color.White;
    public Color Fog = Color.White;
    public float FogStart = 42;
    public float FogEnd = 135;

    /// <summary>Tint of the level-end hexagon wall.</summary>
    public Color Hexagon = Color.White;

    public void ApplySky()
    {
        Sky.TopColor = SkyTop;
        Sky.BottomColor = SkyBottom;
        Sky.FogColor = Fog;
        Sky.FogStart = FogStart;
        Sky.FogEnd = FogEnd;
    }
}
