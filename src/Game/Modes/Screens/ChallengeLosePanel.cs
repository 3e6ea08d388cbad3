using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Shown after a lost side-mode level; leads back to the main game.</summary>
public sealed class ChallengeLosePanel : ChallengeEndPanel
{
    public ChallengeLosePanel()
        : base(UIColor.Red, "DEFEAT", UIColor.Blue, "RETURN") => AddContent(
        new Kit.Spotlight(Kit.Spotlight.Crimson, 0),
        new Kit.Icon("skull", 480) { Components = [new ScaleUpAndDown()] });

    public void Init() => Show(AudioTypes.BattleLose, static () => SceneFlowManager.Instance.EnterMainGameFlow());
}
