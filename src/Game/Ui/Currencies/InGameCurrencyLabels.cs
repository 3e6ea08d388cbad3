/*
 * Puts the coin and diamond counters on the currencies layer during State.InGame.
 */
namespace Game;

[UIScreen(ScreenLayer.Currencies, State.InGame)]
public sealed class InGameCurrencyLabels() : CurrencyLabelsContainerStateUIElement(
    new CurrencyLabelsContainer(), [CurrencyType.Coin, CurrencyType.Diamond]);
