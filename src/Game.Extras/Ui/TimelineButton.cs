using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Extras;

/// <summary>Opens the timeline's era view; hidden during the first era.</summary>
public sealed class TimelineButton : StateUIElement
{
    private readonly Kit.SideButton _button = new("timeline", "Timeline");
    private readonly IPanel _eras;

    /// <param name="eras">The view that the button opens.</param>
    public TimelineButton(IPanel eras, params State[] registeredStates)
        : base(registeredStates)
    {
        _eras = eras;
        Size = _button.Size;
        Add(_button);
    }

    public Button Button => _button;

    private static bool IsFirstEra => LevelData.Current.eraIndex == 0;

    public override void Init()
    {
        if (!IsFirstEra)
        {
            _button.Clicked += OnClick;
            Active = true;
        }
    }

    public override void Exit()
    {
        _button.Clicked -= OnClick;
        Active = false;
    }

    private void OnClick()
    {
        _eras.Init();
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact, isAvailableInAndroid: false);
    }
}
