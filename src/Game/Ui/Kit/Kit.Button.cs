using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>What sounds and gives way under the finger, and springs back.</summary>
    public class Pressable(float pressedScale = 0.96f) : Engine.Button
    {
        private Tween _squeeze;
        private bool _isDown;

        protected override void OnStateChanged()
        {
            if (_isDown != IsPressed)
            {
                _isDown = IsPressed;
                _squeeze.Kill();
                _squeeze = _isDown ? ScaleTo(pressedScale, 0.06f) : ScaleTo(1, 0.15f).Ease(Ease.OutBack.Overshoot(3));
                if (_isDown)
                {
                    AudioManager.Instance.PlayAudio(PressSound);
                }
            }
        }

        protected virtual AudioTypes PressSound => AudioTypes.Button;
    }

    /// <summary>A button with words, icons or a price.</summary>
    public class Button : Pressable
    {
        private const float PressedDepth = 6;

        private static readonly TextLook offLook = TextLook.Outlined with { OutlineColor = Color.Hex("#5D6788"), ShadowColor = Color.Hex("#5D6788") };

        private readonly Element _content;
        private readonly Words _words;
        private readonly Words _note;
        private Sprite _up, _down, _off;

        public Button(Tone tone, string text = "", float size = 46)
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

        public Tone Tone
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

        private static (Sprite Up, Sprite Down, Sprite Off) SpritesOf(Tone tone)
        {
            string name = $"button_{tones[(int)tone]}";
            return (Assets.Get<Sprite>(name), Assets.Get<Sprite>(name + "_pressed"), Assets.Get<Sprite>(name + "_off"));
        }
    }

    /// <summary>A button that shows what it costs.</summary>
    public class PriceButton(Tone tone, string icon, string amount, float size = 46) : Button(tone, IconTag(icon) + amount, size)
    {
        public void SetPrice(string icon, string amount, bool canPay)
        {
            Text = IconTag(icon) + amount;
            Muted = !canPay;
        }
    }

    /// <summary>A price on something larger that is pressed as a whole.</summary>
    public class PriceTag : Plate
    {
        private readonly Words _words;

        public PriceTag(Tone tone, string icon, string amount, float size = 36)
            : base(Piece("button", tone))
        {
            BorderScale = 0.66f;
            Add(_words = new Words { AutoSize = new(SmallestText, size), Pin = Pin.Fill with { AnchorMin = new(0, 0.09f) }, Size = new(-24, 0) });
            Show(tone, icon, amount);
        }

        public string Text => _words.Text;

        public void Show(Tone tone, string icon, string amount) => Show(tone, IconTag(icon) + amount);

        public void Show(Tone tone, string text) => (Sprite, _words.Text) = (Piece("button", tone), text);
    }

    /// <summary>A button that is only a picture.</summary>
    public class IconButton : Pressable
    {
        public IconButton(string icon, float size = 108)
            : base(0.9f)
        {
            Sprite = Assets.Get<Sprite>(icon);
            Size = new Vector2(size * Sprite.Size.X / Sprite.Size.Y, size);
        }
    }
}
