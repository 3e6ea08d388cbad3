using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Drags the pointer to steer the crowd along the road.</summary>
/// <param name="pickX">Chooses the lane, once per frame.</param>
internal sealed class AutoSteering(Steering steering, IPlayer player, Func<float> pickX)
{
    private const float FingerSpeed = 45; // canvas units per frame
    private const float UnitsPerMetre = 25; // low enough not to overshoot, given the input delay
    private const float ScreenCenter = 540;
    private const float FingerReach = 480;
    private const float FingerY = 700;
    private const float OuterLaneX = 3.3f;
    private const float LiftSeconds = 0.05f; // a lift that no fixed step sees would count as one long drag

    private float _fingerX = ScreenCenter;
    private bool _isDown;
    private double _nextPressTime;

    /// <summary>Steers along a main-game road.</summary>
    public AutoSteering(Steering steering, SceneObject level, PlayerManager player)
        : this(steering, player, steering switch
        {
            Steering.Left => static () => -OuterLaneX,
            Steering.Right => static () => OuterLaneX,
            Steering.Late => new DelayedLanePicker(new LanePicker(level, player, isCareless: false).PickX).PickX,
            _ => new LanePicker(level, player, isCareless: steering == Steering.Worst).PickX,
        })
    {
    }

    /// <summary>Call once per frame.</summary>
    public void Steer()
    {
        if (steering == Steering.None || Time.Game < _nextPressTime)
        {
            return;
        }

        if (_isDown && MathF.Abs(_fingerX - ScreenCenter) > FingerReach)
        {
            Release();
            _nextPressTime = Time.Game + LiftSeconds;
            return;
        }

        if (!_isDown)
        {
            _fingerX = ScreenCenter;
            _isDown = true;
            Host.Current.Press(new Vector2(_fingerX, FingerY));
            return;
        }

        float offset = player.GetPlayerRunnerController().Confine(pickX()) - player.GetCrowdController().WorldPosition.X;
        _fingerX += Math.Clamp(offset * UnitsPerMetre, -FingerSpeed, FingerSpeed);
        Host.Current.Move(new Vector2(_fingerX, FingerY));
    }

    public void Release()
    {
        if (_isDown)
        {
            Host.Current.Release();
            _isDown = false;
        }
    }
}
