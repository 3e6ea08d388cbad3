using System.Numerics;
using Engine;

namespace Game;

/// <summary>How many warriors each time machine holds, and how near the next one is.</summary>
public sealed class TimeMachineSlider : StateUIElement
{
    private const float BarsPerSecond = 1, MoveSeconds = 0.5f, Unseen = 0.001f, SmallStep = 0.01f;
    private const int Sparks = 5;

    private static readonly Vector2 _menuPosition = new(66, HomeLayout.StartAreaBottom + 190);
    private static readonly Vector2 _inGamePosition = new(Screen.Width - 66, 330);
    private static readonly Vector2 _besideTheScreen = new(Screen.Width + 66, 330);

    private readonly Kit.UprightBar _bar = new(UIColor.Blue, "time_machine", "1", "2") { Pin = Pin.Fill };
    private readonly ScreenParticles _fillParticleSystem = new()
    {
        Effect = new Effect("time machine fill", new Emitter
        {
            Sprite = Assets.Get<Sprite>("spark"), Life = new(0.4f, 0.7f), Speed = new(120, 300), Drag = 2, Size = new(20, 44), SizeOverLife = new(0.4f, 1, 0),
        }),
    };

    private TimeMachineManager? _manager;
    private Tween _fillTween, _moveTween;
    private float _percentage;

    public TimeMachineSlider()
        : base(State.Menu, State.InGame)
    {
        (Pin, Size, Touches) = (Pin.BottomLeft with { Pivot = new(0.5f, 0) }, new(48, 320), Touches.None);
        Children = [_bar, _fillParticleSystem];
    }

    /// <summary>What experience from the road flies to.</summary>
    public Element Handle => _bar.Handle;

    /// <summary>What the bar shows now, on its way to the true value.</summary>
    public float Fill => _bar.Share;

    public override void Init()
    {
        Active = true;
        _manager = LevelManager.Instance.CurrentLevel?.TimeMachineManager;
        if (_manager == null)
        {
            return;
        }

        _manager.ProgressChanged += Refresh;
        PlayerManager.PlayerSectionChanged += LeaveAtLevelEnd;
        Refresh();
        if (UIManager.Instance.CurrentState == State.Menu)
        {
            (_bar.Share, Position) = (_percentage = _manager.Progress, _menuPosition);
        }
        else if (Position != _inGamePosition)
        {
            Position = _besideTheScreen; // it comes in from its own side, and never runs across the crowd
            if (GameManager.Instance.PlayerManager?.SectionType == SectionType.Shooter)
            {
                _moveTween = SlideTo(_inGamePosition, MoveSeconds).Ease(Ease.OutBack);
            }
        }
    }

    public override void Exit()
    {
        _moveTween.Complete();
        if (_manager != null)
        {
            _manager.ProgressChanged -= Refresh;
            PlayerManager.PlayerSectionChanged -= LeaveAtLevelEnd;
            _manager = null;
        }

        Active = false;
    }

    public void SetLevel(int level)
    {
        _bar.Lower.Show(level);
        _bar.Upper.Show(level + 1);
    }

    /// <summary>Fill up to the new value. After a new warrior the bar runs full first and begins anew.</summary>
    public void SetPercentage(float percentage)
    {
        _fillTween.Kill();
        float difference = percentage - _percentage;
        if (MathF.Abs(difference) > Unseen && ActiveInScene)
        {
            _fillParticleSystem.Emit(Sparks, new(Handle.WorldPosition.X, Handle.WorldPosition.Y));
        }

        _percentage = percentage;
        if (difference >= -SmallStep)
        {
            FillTo(percentage);
        }
        else
        {
            FillTo(1).OnComplete(StartAnew);
        }
    }

    /// <summary>No time machine comes any more, and the bar would hide a part of the wall.</summary>
    private void LeaveAtLevelEnd(SectionType section)
    {
        if (section == SectionType.LevelEndShooter)
        {
            _moveTween.Complete();
            _moveTween = SlideTo(_besideTheScreen, MoveSeconds).Ease(Ease.InBack);
        }
    }

    private void Refresh()
    {
        SetLevel(_manager!.WarriorCount);
        SetPercentage(_manager.Progress);
    }

    private Tween FillTo(float share) => _fillTween =
        Tween.To(_bar, static bar => bar.Share, static (bar, value) => bar.Share = value, share, BarsPerSecond).AtSpeed(BarsPerSecond).Ease(Ease.Linear);

    private void StartAnew()
    {
        _bar.Share = 0;
        FillTo(_percentage);
    }
}
