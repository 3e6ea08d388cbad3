using System.Numerics;
using Engine;

namespace Game.Hero.Screens;

/// <summary>
/// A page with a bottom sheet. Dragging anywhere on it makes the sheet taller and pushes the block above it up, until the
/// sheet's whole content is in view.
/// </summary>
public sealed class HeroPanelScrollRect : Element
{
    /// <summary>Room for the sheet's title and filter buttons above its content.</summary>
    public const float TabAreaPadding = 225;

    private const float ScrollOverflowAmount = 350, ReturnToRestSeconds = 0.2f, DecelerationRate = 0.135f, WheelStep = 200;

    private Element _sheet = null!;
    private Func<Element?> _getContent = static () => null;
    private Element? _inventoryContent;
    private float _initialInventoryHeight, _delta;
    private Tween _snapTween;
    private Coroutine _fling;

    public HeroPanelScrollRect()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        ClipsChildren = true;
        Add(ScrollableParent);
        Pressed += _ => Grab();
        DragBegan += _ => Grab();
        Released += _ => SnapUnlessDragged();
        Dragged += Drag;
        DragEnded += _ => Release();
    }

    /// <summary>Parent of the views above the sheet.</summary>
    public Element ScrollableParent { get; } = new() { Anchor = Anchor.Fill };

    private float Height => _sheet.Size.Y;

    private float MaxHeight => MathF.Max(_initialInventoryHeight, (_inventoryContent?.ActualSize.Y ?? 0) + TabAreaPadding);

    /// <param name="sheet">Becomes a child along the bottom edge; its current height is the resting height.</param>
    /// <param name="getContent">The list that the sheet shows now, if any.</param>
    public void Setup(Element sheet, Func<Element?> getContent)
    {
        _sheet = Add(sheet);
        _getContent = getContent;
        _initialInventoryHeight = sheet.Size.Y;
        sheet.Anchor = Anchor.FillBottom;
    }

    public void ChangeHeight(float delta) => SetHeight(Height + delta);

    /// <summary>Closes the sheet at once; call it when the sheet switches to another list.</summary>
    public void ResetHeight()
    {
        StopMotion();
        SetHeight(_initialInventoryHeight);
    }

    /// <summary>Brings an overscrolled sheet back to its nearest limit.</summary>
    public void TrySnapToTip()
    {
        _inventoryContent = _getContent();
        float limit = Math.Clamp(Height, _initialInventoryHeight, MaxHeight);
        if (limit != Height)
        {
            _snapTween = Tween.To(this, static page => page.Height, static (page, height) => page.SetHeight(height), limit, ReturnToRestSeconds).Ease(Ease.OutQuint);
        }
    }

    protected override bool HandlesWheel(Vector2 notches) => _getContent() != null;

    protected override void HandleWheel(Vector2 notches)
    {
        Grab();
        SetHeight(Math.Clamp(Height - notches.Y * WheelStep, _initialInventoryHeight, MaxHeight));
    }

    /// <summary>Deactivating stops the fling, which would leave the sheet overscrolled.</summary>
    protected override void OnDisabled()
    {
        if (_sheet != null)
        {
            SetHeight(Math.Clamp(Height, _initialInventoryHeight, MaxHeight));
        }
    }

    private void SetHeight(float height)
    {
        _sheet.Size = _sheet.Size with { Y = height };
        ScrollableParent.Position = new(0, height - _initialInventoryHeight);
    }

    private void StopMotion()
    {
        _snapTween.Kill();
        _fling.Stop();
    }

    private void Grab()
    {
        StopMotion();
        _inventoryContent = _getContent();
        _delta = 0;
    }

    /// <summary>A press that only stops a fling raises no drag end.</summary>
    private void SnapUnlessDragged()
    {
        if (_delta == 0 && _inventoryContent != null)
        {
            TrySnapToTip();
        }
    }

    private void Drag(Touch touch)
    {
        if (_inventoryContent != null)
        {
            _delta = touch.Delta.Y;
            ChangeHeight(Damp(_delta));
        }
    }

    private void Release()
    {
        StopMotion();
        if (_inventoryContent != null && ActiveInScene)
        {
            _fling = Run(ConsumeVelocityRoutine(_delta));
        }
    }

    /// <param name="velocity">Canvas units per frame.</param>
    private IEnumerator<Wait> ConsumeVelocityRoutine(float velocity)
    {
        while (MathF.Abs(velocity) > 1)
        {
            velocity *= MathF.Pow(DecelerationRate, Time.Delta);
            yield return Wait.Frame;
            ChangeHeight(velocity = Damp(velocity));
        }

        TrySnapToTip();
    }

    /// <summary>Shortens a step that leads beyond a limit, down to nothing at the full overflow.</summary>
    private float Damp(float step)
    {
        float overflow = step > 0 ? Height + step - MaxHeight : _initialInventoryHeight - Height - step;
        return step * (1 - Math.Clamp(overflow / ScrollOverflowAmount, 0, 1));
    }
}
