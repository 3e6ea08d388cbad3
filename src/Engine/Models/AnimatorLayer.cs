namespace Engine;

/// <summary>The state of one animator layer: its current clip and the clip it is crossfading from.</summary>
internal struct AnimatorLayer
{
    public AnimationClip? Clip, Previous;
    public float Time, PreviousTime, Rate, PreviousRate;

    /// <summary>Crossfade weight of the current clip, from 0 to 1.</summary>
    public float Weight;

    public int NextEvent;

    /// <summary>Incremented on every start, to detect that an event handler has replaced the clip.</summary>
    public int StartCount;

    public long StartFrame;
    private float _fade;

    public readonly bool IsActive => Clip != null || Previous != null;

    public void Start(AnimationClip? clip, float from, float seconds, float rate, long frame)
    {
        if (seconds <= 0)
        {
            Previous = null;
            Weight = 1;
        }
        else if (Previous == null || Weight > 0.5f)
        {
            Previous = Clip;
            PreviousTime = Time;
            PreviousRate = Rate;
            Weight = 0;
        }
        else
        {
            Weight = 0; // the interrupted clip had little weight, so keep fading from the one before it
        }

        Clip = clip;
        Time = from;
        Rate = rate;
        _fade = seconds;
        StartFrame = frame;
        NextEvent = 0;
        while (clip != null && NextEvent < clip.Events.Count && clip.Events[NextEvent].Time < from)
        {
            NextEvent++;
        }

        StartCount++;
    }

    public void Fade(float delta)
    {
        if (Weight >= 1)
        {
            return;
        }

        Weight += delta / _fade;
        if (Weight >= 1)
        {
            Weight = 1;
            Previous = null;
        }
        else if (Previous != null)
        {
            PreviousTime += delta * PreviousRate;
            PreviousTime = !Previous.Loops ? MathF.Min(PreviousTime, Previous.Length) : Previous.Length > 0 ? PreviousTime % Previous.Length : 0;
        }
    }
}
