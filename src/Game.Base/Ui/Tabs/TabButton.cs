using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>The button of one tab, with a notification dot.</summary>
public sealed class TabButton : Kit.Pressable
{
    private static readonly Color _inactiveColor = Color.FromHex("#B9D2FF");

    // Slightly taller than the strip, to cover the strip's upper edge.
    private readonly Kit.Panel _activeParent = new("tab_on") { Anchor = Anchor.Fill, Size = new(0, 4), Position = new(0, 2) };
    private readonly Kit.Text _nameText = new(size: 38) { Anchor = Anchor.Fill, Size = new(-30, 0), Position = new(0, 3) };
    // Over the button's own edge: on the corner it would lie half on the next tab.
    private readonly Kit.NotificationDot _indicator = new(48) { Active = false, Position = new(-34, -8) };
    private Tween _punchTween;

    public TabButton()
    {
        Color = Color.Clear;
        Children = [_activeParent, _nameText, _indicator];
    }

    public event Action? OnClickEvent;

    public event Action? IndicatorChanged;

    public bool IsIndicatorActive => _indicator.Active;

    public void Setup(string tabName) => Name = _nameText.Text = tabName;

    public void Init()
    {
        Exit();
        Clicked += HandleClick;
    }

    public void Exit() => Clicked -= HandleClick;

    public void Activate()
    {
        _activeParent.Active = true;
        _nameText.Color = Color.White;
        _punchTween.Complete();
        _punchTween = _activeParent.Punch(TransformChannel.Scale, new Vector3(0.1f), 0.2f);
    }

    public void Deactivate()
    {
        _activeParent.Active = false;
        _nameText.Color = _inactiveColor;
    }

    public void ToggleIndicator(bool active)
    {
        if (_indicator.Active != active)
        {
            _indicator.Active = active;
            IndicatorChanged?.Invoke();
        }
    }

    private void HandleClick()
    {
        OnClickEvent?.Invoke();
        ToggleIndicator(false);
    }
}
