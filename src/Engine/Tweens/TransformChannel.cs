namespace Engine;

/// <summary>The part of a transform that a punch or shake affects.</summary>
public enum TransformChannel
{
    Position,
    Rotation,
    Scale,
}
