using Engine;

namespace Game.Modes;

/// <summary>A battle's arena and light.</summary>
public sealed class BattleVisualsSettings
{
    /// <summary>The prefix of the arena's model names.</summary>
    public string Arena = "";
    public Color SkyTop = Color.White;
    public Color Fog = Color.White;
    public float FogStart = 55, FogEnd = 170;
}
