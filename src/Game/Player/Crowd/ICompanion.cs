using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>A unit that fights beside the crowd's warriors, such as a hero or a pet.</summary>
public interface ICompanion
{
    CompanionPlace Place { get; }

    /// <summary>Metres that the formation grows to make room for it.</summary>
    float Spacing => 0;

    /// <summary>Of one shot.</summary>
    float Damage { get; }

    /// <summary>Moves to a formation slot.</summary>
    /// <param name="movementSpeed">Metres per second; 0 for the default speed.</param>
    void MoveToLocalPosition(Vector3 position, Ease ease, float delay = 0, float movementSpeed = 0);

    /// <summary>The run is over, unless the player is revived.</summary>
    void OnPlayerKilled() { }
}

/// <summary>A companion's place in the crowd's formation.</summary>
public enum CompanionPlace
{
    /// <summary>The innermost slots, before the warriors.</summary>
    Middle,

    Front,
    Back,
}
