using Engine;

namespace Game.Ui;

/// <summary>Replaces a panel's or tab's content with a preview and an unlock hint while its feature is locked.</summary>
public abstract class BaseNavigationPanelLockController : Element
{
    private readonly string _icon;
    private LockedView? _lockedView;

    protected BaseNavigationPanelLockController(string icon)
    {
        _icon = icon;
        Anchor = Anchor.Fill;
        Active = false;
    }

    public abstract bool IsLocked { get; }

    public abstract string Hint { get; }

    /// <summary>The content to hide while locked.</summary>
    public Element? UnlockView { get; set; }

    /// <summary>The lock is evaluated here, not continuously.</summary>
    public void Init()
    {
        Active = IsLocked;
        UnlockView?.Active = !Active;
        _lockedView?.Hint = Hint;
    }

    protected override void OnFirstFrame() => _lockedView = Add(new LockedView(_icon) { Hint = Hint });
}
