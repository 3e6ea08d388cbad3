using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Shown after a lost side-mode level; leads back to the main game.</summary>
public sealed class ChallengeLosePanel : ChallengeEndPanel
{
    public ChallengeLosePanel(GameMode mode)
        : base(UIColor.Red, "DEFEAT", UIColor.Blue, "RETURN") => AddContent(
        new Kit.Spotlight(Kit.Spotlight.Crimson, 190),
        new Kit.Icon("skull", 340) { Position = new(0, 190), Components = [new ScaleUpAndDown()] },
        new Kit.Text("No ticket was used", 62) { Position = new(0, -130), Size = new(900, 90), Color = Kit.Gold },
        new Kit.Text(GetAdvice(mode), 42) { Position = new(0, -220), Size = new(960, 70), Color = Kit.PaleBlue });

    public void Init() => Show(AudioTypes.BattleLose, static () =>
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact, isAvailableInAndroid: false);
        SceneFlowManager.Instance.EnterMainGameFlow();
    });

    private static string GetAdvice(GameMode mode) => mode switch
    {
        GameMode.Dungeon => "Dodge the traps, then try again!",
        GameMode.Battle => "Warriors against many, fire rate against a few!",
        _ => "Get stronger with cards and gear, then try again!",
    };
}
