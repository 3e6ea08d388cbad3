using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A button with words, icons or a price.</summary>
    public class Button : Pressable
    {
        private const float PressedDepth = 6;

        private static readonly TextLook offLook = TextLook.Outlined with { OutlineColor = Color.Hex("#5D6788"), ShadowColor = Color.Hex("#5D6788") };

        private readonly Element _content;
        private readonly Words _words;
        private readonly Words _note;
        private Sprite _up, _down, _off;

        public Button(UIColor tone, string text = "", float size = 46)
        {
            (_up, _down, _off) = SpritesOf(tone);
            _words = new Words(text, size) { Pin = Pin.Fill };
            _note = new Words(size: size * 0.62f) { Active = false, Pin = Pin.Fill with { AnchorMin = new(0, 0.56f), AnchorMax = new(1, 0.92f) } };

            // The lip below is no part of the face: so the middle lies a little higher.
            Add(_content = new Element
            {
                Pin = Pin.Fill with { AnchorMin = new(0, 0.09f) },
                Size = new(-36, 0),
                Children = [_words, _note],
            });
            Sprite = _up;
        }

        /// <summary>Words and icons; what is too long shrinks.</summary>
        public string Text
        {
            get => _words.Text;
            set => _words.Text = value;
        }

        /// <summary>A small line over the words.</summary>
        public string Note
        {
            get => _note.Text;
            set
            {
                _note.Text = value;
                _note.Active = value.Length > 0;
                _words.Pin = Pin.Fill with { AnchorMax = new(1, value.Length > 0 ? 0.64f : 1) };
            }
        }

        /// <summary>Looks as if it were off, but can be pressed: for what is too expensive.</summary>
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
                (_up, _down, _off) = SpritesOf(value);
                OnStateChanged();
            }
        }

        /// <summary>Parts of the button's own, which move with its face.</summary>
        protected Element Face => _content;

        protected override void OnStateChanged()
        {
            if (_content == null)
            {
                return; // still being built
            }

            bool isOff = Muted || !CanInteract;
            Sprite = isOff ? _off : IsPressed ? _down : _up;
            _words.Look = _note.Look = isOff ? offLook : TextLook.Outlined;
            _content.Position = new Vector2(0, IsPressed ? -PressedDepth : 0);
            base.OnStateChanged();
        }

        private static (Sprite Up, Sprite Down, Sprite Off) SpritesOf(UIColor tone)
        {
            var up = Piece("button", tone);
            return (up, Assets.Get<Sprite>(up.Name + "_pressed"), Assets.Get<Sprite>(up.Name + "_off"));
        }
    }
}
