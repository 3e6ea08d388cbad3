using Engine;

namespace Game;

/// <summary>Leads back to the main game.</summary>
internal sealed class WayBack : Component
{
    protected override void Update() => SceneFlowManager.Instance.EnterMainGameFlow();
}
