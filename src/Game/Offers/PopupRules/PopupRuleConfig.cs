namespace Game.Offers;

/// <summary>Decides whether a popup opens by itself when the menu is entered.</summary>
public abstract class PopupRuleConfig
{
    public abstract bool CanShow();
}
