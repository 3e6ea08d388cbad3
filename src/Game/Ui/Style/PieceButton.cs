using System.Numerics;
using Engine;

namespace Game;

/// <summary>A button in one of the six colours: it gives way under the finger at once, and clicks.</summary>
public class PieceButton : Button
{
    private const float PressDepth = 6;

    private readonly Sprite _up, _down, _off;
    private readonly Element _content;
    private Tween _squeeze;

    /// <param name="color">grey, green, blue, purple, orange or red.</param>
    public PieceButton(string color, params ReadOnlySpan<Element> content)
    {
        _up = Assets.Get<Sprite>("button_" + color);
        _down = Assets.Get<Sprite>($"button_{color}_pressed");
        _off = Assets.Get<Sprite>($"button_{color}_off");
        Sprite = _up;
        _content = Add(new Element { Pin = Pin.Fill });
        foreach (var element in content)
        {
            _content.Add(element);
        }
    }

    protected override void OnStateChanged()
    {
        if (_content == null)
        {
            return; // still being made
        }

        Sprite = IsPressed ? _down : CanInteract ? _up : _off;
        bool isDown = _content.Position.Y < 0;
        if (IsPressed == isDown)
        {
            return;
        }

        _content.Position = new Vector2(0, IsPressed ? -PressDepth : 0);
        _squeeze.Kill();
        _squeeze = IsPressed ? ScaleTo(0.96f, 0.06f) : ScaleTo(1, 0.15f).Ease(Ease.OutBack);
        if (IsPressed)
        {
            AudioManager.Instance.PlayAudio(AudioTypes.Button);
        }
    }
}
