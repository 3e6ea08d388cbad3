/*
 * Builds the label's four texts once at creation, from no dots to three, and cycles through them
 * while enabled. A text set on the label later is overwritten at the next step.
 */
using Engine;

namespace Game.Ui;

/// <summary>Appends an animated ellipsis to its label.</summary>
public sealed class ThreeDotsPostfix : Component
{
    private const int DotsCount = 3, TotalCount = 4;
    private const string Dot = ".";

    private readonly string[] _texts = new string[TotalCount];

    public float Interval { get; init; } = 0.1f;

    private Label TextMesh => (Label)Object;

    protected override void OnCreated()
    {
        _texts[0] = TextMesh.Text;
        for (int i = 1; i <= DotsCount; i++)
        {
            _texts[i] = _texts[i - 1] + Dot;
        }
    }

    protected override void OnEnabled() => Run(ShowDots());

    private IEnumerator<Wait> ShowDots()
    {
        // The index runs 0, 1, 2, 3 and back to 0, so the loop has no end of its own.
        for (int i = 0; ; i = (i + 1) % TotalCount)
        {
            TextMesh.Text = _texts[i];
            yield return Wait.Seconds(Interval);
        }
    }
}
