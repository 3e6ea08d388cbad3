using System.Numerics;
using Game.Core;
using Game.Levels;

namespace Game.Modes;

/// <summary>How all battle gates come towards the crowd and leave.</summary>
internal static class BattleGateMotion
{
    private const float CloseSeconds = 0.3f;

    /// <summary>Gates move backwards, so that their labels face the camera.</summary>
    public static void StartApproach(this Spawnable gate)
    {
        gate.LocalAngles = Vector3.Zero;
        ForwardRunner.Register(gate, -BattleConfig.Current.MovementSpeed);
    }

    public static void ShrinkAway(this Spawnable gate) => gate.PlayInteractAnimation(CloseSeconds).OnCompleteWithTarget(static target =>
    {
        var gate = (Spawnable)target;
        ForwardRunner.Deregister(gate);
        gate.Active = false;
    });
}
