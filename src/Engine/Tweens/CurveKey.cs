namespace Engine;

/// <summary>A point of a curve, and how steeply the curve comes in and goes out there.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);
