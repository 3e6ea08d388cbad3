/*
 * Shows progress towards the next warrior as a vertical bar, with the current and next counts at
 * its ends. Init binds to the current level's manager, whose ProgressChanged event runs Refresh,
 * and that updates the tags and then animates the bar. Exit releases the manager again, so Init
 * and Exit must be paired. The bar sits at a fixed place in the menu and slides to another during
 * a run.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>Shows the number of warriors per time machine, and the progress to the next one.</summary>
[UIScreen(ScreenLayer.Hud, State.Menu, State.InGame)]
public sealed class TimeMachineSlider : StateUIElement
{
    private const float BarsPerSecond = 1, MoveSeconds = 0.5f, MinVisibleChange = 0.001f, WrapThreshold = 0.01f;
    private const int SparkCount = 5;

    private const float Edge = 66, Height = 320, DistanceFromTop = 230;

    private static readonly Vector2 _menuPosition = new(Edge, HomeLayout.StartAreaBottom + 150);

    private readonly Kit.VerticalProgressBar _bar = new(UIColor.Blue, "time_machine", "1", "2") { Anchor = Anchor.Fill };
    private readonly ScreenParticles _fillParticleSystem = new()
    {
        Effect = new Effect("time machine fill", new Emitter
        {
            Sprite = Assets.Get<Sprite>("spark"),
            Lifetime = new(0.4f, 0.7f),
            Speed = new(120, 300),
            Drag = 2,
            Size = new(20, 44),
            SizeOverLife = new(0.4f, 1, 0),
        }),
    };

    private TimeMachineManager? _manager;
    private Tween _fillTween, _moveTween;
    /// <summary>
    /// The value the bar is heading for, which differs from the bar's own Progress while a fill is
    /// running.
    /// </summary>
    private float _percentage;

    public TimeMachineSlider()
    {
        Anchor = Anchor.BottomLeft with { Pivot = new(0.5f, 0) };
        Size = new(48, Height);
        Children =
        [
            new Element { Anchor = Anchor.Fill, Size = new(80, 130), HitTest = HitTestMode.Block },
            _bar,
            new Kit.Icon("warriors", 54).CenterAt(70, -26),
            new Kit.Icon("warriors", 54).CenterAt(70, Height + 26),
            _fillParticleSystem,
        ];
    }

    /// <summary>The target of experience particles.</summary>
    public Element Handle => _bar.Handle;

    /// <summary>Below the level's name, beside the sky: the bar must not hide the road.</summary>
    private static Vector2 InGamePosition => new(Edge, Screen.Size.Y - DistanceFromTop - Height);

    public override void Init()
    {
        Active = true;
        HitTest = UIManager.Instance.CurrentState == State.Menu ? HitTestMode.ChildrenOnly : HitTestMode.None; // a tap on it must not start the run
        _manager = LevelManager.Instance.CurrentLevel?.TimeMachineManager;
        // Without a level the bar stays visible with its last values, and Exit has nothing to
        // unsubscribe.
        if (_manager == null)
        {
            return;
        }

        _manager.Canvas.Target = Handle;
        _manager.ProgressChanged += Refresh;
        Refresh();
        if (UIManager.Instance.CurrentState == State.Menu)
        {
            _bar.Progress = _percentage = _manager.Progress;
            Position = _menuPosition;
        }
        else
        {
            _moveTween = SlideTo(InGamePosition, MoveSeconds);
        }
    }

    public override void Exit()
    {
        _moveTween.Complete();
        if (_manager != null)
        {
            // A handler left behind would call Refresh after _manager is null, or run twice per
            // change after the next Init.
            _manager.ProgressChanged -= Refresh;
            _manager = null;
        }

        Active = false;
    }

    public void SetLevel(int level)
    {
        _bar.BottomTag.Show(level);
        _bar.TopTag.Show(level + 1);
    }

    /// <summary>Animates to the new value. After a level-up the bar fills completely, then restarts from zero.</summary>
    public void SetPercentage(float percentage)
    {
        // Also drops a pending refill from an earlier level-up, since the new target replaces it.
        _fillTween.Kill();
        float difference = percentage - _percentage;
        if (MathF.Abs(difference) > MinVisibleChange && ActiveInScene)
        {
            _fillParticleSystem.Emit(SparkCount, new(Handle.WorldPosition.X, Handle.WorldPosition.Y));
        }

        _percentage = percentage;
        // A clear drop means that a level was completed. From 0.8 to 0.2 the difference is -0.6,
        // so the bar runs to 1, jumps to 0 and climbs to 0.2. A drop of up to 0.01 just slides
        // back.
        if (difference >= -WrapThreshold)
        {
            FillTo(percentage);
        }
        else
        {
            FillTo(1).OnComplete(RefillFromZero);
        }
    }

    private void Refresh()
    {
        // The tags change at once, so after a level-up they show the new counts while the bar is
        // still filling up.
        SetLevel(_manager!.WarriorCount);
        SetPercentage(_manager.Progress);
    }

    /// <summary>
    /// Runs at constant speed, so the distance sets the time: 0.8 to 1 takes 0.2 seconds. The tween
    /// is stored for SetPercentage to kill and returned so that a follow-up can be attached.
    /// </summary>
    private Tween FillTo(float fraction) => _fillTween =
        Tween.To(_bar, static bar => bar.Progress, static (bar, value) => bar.Progress = value, fraction, BarsPerSecond).AtSpeed(BarsPerSecond).Ease(Ease.Linear);

    private void RefillFromZero()
    {
        _bar.Progress = 0;
        // Reads the stored target, because the first fill ended at 1 and not at the real value.
        FillTo(_percentage);
    }
}
