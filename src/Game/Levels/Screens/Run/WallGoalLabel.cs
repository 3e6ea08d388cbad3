/*
 * Tells the player how many layers are missing to a new best or to the portal, and after the
 * crowd's fall how far the next layer was broken. LateUpdate counts the broken layers and calls
 * ShowGoal only when that count changes. Once the player is killed without a new best,
 * ShowNextLayer replaces the text. Both write through Emphasise, which sets _hasGoal and thereby
 * makes the label visible.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>How many layers of the wall are left to a new best or to the portal. It grows as they get fewer.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class WallGoalLabel : StateUIElement
{
    /// <summary>From so many layers on, a goal is near.</summary>
    private const int NearLayers = 5;

    private const float LargestScale = 1.35f;

    private readonly Kit.Text _text = new(size: 50);
    private HexagonLevelEndController? _wall;
    private int _shownBroken, _shownPercentage;
    private bool _hasGoal;
    private Tween _punch;

    public WallGoalLabel()
    {
        Anchor = Anchor.Top.WithCenterPivot();
        Position = new(0, -250);
        Size = new(440, 76);
        HitTest = HitTestMode.None;
        Children = [new Kit.Panel("shade") { Anchor = Anchor.Fill }, _text.At(16, 4, 408, 66)];
    }

    public string Text => Visible ? _text.Text : "";

    public override void Init()
    {
        _wall = LevelData.Current.IsTutorialLevel() ? null : HexagonLevelEndController.Current;
        Active = _wall != null;
        // Zero broken layers count as already shown, so ShowGoal first runs when a layer breaks.
        _shownBroken = _shownPercentage = 0;
        _hasGoal = false;
    }

    public override void Exit()
    {
        _punch.Complete();
        Active = false;
    }

    protected override void LateUpdate()
    {
        // Goes on from the last count instead of the first layer. It stops at the first whole
        // layer, so one broken behind it doesn't count yet.
        int broken = _shownBroken;
        while (broken < _wall!.Layers.Count && _wall.Layers[broken].IsAnyHexagonsKilled)
        {
            broken++;
        }

        if (broken != _shownBroken)
        {
            _shownBroken = broken;
            ShowGoal(broken, _wall.BestLayers, _wall.Layers.Count - broken);
        }

        // The negated comparison also holds when there is no best yet, since comparing with null
        // gives false; "<=" would leave out an era's first run.
        if (GameManager.Instance.PlayerManager is { IsKilled: true } && !(broken > _wall.BestLayers))
        {
            ShowNextLayer(broken + 1, _wall.NextLayerPercentage);
        }

        Visible = _hasGoal;
    }

    /// <summary>When the crowd has fallen: how much was missing.</summary>
    private void ShowNextLayer(int layer, int percentage)
    {
        // At 0% nothing is written, as that equals the reset value, and an earlier goal stays on
        // show.
        if (percentage != _shownPercentage)
        {
            _shownPercentage = percentage;
            _text.Write($"Layer {layer}: {percentage}% broken");
            Emphasise(NearLayers, Color.White);
        }
    }

    private void ShowGoal(int broken, int? best, int toPortal)
    {
        // With a best of 12 and 10 broken, 3 are left, because the best must be beaten and not
        // just reached. Without a best the sum is null and the portal is tried next.
        if (best + 1 - broken is > 0 and var toBest)
        {
            _text.Write($"{toBest} to a new best");
            Emphasise(toBest, Kit.Gold);
        }
        else if (toPortal is > 0 and <= NearLayers)
        {
            _text.Write($"{toPortal} to the portal!");
            Emphasise(toPortal, Kit.Gold);
        }
        else if (toPortal > 0 && broken - best is { } record)
        {
            /// <summary>
            /// The best is beaten here, so the record is at least 1: 14 broken against a best of 12
            /// reads "+2".
            /// </summary>
            _text.Write($"New best! +{record}");
            Emphasise(NearLayers, BrokenLayersView.FurtherColor);
        }
        else
        {
            // For instance in a first run with the portal still more than five layers away.
            _hasGoal = false;
        }
    }

    private void Emphasise(int left, Color nearColor)
    {
        _hasGoal = true;
        _text.Color = left <= NearLayers ? nearColor : Color.White;
        _punch.Complete();
        // One layer left gives a scale of 1.35, three give 1.21, and six or more give 1. The old
        // punch is completed beforehand because it works on the same scale, and the new one starts
        // from this size.
        LocalScale = new Vector3(float.Lerp(LargestScale, 1, Math.Clamp((left - 1f) / NearLayers, 0, 1)));
        _punch = this.Punch(TransformChannel.Scale, new Vector3(0.15f), 0.25f, vibrato: 1);
    }
}
