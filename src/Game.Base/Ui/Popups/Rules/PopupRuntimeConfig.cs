namespace Game.Ui;

/// <summary>What the popups remember until the application ends.</summary>
public sealed class PopupRuntimeConfig
{
    /// <summary>True once the once-per-launch popups have had their turn.</summary>
    public bool IsSessionBasePopupShown { get; set; }
}
