using System.Numerics;

namespace Engine;

/// <summary>
/// Notices when another control is suddenly under a resting pointer, so that a press meant for the one before can be ignored.
/// <see cref="ArrivalWatch"/> sees controls that appear or move; this class also sees one that a closing dialog uncovers.
/// </summary>
/// <param name="reactionSeconds">See <see cref="HostOptions.ReactionSeconds"/>.</param>
internal sealed class PointerWatch(float reactionSeconds, Func<Vector2, Element?> controlAt)
{
    private const float SampleSeconds = 0.05f;

    /// <summary>In canvas units; a hand is never quite still.</summary>
    private const float RestingDistance = 40;

    private Vector2 _point = new(float.MinValue), _restingPoint = new(float.MinValue);
    private Element? _control, _lastControl;
    private double _changeTime, _lastControlTime, _nextSampleTime;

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
    public void Forget() => _restingPoint = new(float.MinValue);

    private void Look(Vector2 pointer)
    {
        Compare(controlAt(_point)); // at the old place, because a pointer that comes to rest on a control has changed nothing
        if (Vector2.Distance(pointer, _restingPoint) > RestingDistance)
        {
            _restingPoint = pointer;
            _changeTime = double.MinValue;
        }

        if (pointer != _point)
        {
            _point = pointer;
            _control = controlAt(pointer);
        }
    }

    /// <summary>A control that is back at once has only shrunk under the press at its edge.</summary>
    private void Compare(Element? control)
    {
        if (control == _control)
        {
            return;
        }

        if (control != null && (control != _lastControl || Time.Real >= _lastControlTime + reactionSeconds))
        {
            _changeTime = Time.Real;
        }

        (_lastControl, _lastControlTime) = _control == null ? (_lastControl, _lastControlTime) : (_control, Time.Real);
        _control = control;
    }
}
