using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>Says how many warriors wait in a time machine, and how strong they are. It stands where the crowd will meet a machine that moves.</summary>
public sealed class TimeMachineSign : OfferSign
{
    private const float MaxGateDistance = 8, MaxGateOffset = 3.4f, MaxTwinDistance = 5, MaxTwinOffset = 0.1f;

    /// <summary>Lifts the sign over that of a gate, or nobody would see from afar what follows.</summary>
    private static readonly Vector3 _rise = new(0, 1.6f, 0);

    private readonly TimeMachine _machine;
    private BaseGate? _gateBefore;
    private double _nextRefresh;

    public TimeMachineSign(TimeMachine machine)
    {
        _machine = machine;
        LocalPosition = new(0, 2.8f, -0.3f);
        LocalAngles = new(20, 0, 0);
        (Plate.Sprite, Plate.Alpha) = (Assets.Get<Sprite>("tag_blue"), 1);
        ShowOffer("warriors", "");
        machine.WarriorsChanged += Refresh;
    }

    /// <summary>A machine right behind this one. The crowd sees only one sign in time, so that this one counts the warriors of both.</summary>
    public TimeMachine? Twin { get; private set; }

    private int WarriorCount => _machine.ExpectedCount + (Twin?.ExpectedCount ?? 0);

    public void FindTwin()
    {
        Twin = FindNeighbour<TimeMachine>(0, MaxTwinDistance, MaxTwinOffset) is { StartsLocked: false } twin ? twin : null;
        Twin?.WarriorsChanged += Refresh;
        Twin?.HideSign();
        Refresh();
    }

    /// <summary>Stands higher until the crowd has reached the gate in front of the machine.</summary>
    public void RiseOverGate()
    {
        _gateBefore = FindNeighbour<BaseGate>(-MaxGateDistance, 0, MaxGateOffset);
        if (_gateBefore != null)
        {
            LocalPosition += _rise;
        }
    }

    protected override void Update()
    {
        base.Update();
        StandAt(_machine.MeetingX);
        if (_machine.Crowd.Count == 0 || LevelManager.Instance.CurrentLevel?.Player is not { IsKilled: false } player)
        {
            return;
        }

        if (Time.Game >= _nextRefresh)
        {
            _nextRefresh = Time.Game + RefreshInterval;
            ShowChange(_machine.ForeseeGain(player));
            ShowTitle();
        }

        if (_gateBefore != null && _gateBefore.WorldPosition.Z < player.WorldPosition.Z + 1)
        {
            _gateBefore = null;
            MoveLocalTo(LocalPosition - _rise, 0.2f);
        }
    }

    /// <param name="from">Metres along the road, from the machine.</param>
    /// <param name="side">How far it may stand to the left or right, in metres.</param>
    private T? FindNeighbour<T>(float from, float to, float side)
        where T : Spawnable
    {
        foreach (var other in _machine.Parent!.Children)
        {
            var distance = other.WorldPosition - _machine.WorldPosition;
            if (other is T found && distance.Z > from && distance.Z < to && MathF.Abs(distance.X) < side)
            {
                return found;
            }
        }

        return null;
    }

    private void Refresh()
    {
        Alpha = WarriorCount > 0 && !IsPassed ? 1 : 0;
        _nextRefresh = 0;
        ShowTitle();
    }

    private void ShowTitle()
    {
        if (_machine.Sidestep is not 0 and var sidestep)
        {
            Title.Text = sidestep > 0 ? "Slides right" : "Slides left"; // most important: the crowd has to follow
        }
        else if (IsAside)
        {
            Title.Text = MeetingTitle;
        }
        else
        {
            Title.Write($"+{WarriorCount} Level {_machine.WarriorLevel}");
        }
    }
}
