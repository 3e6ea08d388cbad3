using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Tells players at their first walls what a lane decides. It gives way to <see cref="WallGoalLabel"/> when the first layer breaks.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class LaneHintLabel : StateUIElement
{
    private const float MaxDistance = 42;
    private const int RunsToLearn = 4;
    private const string PortalText = "Your coins come along";

    private readonly string _recordText = $"New layers pay x{GameContent.Current.Balance.NewHexCoins} coins";
    private readonly Hint _record = new("hints_record", RunsToLearn);
    private readonly Hint _portal = new("hints_portal", RunsToLearn);
    private readonly Kit.Text _text = new(size: 38);
    private readonly List<LaneSign> _signs = [];
    private LevelEndLayer? _firstLayer;
    private HexagonLevelEndController _wall = null!;
    private Hint? _shown;

    public LaneHintLabel()
    {
        Anchor = Anchor.Top;
        Position = new(0, -24); // above the signs of the lanes
        Size = new(536, 116);
        HitTest = HitTestMode.None;
        Children =
        [
            new Kit.Panel("shade") { Anchor = Anchor.Fill },
            new Kit.Text("Which lane pays best?", 46) { Color = Kit.Gold }.At(12, 6, 512, 58),
            _text.At(12, 60, 512, 48),
        ];
    }

    public string Text => Visible ? _text.Text : "";

    public override void Init()
    {
        Active = Visible = false;
        if (!LevelData.Current.IsTutorialLevel() && HexagonLevelEndController.Current is { Layers: [var first, ..] } wall)
        {
            Active = true;
            (_firstLayer, _wall) = (first, wall);
            first.FindAllInTree(_signs);
            _text.Text = _recordText; // as long as the text gets, so that no change in mid-run allocates
            _record.Read();
            _portal.Read();
        }
    }

    public override void Exit()
    {
        Active = false;
        _firstLayer = null; // or the level would stay in memory
        _signs.Clear();
        _shown?.MarkSeen();
        _shown = null;
    }

    protected override void LateUpdate()
    {
        var hint = FindHint();
        Visible = GameManager.Instance.PlayerManager is { IsKilled: false } player
            && _firstLayer!.WorldPosition.Z - player.WorldPosition.Z < MaxDistance
            && !_firstLayer.IsAnyHexagonsKilled
            && hint is { IsNew: true };
        if (Visible)
        {
            _shown = hint;
            _text.Text = hint == _portal ? PortalText : _recordText;
        }
    }

    /// <summary>In an era's first run, no layer counts as new.</summary>
    private Hint? FindHint()
    {
        foreach (var sign in _signs)
        {
            if (sign.MostLayers == _wall.Layers.Count)
            {
                return _portal;
            }
        }

        return _wall.BestLayers == null ? null : _record;
    }
}
