using Game.Player;

namespace Game.Levels;

/// <summary>What a crowd makes of a time machine if it runs at the machine from now on.</summary>
internal sealed class TimeMachineForecast(TimeMachine machine)
{
    private const float HalfLane = 2; // in metres
    private const float HitShare = 0.9f; // of the shots, so that the machine rather holds more than it promises

    /// <summary>By how much its warriors will raise the crowd's damage: 0.1 for a tenth.</summary>
    public float GetGain(PlayerManager player)
    {
        var shooter = player.GetPlayerShooterController();
        int training = (int)machine.ForeseeTraining(HitShare * GetWayUnderFire(player) * shooter.GetDamagePerMetre());
        return shooter.GetRecruitGain(machine.Crowd.Count, 1 + machine.EvolvedLevels + training, training);
    }

    /// <summary>How far the crowd still runs while its shots hit the machine, in metres.</summary>
    private float GetWayUnderFire(PlayerManager player)
    {
        var shooter = player.GetPlayerShooterController();
        float entrance = player.GetCrowdController().GetFront() + TimeMachine.EntranceLead;
        float reach = shooter.Reach + TimeMachine.EntranceEnd;
        return MathF.Max(0, MathF.Min(reach, FindNextHit(player, reach, entrance)) - entrance - machine.HitsToUnlock / MathF.Max(float.Epsilon, shooter.ShotsPerMetre));
    }

    /// <summary>How far the crowd will be from the machine when its next shots arrive, in metres.</summary>
    /// <param name="reach">From where it hits the machine.</param>
    /// <param name="entrance">From where it takes whatever stands in its way.</param>
    private float FindNextHit(PlayerManager player, float reach, float entrance)
    {
        var distance = machine.WorldPosition - player.WorldPosition;
        float way = distance.Z;
        if (machine.IsUnderFire)
        {
            return way;
        }

        bool isAimedAt = way > reach && MathF.Abs(distance.X) < HalfLane;
        foreach (var other in machine.Parent!.Children)
        {
            float gap = machine.WorldPosition.Z - other.WorldPosition.Z;
            if (gap + entrance < way && other.Covers(machine))
            {
                (way, isAimedAt) = (gap + entrance, false);
            }
        }

        return isAimedAt ? way : way * PlayerShooterController.ShotLead;
    }
}
