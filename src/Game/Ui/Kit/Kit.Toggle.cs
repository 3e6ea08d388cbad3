/*
 * Keeps a switch's state, sprite and knob in step. A tap runs Switch, which slides to the other
 * state and then reports it through Switched; Show and SlideTo report nothing themselves. IsOn and
 * the sprite change at once, and only the knob takes time.
 */
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A switch with a knob that slides over.</summary>
    public class Toggle : Pressable
    {
        private const float Way = 60, SlideSeconds = 0.2f;

        private readonly Icon _knob;
        private Tween _sliding;

        public Toggle(bool isOn = true)
        {
            Size = new(132, 72);
            Clicked = Switch;
            Add(_knob = new Icon("switch_knob", 72));
            Show(isOn);
        }

        /// <summary>The player has switched it.</summary>
        public Action<bool>? Switched { get; set; }

        public bool IsOn { get; private set; }

        /// <summary>Where the knob is, from 0 (off) to 1 (on).</summary>
        public float Value
        {
            // The knob runs from -30 (0) to 30 (1) about the middle.
            get => _knob.Position.X / Way + 0.5f;
            private set => _knob.Position = new((value - 0.5f) * Way, 0);
        }

        /// <summary>Stand there at once.</summary>
        public void Show(bool isOn)
        {
            // A slide still running would go on moving the knob after it is set here.
            _sliding.Kill();
            IsOn = isOn;
            Value = isOn ? 1 : 0;
            Sprite = Assets.Get<Sprite>(isOn ? "switch_on" : "switch_off");
        }

        public void SlideTo(bool isOn)
        {
            // Read before Show puts the knob at its end, so that a switch in mid-slide turns back
            // from where the knob is.
            float from = Value;
            Show(isOn);
            _sliding = Tween.To(this, static toggle => toggle.Value, static (toggle, value) => toggle.Value = value, Value, SlideSeconds).From(from);
        }

        private void Switch()
        {
            SlideTo(!IsOn);
            Switched?.Invoke(IsOn);
        }
    }
}
