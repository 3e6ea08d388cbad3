using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The standard button, with text, inline icons or a price.</summary>
    public class Button : Pressable
    {
        private const float PressedDepth = 6;

        private static readonly TextStyle _disabledStyle = TextStyle.Outlined with { OutlineColor = Navy, ShadowColor = Navy };

        private readonly Element _content;
        private readonly Text _label;
        private readonly Text _caption;
        private Sprite _normalSprite, _pressedSprite, _disabledSprite;

        public Button(UIColor color, string text = "", float size = 46)
        {
            (_normalSprite, _pressedSprite, _disabledSprite) = GetSprites(color);
            _label = new Text(text, size) { Anchor = Anchor.Fill };
            _caption = new Text(size: size * 0.62f) { Active = false, Anchor = Anchor.Fill with { AnchorMin = new(0, 0.56f), AnchorMax = new(1, 0.92f) } };

            // The sprite's bottom lip is not part of the face, so the content is centred slightly higher.
            Add(_content = new Element
            {
                Anchor = Anchor.Fill with { AnchorMin = new(0, 0.09f) },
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
        public string Caption
        {
            get => _caption.Text;
            set
            {
                _caption.Text = value;
                _caption.Active = value.Length > 0;
                _label.Anchor = Anchor.Fill with { AnchorMax = new(1, value.Length > 0 ? 0.64f : 1) };
            }
        }

        /// <summary>True to look disabled but stay clickable, as for an unaffordable price.</summary>
        public bool LooksDisabled
        {
            get;
            set
            {
                field = value;
                OnStateChanged();
            }
        }

        public UIColor ColorVariant
        {
            set
            {
                (_normalSprite, _pressedSprite, _disabledSprite) = GetSprites(value);
                OnStateChanged();
            }
        }

        /// <summary>Parent for custom content; moves down while the button is pressed.</summary>
        protected Element Content => _content;

        /// <summary>Replaces the grey sprite of the disabled look.</summary>
        protected Sprite DisabledSprite
        {
            init => _disabledSprite = value;
        }

        protected override void OnStateChanged()
        {
            if (_content == null)
            {
                return; // still in the constructor
            }

            bool looksDisabled = LooksDisabled || !CanInteract;
            Sprite = looksDisabled ? _disabledSprite : IsPressed ? _pressedSprite : _normalSprite;
            _label.TextStyle = _caption.TextStyle = looksDisabled ? _disabledStyle : TextStyle.Outlined;
            _content.Position = new Vector2(0, IsPressed ? -PressedDepth : 0);
            base.OnStateChanged();
        }

        private static (Sprite Up, Sprite Down, Sprite Off) GetSprites(UIColor color)
        {
            var up = ColoredSprite("button", color);
            return (up, Assets.Get<Sprite>(RecurringText.Of($"{up.Name}_pressed")), Assets.Get<Sprite>(RecurringText.Of($"{up.Name}_off")));
        }
    }
}
