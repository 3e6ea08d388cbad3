using Engine;

namespace Game;

/// <summary>What an era looks like. Models are named, so that only the current era's have to be loaded.</summary>
public sealed class EraLook
{
    /// <summary>The label of the models to load before a level of the era.</summary>
    public string Label = "";

    /// <summary>The crowd's warriors; each look serves three levels.</summary>
    public List<string> Warriors = [];

    public List<string> Enemies = [];

    public string Boss = "";

    /// <summary>The shots of each look of the warriors.</summary>
    public List<BulletType> Bullets = [];

    public string Road = "";
    public string Fence = "";
    public string Ground = "";

    /// <summary>Things that stand beside the road.</summary>
    public List<string> Scenery = [];

    public Color SkyTop = Color.White;
    public Color SkyBottom = Color.White;
    public Color Fog = Color.White;
    public float FogFrom = 60;
    public float FogTo = 140;

    /// <summary>The hexagons of the wall at the end of its roads.</summary>
    public Color Hexagon = Color.White;

    public EraSprites Sprites = new();
}
