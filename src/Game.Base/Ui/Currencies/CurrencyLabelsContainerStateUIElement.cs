/*
 * Ties a CurrencyLabelsContainer, added as a child, to the UI states passed to the base class.
 * Setup fills the container with the stored currencies; Init and Exit then show and hide it
 * together with this element.
 */
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>Shows a container of currency labels in certain UI states.</summary>
public class CurrencyLabelsContainerStateUIElement : StateUIElement
{
    private readonly CurrencyType[] _currenciesToDisplay;
    private readonly CurrencyLabelsContainer _currencyLabelsContainer;

    public CurrencyLabelsContainerStateUIElement(
        CurrencyLabelsContainer container, CurrencyType[] currenciesToDisplay, params State[] registeredStates)
        : base(registeredStates)
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
        _currenciesToDisplay = currenciesToDisplay;
        _currencyLabelsContainer = Add(container);
    }

    public override void Setup()
    {
        base.Setup();
        _currencyLabelsContainer.Setup(_currenciesToDisplay);
    }

    public override void Init()
    {
        Active = true;
        _currencyLabelsContainer.Init();
    }

    public override void Exit()
    {
        // Unregisters the container as a target for fly-ins before its parent is hidden.
        _currencyLabelsContainer.Exit();
        Active = false;
    }
}
