/*
 * Holds the bottom navigation, the side button of the home screen and the offer badge. A press on
 * an entry runs Choose, which lowers the old entry, raises the new one, slides the raised plate
 * under it and then calls ChosenChanged. Show changes the page without a slide or a callback.
 * Chosen is an index into the entries and decides which one is lowered next.
 */
using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>The bar at the bottom that leads to the main pages. The chosen one is raised.</summary>
    public class NavigationBar : Plate
    {
        private const float Height = 190, RaisedHeight = 222, SlideSeconds = 0.25f;

        private readonly Plate _raised;
        private readonly Entry[] _entries;
        private Tween _sliding;

        public NavigationBar(params (string Icon, string Name)[] entries)
            : base("nav")
        {
            (Pin, Size, Touches) = (Pin.FillBottom, new(0, Height), Touches.Catch);
            float share = 1f / entries.Length;
            // As wide as one entry plus 16: with five entries on a screen 1080 wide, 216 + 16 =
            // 232. It is added before the entries so that it lies behind them.
            Add(_raised = new Plate("nav_on") { Pivot = new(0.5f, 0), Size = new(Engine.Screen.Width * share + 16, RaisedHeight) });
            _entries = new Entry[entries.Length];
            for (int i = 0; i < entries.Length; i++)
            {
                // The lambda needs its own copy: it would otherwise share the loop variable, which
                // has moved past the last entry by the time of a press.
                int index = i;
                Add(_entries[i] = new Entry(entries[i].Icon, entries[i].Name)
                {
                    Pin = new(new(i * share, 0), new((i + 1) * share, 1), new(0.5f, 0)),
                    Clicked = () => Choose(index),
                });
            }

            // Must come after the loop, as it reaches into the filled array; at least one entry is
            // needed.
            Show(0);
        }

        public int Chosen { get; private set; }

        public Action<int>? ChosenChanged { get; set; }

        public void ShowNews(int entry, bool hasNews) => _entries[entry].Dot.Active = hasNews;

        /// <summary>Stand there at once.</summary>
        public void Show(int entry)
        {
            // Lowering comes first because both may be the same entry, as in the constructor, and
            // it has to end up raised.
            _entries[Chosen].Raise(false, 0);
            _entries[entry].Raise(true, 0);
            Chosen = entry;
            Place(_raised, (entry + 0.5f) / _entries.Length);
        }

        public void Choose(int entry)
        {
            // Pressing the entry that is already chosen neither animates nor calls back.
            if (entry == Chosen)
            {
                return;
            }

            _entries[Chosen].Raise(false, SlideSeconds);
            _entries[entry].Raise(true, SlideSeconds);
            Chosen = entry;
            // Stops a slide that is still running; the new one reads the plate's present anchor
            // and goes on from there.
            _sliding.Kill();
            _sliding = Tween.To(_raised, static plate => plate.AnchorMin.X, Place, (entry + 0.5f) / _entries.Length, SlideSeconds).Ease(Ease.OutBack);
            // Called last, so a handler that reads Chosen gets the new entry, though the slide has
            // only begun.
            ChosenChanged?.Invoke(entry);
        }

        /// <summary>
        /// Both anchors share one x, so the plate keeps its own width. Callers pass an entry's
        /// middle as a share of the bar: entry 1 of 4 gives 1.5 / 4 = 0.375.
        /// </summary>
        private static void Place(Plate plate, float x) => (plate.AnchorMin, plate.AnchorMax) = (new(x, 0), new(x, 0));

        private sealed class Entry : Pressable
        {
            private const float RaisedScale = 1.27f;

            private readonly Icon _icon;
            private readonly Words _name;

            public Entry(string icon, string name)
            {
                Color = Color.Clear;
                Add(_icon = new Icon(icon, 104) { Pin = Pin.Bottom with { Pivot = new(0.5f) } });
                Add(_name = new Words(name, 38) { Pin = Pin.Bottom with { Pivot = new(0.5f) }, Position = new(0, 34) });
                Add(Dot = new Dot(50) { Active = false, Position = new(-32, -30) });
                Raise(false, 0);
            }

            public Dot Dot { get; }

            public void Raise(bool isRaised, float seconds)
            {
                var place = new Vector2(0, isRaised ? 134 : 112);
                // The name changes its size at once even when the icon is animated.
                _name.Size = new(172, isRaised ? 50 : 39);
                _name.AutoSize = new(SmallestText, isRaised ? 38 : 30);
                // Ends earlier moves and scalings of the icon, which would otherwise work against
                // the new place when entries change quickly.
                Tween.KillAll(_icon);
                if (seconds > 0)
                {
                    _icon.SlideTo(place, seconds).Ease(Ease.OutBack);
                    _icon.ScaleTo(isRaised ? RaisedScale : 1, seconds).Ease(Ease.OutBack);
                }
                else
                {
                    (_icon.Position, _icon.LocalScale) = (place, new(isRaised ? RaisedScale : 1));
                }
            }
        }
    }

    /// <summary>A square button at the edge of the home screen, with its name below.</summary>
    public class SideButton : Pressable
    {
        private readonly Words _name;

        /// <param name="isGold">For offers.</param>
        public SideButton(string icon, string name, bool isGold = false)
        {
            (Sprite, Size) = (Assets.Get<Sprite>(isGold ? "row_gold" : "row"), new(122));
            // Centred across the button, 61 being half of 122. The name's middle is at 116, so it
            // hangs over the lower edge, and it may be wider than the button.
            Add(new Icon(icon, 98).Middle(61, 54));
            Add(_name = new Words(name, 31).Around(61, 116, 150, 42));
        }

        public Words NameLabel => _name;
    }

    /// <summary>A jagged badge that tells how much cheaper or more something is.</summary>
    public class Burst : Icon
    {
        public Burst(Tone tone, string text, string note = "", float size = 164)
            : base($"burst_{tones[(int)tone]}", size)
        {
            LocalAngles = new(0, 0, 8);
            // Without a note the text stands in the middle; with one it moves up by a tenth of the
            // size, 16.4 at 164, to make room.
            Add(new Words(text, size * 0.26f) { Size = new(size * 0.74f, size * 0.34f), Position = new(0, note == "" ? 0 : size * 0.1f) });
            Add(new Words(note, size * 0.17f) { Size = new(size * 0.7f, size * 0.24f), Position = new(0, -size * 0.15f) });
        }
    }
}
