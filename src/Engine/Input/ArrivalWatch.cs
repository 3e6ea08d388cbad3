using System.Numerics;

namespace Engine;

/// <summary>Knows since when each control has been where it is, so that a press meant for what was there before can be ignored.</summary>
/// <param name="reactionSeconds">See <see cref="HostOptions.ReactionSeconds"/>.</param>
internal sealed class ArrivalWatch(float reactionSeconds, List<Canvas> canvases)
{
    private const float SampleSeconds = 0.05f;

    /// <summary>In canvas units; buttons may pulse and sway, and a tapping finger too.</summary>
    private const float SettledDistance = 40;

    private Dictionary<Element, (Vector2 Place, double ArrivalTime)> _controls = [], _previousControls = [];
    private double _nextSampleTime, _lastPressTime = double.MinValue;
    private Vector2 _lastPress;

    /// <summary>Call once a frame.</summary>
    public void Update()
    {
        if (reactionSeconds > 0 && Time.Real >= _nextSampleTime)
        {
            _nextSampleTime = Time.Real + SampleSeconds;
            Look();
        }
    }

    /// <summary>Call it for each press, also where there is no control.</summary>
    public bool AcceptsPress(Element? control, Vector2 point)
    {
        if (reactionSeconds <= 0)
        {
            return true;
        }

        bool isSeries = Time.Real < _lastPressTime + reactionSeconds && Vector2.Distance(point, _lastPress) <= SettledDistance;
        (_lastPress, _lastPressTime) = (point, Time.Real);
        if (control == null)
        {
            return true;
        }

        Look();
        float delay = isSeries ? reactionSeconds * HostOptions.ReactionsToStopTapping : reactionSeconds;
        return _controls.TryGetValue(control, out var sighting) && Time.Real >= sighting.ArrivalTime + delay;
    }

    private void Look()
    {
        (_controls, _previousControls) = (_previousControls, _controls);
        _controls.Clear();
        foreach (var canvas in canvases)
        {
            Look(canvas, canvas, isScrolled: false);
        }
    }

    /// <param name="frame">What is scrolled or slides in as a whole takes its controls along without moving them.</param>
    private void Look(Element element, Element frame, bool isScrolled)
    {
        bool isUnseen = element.Alpha == 0 || element.LocalScale.X == 0; // until it fades or pops in
        if (!element.ActiveInScene || !element.Visible || element.HitTest == HitTestMode.None || isUnseen)
        {
            return;
        }

        if (element.IsSelectable)
        {
            var center = frame.ToLocal(element.ToWorld(new(element.Rectangle.Center, 0)));
            Note(element, new(center.X, center.Y), isScrolled);
        }

        frame = element.MovesAsAWhole || element.Parent is ScrollView ? element : frame;
        isScrolled |= element is ScrollView { IsMovedByPlayer: true };
        for (int i = 0; i < element.Children.Count; i++)
        {
            if (element.Children[i] is Element child and not Canvas)
            {
                Look(child, frame, isScrolled);
            }
        }
    }

    private void Note(Element control, Vector2 place, bool isScrolled)
    {
        bool isKnown = _previousControls.TryGetValue(control, out var previous) && Vector2.Distance(place, previous.Place) <= SettledDistance;
        _controls[control] = isKnown ? previous : (place, isScrolled ? double.MinValue : Time.Real);
    }
}
