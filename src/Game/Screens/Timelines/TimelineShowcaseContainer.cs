/*
 * Builds a dialog with the current timeline's row of eras under the names of the timelines before
 * and after it. Init reads the player's progress afresh on each opening, writes the three names,
 * fills the row and only then lets the base class open the dialog. The row shows eras up to the
 * current one as unlocked and the rest as locked.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>Shows the eras of the current timeline.</summary>
public sealed class TimelineShowcaseContainer : DialogBase
{
    public const string TimelineTextPrefix = "Timeline ";

    private readonly Kit.Ribbon _currentTimelineText = new(UIColor.Blue, "", 92) { Position = new(0, 600), Size = new(880, 166) };
    private readonly Kit.Text _pastTimelineText = new(size: 48) { Color = Kit.Lime, Position = new(-290, 440), Size = new(420, 70) };
    private readonly Kit.Text _nextTimelineText = new(size: 48) { Color = Kit.PaleBlue, Position = new(290, 440), Size = new(420, 70) };
    private readonly TimelineElementList _timelineElementList = new() { Position = new(0, 40) };

    public TimelineShowcaseContainer()
        : this(new Element { Anchor = Anchor.Fill }, new Button { Anchor = Anchor.Fill, Size = new(Kit.Overhang), Color = Color.Clear })
    {
    }

    /// <summary>
    /// Takes both elements as parameters because the base constructor and this body need the same
    /// two instances.
    /// </summary>
    private TimelineShowcaseContainer(Element panel, Button background)
        : base(panel, background)
    {
        var close = new Kit.Button(UIColor.Blue, "CLOSE", 60) { Position = new(0, -600), Size = new(460, 150) };
        ExitButtons = [close, background];
        background.Add(new Kit.Spotlight(Kit.Spotlight.Blue));
        panel.Add(new Element { Children = [_currentTimelineText, _pastTimelineText, _nextTimelineText, _timelineElementList, close] });
        Children = [background, panel];
    }

    public override void Init()
    {
        var progress = LevelData.Current;
        var eras = GameplayRuntimeConfig.CurrentTimeline.Eras;
        // The index counts from 0 and the names from 1, so it is also the number of the previous
        // timeline. Index 3 gives a ticked 3, then 4 as the current and 5 as the next; index 0 has
        // no previous one, and its text is hidden.
        int past = progress.timelineIndex;
        _pastTimelineText.Active = past != 0;
        _pastTimelineText.Text = $"{"tick".SpriteName()} {TimelineTextPrefix}{past}";
        _currentTimelineText.Text = $"{TimelineTextPrefix}{past + 1}";
        _nextTimelineText.Text = $"{TimelineTextPrefix}{past + 2}";
        _timelineElementList.Setup(progress.eraIndex, eras);
        // Has to follow Setup, which sets the count and current index that decide the locks.
        _timelineElementList.InitStatic();
        base.Init();
    }
}
