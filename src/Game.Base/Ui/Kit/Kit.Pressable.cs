/*
 * Turns the base button's state changes and refused taps into sound and motion. Scale and rotation
 * have separate tweens, so one doesn't stop the other.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>Base class of the kit's buttons: plays a sound and shrinks while pressed, and shakes its head while disabled.</summary>
    public class Pressable(float pressedScale = 0.96f) : Engine.Button
    {
        private static readonly Vector3 _refusalAngles = new(0, 0, 2.5f);

        private Tween _scaleTween, _refusalTween;
        private bool _isDown;

        protected override void OnStateChanged()
        {
            // Reacts only when the pressed state itself has flipped, so other state changes
            // neither restart the tween nor repeat the sound.
            if (_isDown != IsPressed)
            {
                _isDown = IsPressed;
                // Stops a running tween first, or a quick tap would leave two of them competing
                // for the scale.
                _scaleTween.Kill();
                _scaleTween = _isDown ? ScaleTo(pressedScale, 0.06f) : ScaleTo(1, 0.15f).Ease(Ease.OutBack.Overshoot(3));
                if (_isDown)
                {
                    AudioManager.Instance.PlayAudio(PressSound);
                }
            }
        }

        protected override void OnRefused()
        {
            // Finishes the previous shake before the next, so that repeated taps don't start from
            // a tilted angle.
            _refusalTween.Complete();
            _refusalTween = Punch(TransformChannel.Rotation, _refusalAngles, 0.3f);
        }

        protected virtual AudioTypes PressSound => AudioTypes.Button;
    }
}
