/*
 * Keeps the logical state in IsOn and the visible one in the knob's position, which Value maps to
 * 0 to 1. A click runs Flip, which slides to the opposite state and then raises ValueChanged;
 * calls to SetIsOn or SlideTo from code stay silent.
 */
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>An on/off switch with a sliding knob.</summary>
    public class Toggle : Pressable
    {
        private const float KnobTravel = 60, SlideSeconds = 0.2f;

        private readonly Icon _knob;
        private Tween _slideTween;

        public Toggle(bool isOn = true)
        {
            Size = new(132, 72);
            Clicked += Flip;
            Add(_knob = new Icon("switch_knob", 72));
            SetIsOn(isOn);
        }

        /// <summary>Raised when the player flips the switch.</summary>
        public Action<bool>? ValueChanged { get; init; }

        public bool IsOn { get; private set; }

        /// <summary>Knob position, from 0 (off) to 1 (on).</summary>
        public float Value
        {
            // The knob moves between -30 and 30 around the centre: -30 gives 0, and 30 gives 1.
            get => _knob.Position.X / KnobTravel + 0.5f;
            private set => _knob.Position = new((value - 0.5f) * KnobTravel, 0);
        }

        /// <summary>Sets the state without animation and without raising the event.</summary>
        public void SetIsOn(bool isOn)
        {
            // A slide still running would go on overwriting the position set below.
            _slideTween.Kill();
            IsOn = isOn;
            Value = isOn ? 1 : 0;
            Sprite = Assets.Get<Sprite>(isOn ? "switch_on" : "switch_off");
        }

        public void SlideTo(bool isOn)
        {
            // Must be read before SetIsOn, which jumps the knob to its end; a flip in mid-slide
            // thus continues from where the knob is.
            float from = Value;
            SetIsOn(isOn);
            _slideTween = Tween.To(this, static toggle => toggle.Value, static (toggle, value) => toggle.Value = value, Value, SlideSeconds).From(from);
        }

        private void Flip()
        {
            SlideTo(!IsOn);
            ValueChanged?.Invoke(IsOn);
        }
    }
}
