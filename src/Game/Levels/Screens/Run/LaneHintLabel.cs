using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Tells players at their first walls what a lane decides. It gives way to <see cref="WallGoalLabel"/> when the first layer breaks.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class LaneHintLabel : StateUIElement
{
    private const string CountKey = "lane_hints";
    private const int MaxCount = 5;
    private const float MaxDistance = 42;

    private HexagonLevelEndController? _wall;
    private bool _isCounted;

    public LaneHintLabel()
    {
        Anchor = Anchor.Top;
        Position = new(0, -200);
        Size = new(700, 138);
        HitTest = HitTestMode.None;
        Children =
        [
            new Kit.Panel("shade") { Anchor = Anchor.Fill },
            new Kit.Text("Choose one lane!", 54) { Color = Kit.Gold }.At(16, 4, 668, 70),
            new Kit.Text("New best = weaker wall next time", 40).At(16, 72, 668, 56),
        ];
    }

    public override void Init()
    {
        _wall = LevelData.Current.IsTutorialLevel()
            ? null
            : GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController as HexagonLevelEndController;
        Active = _wall is { Layers.Count: > 0 } && Preferences.Get(CountKey, 0) < MaxCount;
        Visible = _isCounted = false;
    }

    public override void Exit() => Active = false;

    protected override void LateUpdate()
    {
        var firstLayer = _wall!.Layers[0];
        Visible = GameManager.Instance.PlayerManager is { IsKilled: false } player
            && firstLayer.WorldPosition.Z - player.WorldPosition.Z < MaxDistance
            && !firstLayer.IsAnyHexagonsKilled;
        if (Visible && !_isCounted)
        {
            _isCounted = true;
            Preferences.Set(CountKey, Preferences.Get(CountKey, 0) + 1);
        }
    }
}
