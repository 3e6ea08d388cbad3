using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>The standard button, with text, inline icons or a price.</summary>
    public class Button : Pressable
    {
        private const float PressedDepth = 6;

        private static readonly TextLook disabledStyle = TextLook.Outlined with { OutlineColor = Color.Hex("#5D6788"), ShadowColor = Color.Hex("#5D6788") };

        private readonly Element _content;
        private readonly Words _label;
        private readonly Words _caption;
        private Sprite _normalSprite, _pressedSprite, _disabledSprite;

        public Button(UIColor color, string text = "", float size = 46)
        {
            (_normalSprite, _pressedSprite, _disabledSprite) = GetSprites(color);
            _label = new Words(text, size) { Pin = Pin.Fill };
            _caption = new Words(size: size * 0.62f) { Active = false, Pin = Pin.Fill with { AnchorMin = new(0, 0.56f), AnchorMax = new(1, 0.92f) } };

            // The sprite's bottom lip is not part of the face, so the content is centred slightly higher.
            Add(_content = new Element
            {
                Pin = Pin.Fill with { AnchorMin = new(0, 0.09f) },
                Size = new(-36, 0),
                Children = [_label, _caption],
            });
            Sprite = _normalSprite;
        }

        /// <summary>Rich text; shrinks to fit.</summary>
        public string Text
        {
            get => _label.Text;
            set => _label.Text = value;
        }

        /// <summary>A small line above the text.</summary>
        public string Note
        {
            get => _caption.Text;
            set
            {
                _caption.Text = value;
                _caption.Active = value.Length > 0;
                _label.Pin = Pin.Fill with { AnchorMax = new(1, value.Length > 0 ? 0.64f : 1) };
            }
        }

        /// <summary>True to look disabled but stay clickable, as for an unaffordable price.</summary>
        public bool Muted
        {
            get;
            set
            {
                field = value;
                OnStateChanged();
            }
        }

        public UIColor Tone
        {
            set
            {
                (_normalSprite, _pressedSprite, _disabledSprite) = GetSprites(value);
                OnStateChanged();
            }
        }

        /// <summary>Parent for custom content; moves down while the button is pressed.</summary>
        protected Element Face => _content;

        protected override void OnStateChanged()
        {
            if (_content == null)
            {
                return; // still in the constructor
            }

            bool looksDisabled = Muted || !CanInteract;
            Sprite = looksDisabled ? _disabledSprite : IsPressed ? _pressedSprite : _normalSprite;
            _label.Look = _caption.Look = looksDisabled ? disabledStyle : TextLook.Outlined;
            _content.Position = new Vector2(0, IsPressed ? -PressedDepth : 0);
            base.OnStateChanged();
        }

        private static (Sprite Up, Sprite Down, Sprite Off) GetSprites(UIColor color)
        {
            var up = Piece("button", color);
            return (up, Assets.Get<Sprite>(up.Name + "_pressed"), Assets.Get<Sprite>(up.Name + "_off"));
        }
    }
}
