/*
 * Builds the era card once in its constructor as a single pressable that fills it, then only
 * changes texts and visibility. Init shows the card and calls UpdateData, which reads the current
 * era and the saved timeline index. A tap goes to the static ShowTimelinePanel, which needs no
 * card instance.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>The card at the top of the home screen that shows the era and the timeline. A tap shows the timeline's eras.</summary>
[UIScreen(ScreenLayer.Home, State.Menu)]
public sealed class EraLabel : StateUIElement, ILabel
{
    /// <summary>
    /// HardEraProgressLabel places itself below the card with both values, and HomePanel blocks
    /// taps over the height of Top, so a change here moves those too.
    /// </summary>
    public const float Top = 172, Height = 132;

    /// <summary>
    /// Ignores hits so that a tap on the portrait reaches the pressable around it.
    /// </summary>
    private readonly EraPortrait _portrait = new(new(136, 118), modelHeight: 1.8f, figureCount: 2) { HitTest = HitTestMode.None };
    private readonly Kit.Text _eraNameText = new(size: 48);
    private readonly Kit.Text _timelineNameText = new(size: 30) { Color = Kit.PaleBlue, Align = Anchor.Left };
    private readonly Kit.Tag _hardEraArea = new(UIColor.Red, "<sprite name=\"skull\"> HARD", 34);

    public EraLabel()
    {
        Anchor = Anchor.Top;
        Position = new(0, -Top);
        Size = new(448, Height);
        Add(new Kit.Pressable
        {
            Anchor = Anchor.Fill,
            Sprite = Assets.Get<Sprite>("panel_dark"),
            OnClick = ShowTimelinePanel,
            Children =
            [
                _portrait.CenterAt(74, 62),
                _eraNameText.CenterAt(284, 44, 288, 60),
                _timelineNameText.At(138, 72, 148, 40),
                _hardEraArea.CenterAt(224, Height),
            ],
        });
    }

    public override void Init()
    {
        Active = true;
        UpdateData();
    }

    public override void Exit() => Active = false;

    public void UpdateData()
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        _portrait.ShowWarriors(era.Theme);
        _eraNameText.Text = era.EraName.ToUpperInvariant();
        // The index counts from zero, so index 0 reads "Timeline 1".
        _timelineNameText.Text = $"Timeline {LevelData.Current.timelineIndex + 1}";
        _hardEraArea.Active = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard;
    }

    public static void ShowTimelinePanel() => UIManager.Instance.GetDialog<TimelineShowcaseContainer>().Init();
}
