using System.Numerics;
using Engine;

namespace Game;

/// <summary>What the player sees while something is built: the warriors of all eras, hopping, over a bar that always moves.</summary>
internal sealed class LoadingView : Canvas
{
    private const float TileSize = 256, HopHeight = 70, HopsPerSecond = 0.9f;
    private const float FadeSeconds = 0.25f;

    private static readonly string[] _warriors = ["caveman", "egypt", "viking", "cowboy", "robot"];

    private readonly Element _tiles;
    private readonly Image _rays, _fill;
    private readonly Image[] _figures = new Image[_warriors.Length];
    private readonly Image[] _shadows = new Image[_warriors.Length];
    private double _shownAt;
    private float _share;
    private Tween _fade;

    public LoadingView()
    {
        Order = 1000;
        Children =
        [
            new Image { Pin = Pin.Fill, Sprite = Assets.Get<Sprite>("page") },
            _tiles = new Element { Pin = Pin.Fill },
            _rays = new Image { Size = new(1500, 1500), Position = new(0, 120), Sprite = Assets.Get<Sprite>("rays"), Color = new(1, 1, 1, 0.35f) },
            new Image { Size = new(1300, 800), Position = new(0, 120), Sprite = Assets.Get<Sprite>("glow"), Color = new(1, 1, 1, 0.4f) },
        ];
        AddTiles();
        AddWarriors();
        Add(new Label { Position = new(0, -190), Size = new(900, 130), FontSize = 96, Text = "LOADING" });
        Add(new Image
        {
            Position = new(0, -310),
            Size = new(720, 66),
            Sprite = Assets.Get<Sprite>("bar"),
            Children = [_fill = new Image { Pin = Pin.Left, Position = new(7, 0), Size = new(0, 52), Sprite = Assets.Get<Sprite>("fill_orange") }],
        });
    }

    /// <summary>How much is done for certain, from 0 to 1.</summary>
    public float Progress { get; set; }

    public void Show()
    {
        _fade.Kill();
        if (!Active || Alpha < 1)
        {
            (_shownAt, _share, Progress) = (Time.Real, 0, 0);
        }

        (Active, Interactable, Alpha) = (true, true, 1);
        Touches = Touches.Pass;
    }

    /// <summary>The game can be touched at once, while this still fades.</summary>
    public void Hide()
    {
        Touches = Touches.None;
        _fade.Kill();
        _fade = FadeTo(0, FadeSeconds).OnComplete(() => Active = false);
    }

    protected override void Update()
    {
        float time = (float)(Time.Real - _shownAt);
        _rays.LocalAngles = new Vector3(0, 0, -20 * time);
        float drift = time * 30 % TileSize;
        _tiles.Position = new Vector2(-drift, drift);
        for (int i = 0; i < _figures.Length; i++)
        {
            ShowHop(i, time * HopsPerSecond - i * 0.14f);
        }

        // Nobody knows how long it takes, so the bar slows down before its end, but it never stands.
        float expected = Touches == Touches.None ? 1 : MathF.Max(Progress, 0.95f * (1 - MathF.Exp(-time * 0.9f)));
        _share += (expected - _share) * (1 - MathF.Exp(-Time.RealDelta * 10));
        _fill.Size = new Vector2(52 + (706 - 52) * _share, 52);
    }

    private void AddTiles()
    {
        var pattern = Assets.Get<Sprite>("pattern");
        int columns = (int)(Screen.Width / TileSize) + 3, rows = (int)(Screen.GreatestHeight / TileSize) + 3;
        for (int i = 0; i < columns * rows; i++)
        {
            _tiles.Add(new Image
            {
                Pin = Pin.TopLeft,
                Position = new(i % columns * TileSize, (1 - i / columns) * TileSize - TileSize),
                Size = new(TileSize),
                Sprite = pattern,
                Touches = Touches.Pass,
            });
        }
    }

    private void AddWarriors()
    {
        var shadow = Assets.Get<Sprite>("shadow");
        for (int i = 0; i < _warriors.Length; i++)
        {
            float x = (i - (_warriors.Length - 1) / 2f) * 195;
            _shadows[i] = Add(new Image { Position = new(x, 22), Size = new(190, 60), Sprite = shadow, BorderScale = 0.5f });
            _figures[i] = Add(new Image { Pivot = new(0.5f, 0), Position = new(x, 20), Size = new(210, 210), Sprite = Assets.Get<Sprite>(_warriors[i]) });
        }
    }

    /// <summary>Up and down in the first half of the beat, squashed for a moment after landing.</summary>
    private void ShowHop(int index, float beats)
    {
        float beat = beats - MathF.Floor(beats);
        float height = beat < 0.5f ? MathF.Sin(beat * 2 * MathF.PI) : 0;
        float squash = beat is >= 0.5f and < 0.7f ? MathF.Sin((beat - 0.5f) * 5 * MathF.PI) * 0.12f : -0.06f * height;
        var figure = _figures[index];
        figure.Position = figure.Position with { Y = 20 + height * HopHeight };
        figure.LocalScale = new Vector3(1 + squash, 1 - squash, 1);
        _shadows[index].Alpha = 1 - 0.5f * height;
    }
}
