using System.Numerics;

namespace Game.Player;

/// <summary>Where the members stand, and how much of the road they fill.</summary>
public sealed partial class CrowdController
{
    /// <summary>From the middle to the outermost fighter's side, in metres.</summary>
    public float GetHalfWidth()
    {
        float halfWidth = 0;
        foreach (var warrior in _crowd)
        {
            halfWidth = MathF.Max(halfWidth, MathF.Abs(warrior.LocalPosition.X));
        }

        foreach (var elite in _elites)
        {
            halfWidth = MathF.Max(halfWidth, MathF.Abs(elite.LocalPosition.X));
        }

        return halfWidth + WarriorBase.BodyRadius;
    }

    /// <summary>How far the first warrior runs ahead of the crowd's middle, in metres.</summary>
    public float GetFront()
    {
        float front = 0;
        foreach (var warrior in _crowd)
        {
            front = MathF.Max(front, warrior.LocalPosition.Z);
        }

        return front;
    }

    /// <summary>Where the last fighter runs, in metres from the crowd's middle: negative behind it.</summary>
    public float GetRear() => -GetFurthest(direction: -1);

    public void AdjustPlayerColliderRadius(bool isCrowdOnly) =>
        _player.SetColliderRadius(FormationController.GetRadius(_crowd.Count + (isCrowdOnly ? 0 : FormationController.GetCompanionCount(CompanionPlace.Middle))));

    /// <summary>Sends every member to its slot and fits the player's trigger to the crowd.</summary>
    public void UpdateFormation()
    {
        FormationController.AdjustCrowdPositions(isCrowdOnly: false, 0);
        AdjustPlayerColliderRadius(isCrowdOnly: false);
    }

    /// <param name="direction">1 along the road, -1 against it.</param>
    private float GetFurthest(int direction)
    {
        float furthest = float.MinValue;
        foreach (var warrior in _crowd)
        {
            furthest = MathF.Max(furthest, direction * warrior.LocalPosition.Z);
        }

        foreach (var elite in _elites)
        {
            furthest = MathF.Max(furthest, direction * elite.LocalPosition.Z);
        }

        return furthest;
    }
}
