using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>The blue ground of a full screen.</summary>
    public class Page : Element
    {
        private const int Tile = 256;

        public Page(string title = "")
        {
            (Pin, Touches) = (Pin.Fill, Touches.Catch);
            Add(new Plate("page") { Pin = Pin.Fill });
            Add(new Pattern { Pin = Pin.Fill });
            Add(Title = new Title(title) { Pin = Pin.Top with { Pivot = new(0.5f) }, Position = new(0, -76), Size = new(480, 100) });
        }

        public Title Title { get; }

        /// <summary>Stars and stones, side by side over the whole ground.</summary>
        private sealed class Pattern : Element
        {
            protected override void Paint(Painter painter)
            {
                var sprite = Assets.Get<Sprite>("pattern");
                var room = Rectangle;
                int columns = (int)MathF.Ceiling(room.Width / Tile), rows = (int)MathF.Ceiling(room.Height / Tile);
                var corners = painter.Add(sprite.Picture, columns * rows);
                for (int i = 0; i < columns * rows; i++)
                {
                    float left = room.X + i % columns * Tile, top = room.Top - i / columns * Tile;
                    var tile = new Area(left, top - Tile, Tile, Tile);
                    Write(corners.Slice(i * 4, 4), tile, sprite.Place);
                }
            }

            private static void Write(Span<Corner> four, Area tile, Area source)
            {
                uint white = Color.White.Packed;
                four[0] = new(new(tile.X, tile.Y, 0), new(source.X, source.Top), white);
                four[1] = new(new(tile.X, tile.Top, 0), new(source.X, source.Y), white);
                four[2] = new(new(tile.Right, tile.Top, 0), new(source.Right, source.Y), white);
                four[3] = new(new(tile.Right, tile.Y, 0), new(source.Right, source.Top), white);
            }
        }
    }

    /// <summary>A strip of tabs; the chosen one stands out.</summary>
    public class Tabs : Plate
    {
        private static readonly Color resting = Color.Hex("#B9D2FF");

        private readonly Plate _chosen;
        private readonly Words[] _names;
        private readonly Dot[] _dots;

        public Tabs(params string[] names)
            : base("tabs")
        {
            float share = 1f / names.Length;
            Add(_chosen = new Plate("tab_on"));
            _names = new Words[names.Length];
            _dots = new Dot[names.Length];
            for (int i = 0; i < names.Length; i++)
            {
                int index = i;
                Add(new Image
                {
                    Pin = PlaceOf(index, share),
                    Color = Color.Clear,
                    Pressed = _ => Choose(index),
                    Children = [_names[i] = new Words(names[i], 36) { Pin = Pin.Fill, Size = new(-30, 0), Position = new(0, 3) }, _dots[i] = new Dot(48) { Active = false }],
                });
            }

            Mark(0, share);
        }

        public int Chosen { get; private set; }

        public Action<int>? ChosenChanged { get; set; }

        public void ShowNews(int tab, bool hasNews) => _dots[tab].Active = hasNews;

        public void Choose(int tab)
        {
            if (tab != Chosen)
            {
                Mark(tab, 1f / _names.Length);
                ChosenChanged?.Invoke(tab);
            }
        }

        private void Mark(int tab, float share)
        {
            Chosen = tab;
            (_chosen.Pin, _chosen.Size, _chosen.Position) = (PlaceOf(tab, share), new Vector2(0, 4), new Vector2(0, 2));
            for (int i = 0; i < _names.Length; i++)
            {
                _names[i].Color = i == tab ? Color.White : resting;
            }
        }

        private static Pin PlaceOf(int tab, float share) => new(new(tab * share, 0), new((tab + 1) * share, 1), new(0.5f));
    }

    /// <summary>A switch with a knob that slides over.</summary>
    public class Toggle : Pressable
    {
        private const float Way = 60, SlideSeconds = 0.2f;

        private readonly Icon _knob;
        private Tween _sliding;

        public Toggle(bool isOn = true)
        {
            Size = new(132, 72);
            Clicked = Switch;
            Add(_knob = new Icon("switch_knob", 72));
            Show(isOn);
        }

        /// <summary>The player has switched it.</summary>
        public Action<bool>? Switched { get; set; }

        public bool IsOn { get; private set; }

        /// <summary>Where the knob is, from 0 (off) to 1 (on).</summary>
        public float Value
        {
            get => _knob.Position.X / Way + 0.5f;
            private set => _knob.Position = new((value - 0.5f) * Way, 0);
        }

        /// <summary>Stand there at once.</summary>
        public void Show(bool isOn)
        {
            _sliding.Kill();
            IsOn = isOn;
            Value = isOn ? 1 : 0;
            Sprite = Assets.Get<Sprite>(isOn ? "switch_on" : "switch_off");
        }

        public void SlideTo(bool isOn)
        {
            float from = Value;
            Show(isOn);
            _sliding = Tween.To(this, static toggle => toggle.Value, static (toggle, value) => toggle.Value = value, Value, SlideSeconds).From(from);
        }

        private void Switch()
        {
            SlideTo(!IsOn);
            Switched?.Invoke(IsOn);
        }
    }
}
