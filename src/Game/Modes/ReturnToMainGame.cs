using Engine;
using Game.App;

namespace Game.Modes;

/// <summary>Returns to the main game as soon as the current scene load allows.</summary>
internal sealed class ReturnToMainGame : Component
{
    protected override void Update() => SceneFlowManager.Instance.EnterMainGameFlow();
}
