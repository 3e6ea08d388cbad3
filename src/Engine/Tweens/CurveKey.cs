namespace Engine;

/// <summary>A keyframe of a Hermite curve, with its incoming and outgoing slopes.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);
