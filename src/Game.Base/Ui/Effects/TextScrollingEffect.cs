using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>A marquee: the text scrolls left endlessly, followed by a copy that fills the gap.</summary>
public sealed class TextScrollingEffect : Element
{
    private readonly Label _textMesh;
    private readonly Label _duplicateTextMesh;
    private Tween _scrollTween;

    public TextScrollingEffect(float size = 40)
    {
        ClipsChildren = true;
        Add(_textMesh = new Kit.Text(size: size) { Anchor = Anchor.Fill });
        _textMesh.Add(_duplicateTextMesh = new Kit.Text(size: size) { Anchor = new(Vector2.UnitX, new(2, 1), new(0.5f)) });
    }

    /// <summary>Seconds to scroll by one full width.</summary>
    public float ScrollDuration { get; init; } = 1;

    public void Init(string text, Color color)
    {
        _textMesh.Text = text;
        _duplicateTextMesh.Text = text;
        _textMesh.Color = color;
        _duplicateTextMesh.Color = color;
        Exit();
        _scrollTween = _textMesh.MoveLocalTo(new(-_textMesh.ActualSize.X, 0, 0), ScrollDuration).Ease(Ease.Linear).Loop();
    }

    public void Exit()
    {
        _scrollTween.Kill();
        _textMesh.LocalPosition = Vector3.Zero;
    }
}
