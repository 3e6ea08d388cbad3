/*
 * Runs the bottom bar that switches pages, with one entry raised on a sliding highlight. A press
 * goes to OnEntryClicked, which animates the change and raises SelectionChanged; SetSelected makes
 * the same change at once and silently. Both use the private Raise, the one place that changes
 * SelectedIndex, so the index and the raised entry stay in step.
 */
using System.Numerics;
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The bottom bar that switches between the main pages. The selected entry is raised.</summary>
    public class NavigationBar : Panel
    {
        /// <summary>Height including the raised entry; content above the bar starts here.</summary>
        public const float RaisedHeight = 222;

        /// <summary>
        /// The bar itself is 32 lower than the highlight, which therefore stands out above it.
        /// </summary>
        private const float Height = 190, SlideSeconds = 0.25f;

        private readonly Panel _highlight;
        private readonly Entry[] _entries;
        private Tween _slideTween;

        public NavigationBar(params (string Icon, string Name)[] entries)
            : base("nav")
        {
            (Anchor, Size, HitTest) = (Anchor.FillBottom, new(0, Height), HitTestMode.Block);
            float entryWidth = 1f / entries.Length;
            // One entry's part of the screen's width plus 16, so with four entries on 1200 it is
            // 316 wide. The pivot at its bottom lets it grow upwards from the bar's lower edge.
            Add(_highlight = new Panel("nav_on") { Pivot = new(0.5f, 0), Size = new(Screen.Width * entryWidth + 16, RaisedHeight) });
            _entries = new Entry[entries.Length];
            for (int i = 0; i < entries.Length; i++)
            {
                // A copy for each pass, since the lambda runs long after the loop variable has
                // reached its final value.
                int index = i;
                Add(_entries[i] = new Entry(entries[i].Icon, entries[i].Name)
                {
                    Anchor = new(new(i * entryWidth, 0), new((i + 1) * entryWidth, 1), new(0.5f)),
                    Clicked = () => OnEntryClicked(index),
                });
            }

            // Raises the first entry, so the array must be filled by now and hold at least one.
            SetSelected(0);
        }

        public int SelectedIndex { get; private set; }

        /// <summary>Raised when the player selects another entry.</summary>
        public Action<int>? SelectionChanged { get; set; }

        public void SetNotification(int entry, bool isOn) => _entries[entry].Dot.Active = isOn;

        /// <summary>Selects an entry without animation and without raising the event.</summary>
        public void SetSelected(int entry)
        {
            // A slide still running would pull the highlight away again after it was placed.
            _slideTween.Kill();
            Raise(entry, 0);
            SetAnchorX(_highlight, GetCenterX(entry));
        }

        private void OnEntryClicked(int entry)
        {
            if (entry != SelectedIndex)
            {
                Raise(entry, SlideSeconds);
                _slideTween.Kill();
                // Starts from where the highlight stands now, even halfway through an earlier
                // slide. The easing carries it a little past its goal and back.
                _slideTween = Tween.To(_highlight, static plate => plate.AnchorMin.X, SetAnchorX, GetCenterX(entry), SlideSeconds).Ease(Ease.OutBack);
                // Comes after Raise, so handlers already see the new SelectedIndex.
                SelectionChanged?.Invoke(entry);
            }
        }

        private void Raise(int entry, float seconds)
        {
            // Uses the old index, so it must run before the assignment below. Lowering before
            // raising also keeps an entry raised when it is selected again.
            _entries[SelectedIndex].Raise(false, seconds);
            _entries[entry].Raise(true, seconds);
            SelectedIndex = entry;
        }

        /// <summary>
        /// The middle of an entry as a share of the bar's width: entry 2 of 5 gives 2.5 / 5 = 0.5.
        /// </summary>
        private float GetCenterX(int entry) => (entry + 0.5f) / _entries.Length;

        /// <summary>
        /// Equal anchors move the highlight without stretching it.
        /// </summary>
        private static void SetAnchorX(Panel plate, float x) => (plate.AnchorMin, plate.AnchorMax) = (new(x, 0), new(x, 0));

        private sealed class Entry : Pressable
        {
            private const float RaisedScale = 1.27f;

            private readonly Icon _icon;
            private readonly Text _name;

            public Entry(string icon, string name)
            {
                Color = Color.Clear;
                Add(_icon = new Icon(icon, 104) { Anchor = Anchor.Bottom with { Pivot = new(0.5f) } });
                Add(_name = new Text(name) { Anchor = Anchor.Bottom with { Pivot = new(0.5f) }, Position = new(0, 34) });
                Add(Dot = new NotificationDot(50) { Active = false, Position = new(-32, -30) });
                // Gives the icon and name their lowered layout without a tween.
                Raise(false, 0);
            }

            public NotificationDot Dot { get; }

            public void Raise(bool isRaised, float seconds)
            {
                var (position, scale) = (new Vector2(0, isRaised ? 134 : 112), isRaised ? RaisedScale : 1);
                (_name.Size, _name.AutoSize) = (new(172, 50), new(MinFontSize, isRaised ? 38 : 30));
                // Stops the slide and the scaling of an earlier change before either branch sets
                // new goals; otherwise they could overwrite them.
                Tween.KillAll(_icon);
                if (seconds > 0)
                {
                    _icon.SlideTo(position, seconds).Ease(Ease.OutBack);
                    _icon.ScaleTo(scale, seconds).Ease(Ease.OutBack);
                }
                else
                {
                    (_icon.Position, _icon.LocalScale) = (position, new(scale));
                }
            }
        }
    }
}
