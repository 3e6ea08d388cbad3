using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Shown after a lost side-mode level; leads back to the main game.</summary>
public sealed class ChallengeLosePanel : ChallengeEndPanel
{
    public ChallengeLosePanel(string advice)
        : base(UIColor.Red, "DEFEAT", UIColor.Blue, "RETURN") => AddContent(
        new Kit.Spotlight(Kit.Spotlight.Crimson, 190),
        new Kit.Icon("skull", 340) { Position = new(0, 190), Components = [new ScaleUpAndDown()] },
        new Kit.Text("No ticket was used", 62) { Position = new(0, -130), Size = new(900, 90), Color = Kit.Gold },
        new Kit.Text(advice, 48) { Position = new(0, -280), Size = new(900, 160), Color = Kit.PaleBlue, WordWrap = true });

    public void Init() => Show(AudioTypes.BattleLose, static () =>
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact, isAvailableInAndroid: false);
        SceneFlowManager.Instance.EnterMainGameFlow();
    });
}
