/*
 * Claims each currency without having a label for it, so that
 * CurrencyUIController.CollectViaParticle, while this is the newest active container, plays no
 * fly-in and calls onComplete at once.
 */
using Game.Data;

namespace Game.Ui;

/// <summary>An invisible container that handles every currency, to suppress fly-ins over its screen.</summary>
public sealed class FakeCurrencyLabelsContainer : CurrencyLabelsContainer
{
    public override bool HasCurrencyType(CurrencyType currencyType) => true;

    /// <summary>
    /// Without the flag, the controller would slide in a temporary label beside this right-side
    /// container.
    /// </summary>
    public override void Setup(params ReadOnlySpan<CurrencyType> currenciesToDisplay) => IsParticlesDisabled = true;

    public override void Init()
    {
        IsActive = true;
        UIManager.Instance.CurrencyUIController.RegisterCurrencyLabelsContainer(this);
    }

    public override void Exit()
    {
        IsActive = false;
        UIManager.Instance.CurrencyUIController.UnregisterCurrencyLabelsContainer(this);
    }

    public override void AddCurrencyType(CurrencyType currencyType)
    {
    }

    public override void RemoveCurrencyType(CurrencyType currencyType)
    {
    }
}
