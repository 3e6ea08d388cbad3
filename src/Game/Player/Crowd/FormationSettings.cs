using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Player;

/// <summary>The formations of warriors, champions and pets.</summary>
[Table]
public sealed class FormationSettings
{
    public RadialFormation Crowd = new();
    public AlternatingArcFormation Champions = new();
    public AlternatingArcFormation Pets = new();

    /// <summary>The crowd's radius when empty (X) and when every slot is filled (Y).</summary>
    public Vector2 FormationRadius = new(0.6f, 2.9f);

    /// <summary>At the level end, no champion and no pet stands further out.</summary>
    public float LevelEndMaxPositionX = 1.5f;

    public static FormationSettings Current => Tables.Get<FormationSettings>("player/formation");

    /// <summary>A battle has larger crowds than a road, and nothing to squeeze past.</summary>
    public static FormationSettings For(GameMode mode) => mode == GameMode.Battle ? Tables.Get<FormationSettings>("modes/battle_formation") : Current;
}
