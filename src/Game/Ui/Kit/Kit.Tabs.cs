/*
 * Lays out one tab of equal width per name over a shared highlight and keeps one of them selected.
 * A tap goes through OnTabClicked, which ignores the selected tab, moves the highlight with
 * SetSelected and then raises SelectionChanged. Calling SetSelected directly raises nothing.
 */
using System.Numerics;
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A tab strip that highlights the selected tab.</summary>
    public class Tabs : Panel
    {
        private static readonly Color _unselectedColor = Color.FromHex("#B9D2FF");

        private readonly Panel _highlight = new("tab_on");
        private readonly Tab[] _tabs;

        public Tabs(params string[] names)
            : base("tabs")
        {
            Add(_highlight);
            _tabs = new Tab[names.Length];
            for (int i = 0; i < names.Length; i++)
            {
                // A copy for each pass: the lambdas would otherwise share the loop variable and
                // all report names.Length.
                int index = i;
                Add(_tabs[i] = new Tab(names[i]) { Anchor = GetTabPin(i), Clicked = () => OnTabClicked(index) });
            }

            // Needs at least one name, as tab 0 must exist.
            SetSelected(0);
        }

        public int SelectedIndex { get; private set; }

        /// <summary>Raised when the player selects another tab.</summary>
        public Action<int>? SelectionChanged { get; set; }

        public void SetNotification(int tab, bool isOn) => _tabs[tab].Dot.Active = isOn;

        public void SetSelected(int tab)
        {
            // Dimmed before the new label turns white, so selecting the same tab again still ends
            // in white.
            _tabs[SelectedIndex].Label.Color = _unselectedColor;
            _tabs[tab].Label.Color = Color.White;
            SelectedIndex = tab;

            // Slightly taller than the strip, to cover the strip's upper edge.
            (_highlight.Anchor, _highlight.Size, _highlight.Position) = (GetTabPin(tab), new Vector2(0, 4), new Vector2(0, 2));
        }

        private void OnTabClicked(int tab)
        {
            if (tab != SelectedIndex)
            {
                SetSelected(tab);
                SelectionChanged?.Invoke(tab);
            }
        }

        /// <summary>
        /// Tab 1 of 4 spans 0.25 to 0.5 of the width. The divisor is the array's length, so _tabs
        /// must be allocated before this is called.
        /// </summary>
        private Anchor GetTabPin(int tab) => new(new(tab / (float)_tabs.Length, 0), new((tab + 1f) / _tabs.Length, 1), new(0.5f));

        private sealed class Tab : Pressable
        {
            public Tab(string name)
            {
                Color = Color.Clear;
                Add(Label = new Text(name, 36) { Color = _unselectedColor, Anchor = Anchor.Fill, Size = new(-30, 0), Position = new(0, 3) });
                Add(Dot = new NotificationDot(48) { Active = false });
            }

            public Text Label { get; }

            public NotificationDot Dot { get; }
        }
    }
}
