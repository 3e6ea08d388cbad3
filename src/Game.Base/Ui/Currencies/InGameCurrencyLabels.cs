/*
 * Shows coins and diamonds in the container's default top-right column during State.InGame.
 */
using Game.Core;
using Game.Data;

namespace Game.Ui;

[UIScreen(ScreenLayer.Currencies, State.InGame)]
public sealed class InGameCurrencyLabels() : CurrencyLabelsContainerStateUIElement(
    new CurrencyLabelsContainer(), [CurrencyType.Coin, CurrencyType.Diamond]);
