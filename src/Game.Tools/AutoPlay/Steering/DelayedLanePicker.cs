using Engine;

namespace Game.Tools;

/// <summary>Steers as a person who knows what is good, but only looks up now and then, and then takes a moment to react.</summary>
internal sealed class DelayedLanePicker(Func<float> pickX)
{
    private const float GlanceSeconds = 1.5f, ReactionSeconds = 1;

    private double _nextGlance;
    private double _reactAt;
    private float _seenX;
    private float _x;

    public float PickX()
    {
        float x = pickX(); // every frame, because it also keeps track of the road
        if (Time.Game >= _reactAt)
        {
            _x = _seenX;
        }

        if (Time.Game >= _nextGlance)
        {
            _seenX = x;
            (_nextGlance, _reactAt) = (Time.Game + GlanceSeconds, Time.Game + ReactionSeconds);
        }

        return _x;
    }
}
