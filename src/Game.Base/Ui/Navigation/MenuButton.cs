using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>The bar button of one sliding panel. Its icon rises and grows while the panel is focused.</summary>
public sealed class MenuButton : Kit.Pressable
{
    private const float RestingY = 102, RaisedY = 136, RaisedIconScale = 1.2f;
    private const float PeakAt = 0.7f, PeakWeight = 1.15f;

    private readonly Kit.Icon _iconImage;
    private readonly Kit.Text _menuNameText;
    private readonly Kit.Glow _activeBackgroundImage;
    private readonly Sprite _initialSprite;
    private readonly string _initialName;
    private bool _isLocked;

    public MenuButton(string name, string icon)
    {
        var bottom = Anchor.Bottom.WithCenterPivot();
        Color = Color.Clear;
        Clicked += HandleClick;
        Children =
        [
            _activeBackgroundImage = new Kit.Glow(190) { Anchor = bottom, Position = new(0, RaisedY) },
            _iconImage = new Kit.Icon(icon, 112) { Anchor = bottom },
            _menuNameText = new Kit.Text(name, 39) { Anchor = bottom, Position = new(0, 36), Size = new(180, 52) },
            Dot,
        ];
        _initialSprite = Assets.Get<Sprite>(icon);
        _initialName = name;
    }

    public event Action? OnClicked;

    /// <summary>How far the button is raised, from 0 to 1.</summary>
    public float LastDeltaPos { get; private set; }

    public Kit.NotificationDot Dot { get; } = new(50) { Position = new(-34, -32), Active = false };

    public void Move(float delta)
    {
        LastDeltaPos = MathF.Abs(delta);
        float weight = LastDeltaPos < PeakAt
            ? PeakWeight * LastDeltaPos / PeakAt
            : float.Lerp(PeakWeight, 1, (LastDeltaPos - PeakAt) / (1 - PeakAt));
        _iconImage.LocalScale = new Vector3(float.Lerp(1, RaisedIconScale, weight));
        _iconImage.Position = new(0, float.Lerp(RestingY, RaisedY, weight));
        _menuNameText.Color = Color.White with { A = LastDeltaPos };
    }

    public void SetBackgroundImage(bool isActive) => _activeBackgroundImage.Active = isActive;

    /// <summary>A locked button ignores clicks.</summary>
    public void ToggleLock(bool isLocked)
    {
        _isLocked = isLocked;
        _iconImage.SetSprite(isLocked ? Assets.Get<Sprite>("lock") : _initialSprite);
        _menuNameText.Text = isLocked ? "Locked" : _initialName;
        Interactable = !isLocked;
    }

    private void HandleClick()
    {
        if (!_isLocked)
        {
            OnClicked?.Invoke();
        }
    }
}
