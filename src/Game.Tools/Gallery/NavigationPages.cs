using Game.Data;
using Game.Ui;

namespace Game.Tools;

/// <summary>The menu's panels with their lock views.</summary>
internal sealed class NavigationPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        Locked("nav-hero-locked", NavigationState.Hero),
        Locked("nav-cards-locked", NavigationState.Cards),
        Locked("nav-challenges-locked", NavigationState.Challenges),
        Locked("nav-battle-locked", NavigationState.Battle),
    ];

    /// <summary>A page that taps its way to a panel or to a feature's tab.</summary>
    public static GalleryPage At(string name, NavigationState state) => new(name)
    {
        Script = () => AutoNavigator.GoTo(state),
        Ready = () => UIManager.Instance.Navigation is { IsSliding: false } navigation &&
            (navigation.ActivePanel.NavigationState == state || navigation.GetTab(state) is { IsFocused: true }),
    };

    private static GalleryPage Locked(string name, NavigationState state) => At(name, state) with { Progress = (1, 1, 3) };
}
