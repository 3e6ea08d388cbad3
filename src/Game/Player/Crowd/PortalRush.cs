using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>
/// Sends a whole crowd into a portal, where it vanishes. The members run straight on until the blocks beside them end, then turn to the portal
/// and are sucked in.
/// </summary>
public sealed class PortalRush : SceneObject
{
    /// <summary>Until the first and the last member have vanished.</summary>
    private const float FirstSeconds = 0.5f, LastSeconds = 1;

    /// <summary>Of a member that leaves the running crowd, as a share of its average speed to the portal.</summary>
    private const float InitialPace = 0.5f;

    /// <summary>The share of the way after which the portal lifts and shrinks a member.</summary>
    private const float PullStart = 0.6f;

    private const float EndScale = 0.2f;

    private readonly List<Runner> _runners = [];
    private readonly Vector3 _portal;
    private float _age;
    private int _vanished;

    /// <param name="portal">The middle of its vortex.</param>
    /// <param name="turnZ">Where the blocks end.</param>
    public PortalRush(CrowdController crowd, Vector3 portal, float turnZ)
    {
        Name = "Portal rush";
        _portal = portal;
        float front = crowd.WorldPosition.Z + crowd.GetFront(), length = MathF.Max(1, crowd.GetFront() - crowd.GetRear());
        foreach (var member in crowd.Warriors.Concat(crowd.Companions.OfType<SceneObject>()))
        {
            (member as WarriorBase)?.DisableCollider(); // a touch of a block would be lethal
            Tween.KillAll(member);
            var start = member.WorldPosition;
            float lag = Math.Clamp((front - start.Z) / length, 0, 1);
            float straight = MathF.Max(0, turnZ - start.Z) / MathF.Max(1, portal.Z - start.Z);
            _runners.Add(new(member, start, member.LocalScale, float.Lerp(FirstSeconds, LastSeconds, lag), straight));
        }

        crowd.CrowdAnimationController.StartRunningAnimation();
    }

    protected override void Update()
    {
        _age += Time.Delta;
        foreach (var runner in _runners)
        {
            if (_age < runner.Seconds)
            {
                Move(runner, _age / runner.Seconds);
            }
            else if (runner.Member.Active)
            {
                Vanish(runner.Member);
            }
        }
    }

    private void Move(in Runner runner, float time)
    {
        var (member, start) = (runner.Member, runner.Start);
        float way = time * float.Lerp(InitialPace, 1, time);
        float turn = Ease.InOutSine.Evaluate(MathF.Max(0, way - runner.StraightShare) / (1 - runner.StraightShare));
        float pull = MathF.Max(0, way - PullStart) / (1 - PullStart);
        var position = new Vector3(
            float.Lerp(start.X, _portal.X, turn),
            float.Lerp(start.Y, _portal.Y, pull * pull),
            float.Lerp(start.Z, _portal.Z, way));
        var step = position - member.WorldPosition;
        member.LocalAngles = new(0, float.RadiansToDegrees(MathF.Atan2(step.X, step.Z)), 0);
        member.WorldPosition = position;
        member.LocalScale = runner.Scale * float.Lerp(1, EndScale, pull);
    }

    private void Vanish(SceneObject member)
    {
        member.Active = false;
        RunEffects.Current.Upgrade.Take(_portal);
        RunSounds.Current.Skill.Play();
        if (++_vanished == _runners.Count)
        {
            RunEffects.Current.LevelUp.Take(_portal)?.LocalScale = new Vector3(2.5f);
            CameraManager.Shake(0.25f);
        }
    }

    /// <param name="StraightShare">The share of the way before the turn to the portal.</param>
    private readonly record struct Runner(SceneObject Member, Vector3 Start, Vector3 Scale, float Seconds, float StraightShare);
}
