using Engine;

namespace Game.Extras;

/// <summary>Clears a pooled object's trail, so that no streak is drawn to its next spawn position.</summary>
public sealed class ClearTrailOnDisable : Component
{
    protected override void OnDisabled() => Object.Find<TrailView>()?.Clear();
}
