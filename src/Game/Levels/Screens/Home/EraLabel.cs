using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>The card at the top of the home screen that names the era and the timeline. A tap shows the timeline's eras.</summary>
[UIScreen(ScreenLayer.Home, State.Menu)]
public sealed class EraLabel : StateUIElement, ILabel
{
    public const float Top = 172, Height = 132;

    private readonly Kit.Text _eraNameText = new(size: 48);
    private readonly Kit.Text _timelineNameText = new(size: 30) { Color = Kit.PaleBlue, Align = Anchor.Left };

    public EraLabel()
    {
        Anchor = Anchor.Top;
        Position = new(0, -Top);
        Size = new(448, Height);
        Button = Add(new Kit.Pressable
        {
            Anchor = Anchor.Fill,
            Sprite = Assets.Get<Sprite>("panel_dark"),
            OnClick = ShowTimelinePanel,
            Children = [new Kit.Icon("timeline", 100).CenterAt(70, 63), _eraNameText.CenterAt(276, 44, 296, 60), _timelineNameText.At(130, 72, 156, 40)],
        });
    }

    public Button Button { get; }

    public override void Init()
    {
        UpdateData();
        Active = true;
    }

    public override void Exit() => Active = false;

    public void UpdateData()
    {
        _eraNameText.Text = GameplayRuntimeConfig.Instance.CurrentEra.EraName.ToUpperInvariant();
        _timelineNameText.Text = $"Timeline {LevelData.Current.timelineIndex + 1}";
    }

    public static void ShowTimelinePanel()
    {
        UIManager.Instance.GetDialog<TimelineShowcaseContainer>().Init();
        Haptics.Tap();
    }
}
