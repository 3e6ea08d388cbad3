namespace Engine;

/// <summary>What an element wants of a layout along one axis.</summary>
/// <param name="Min">It gets at least this.</param>
/// <param name="Preferred">It gets this if there is room.</param>
/// <param name="Flexible">Its share of the room that is left over.</param>
public readonly record struct Wish(float Min, float Preferred, float Flexible);
