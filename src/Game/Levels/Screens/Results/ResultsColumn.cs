using Engine;

namespace Game.Levels.Screens;

/// <summary>Centres the blocks of the results screen in a column above the exit, which is always at the same place.</summary>
internal sealed class ResultsColumn(Element exit, BrokenLayersView wall, List<ResultsSection> sections)
{
    private const float Gap = 26, MinGap = 8, HeaderHeight = 160, ExitBottom = 8;

    private float Bottom => ExitBottom + exit.Size.Y;

    private float Room => Screen.Size.Y - HeaderHeight - Bottom;

    /// <param name="blocks">From top to bottom.</param>
    /// <param name="expendable">The blocks that give way if the column is too high for the screen, the first one first.</param>
    public void Arrange(List<Element> blocks, ReadOnlySpan<Element> expendable)
    {
        exit.Position = new(0, Bottom - (Screen.Size.Y + exit.Size.Y) / 2);
        Shrink(blocks);
        foreach (var block in expendable)
        {
            if (GetHeight(blocks, MinGap) > Room) // or the exit button would leave the screen
            {
                block.Active = false;
                blocks.Remove(block);
            }
        }

        float gap = Math.Clamp((Room - GetHeight(blocks, 0)) / Math.Max(1, blocks.Count - 1), MinGap, Gap);
        float top = (GetHeight(blocks, gap) + Bottom - HeaderHeight) / 2;
        foreach (var block in blocks)
        {
            block.Position = new(0, top - block.Size.Y / 2);
            top -= block.Size.Y + gap;
        }
    }

    private static float GetHeight(List<Element> blocks, float gap) => blocks.Sum(static block => block.Size.Y) + (blocks.Count - 1) * gap;

    /// <summary>On a full screen, the sections leave out what isn't about the run. If that isn't enough, the wall becomes two lines of text.</summary>
    private void Shrink(List<Element> blocks)
    {
        wall.IsCompact = false;
        bool hasShrunk = true;
        while (hasShrunk && GetHeight(blocks, MinGap) > Room)
        {
            hasShrunk = sections.Exists(static section => section.Active && section.TryShrink());
        }

        wall.IsCompact = GetHeight(blocks, MinGap) > Room;
    }
}
