using Engine;

namespace Game.Tools;

/// <summary>Runs an action on the first frame, once the object is in the scene.</summary>
internal sealed class FirstFrameAction(Action action) : Component
{
    protected override void OnFirstFrame() => action();
}
