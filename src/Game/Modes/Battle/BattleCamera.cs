using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Modes;

/// <summary>Moves between the battle's four views and follows the crowd sideways only.</summary>
public sealed class BattleCamera : SceneObject
{
    private readonly Camera _camera = new() { FieldOfView = 52 };
    private SceneObject? _target;
    private Vector2 _bounds;
    private Vector3 _offset, _angle;
    private Sequence _transition;

    public void Init(SceneObject target, ChallengeRun run)
    {
        var config = BattleConfig.Current;
        _bounds = PlayerMovementSettings.Current.data.bounds + new Vector2(config.CameraBoundOffset, -config.CameraBoundOffset);
        _target = target;
        _offset = config.MenuView.Offset;
        _angle = config.MenuView.Angle;
        _camera.Far = config.MenuView.RenderDistance;
        Add(_camera);
        LateUpdate();
        run.Started += () => TransitionTo(config.BattleView);
        run.Ended += isWon => TransitionTo(isWon ? config.WinView : config.LoseView);
    }

    public void TransitionTo(BattleCameraData view)
    {
        float seconds = view.ToTransitionDuration;
        _transition.Kill();
        _transition = Sequence.Of(this)
            .Append(Tween.To(this, static rig => rig._offset, static (rig, offset) => rig._offset = offset, view.Offset, seconds))
            .Join(Tween.To(this, static rig => rig._angle, static (rig, angle) => rig._angle = angle, view.Angle, seconds))
            .Join(Tween.To(_camera, static camera => camera.Far, static (camera, far) => camera.Far = far, view.RenderDistance, seconds));
    }

    protected override void LateUpdate()
    {
        if (_target != null)
        {
            float x = MathF.Max(_bounds.X, MathF.Min(_bounds.Y, _target.WorldPosition.X + _offset.X));
            _camera.WorldPosition = _offset with { X = x };
            _camera.LocalAngles = _angle;
        }
    }
}
