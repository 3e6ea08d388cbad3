namespace Engine;

/// <summary>The part of an object's place that is punched or shaken.</summary>
public enum Pose
{
    Position,
    Angles,
    Scale,
}
