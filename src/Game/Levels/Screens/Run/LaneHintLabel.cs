/*
 * Shows one short hint while the player approaches a stage of the hexagon wall. Init picks the
 * wall and reads the hints, then LateUpdate asks FindHint which one fits and shows it only while
 * it is new. Hints that were really shown collect in _shown, and Exit marks them as seen. FindHint
 * relies on _wall being set, which holds because Init activates the label only when there is a
 * wall.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Tells players at their first walls what a lane decides, and that they choose one again before each further part.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class LaneHintLabel : StateUIElement
{
    private const float MaxDistance = 42;
    private const int RunsToLearn = 4;

    private readonly Hint _record = new("hints_record", $"New layers pay x{GameContent.Current.Balance.NewHexCoins} coins", RunsToLearn);
    private readonly Hint _portal = CreatePortalHint();
    private readonly Hint _saving = new("hints_saving", "Then: what you can still earn", RunsToLearn);
    private readonly Hint _again = new("hints_lanes", "The lanes have changed places", RunsToLearn);
    private readonly Kit.Text _text = new(size: 38);
    /// <summary>
    /// A set, because the same hint is added in each frame that shows it but must be marked only
    /// once per run.
    /// </summary>
    private readonly HashSet<Hint> _shown = new(capacity: 4);
    private HexagonLevelEndController? _wall;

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

    /// <summary>That coins outlive their era.</summary>
    internal static Hint CreatePortalHint() => new("hints_portal", "Your coins come along", RunsToLearn);

    public override void Init()
    {
        Active = Visible = false;
        _wall = LevelData.Current.IsTutorialLevel() ? null : HexagonLevelEndController.Current;
        if (_wall != null)
        {
            Active = true;
            _text.Text = _saving.Text; // as long as the text gets, so that no change in mid-run allocates
            _record.Read();
            _portal.Read();
            _saving.Read();
            _again.Read();
        }
    }

    public override void Exit()
    {
        Active = false;
        // Marking waits for the end of the run, so that a hint doesn't use up its showings frame
        // by frame.
        foreach (var hint in _shown)
        {
            hint.MarkSeen();
        }

        _shown.Clear();
    }

    protected override void LateUpdate()
    {
        var hint = FindHint();
        Visible = hint is { IsNew: true };
        if (Visible)
        {
            _shown.Add(hint!);
            _text.Text = hint!.Text;
        }
    }

    private Hint? FindHint()
    {
        // Needs a living player within reach of a stage whose first layer is still whole. The hint
        // goes as soon as that layer loses a hexagon.
        if (GameManager.Instance.PlayerManager is not { IsKilled: false } player
            || _wall!.StageAhead is not { } stage
            || !stage.IsWithin(player, MaxDistance)
            || stage.Layers[0].IsAnyHexagonsKilled)
        {
            return null;
        }

        // A stage with one before it is a further part of the wall, where the reminder to choose
        // again goes before the other hints.
        if (stage.Previous != null)
        {
            return _again;
        }

        bool takesWarriors = false;
        foreach (var sign in stage.Signs)
        {
            // One lane that can break the whole wall decides at once, whatever tolls were found
            // before: with 30 layers, signs of 12 and 30 give the portal hint.
            if (sign.MostLayers == _wall.Layers.Count)
            {
                return _portal;
            }

            takesWarriors |= sign.Toll > 0;
        }

        // Once the saving hint is learned, a lane with a toll falls through to the record hint, so
        // both get their turn.
        return takesWarriors && _saving.IsNew ? _saving : _wall.BestLayers == null ? null : _record; // in an era's first run, no layer counts as new
    }
}
