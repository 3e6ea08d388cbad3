using Game.Data;
using Game.Tutorials;
using Game.Tutorials.Screens;

namespace Game.Tests.Tutorials;

/// <summary>A registered tutorial with the given stages and a done flag of its own, so the game's tutorial of its type stays done.</summary>
internal sealed class ScriptedTutorial : BaseTutorial
{
    private readonly BaseTutorialStage[] _stages;
    private bool _isDone;

    public ScriptedTutorial(TutorialType type, params BaseTutorialStage[] stages)
        : base(type)
    {
        _stages = stages;
        TutorialManager.Instance.RegisterTutorial(this);
    }

    public override bool IsTutorialDone => _isDone;

    public override bool IsConsecutiveTutorialCompatible => TutorialType != TutorialType.Battle;

    public override void SetTutorialDone() => _isDone = true;

    protected override void ConstructTutorialStages() => Array.ForEach(_stages, stage => RegisterTutorialStage(stage));
}
