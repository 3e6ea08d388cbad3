using Game.Ui;

namespace Game.Screens;

/// <summary>
/// The era unlock screen, opened over the home screen. It also covers the energy label, whose popup would lead to the shop behind it.
/// </summary>
[UIScreen(ScreenLayer.Overlay)]
public sealed class EraUnlockView : EraUnlockPanel
{
    /// <summary>The rewards were paid when the era was unlocked.</summary>
    protected override void InitReward()
    {
    }
}
