namespace Engine;

/// <summary>An eye in the scene. The one switched on last is live.</summary>
public partial class Camera : SceneObject
{
}
