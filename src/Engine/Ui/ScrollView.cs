using System.Numerics;

namespace Engine;

/// <summary>A clipped viewport onto larger content, scrolled by dragging, the mouse wheel or code.</summary>
public class ScrollView : Element
{
    /// <summary>The fraction of the velocity that remains after one second.</summary>
    private const float DecelerationRate = 0.135f;
    private const float WheelStep = 120, MinSpeed = 8, ReturnSeconds = 0.1f, WheelSeconds = 0.05f;

    /// <summary>In canvas units a second. Content that glides faster has moved on before a finger comes down on what it aimed at.</summary>
    private const float MaxPressableSpeed = 200;

    private Element _content = null!;
    private Vector2 _velocity, _dragOffset, _lastOffset, _pendingWheel;
    private bool _isDragged;
    private Tween _scrolling;

    public ScrollView()
    {
        ClipsChildren = true;
        HitTest = HitTestMode.Block;
        Content = new Element { Anchor = Anchor.FillTop, Fitter = new ContentFitter(false, true) };
        Components = [new Updater(this)];
    }

    /// <summary>The scrolled element. The default is anchored at the top, as wide as the view and as tall as its layout.</summary>
    public Element Content
    {
        get => _content;
        set
        {
            _content?.Destroy();
            _content = Add(value);
        }
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>The normalised position: 0 at the left and bottom, 1 at the right and top.</summary>
    public Vector2 ScrollPosition
    {
        get
        {
            var offset = ContentOffset;
            var overflow = Overflow;
            return new(overflow.X > 0 ? (0 - offset.X) / overflow.X : 0, overflow.Y > 0 ? (0 - offset.Y) / overflow.Y : 1);
        }
        set => MoveTo(-value * Overflow);
    }

    /// <summary>True while the content follows a drag or the mouse wheel, or glides on after it.</summary>
    internal bool IsMovedByPlayer => _isDragged || _velocity != Vector2.Zero || _pendingWheel != Vector2.Zero;

    /// <summary>The content size minus the view size. An axis scrolls only if its value is positive.</summary>
    protected Vector2 Overflow => _content.ActualSize * Scale - ActualSize;

    /// <summary>The content's lower left corner relative to the view's.</summary>
    private Vector2 ContentOffset
    {
        get
        {
            var position = _content.PositionInParent;
            var inner = _content.Rectangle;
            var own = Rectangle;
            return new Vector2(position.X, position.Y) + new Vector2(inner.X, inner.Y) * Scale - new Vector2(own.X, own.Y);
        }
    }

    private Vector2 Scale => new(_content.LocalScale.X, _content.LocalScale.Y);

    public void StopMotion()
    {
        _velocity = Vector2.Zero;
        _scrolling.Kill();
    }

    public Tween ScrollTo(Vector2 position, float seconds)
    {
        StopMotion();
        if (seconds <= 0)
        {
            ScrollPosition = position;
            return default;
        }

        return _scrolling = Tween.To(this, static view => view.ScrollPosition, static (view, value) => view.ScrollPosition = value, position, seconds);
    }

    /// <summary>The scroll position that centres an item, clamped to the scroll range.</summary>
    public Vector2 PositionOf(Element item)
    {
        var center = _content.ToLocal(item.ToWorld(new(item.Rectangle.Center, 0)));
        var area = _content.Rectangle;
        return PositionOf(new Vector2(center.X - area.X, center.Y - area.Y));
    }

    /// <summary>The scroll position that centres a point, given relative to the content's lower left corner.</summary>
    public Vector2 PositionOf(Vector2 point)
    {
        var current = ScrollPosition;
        var overflow = Overflow;
        var offset = point * Scale - ActualSize / 2;
        return new(
            Horizontal && overflow.X > 0 ? Math.Clamp(offset.X / overflow.X, 0, 1) : current.X,
            Vertical && overflow.Y > 0 ? Math.Clamp(offset.Y / overflow.Y, 0, 1) : current.Y);
    }

    protected virtual void OnScrolled() { }

    /// <summary>Called every frame, so that subclasses can react to a resized view.</summary>
    internal virtual void OnFrame() { }

    internal override bool HandlesDrag(Vector2 direction)
    {
        bool canScrollX = Horizontal && Overflow.X > 0;
        bool canScrollY = Vertical && Overflow.Y > 0;
        bool isHorizontal = MathF.Abs(direction.X) > MathF.Abs(direction.Y);
        return CanInteract && (isHorizontal ? canScrollX : canScrollY);
    }

    protected internal override bool HandlesWheel(Vector2 notches) => CanInteract && ((Vertical && Overflow.Y > 0) || (Horizontal && Overflow.X > 0));

    internal override bool HandlePotentialDrag()
    {
        bool wasGliding = _velocity.Length() > MaxPressableSpeed;
        StopMotion();
        return wasGliding;
    }

    internal override void HandleDragBegin(Touch touch)
    {
        _isDragged = true;
        _dragOffset = ContentOffset;
        _lastOffset = ContentOffset;
        _pendingWheel = Vector2.Zero;
        base.HandleDragBegin(touch);
    }

    internal override void HandleDrag(Touch touch)
    {
        _dragOffset += touch.Delta;
        MoveTo(RubberBand(_dragOffset), allowOverscroll: true);
        base.HandleDrag(touch);
    }

    internal override void HandleDragEnd(Touch touch)
    {
        _isDragged = false;
        base.HandleDragEnd(touch);
    }

    protected internal override void HandleWheel(Vector2 notches)
    {
        // Most wheels have one axis, so apply it to whichever direction can scroll.
        StopMotion();
        _pendingWheel += WheelStep * (Vertical && Overflow.Y > 0 ? new Vector2(0, -notches.Y) : new Vector2(notches.Y - notches.X, 0));
    }

    internal override void OnActiveChanged()
    {
        base.OnActiveChanged();
        _isDragged = false;
        _velocity = Vector2.Zero;
        _pendingWheel = Vector2.Zero;
    }

    /// <summary>Sets the content offset on the axes that can scroll.</summary>
    private void MoveTo(Vector2 offset, bool allowOverscroll = false)
    {
        var overflow = Overflow;
        var current = ContentOffset;
        if (!allowOverscroll)
        {
            offset = ClampOffset(offset, overflow);
        }

        offset = new(Horizontal && overflow.X > 0 ? offset.X : current.X, Vertical && overflow.Y > 0 ? offset.Y : current.Y);
        if (offset != current)
        {
            _content.Position += offset - current;
            OnScrolled();
        }
    }

    private static Vector2 ClampOffset(Vector2 offset, Vector2 overflow) => new(
        Math.Clamp(offset.X, -MathF.Max(0, overflow.X), 0), Math.Clamp(offset.Y, -MathF.Max(0, overflow.Y), 0));

    /// <summary>Applies increasing resistance to a drag beyond the scroll range.</summary>
    private Vector2 RubberBand(Vector2 offset)
    {
        var clamped = ClampOffset(offset, Overflow);
        var view = ActualSize;
        var overscroll = offset - clamped;
        return clamped + new Vector2(RubberBand(overscroll.X, view.X), RubberBand(overscroll.Y, view.Y));

        static float RubberBand(float overscroll, float view) =>
            view <= 0 ? 0 : MathF.CopySign(view * (1 - 1 / (MathF.Abs(overscroll) * 0.55f / view + 1)), overscroll);
    }

    private void UpdateMotion(float seconds)
    {
        if (seconds > 0 && _isDragged)
        {
            MeasureVelocity(seconds);
        }
        else if (seconds > 0)
        {
            FollowWheel(seconds);
            Glide(seconds);
        }
    }

    private void MeasureVelocity(float seconds)
    {
        var offset = ContentOffset;
        _velocity = Vector2.Lerp(_velocity, (offset - _lastOffset) / seconds, MathF.Min(1, seconds * 10));
        _lastOffset = offset;
    }

    private void FollowWheel(float seconds)
    {
        if (_pendingWheel != Vector2.Zero)
        {
            var step = _pendingWheel.Length() < 0.5f ? _pendingWheel : _pendingWheel * (1 - MathF.Exp(-seconds / WheelSeconds));
            _pendingWheel -= step;
            MoveTo(ContentOffset + step);
        }
    }

    /// <summary>Moves the content on after a drag, and back from beyond the scroll range.</summary>
    private void Glide(float seconds)
    {
        var current = ContentOffset;
        var overflow = Overflow;
        var overscroll = current - ClampOffset(current, overflow);
        overscroll = new(Horizontal && overflow.X > 0 ? overscroll.X : 0, Vertical && overflow.Y > 0 ? overscroll.Y : 0);
        if (overscroll == Vector2.Zero && _velocity == Vector2.Zero)
        {
            return;
        }

        _velocity *= MathF.Pow(DecelerationRate, seconds);
        _velocity = new(overscroll.X != 0 ? 0 : _velocity.X, overscroll.Y != 0 ? 0 : _velocity.Y);
        _velocity = _velocity.Length() < MinSpeed ? Vector2.Zero : _velocity;
        overscroll = overscroll.Length() < 0.5f ? overscroll : overscroll * (1 - MathF.Exp(-seconds / ReturnSeconds));
        MoveTo(current - overscroll + _velocity * seconds, allowOverscroll: true);
    }

    private sealed class Updater(ScrollView view) : Component
    {
        protected override void Update()
        {
            view.UpdateMotion(Time.RealDelta);
            view.OnFrame();
        }
    }
}
