using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>How many enemies of the wave at the end of a hard era's level are left. The boss has a bar of its own.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class EnemiesLeftLabel : StateUIElement
{
    private readonly Kit.Text _count = new(size: 68);
    private int _shownCount;

    public EnemiesLeftLabel()
    {
        Anchor = Anchor.Top.WithCenterPivot();
        Position = new(0, -290);
        Size = new(230, 92);
        HitTest = HitTestMode.None;
        Children = [new Kit.Panel("shade") { Anchor = Anchor.Fill }, new Kit.Icon("skull", 84).CenterAt(58, 46), _count.At(104, 8, 116, 76)];
    }

    public string Text => _count.Text;

    public override void Init()
    {
        Active = EnemyWaveLevelEndController.Current != null;
        LateUpdate();
    }

    public override void Exit() => Active = false;

    protected override void LateUpdate()
    {
        var progress = EnemyWaveLevelEndController.Current?.Progress ?? default;
        Visible = progress is { IsReached: true, EnemiesLeft: > 0, BossHealth: 0 };
        if (Visible && _shownCount != progress.EnemiesLeft)
        {
            _shownCount = progress.EnemiesLeft;
            _count.Write($"{_shownCount}");
        }
    }
}
