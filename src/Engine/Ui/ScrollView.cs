using System.Numerics;

namespace Engine;

/// <summary>A window on a larger element, moved by dragging, by the wheel or by code.</summary>
public class ScrollView : Element
{
    /// <summary>The share of speed that is left after a second.</summary>
    private const float KeptSpeed = 0.135f;
    private const float WheelStep = 120, LeastSpeed = 8, ReturnSeconds = 0.1f, WheelSeconds = 0.05f;

    private Element content = null!;
    private Vector2 speed, held, last, turned;
    private bool isDragged;
    private Tween scrolling;

    public ScrollView()
    {
        (Clips, Touches) = (true, Touches.Catch);
        Content = new Element { Pin = Pin.FillTop, Fit = new ContentFit(false, true) };
        Components = [new Motion(this)];
    }

    /// <summary>What is moved. At first an element at the top, as wide as the view and as high as what its layout holds.</summary>
    public Element Content
    {
        get => content;
        set
        {
            content?.Destroy();
            content = Add(value);
        }
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>0 at the left and bottom, 1 at the right and top.</summary>
    public Vector2 ScrollPosition
    {
        get
        {
            var (low, hidden) = (Low, Hidden);
            return new(hidden.X > 0 ? (0 - low.X) / hidden.X : 0, hidden.Y > 0 ? (0 - low.Y) / hidden.Y : 1);
        }
        set => MoveTo(-value * Hidden);
    }

    /// <summary>How much of the content doesn't fit; at or below 0 that axis stays put.</summary>
    protected Vector2 Hidden => content.ActualSize * Scale - ActualSize;

    /// <summary>The content's lower left corner, counted from the view's.</summary>
    private Vector2 Low
    {
        get
        {
            var (place, inner, own) = (content.PlaceInParent, content.Rectangle, Rectangle);
            return new Vector2(place.X, place.Y) + new Vector2(inner.X, inner.Y) * Scale - new Vector2(own.X, own.Y);
        }
    }

    private Vector2 Scale => new(content.LocalScale.X, content.LocalScale.Y);

    public void StopMotion()
    {
        speed = Vector2.Zero;
        scrolling.Kill();
    }

    public Tween ScrollTo(Vector2 position, float seconds)
    {
        StopMotion();
        if (seconds <= 0)
        {
            ScrollPosition = position;
            return default;
        }

        return scrolling = Tween.To(this, static view => view.ScrollPosition, static (view, place) => view.ScrollPosition = place, position, seconds);
    }

    /// <summary>The scroll position that has an element of the content in the middle, as far as the ends allow.</summary>
    public Vector2 PositionOf(Element item)
    {
        var middle = content.ToLocal(item.ToWorld(new(item.Rectangle.Center, 0)));
        var area = content.Rectangle;
        return PositionOf(new Vector2(middle.X - area.X, middle.Y - area.Y));
    }

    /// <summary>The same for a point of the content, counted from its lower left corner.</summary>
    public Vector2 PositionOf(Vector2 point)
    {
        var (now, hidden, low) = (ScrollPosition, Hidden, point * Scale - ActualSize / 2);
        return new(
            Horizontal && hidden.X > 0 ? Math.Clamp(low.X / hidden.X, 0, 1) : now.X,
            Vertical && hidden.Y > 0 ? Math.Clamp(low.Y / hidden.Y, 0, 1) : now.Y);
    }

    /// <summary>The content was moved.</summary>
    protected virtual void OnScrolled() { }

    /// <summary>Called each frame, for what depends on the view's size.</summary>
    internal virtual void Watch() { }

    internal override bool TakesDrag(Vector2 way)
    {
        bool across = Horizontal && Hidden.X > 0, along = Vertical && Hidden.Y > 0;
        bool isAcross = MathF.Abs(way.X) > MathF.Abs(way.Y);
        return CanInteract && (isAcross ? across : along);
    }

    internal override bool TakesWheel(Vector2 by) => CanInteract && ((Vertical && Hidden.Y > 0) || (Horizontal && Hidden.X > 0));

    internal override void HearHold() => StopMotion();

    internal override void HearDragBegin(Touch touch)
    {
        (isDragged, held, last, turned) = (true, Low, Low, Vector2.Zero);
        base.HearDragBegin(touch);
    }

    internal override void HearDrag(Touch touch)
    {
        held += touch.Delta;
        MoveTo(Soften(held), mayLeave: true);
        base.HearDrag(touch);
    }

    internal override void HearDragEnd(Touch touch)
    {
        isDragged = false;
        base.HearDragEnd(touch);
    }

    internal override void HearWheel(Vector2 by)
    {
        // A wheel has one direction: it moves whatever can be moved.
        StopMotion();
        turned += WheelStep * (Vertical && Hidden.Y > 0 ? new Vector2(0, -by.Y) : new Vector2(by.Y - by.X, 0));
    }

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        (isDragged, speed, turned) = (false, Vector2.Zero, Vector2.Zero);
    }

