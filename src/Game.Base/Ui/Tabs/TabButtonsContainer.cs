/*
 * Lays the buttons out in equal slices of the strip and keeps a map from tab to button, which
 * TabController uses to wire each pair.
 */
namespace Game.Ui;

/// <summary>The strip of tab buttons, which share its width equally.</summary>
public sealed class TabButtonsContainer : Kit.Panel
{
    public const float Height = 92;

    private const float Margin = 24, MaximumButtonSizePercentage = 0.33f;

    private readonly Dictionary<TabBase, TabButton> _tabButtonsDictionary = [];

    public TabButtonsContainer(List<TabBase> tabs)
        : base("tabs")
    {
        // Caps a button's share at 0.33 and centres the rest: two tabs fill 0.66, leaving 0.17
        // each side; four fill everything.
        float margin = (1 - MathF.Min(1f / tabs.Count, MaximumButtonSizePercentage) * tabs.Count) / 2;
        Anchor = new(new(margin, 1), new(1 - margin, 1), new(0.5f, 1));
        Size = new(-2 * Margin, Height);
        float share = 1f / tabs.Count;
        for (int i = 0; i < tabs.Count; i++)
        {
            _tabButtonsDictionary.Add(tabs[i], Add(new TabButton { Anchor = new(new(i * share, 0), new((i + 1) * share, 1), new(0.5f)) }));
        }
    }

    public TabButton GetTabButton(TabBase tab) => _tabButtonsDictionary[tab];
}
