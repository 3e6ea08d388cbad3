using Engine;

namespace Game.Ui;

/// <summary>Turns a model while the player drags over this component's element, and turns it back afterwards.</summary>
public sealed class DisplayRotator : Component
{
    private SceneObject? _target;
    private float _initialYaw, _returnSpeed, _returnDelay, _sensitivity;
    private Tween _rotationTween;

    /// <summary>Degrees away from the initial rotation.</summary>
    public float Turn
    {
        get;
        private set
        {
            field = value;
            _target?.LocalAngles = _target.LocalAngles with { Y = _initialYaw + value };
        }
    }

    /// <param name="returnToInitialRotationSpeed">In degrees per second.</param>
    /// <param name="returnToInitialRotationDelay">In seconds.</param>
    public void Setup(SceneObject target, float returnToInitialRotationSpeed = 250, float returnToInitialRotationDelay = 0.7f, float rotationSensitivity = 1)
    {
        _rotationTween.Kill();
        Turn = 0;
        _target = target;
        _initialYaw = target.LocalAngles.Y;
        _returnSpeed = returnToInitialRotationSpeed;
        _returnDelay = returnToInitialRotationDelay;
        _sensitivity = rotationSensitivity;
        ((Element)Object).HitTest = HitTestMode.Block;
    }

    protected override void OnCreated()
    {
        var element = (Element)Object;
        element.DragBegan += _ => _rotationTween.Kill();
        element.Dragged += touch => Turn -= touch.Delta.X * _sensitivity / 2;
        element.DragEnded += _ => TurnBack();
    }

    private void TurnBack()
    {
        Turn = MathF.IEEERemainder(Turn, 360); // the shorter way round
        _rotationTween = Tween.To(this, static rotator => rotator.Turn, static (rotator, turn) => rotator.Turn = turn, 0f, MathF.Abs(Turn) / _returnSpeed)
            .Delay(_returnDelay).Ease(Ease.InOutSine);
    }
}
