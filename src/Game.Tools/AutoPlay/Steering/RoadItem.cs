using Engine;

namespace Game.Tools;

/// <summary>Something on the road ahead, as a player sees it.</summary>
/// <param name="Distance">From the middle of the crowd, in metres along the road.</param>
internal readonly record struct RoadItem(SceneObject Object, float X, float Distance, float HalfWidth);
