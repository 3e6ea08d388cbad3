/*
 * Shows how many of a tool the player holds, less those still flying towards the button. Withhold
 * raises the number in flight and Receive lowers it, so both must be called with the same total.
 * RefreshView derives the labels, the video offer and the picture's place from the current state,
 * and has to be called after a change. Dragging moves only the picture, and OnDragEnd puts it
 * back.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>A tool's button: its amount, a picture that can be dragged onto the board, and a video offer while none is left.</summary>
public sealed class MineCellEffectorButton : Kit.Pressable
{
    private const float DraggedSize = 190;

    private readonly RWAdSource _rwAdSource;
    private readonly Kit.Icon _picture = new("pickaxe", 0);
    private readonly Kit.Panel _highlight = new Kit.Panel("selected").Inset(-9, -9, -9, -9);
    private readonly Kit.Panel _amountTag = new("tag_blue") { Anchor = Anchor.Top, Position = new(0, 30) };
    private readonly Kit.Text _amountLabel = new(size: 42) { Anchor = Anchor.Fill, Size = new(-20, 0) };
    private readonly Kit.Text _rwAmountText = new(size: 36) { Anchor = Anchor.Fill, Size = new(-30, 0), Position = new(0, 4) };
    private readonly Kit.Panel _rwView = new("button_blue")
    {
        Anchor = Anchor.Bottom,
        Position = new(0, 14),
        Size = new(280, 84),
        BorderScale = 0.7f,
    };

    /// <summary>Tools that have been credited but are still flying to the button.</summary>
    private int _inFlight;
    /// <summary>
    /// While set, RefreshView leaves the picture where the drag has put it.
    /// </summary>
    private bool _isDragged;

    public MineCellEffectorButton(MineCellEffector tool, RWAdSource rwAdSource)
    {
        MineCellEffector = tool;
        _rwAdSource = rwAdSource;
        _picture.Sprite = MineAssets.IconOf(tool.CurrencyType);
        Size = new(300, 260);
        DisabledTint = Kit.DisabledTint;
        _amountTag.Size = new(tool.IsBooster ? 100 : 176, 58);
        _amountTag.Add(_amountLabel);
        _rwView.Add(_rwAmountText);
        Children = [_highlight, _amountTag, _rwView, _picture, Countdown];
    }

    public MineCellEffector MineCellEffector { get; }

    /// <summary>The time until the next tool; empty for tools that don't return.</summary>
    public Kit.Countdown Countdown { get; } = new(size: 36) { Anchor = Anchor.Bottom, Size = new(280, 48) };

    public string AmountText => _amountLabel.Text;

    /// <summary>True while the tool is used up and a video can still refill it today.</summary>
    public bool OffersVideo => !IsAffordable() && IsDailyRwAmountSufficient();

    /// <summary>
    /// The picture shrinks and moves up to make room for the video offer, so _rwView.Active must be
    /// up to date before this is read.
    /// </summary>
    private (Vector2 Position, Vector2 Size) RestingPlace => _rwView.Active ? (new(0, 46), new(100)) : (new(0, 6), new(156));

    private static RewardedService Videos => AdManager.Instance.RewardedService;

    /// <summary>
    /// Forgets tools that were in flight when the screen was last left; they are counted as held at
    /// once.
    /// </summary>
    public void Init()
    {
        _inFlight = 0;
        RefreshView();
    }

    /// <summary>
    /// Asks the rules, not the shown amount, so tools still in flight can already count here.
    /// </summary>
    public bool IsAffordable() => MineManager.Instance.MineCellEffectorsController.IsEffectorAffordable(MineCellEffector);

    public bool IsDailyRwAmountSufficient() => !Videos.IsRwReachedDailyLimit(_rwAdSource);

    public void OnSelect() => SetLook(UIColor.Orange, isHighlighted: true);

    public void OnDeselect() => SetLook(UIColor.Blue, isHighlighted: false);

    public void ShowRewarded() => Videos.Trigger(_rwAdSource, null);

    public void RefreshView()
    {
        // With 7 held and 3 in flight the button shows 4, then 7 once they arrive. Spending tools
        // during the flight can leave fewer held than in flight, say 2 and 3, and the shown amount
        // then stops at 0.
        int amount = Math.Max(0, MineUtils.Held(MineCellEffector.CurrencyType) - _inFlight);
        _amountLabel.Text = MineCellEffector.IsBooster ? $"{amount}" : $"{amount}/{MineManager.Instance.MineCellEffectorsController.GetPickaxeLimit()}";
        // Set before the countdown and the picture are placed, as both positions depend on it.
        _rwView.Active = OffersVideo;
        Countdown.Position = new(0, _rwView.Active ? 94 : 8);
        // Dims by the shown amount, so the picture stays faint until the first tools land, even if
        // the rules already allow their use.
        _picture.Alpha = amount > 0 ? 1 : 0.55f;
        if (!_isDragged)
        {
            (_picture.Position, _picture.Size) = RestingPlace;
        }

        if (_rwView.Active)
        {
            _rwAmountText.Text = $"<sprite name=\"video\"> +{_rwAdSource.RWCommands.FirstOrDefault()?.GetCommand(null)?.Amount}" +
                $"  <size=75%>{Videos.GetLeftRwDailyAmount(_rwAdSource)}/{_rwAdSource.DailyLimit}</size>";
        }
    }

    /// <summary>Keeps credited tools out of the shown amount until <see cref="Receive"/>.</summary>
    public void Withhold(int amount) => _inFlight += amount;

    public void Receive(int amount)
    {
        // Lowered before the refresh, which would otherwise still leave these tools out. An amount
        // of 0 is valid and only plays the punch and the sound.
        _inFlight -= amount;
        RefreshView();
        // Copies can land in quick succession. Completing the previous punch restores the scale,
        // so the punches don't add up.
        Tween.KillAll(_picture, complete: true);
        _picture.Punch(TransformChannel.Scale, new(0.2f), 0.2f);
        AudioManager.Instance.PlayAudio(AudioTypes.DiamondCollect);
    }

    public void OnDrag(Vector2 point)
    {
        _isDragged = true;
        _picture.WorldPosition = new(point, 0);
        _picture.Size = new(DraggedSize);
    }

    /// <summary>
    /// Cleared first so that later refreshes place the picture again. The resting place is read
    /// now, because the offer may have come or gone during the drag.
    /// </summary>
    public void OnDragEnd()
    {
        _isDragged = false;
        _picture.Position = RestingPlace.Position;
        _picture.Size = RestingPlace.Size;
    }

    private void SetLook(UIColor color, bool isHighlighted)
    {
        Sprite = Kit.ColoredSprite("frame", color);
        _amountTag.Sprite = Kit.ColoredSprite("tag", color);
        _highlight.Active = isHighlighted;
    }
}
