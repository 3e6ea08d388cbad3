using System.Numerics;

namespace Engine;

/// <summary>Notices when a control appears or moves under a resting pointer, so that a press meant for what was there before can be ignored.</summary>
/// <param name="reactionSeconds">See <see cref="HostOptions.ReactionSeconds"/>.</param>
internal sealed class PointerWatch(float reactionSeconds, Func<Vector2, Element?> controlAt)
{
    private const float SampleSeconds = 0.05f;

    /// <summary>In canvas units; a hand is never quite still.</summary>
    private const float RestingDistance = 40;

    private Vector2 _point = new(float.MinValue);
    private Element? _control;
    private double _changeTime, _nextSampleTime;

    /// <summary>Call once a frame.</summary>
    public void Update(Vector2 pointer)
    {
        if (reactionSeconds > 0 && Time.Real >= _nextSampleTime)
        {
            _nextSampleTime = Time.Real + SampleSeconds;
            Look(pointer);
        }
    }

    public bool AcceptsPress(Vector2 pointer)
    {
        if (reactionSeconds > 0)
        {
            Look(pointer);
        }

        return Time.Real >= _changeTime + reactionSeconds;
    }

    /// <summary>For a change that the player has caused, such as scrolling.</summary>
    public void Forget() => _point = new(float.MinValue);

    private void Look(Vector2 pointer)
    {
        var control = controlAt(pointer);
        if (Vector2.Distance(pointer, _point) > RestingDistance)
        {
            _point = pointer;
            _changeTime = double.MinValue;
        }
        else if (control != _control)
        {
            _changeTime = Time.Real;
        }

        _control = control;
    }
}
