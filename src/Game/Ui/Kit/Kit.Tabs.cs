using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A strip of tabs; the chosen one stands out.</summary>
    public class Tabs : Plate
    {
        private static readonly Color resting = Color.Hex("#B9D2FF");

        private readonly Plate _chosen = new("tab_on");
        private readonly Tab[] _tabs;

        public Tabs(params string[] names)
            : base("tabs")
        {
            Add(_chosen);
            _tabs = new Tab[names.Length];
            for (int i = 0; i < names.Length; i++)
            {
                int index = i;
                Add(_tabs[i] = new Tab(names[i]) { Pin = PlaceOf(i), Clicked = () => Choose(index) });
            }

            Show(0);
        }

        public int Chosen { get; private set; }

        /// <summary>The player has chosen another one.</summary>
        public Action<int>? ChosenChanged { get; set; }

        public void ShowNews(int tab, bool hasNews) => _tabs[tab].Dot.Active = hasNews;

        public void Show(int tab)
        {
            _tabs[Chosen].Label.Color = resting;
            _tabs[tab].Label.Color = Color.White;
            Chosen = tab;

            // A little higher than the strip, so that it covers the strip's upper edge.
            (_chosen.Pin, _chosen.Size, _chosen.Position) = (PlaceOf(tab), new Vector2(0, 4), new Vector2(0, 2));
        }

        private void Choose(int tab)
        {
            if (tab != Chosen)
            {
                Show(tab);
                ChosenChanged?.Invoke(tab);
            }
        }

        private Pin PlaceOf(int tab) => new(new(tab / (float)_tabs.Length, 0), new((tab + 1f) / _tabs.Length, 1), new(0.5f));

        private sealed class Tab : Pressable
        {
            public Tab(string name)
            {
                Color = Color.Clear;
                Add(Label = new Words(name, 36) { Color = resting, Pin = Pin.Fill, Size = new(-30, 0), Position = new(0, 3) });
                Add(Dot = new Dot(48) { Active = false });
            }

            public Words Label { get; }

            public Dot Dot { get; }
        }
    }
}
