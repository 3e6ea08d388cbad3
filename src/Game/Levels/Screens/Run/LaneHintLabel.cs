using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Tells players at their first walls what a lane decides. It gives way to <see cref="WallGoalLabel"/> when the first layer breaks.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class LaneHintLabel : StateUIElement
{
    private const int MaxCount = 4;
    private const float MaxDistance = 42;

    private static readonly Hint _record = new("hints_record", "New best = weaker wall next time");
    private static readonly Hint _portal = new("hints_portal", "Your coins come along to the next era");

    private readonly Kit.Text _text = new(_portal.Text, size: 40);
    private HexagonLevelEndController? _wall;
    private Hint? _hint;
    private int _shownBefore;

    public string Text => Visible ? _text.Text : "";

    public LaneHintLabel()
    {
        Anchor = Anchor.Top;
        Position = new(0, -200);
        Size = new(740, 138);
        HitTest = HitTestMode.None;
        Children = [new Kit.Panel("shade") { Anchor = Anchor.Fill }, new Kit.Text("One lane for the whole wall!", 54) { Color = Kit.Gold }.At(16, 4, 708, 70), _text.At(16, 72, 708, 56)];
    }

    public override void Init()
    {
        _wall = LevelData.Current.IsTutorialLevel()
            ? null
            : GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController as HexagonLevelEndController;
        Active = _wall is { Layers.Count: > 0 };
        Visible = false;
        _hint = null;
    }

    public override void Exit()
    {
        Active = false;
        if (_hint != null && _shownBefore < MaxCount)
        {
            Preferences.Set(_hint.Key, _shownBefore + 1);
        }
    }

    protected override void LateUpdate()
    {
        var firstLayer = _wall!.Layers[0];
        bool isNear = GameManager.Instance.PlayerManager is { IsKilled: false } player && firstLayer.WorldPosition.Z - player.WorldPosition.Z < MaxDistance;
        if (isNear && _hint == null)
        {
            _hint = firstLayer.Hexagons.Exists(block => block.FindInTree<LaneSign>()?.Layers == _wall.Layers.Count) ? _portal : _record;
            _text.Text = _hint.Text;
            _shownBefore = Preferences.Get(_hint.Key, 0);
        }

        Visible = isNear && _shownBefore < MaxCount && !firstLayer.IsAnyHexagonsKilled;
    }

    private sealed record Hint(string Key, string Text);
}
