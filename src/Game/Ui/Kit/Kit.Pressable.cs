/*
 * Turns changes of the engine button's state into press feedback: a quick shrink with a sound,
 * then a slower, overshooting return to full size.
 */
using Engine;
using Game.Core;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>Base class of the kit's buttons: plays a sound and shrinks while pressed.</summary>
    public class Pressable(float pressedScale = 0.96f) : Engine.Button
    {
        private Tween _scaleTween;
        private bool _isDown;

        protected override void OnStateChanged()
        {
            // Acts only when IsPressed differs from the last seen value, so other state changes
            // neither restart the tween nor repeat the sound.
            if (_isDown != IsPressed)
            {
                _isDown = IsPressed;
                _scaleTween.Kill();
                _scaleTween = _isDown ? ScaleTo(pressedScale, 0.06f) : ScaleTo(1, 0.15f).Ease(Ease.OutBack.Overshoot(3));
                if (_isDown)
                {
                    AudioManager.Instance.PlayAudio(PressSound);
                }
            }
        }

        protected virtual AudioTypes PressSound => AudioTypes.Button;
    }
}