    /// <summary>Put the content's lower left corner somewhere, along those axes that scroll.</summary>
    private void MoveTo(Vector2 low, bool mayLeave = false)
    {
        var (hidden, now) = (Hidden, Low);
        if (!mayLeave)
        {
            low = Inside(low, hidden);
        }

        low = new(Horizontal && hidden.X > 0 ? low.X : now.X, Vertical && hidden.Y > 0 ? low.Y : now.Y);
        if (low != now)
        {
            content.Position += low - now;
            OnScrolled();
        }
    }

    private static Vector2 Inside(Vector2 low, Vector2 hidden) => new(
        Math.Clamp(low.X, -MathF.Max(0, hidden.X), 0), Math.Clamp(low.Y, -MathF.Max(0, hidden.Y), 0));

    /// <summary>Beyond an end it follows the finger less and less.</summary>
    private Vector2 Soften(Vector2 low)
    {
        var (inside, view) = (Inside(low, Hidden), ActualSize);
        var over = low - inside;
        return inside + new Vector2(Soften(over.X, view.X), Soften(over.Y, view.Y));

        static float Soften(float over, float view) =>
            view <= 0 ? 0 : MathF.CopySign(view * (1 - 1 / (MathF.Abs(over) * 0.55f / view + 1)), over);
    }

    private void Drift(float seconds)
    {
        if (seconds <= 0)
        {
            return;
        }

        if (isDragged)
        {
            var low = Low;
            speed = Vector2.Lerp(speed, (low - last) / seconds, MathF.Min(1, seconds * 10));
            last = low;
            return;
        }

        if (turned != Vector2.Zero)
        {
            var step = turned.Length() < 0.5f ? turned : turned * (1 - MathF.Exp(-seconds / WheelSeconds));
            turned -= step;
            MoveTo(Low + step);
        }

        var (now, hidden) = (Low, Hidden);
        var over = now - Inside(now, hidden);
        over = new(Horizontal && hidden.X > 0 ? over.X : 0, Vertical && hidden.Y > 0 ? over.Y : 0);
        if (over == Vector2.Zero && speed == Vector2.Zero)
        {
            return;
        }

        speed *= MathF.Pow(KeptSpeed, seconds);
        speed = new(over.X != 0 ? 0 : speed.X, over.Y != 0 ? 0 : speed.Y);
        speed = speed.Length() < LeastSpeed ? Vector2.Zero : speed;
        over = over.Length() < 0.5f ? over : over * (1 - MathF.Exp(-seconds / ReturnSeconds));
        MoveTo(now - over + speed * seconds, mayLeave: true);
    }

    /// <summary>Rolls on after a drag, and back from beyond the ends.</summary>
    private sealed class Motion(ScrollView view) : Component
    {
        protected override void Update()
        {
            view.Drift(Time.RealDelta);
            view.Watch();
        }
    }
}
