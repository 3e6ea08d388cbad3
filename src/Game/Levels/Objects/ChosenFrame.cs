using Engine;

namespace Game.Levels;

/// <summary>A white frame around the sign of what the crowd is about to run into. A golden one would look like a recommendation.</summary>
public sealed class ChosenFrame : Image
{
    /// <summary>Metres ahead of the crowd within which a sign shows it.</summary>
    public const float Distance = 14;

    private const float FadeSeconds = 0.12f, Margin = 32;

    private Tween _fade;

    public ChosenFrame()
    {
        Anchor = Anchor.Fill;
        Size = new(2 * Margin);
        Sprite = Assets.Get<Sprite>("ahead");
        BorderScale = 1.7f;
        Alpha = 0;
    }

    public bool IsShown
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _fade.Kill();
                _fade = FadeTo(value ? 1 : 0, FadeSeconds);
            }
        }
    }
}
