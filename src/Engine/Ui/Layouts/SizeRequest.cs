namespace Engine;

/// <summary>An element's size requirements along one axis of a layout.</summary>
/// <param name="Min">The size that the element always gets.</param>
/// <param name="Preferred">The size that the element gets if space allows.</param>
/// <param name="Flexible">The element's weight when leftover space is distributed.</param>
public readonly record struct SizeRequest(float Min, float Preferred, float Flexible);
