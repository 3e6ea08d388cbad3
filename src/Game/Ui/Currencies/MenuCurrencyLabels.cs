/*
 * Puts the diamond and coin counters on the currencies layer during State.Menu, in one row.
 */
using Game.Data;

namespace Game.Ui;

[UIScreen(ScreenLayer.Currencies, State.Menu)]
public sealed class MenuCurrencyLabels() : CurrencyLabelsContainerStateUIElement(
    new CurrencyLabelsContainer(inOneRow: true, horizontalOffset: 150), [CurrencyType.Diamond, CurrencyType.Coin]);
