using Engine;

namespace Game.Levels.Screens;

/// <summary>Centres the blocks of the results screen in a column above the exit, which is always at the same place.</summary>
internal sealed class ResultsColumn(Element exit, List<ResultsSection> sections)
{
    private const float Gap = 26, MinGap = 8, HeaderHeight = 160, ExitBottom = 8;

    private float Bottom => ExitBottom + exit.Size.Y;

    private float Room => Screen.Size.Y - HeaderHeight - Bottom;

    /// <param name="blocks">From top to bottom.</param>
    public void Arrange(List<Element> blocks)
    {
        exit.Position = new(0, Bottom - (Screen.Size.Y + exit.Size.Y) / 2);
        Shrink(blocks);
        float gap = Math.Clamp((Room - GetHeight(blocks, 0)) / Math.Max(1, blocks.Count - 1), MinGap, Gap);
        float top = (GetHeight(blocks, gap) + Bottom - HeaderHeight) / 2;
        foreach (var block in blocks)
        {
            block.Position = new(0, top - block.Size.Y / 2);
            top -= block.Size.Y + gap;
        }
    }

    private static float GetHeight(List<Element> blocks, float gap) => blocks.Sum(static block => block.Size.Y) + (blocks.Count - 1) * gap;

    /// <summary>On a full screen, the sections leave out what isn't about the run.</summary>
    private void Shrink(List<Element> blocks)
    {
        bool hasShrunk = true;
        while (hasShrunk && GetHeight(blocks, MinGap) > Room)
        {
            hasShrunk = sections.Exists(static section => section.Active && section.TryShrink());
        }
    }
}
