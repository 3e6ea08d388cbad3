using System.Numerics;

namespace Engine;

/// <summary>The state of one animator layer: its current clip and the clip it is crossfading from.</summary>
internal struct AnimatorLayer
{
    public Clip? Clip, Former;
    public float Time, FormerTime, Rate, FormerRate;

    /// <summary>Crossfade weight of the current clip, from 0 to 1.</summary>
    public float Share;

    public int NextEvent;

    /// <summary>Incremented on every start, to detect that an event handler has replaced the clip.</summary>
    public int Starts;

    public long StartFrame;
    private float fade;

    public readonly bool Shows => Clip != null || Former != null;

    public void Start(Clip? clip, float from, float seconds, float rate, long frame)
    {
        if (seconds <= 0)
        {
            (Former, Share) = (null, 1);
        }
        else if (Former == null || Share > 0.5f)
        {
            (Former, FormerTime, FormerRate, Share) = (Clip, Time, Rate, 0);
        }
        else
        {
            Share = 0; // the interrupted clip had little weight, so keep fading from the one before it
        }

        (Clip, Time, Rate, fade, StartFrame) = (clip, from, rate, seconds, frame);
        NextEvent = 0;
        while (clip != null && NextEvent < clip.Events.Count && clip.Events[NextEvent].At < from)
        {
            NextEvent++;
        }

        Starts++;
    }

    public void Fade(float delta)
    {
        if (Share >= 1)
        {
            return;
        }

        Share += delta / fade;
        if (Share >= 1)
        {
            (Share, Former) = (1, null);
        }
        else if (Former != null)
        {
            FormerTime += delta * FormerRate;
            FormerTime = !Former.Loops ? MathF.Min(FormerTime, Former.Length) : Former.Length > 0 ? FormerTime % Former.Length : 0;
        }
    }
}
