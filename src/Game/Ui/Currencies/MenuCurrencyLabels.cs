namespace Game;

[UIScreen(ScreenLayer.Currencies, State.Menu)]
public sealed class MenuCurrencyLabels() : CurrencyLabelsContainerStateUIElement(
    new CurrencyLabelsContainer(inOneRow: true, horizontalOffset: 150), [CurrencyType.Diamond, CurrencyType.Coin]);
