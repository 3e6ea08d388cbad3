/*
 * Makes a video button without a placement; presses do nothing until Setup assigns one.
 */
namespace Game;

/// <summary>A blessing for a video.</summary>
public sealed class BlessingRWAdButton : RWAdButton
{
    public BlessingRWAdButton()
        : base(null) =>
        Text = $"{"video".SpriteName()} Free";

    public void Setup(Blessing blessing) => RwAdSource = blessing.RwAdSource;
}
