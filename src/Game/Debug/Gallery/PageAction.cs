using Engine;

namespace Game;

/// <summary>Done as soon as a page of the gallery stands.</summary>
internal sealed class PageAction(Action action) : Component
{
    protected override void OnFirstFrame() => action();
}
