using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A tab strip that highlights the selected tab.</summary>
    public class Tabs : Plate
    {
        private static readonly Color unselectedColor = Color.Hex("#B9D2FF");

        private readonly Plate _highlight = new("tab_on");
        private readonly Tab[] _tabs;

        public Tabs(params string[] names)
            : base("tabs")
        {
            Add(_highlight);
            _tabs = new Tab[names.Length];
            for (int i = 0; i < names.Length; i++)
            {
                int index = i;
                Add(_tabs[i] = new Tab(names[i]) { Pin = GetTabPin(i), Clicked = () => OnTabClicked(index) });
            }

            Show(0);
        }

        public int Chosen { get; private set; }

        /// <summary>Raised when the player selects another tab.</summary>
        public Action<int>? ChosenChanged { get; set; }

        public void ShowNews(int tab, bool isOn) => _tabs[tab].Dot.Active = isOn;

        public void Show(int tab)
        {
            _tabs[Chosen].Label.Color = unselectedColor;
            _tabs[tab].Label.Color = Color.White;
            Chosen = tab;

            // Slightly taller than the strip, to cover the strip's upper edge.
            (_highlight.Pin, _highlight.Size, _highlight.Position) = (GetTabPin(tab), new Vector2(0, 4), new Vector2(0, 2));
        }

        private void OnTabClicked(int tab)
        {
            if (tab != Chosen)
            {
                Show(tab);
                ChosenChanged?.Invoke(tab);
            }
        }

        private Pin GetTabPin(int tab) => new(new(tab / (float)_tabs.Length, 0), new((tab + 1f) / _tabs.Length, 1), new(0.5f));

        private sealed class Tab : Pressable
        {
            public Tab(string name)
            {
                Color = Color.Clear;
                Add(Label = new Words(name, 36) { Color = unselectedColor, Pin = Pin.Fill, Size = new(-30, 0), Position = new(0, 3) });
                Add(Dot = new Dot(48) { Active = false });
            }

            public Words Label { get; }

            public Dot Dot { get; }
        }
    }
}
