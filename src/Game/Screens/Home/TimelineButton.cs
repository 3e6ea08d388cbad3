using Game.Data;
using Game.Ui;

namespace Game.Screens;

/// <summary>Shows once more how the current era was unlocked. Hidden during a timeline's first era.</summary>
[HomeWidget(HomeArea.Left, order: 3)]
public sealed class TimelineButton : StateUIElement, IHomeWidget
{
    private readonly Kit.SideButton _button = new("timeline", "");
    private EraUnlockView? _eraUnlockView;

    public TimelineButton()
    {
        Size = _button.Size;
        Add(_button).Clicked += OnClick;
    }

    public override void Init() => Active = LevelData.Current.eraIndex != 0;

    public override void Exit() => _eraUnlockView?.Exit();

    private void OnClick()
    {
        _eraUnlockView ??= UIManager.Instance.GetScreen<EraUnlockView>();
        _eraUnlockView.Init();
    }
}
