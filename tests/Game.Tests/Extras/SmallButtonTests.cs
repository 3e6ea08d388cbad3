/*
 * Tests two button wrappers in a started game by showing them on a canvas and tapping them through
 * the host. Show returns the element it adds, so setup can be chained onto it.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Extras;
using Game.Ui;

namespace Game.Tests.Extras;

public sealed class SmallButtonTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APopupButtonOpensItsPopupOnce()
    {
        var popups = UIManager.Instance.PopupController;
        var button = Show(new PopupShowButton(PopupType.PurchaseEnergy, new Kit.Button(UIColor.Blue) { Size = new(200) }));
        button.Setup();
        button.Init();
        _game.Tap(button.Button);
        // Setup and Init have both run by now, and a single tap must still open just one popup.
        Assert.Equal([PopupType.PurchaseEnergy], popups.GetActivePopups().Select(static popup => popup.PopupType));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ButtonTextCanBeWiderThanItsImage(bool hasIndicator)
    {
        TextOverImageButton? clicked = null;
        var button = Show(new TextOverImageButton(hasIndicator))
            .Setup("Offer", Assets.Get<Sprite>("shop"), one => clicked = one, Anchor.Bottom, textMarginX: 0.1f);
        var label = button.FindInTree<Label>()!;
        // The margin of 0.1 applies to each side, so the label is 1.2 times as wide as the button
        // and equally high.
        Assert.Equal(new Vector2(1.2f, 1) * button.ActualSize, label.ActualSize);
        // Must work in both cases, even if the button was created without an indicator.
        button.ToggleIndicator(true);
        Assert.True(button.IsIndicatorActive);
        _game.Tap(button);
        Assert.Same(button, clicked);
    }

    /// <summary>Adds the element to a canvas above all others.</summary>
    private static T Show<T>(T element)
        where T : Element
    {
        Scenes.Add(new Canvas { Order = 50, Children = [element] });
        return element;
    }
}
