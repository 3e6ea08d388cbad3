using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>The loading screen: warriors who hop up from behind a progress bar.</summary>
internal sealed class LoadingView : Canvas
{
    private const float GroundY = -40, HopHeight = 34, HopsPerSecond = 0.9f;
    private const float FadeSeconds = 0.25f, TitleWidth = 414;

    /// <summary>A short load between two levels shows only the plain page: warriors and bar would just flash up.</summary>
    private const float ShortLoadSeconds = 0.3f;

    private static readonly string[] _warriorIconNames = ["caveman", "egypt", "viking", "cowboy", "robot"];

    private readonly Element _details;
    private readonly Kit.ProgressBar _bar;
    private readonly Kit.Icon[] _warriorIcons = new Kit.Icon[_warriorIconNames.Length];
    private double _shownAt;
    private bool _isFirstLoad = true, _isHiding;
    private Tween _fade;

    public LoadingView()
    {
        Order = CanvasOrder.LoadingPanel;
        Active = false;
        Children =
        [
            new Kit.Page(),
            new Kit.Rays(1500, 0.35f) { Position = new(0, 120) },
            new Kit.Glow(1000, 0.4f) { Position = new(0, 120) },
            _details = new Element
            {
                Children =
                [
                    new Kit.Title("VASK", 300) { Position = new(0, 520), Size = new(1000, 380), LocalAngles = new(0, 0, 4), TextStyle = Kit.GoldTextStyle },
                    new Kit.Title("LOADING", 96)
                    {
                        Anchor = Anchor.Center with { Pivot = new(0, 0.5f) },
                        Position = new(-TitleWidth / 2, -150), // left-aligned, so the word stays centered while the dots animate
                        Size = new(TitleWidth + 150, 130),
                        Align = Anchor.Left,
                        Components = [new ThreeDotsPostfix { Interval = 0.4f }],
                    },
                ],
            },
        ];
        for (int i = 0; i < _warriorIconNames.Length; i++)
        {
            float x = (i - (_warriorIconNames.Length - 1) / 2f) * 195;
            _warriorIcons[i] = _details.Add(new Kit.Icon(_warriorIconNames[i], 210) { Pivot = new(0.5f, 0), Position = new(x, GroundY + 16) });
        }

        _bar = _details.Add(new Kit.ProgressBar(UIColor.Orange) { Position = new(0, GroundY), Size = new(1000, 84) });
    }

    public void Show()
    {
        _fade.Kill();
        if (!Active || _isHiding)
        {
            _shownAt = Time.Real;
            _bar.Progress = 0;
            _details.Active = _isFirstLoad;
            _isFirstLoad = false;
        }

        Active = true;
        Alpha = 1;
        HitTest = HitTestMode.ChildrenOnly;
        _isHiding = false;
    }

    /// <summary>Fades out. Input reaches the game immediately, without waiting for the fade.</summary>
    public void Hide()
    {
        HitTest = HitTestMode.None;
        _isHiding = true;
        _fade.Kill();
        _fade = FadeTo(0, FadeSeconds).OnComplete(() => Active = false);
    }

    protected override void Update()
    {
        float time = (float)(Time.Real - _shownAt);
        if (!_details.Active && !_isHiding && time > ShortLoadSeconds)
        {
            _details.Active = true;
            _details.FadeTo(1, FadeSeconds).From(0);
        }

        for (int i = 0; i < _warriorIcons.Length; i++)
        {
            AnimateHop(i, time * HopsPerSecond - i * 0.14f);
        }

        // Real progress is unknown, so the bar approaches 95% asymptotically.
        float expected = _isHiding ? 1 : 0.95f * (1 - MathF.Exp(-time * 0.9f));
        _bar.Progress += (expected - _bar.Progress) * (1 - MathF.Exp(-Time.RealDelta * 10));
    }

    /// <summary>Jumps during the first half of each cycle and squashes briefly on landing.</summary>
    private void AnimateHop(int index, float cycles)
    {
        float phase = cycles - MathF.Floor(cycles);
        float height = phase < 0.5f ? MathF.Sin(phase * 2 * MathF.PI) : 0;
        float squash = phase is >= 0.5f and < 0.7f ? MathF.Sin((phase - 0.5f) * 5 * MathF.PI) * 0.12f : -0.06f * height;
        var icon = _warriorIcons[index];
        icon.Position = icon.Position with { Y = GroundY + 16 + height * HopHeight };
        icon.LocalScale = new Vector3(1 + squash, 1 - squash, 1);
    }
}
