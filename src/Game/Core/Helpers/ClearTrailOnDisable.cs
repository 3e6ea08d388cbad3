using Engine;

namespace Game;

/// <summary>Forgets the trail of a thing that goes back to its pool, so that it draws no streak to its next place.</summary>
public sealed class ClearTrailOnDisable : Component
{
    protected override void OnDisabled() => Object.Find<TrailView>()?.Clear();
}
